import type { Amount, EnumValue } from '@/app/utils';
import type { DateRange } from '@/common';

import type { BalanceChange } from './BalanceChangeRow';
import type { RebateCycle } from './RecordDetailPage';
import type { OilSubCard } from './records';
import type { Person } from './SelectPersonPage';
import type { CardAllocation } from './toAllocationDetails';
import type { CardBalanceChange } from './toCardBalanceChangeDetails';
import type { AccountBalanceChange } from './transactionRowBuilders';

type PageEntAccountChangeOutParams = DateRange & {
  businessTypeList: (string | number)[] | null;
  orderByType: string | number;
};
type PageOrganizationAccountChangeParams = DateRange & {
  organizationId?: string;
  userBusinessTypeList: number[];
  orderByType: string | number | null;
};
type QueryUserAccountChangeParams = DateRange & {
  enterpriseId?: string;
  userAccountId?: string;
  userBusinessTypeList: string | null;
  businessOrderNo: string;
};
type DistributionManageParams = DateRange & {
  authorizeUserOrCardNo: string;
  distributionPurposeIdList?: (string | number)[];
  entAccountType: number | null;
};
type ShellPageEntAccountChangeOutParams = DateRange & {
  businessTypeList: (string | number)[] | null;
  entAccountType: number | null;
  orderByType: string | number | null;
};
type ShellQueryUserAccountChangeParams = DateRange & {
  businessOrderNo: string;
  enterpriseId?: string;
  userAccountId?: string;
  userBusinessTypeList: (string | number)[] | null;
};
type FuelQueryUserAccountChangeParams = DateRange & {
  enterpriseId?: string;
  userAccountId?: string;
  userBusinessTypeList: (string | number)[] | null;
  businessOrderNo: string;
};
type FuelDistributionManageParams = DateRange & {
  authorizeUserOrCardNo: string;
  distributionPurposeIdList: (string | number)[];
  cardType?: string | number;
  state?: string | number;
};
type PageUserAccountParams = {
  authorizeUserOrCardNo: string;
  organizationId?: string;
  cardType: number;
  minBalance: string;
  maxBalance: string;
  distributionState: string | number;
  state: string | number;
  orderByType: string | number;
};
type PageDriverAccountParams = {
  minBalance: string;
  maxBalance: string;
  cur: number;
  cardType: number;
  appUserKeyWord: string | null;
  appCarKeyWord: string | null;
  state: string | number | null;
  distributionState: string | number | null;
  orderByType: string | number | null;
};
type ShellPageDriverAccountParams = {
  minBalance: string;
  maxBalance: string;
  current: number;
  selectType: number;
  appUserKeyWord: string | null;
  appCarKeyWord: string | null;
  entAccountType: null;
  distributionState: null;
  state: string | number | null;
  orderByType: string | number | null;
};
type PageCarAccountParams = {
  minBalance: string;
  maxBalance: string;
  current?: number;
  selectType?: number;
  appUserKeyWord?: string | null;
  appCarKeyWord: string | null;
  entAccountType: number | null;
  distributionState?: null;
  state: string | number | null;
  orderByType: string | number | null;
  cardType?: string | number | null;
  enterpriseId?: string | number;
};

export type CardRequest = Pick<OilSubCard, 'userAccountId'>;
/** `state.code`: 1 = enable the card, 2 = disable it. */
export type CardStateRequest = CardRequest & { state: EnumValue };
/** Finds users of a company by name or mobile number. An empty text finds everybody. */
export type UserQuery = { nameOrMobile: string; enterpriseId?: string; pageSize: number; pageNo: number };
/** A change to the balance of a company's account, as a row of its history. */
export type AccountHistoryEntry = BalanceChange & { enterpriseAccountChangeId: string; businessType?: EnumValue };
/** A change to the balance of a sub-card or of an organisation's account, as a row of its history. */
export type BalanceHistoryEntry = BalanceChange & { userAccountChangeId: string; userBusinessType?: EnumValue };
/** Money that was allocated to a sub-card. */
export type Allocation = {
  userDistributionRecordId: string;
  /** 1 = a vehicle's card, 2 = a driver's. */
  cardType?: EnumValue;
  carNo?: string;
  cardNo?: string;
  /** 1 = active, 2 = recalled. */
  state?: EnumValue;
  distributionMoney?: Amount;
  authorizeUserName?: string;
  authorizeUserMobile?: string;
  distributionTime?: string;
};
/** A fuel purchase at one of the platform's own stations, which the station has charged to a driver's pay code. */
export type StationWriteOff = {
  /** 0 = not paid yet, 1 = paid, 2 = refunded. */
  writeOffStatus?: number;
  writeOffAmount?: Amount;
  /** The price per litre. */
  writeOffAmountPer?: Amount;
  oil?: string;
  oilCount?: Amount;
  gunNo?: string | number;
  carNo?: string;
  /** The plate number that the driver has added later. */
  carNoNew?: string;
  oilTime?: string;
  writeOffTime?: string;
  /** The company that funds the card. */
  legalName?: string;
  driverName?: string;
  driverMobile?: string;
  refundTime?: string;
  refundReason?: string;
};

