import type { Amount, EnumValue } from '@/app/utils';
import type { StationFilter } from '@/business/stations/StationListPage';
import type { DateRange } from '@/common';

import type { RepairAccountChange, RepairAccountChangeDetail } from './changes';
import type { RepairItem, RepairOrder } from './orders';
import type { OwnerCard, RepairCardTransaction } from './ownerCards';
import type { RepairStation } from './stations';
import type { Vehicle } from './vehicles';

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

/** The fields for the other kind of orders are null. */
type OrderFilter = {
  /** 1 = paid orders, 2 = unpaid ones. */
  type: number;
  /** [4] = paid, [1, 2] = unpaid. */
  verificationStatusList: number[];
  /** For unpaid orders: the plate, and the period in which they were created. */
  carNo?: string | null;
  time1?: string | null;
  time2?: string | null;
  /** For paid orders: the driver's name or mobile number, and the period in which they were paid. */
  userNameOrMobile?: string | null;
  startTime?: string | null;
  endTime?: string | null;
};
/** `transactionType`: 1 = payment, 3 = allocation by the company, 4 = recall, or empty. */
type CardTransactionFilter = { id: string | undefined; transactionType?: number | '' };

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
    'repair.alreadyVerification'(params: OrderFilter): RepairOrder[];
    /** For a card that another owner shares with the user: `id` is the card's own id. */
    'repair.pageDriverTransaction'(params: CardTransactionFilter): RepairCardTransaction[];
    'repair.pageOilEmpower'(params: { custId: string | undefined }): OwnerCard[];
    /** For the user's own card: `id` is its `accountCarownerId`. */
    'repair.pageTransaction'(params: CardTransactionFilter): RepairCardTransaction[];
    /** `orderByType`: 1 = nearest first. */
    'repair.queryStation'(params: Partial<StationFilter> & { orderByType?: number }): RepairStation[];
    'repair.queryUserAccountChange'(
      params: DateRange & { userId: string | undefined; userBusinessTypeList?: number[] },
    ): RepairAccountChange[];
    'repair.waitVerification'(params: OrderFilter): RepairOrder[];
  }
}
