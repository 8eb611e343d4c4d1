import type { Amount, EnumValue } from '@/app/utils';
import type { StationFilter } from '@/business/stations/StationListPage';
import type { DateRange } from '@/common';

import type { RepairAccountChange, RepairAccountChangeDetail } from './changes';
import type { RepairItem, RepairOrder } from './orders';
import type { OwnerCard, RepairCardTransaction } from './ownerCards';
import type { RepairStation } from './stations';
import type { Vehicle } from './vehicles';

type QueryUserAccountChangeParams = DateRange & { userBusinessTypeList: number[]; userId?: string };
type WaitVerificationParams = {
  carNo: string | null;
  userNameOrMobile: string | null;
  verificationStatusList: number[];
  time1: string | null;
  time2: string | null;
  startTime: string | null;
  endTime: string | null;
  type: number;
};

/** One of the driver's repair cards, funded by a company. */
export type RepairAccount = { userAccountId: string; entName?: string; cardNo?: string; balanceMoney?: Amount };
/** The driver's pay code, and how much they can pay with all cards together. */
export type PayCodeAndBalance = { qrContent: string; balanceTotal?: Amount };
/** A payment that a repair station requests. */
export type PaymentRequest = {
  verificationRecordId?: string;
  /** 2 = the station is waiting for the driver's decision. */
  verificationStatus?: EnumValue;
  amount?: Amount;
  wxzEntName?: string;
  purposeName?: string;
};
/** The state of the pay code of a vehicle owner's card. */
export type WriteOff = {
  /** 0 = unused, 1 = paid, 3 = failed, 4 = payment in progress. */
  writeOffStatus?: number;
  writeOffAmount?: Amount;
};
export type OrderedItem = Pick<RepairItem, 'repairPurposeId' | 'purposeName'>;
/** An order to save. */
export type SavedOrder = {
  amount: string;
  purposeRequestList: OrderedItem[];
  remark: string;
  carNo: string;
  /** Empty if the plate number was typed. */
  carId: string;
  /** File ids, joined by commas. */
  repairProof: string;
};
/** An item to save. Without an id, it is a new one. */
type SavedItem = { repairPurposeId?: string; purposeName: string; sort: string; remark: string };
type StationSearch = { longitude: number; latitude: number; pageSize: number; pageNo: number };

declare module '@/app/api/apiTypes' {
  interface Services {
    'fleet.listArchives'(request: { carNo: string }): Reply<Vehicle[]>;
    'repair.cancelOrder'(request: { verificationRecordId: string }): Reply;
    'repair.createOrder'(request: SavedOrder): Reply;
    'repair.createQr'(): Reply<PayCodeAndBalance>;
    'repair.editOrder'(request: SavedOrder & { verificationRecordId: string }): Reply;
    'repair.editPurpose'(request: SavedItem): Reply;
    /** Returns the text of the pay code. */
    'repair.maincode'(request: { id: string }): Reply<string>;
    'repair.orderDetail'(request: { verificationRecordId: string }): Reply<RepairOrder>;
    /** `operateType`: 1 = pay, 2 = refuse. */
    'repair.payConfirm'(request: { verificationRecordId: string; operateType: 1 | 2 }): Reply;
    /** `orderByType`: 1 = nearest first. */
    'repair.queryLatelyStation'(request: {
      orderByType: number;
      latitude?: number;
      longitude?: number;
    }): Reply<RepairStation>;
    'repair.queryPurposeList'(request?: NoFields): Reply<RepairItem[]>;
    'repair.queryStation'(request: StationSearch): Reply<RepairStation[]>;
    'repair.queryUserAccount'(): Reply<RepairAccount[]>;
    'repair.queryUserAccountChangeDetail'(request: { userAccountChangeId: string }): Reply<RepairAccountChangeDetail>;
    'repair.removePurpose'(request: { repairPurposeId?: string }): Reply;
    'repair.repairGetAuthById'(request: { id: string }): Reply<OwnerCard>;
    /** Accepts all cards. `sort` is the position in which each is charged, starting with 0. */
    'repair.updateCardSort'(request: (RepairAccount & { sort: number })[]): Reply;
    'repair.verificationResult'(): Reply<PaymentRequest>;
    /** `maintenancelNo` is the part of the pay code between its first and its last colon. */
    'repair.verificationSuccess'(request: { maintenancelNo: string }): Reply<WriteOff>;
  }
  interface ListServices {
    'repair.alreadyVerification'(params: WaitVerificationParams): RepairOrder[];
    'repair.pageDriverTransaction'(params: { id?: string; transactionType: number | string }): RepairCardTransaction[];
    'repair.pageOilEmpower'(params: { custId?: string }): OwnerCard[];
    'repair.pageTransaction'(params: { id?: string; transactionType: number | string }): RepairCardTransaction[];
    'repair.queryStation'(params: StationFilter & { orderByType: number }): RepairStation[];
    'repair.queryUserAccountChange'(params: QueryUserAccountChangeParams): RepairAccountChange[];
    'repair.waitVerification'(params: WaitVerificationParams): RepairOrder[];
  }
}
