import type { Amount, EnumValue } from '@/app/utils';
import type { DateRange } from '@/common';

import type { BalanceChange } from './BalanceChangeRow';
import type { RebateCycle } from './RecordDetailPage';
import type { OilSubCard } from './records';
import type { Person } from './SelectPersonPage';
import type { CardAllocation } from './toAllocationDetails';
import type { CardBalanceChange } from './toCardBalanceChangeDetails';
import type { AccountBalanceChange } from './transactionRowBuilders';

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

type Codes = (string | number)[];
/** Which of a company's Shell accounts. 1 = the account for Chengdu, null = the normal account. */
export type ShellAccountType = { entAccountType: number | null };
/** A filter for the balance history of a company's account. The codes are those of the row's `businessType`. */
export type AccountHistoryFilter = DateRange & {
  businessTypeList?: Codes | null;
  /** 1 = newest first, 2 = oldest first. */
  orderByType?: string | number | null;
};
/** A filter for the balance history of a sub-card. The codes are those of the row's `userBusinessType`. */
export type CardHistoryFilter<TypeCodes = Codes> = DateRange & {
  enterpriseId: string | undefined;
  userAccountId: string | undefined;
  userBusinessTypeList?: TypeCodes | null;
  /** Always empty. */
  businessOrderNo?: string;
};
type OrganisationHistoryFilter = DateRange & {
  organizationId: string | undefined;
  userBusinessTypeList?: number[];
  /** 1 = oldest first, 2 = newest first: the opposite of `AccountHistoryFilter`. */
  orderByType?: string | number | null;
};
export type AllocationFilter = DateRange & {
  /** A driver's name or mobile number, a plate number or a card number. */
  authorizeUserOrCardNo?: string;
  /** 1 = active, 2 = recalled. */
  state?: string | number;
  /** 1 = vehicles' cards, 2 = drivers' cards. */
  cardType?: string | number;
  distributionPurposeIdList?: Codes;
};
/** A filter for sub-cards. A field that is empty or null does not filter them. */
type SubCardFilter = {
  minBalance?: string;
  maxBalance?: string;
  /** 1 = enabled, 2 = disabled. */
  state?: string | number | null;
  /** 1 = not assigned to a user, 2 = assigned. */
  distributionState?: string | number | null;
  /** 1 = by balance, lowest first, 2 = highest first. */
  orderByType?: string | number | null;
};
/**
 * The search text. The first field finds drivers' cards, the second one vehicles' cards. For the Shell account for
 * Chengdu, the second one finds both.
 */
type SubCardSearch = { appUserKeyWord?: string | null; appCarKeyWord?: string | null };
/** `cardType`: 1 = vehicles' cards, 2 = drivers' cards. `cur` is the position of their tab: 1 or 0. */
type PetroChinaCardFilter = SubCardFilter & SubCardSearch & { cardType: number; cur: number };
type ShellCardFilter = SubCardFilter &
  SubCardSearch &
  ShellAccountType & {
    /** Only for the normal account: 1 = vehicles' cards, 2 = drivers' cards. */
    selectType?: number;
    /** Only for the normal account: the position of the tab with these cards, 1 or 0. */
    current?: number;
    /** Only for the account for Chengdu: 1 = vehicles' cards, 2 = drivers' cards. */
    cardType?: string | number | null;
    /** Only for the account for Chengdu: the company that uses the cards. */
    enterpriseId?: string | number;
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
    'fuel.distributionManage'(params: AllocationFilter): Allocation[];
    'fuel.pageCarAccount'(params: PetroChinaCardFilter): OilSubCard[];
    'fuel.pageDriverAccount'(params: PetroChinaCardFilter): OilSubCard[];
    'fuel.pageEntAccountChangeOut'(params: AccountHistoryFilter): AccountHistoryEntry[];
    'fuel.queryNotRealUserList'(params: { nameOrMobile?: string }): Person[];
    'fuel.queryUserAccountChange'(params: CardHistoryFilter): BalanceHistoryEntry[];
    'organisation.pageOrganizationAccountChange'(params: OrganisationHistoryFilter): BalanceHistoryEntry[];
    /** `cardType`: 2 = drivers' cards. `authorizeUserOrCardNo` is a card number, or a user's name or mobile number. */
    'organisation.pageUserAccount'(
      params: SubCardFilter & { organizationId: string | undefined; cardType: number; authorizeUserOrCardNo?: string },
    ): OilSubCard[];
    /** The codes are joined by commas. */
    'organisation.queryUserAccountChange'(params: CardHistoryFilter<string>): BalanceHistoryEntry[];
    'shell.distributionManage'(params: AllocationFilter & ShellAccountType): Allocation[];
    /** For the account for Chengdu, also returns drivers' cards. */
    'shell.pageCarAccount'(params: ShellCardFilter): OilSubCard[];
    'shell.pageDriverAccount'(params: ShellCardFilter): OilSubCard[];
    'shell.pageEntAccountChangeOut'(params: AccountHistoryFilter & ShellAccountType): AccountHistoryEntry[];
    'shell.queryUserAccountChange'(params: CardHistoryFilter): BalanceHistoryEntry[];
  }
}