/** An allocation to a driver's account for the platform's own stations. */
export type PlatformStationAllocation = {
  oilPumpNo?: string;
  /** 1 = under review, 2 = allocated, 3 = refused, 4 = returned, 5 = cancelled. */
  status?: EnumValue;
  carNo?: string;
  carownerCustName?: string;
  carownerPhone?: string;
  pumpWayName?: string;
  createTime?: string;
  /** Comma-separated file ids. */
  picUrl?: string;
  rejectReason?: string;
  backReason?: string;
  /** The basic amount, and the discount that is added to it. */
  oilPumpAmountNomal?: Amount; // sic
  oilPumpAmountYouhui?: Amount; // sic
  oilPumpAmount?: Amount;
  /** The price per litre. */
  oilAmountPer?: Amount;
  /** 6 = a rebate. `businessDetailVO` then contains its settlement periods. */
  businessType?: EnumValue;
  businessDetailVO?: { detailVOList?: RebateCycle[] };
};
/** A transaction on a driver's account for the platform's own stations. */
export type PlatformStationTransaction = {
  /** 1 = allocation, 2 = recall, 3 = payment, 4 = refund, 5 and 6 = transfer. */
  businessType?: EnumValue;
  businessNo?: string;
  money?: Amount;
  createTime?: string;
  /** Each type of transaction fills some of the fields. */
  businessDetailVO?: PlatformStationAllocation & {
    /** The company that funds the card. */
    legalName?: string;
    updateUserName?: string;
    proof?: string;

    pumpOilNo?: string;
    /** The cards that have paid, by company. */
    detailAPPVOList?: { entName?: string; oilCount?: Amount; writeOffAmount?: Amount }[] | null;
    stationName?: string;
    gunNo?: string | number;
    oil?: string;
    oilCount?: Amount;
    writeOffAmountPer?: Amount;
    driverName?: string;
    driverMobile?: string;
    oilTime?: string;
    writeOffTime?: string;
    refundTime?: string;
    refundReason?: string;

    outEnterpriseName?: string;
    outDriverName?: string;
    outDriverMobile?: string;
    inDriverName?: string;
    inDriverMobile?: string;
  };
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'energy.balanceBack'(request: CardRequest): Reply;
    'energy.distributionCard'(request: CardRequest & { userId?: string }): Reply;
    'energy.distributionDetail'(request: { userDistributionRecordId: string }): Reply<CardAllocation>;
    'energy.entAccountChangeDetailEnergyOilApp'(request: {
      enterpriseAccountChangeId: string;
    }): Reply<AccountBalanceChange>;
    'energy.queryEnterpriseList'(): Reply<{ entName: string; enterpriseId: string }[]>;
    /**
     * The driver's page sends the transaction's id as `id`, and the company's as `transactionId`. It is not known which
     * one is right.
     */
    'energy.queryTransactionDetail'(
      request: { id: string } | { transactionId: string },
    ): Reply<PlatformStationTransaction>;
    'energy.queryUserAccountChangeDetail'(request: { userAccountChangeId: string }): Reply<CardBalanceChange>;
    'energy.queryUserList'(request: UserQuery): Reply<{ result?: Person[] }>;
    'energy.updateState'(request: CardStateRequest): Reply;
    'fuel.queryUserAccountChangeDetail'(request: { userAccountChangeId: string }): Reply<CardBalanceChange>;
    'rebate.distributionDetail'(request: { userDistributionRecordId: string }): Reply<CardAllocation>;
    'rebate.entAccountChangeDetail'(request: { enterpriseAccountChangeId: string }): Reply<AccountBalanceChange>;
  }
  interface ListServices {
    'fuel.distributionManage'(params: FuelDistributionManageParams): Allocation[];
    'fuel.pageCarAccount'(params: PageDriverAccountParams): OilSubCard[];
    'fuel.pageDriverAccount'(params: PageDriverAccountParams): OilSubCard[];
    'fuel.pageEntAccountChangeOut'(params: PageEntAccountChangeOutParams): AccountHistoryEntry[];
    'fuel.queryNotRealUserList'(params: { nameOrMobile: string }): Person[];
    'fuel.queryUserAccountChange'(params: FuelQueryUserAccountChangeParams): BalanceHistoryEntry[];
    'organisation.pageOrganizationAccountChange'(params: PageOrganizationAccountChangeParams): BalanceHistoryEntry[];
    'organisation.pageUserAccount'(params: PageUserAccountParams): OilSubCard[];
    'organisation.queryUserAccountChange'(params: QueryUserAccountChangeParams): BalanceHistoryEntry[];
    'shell.distributionManage'(params: DistributionManageParams): Allocation[];
    'shell.pageCarAccount'(params: PageCarAccountParams): OilSubCard[];
    'shell.pageDriverAccount'(params: ShellPageDriverAccountParams): OilSubCard[];
    'shell.pageEntAccountChangeOut'(params: ShellPageEntAccountChangeOutParams): AccountHistoryEntry[];
    'shell.queryUserAccountChange'(params: ShellQueryUserAccountChangeParams): BalanceHistoryEntry[];
  }
}
