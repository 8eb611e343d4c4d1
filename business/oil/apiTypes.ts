import type { Amount, EnumValue } from '@/app/utils';

import type { BalanceChange } from './BalanceChangeRow';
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
/** A change to the balance of one sub-card, as a row of its history. */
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

declare module '@/app/api/apiTypes' {
  interface Services {
    'energy.balanceBack'(request: CardRequest): Reply;
    'energy.distributionCard'(request: CardRequest & { userId?: string }): Reply;
    'energy.distributionDetail'(request: { userDistributionRecordId: string }): Reply<CardAllocation>;
    'energy.entAccountChangeDetailEnergyOilApp'(request: {
      enterpriseAccountChangeId: string;
    }): Reply<AccountBalanceChange>;
    'energy.queryEnterpriseList'(): Reply<{ entName: string; enterpriseId: string }[]>;
    'energy.queryUserAccountChangeDetail'(request: { userAccountChangeId: string }): Reply<CardBalanceChange>;
    'energy.queryUserList'(request: UserQuery): Reply<{ result?: Person[] }>;
    'energy.updateState'(request: CardStateRequest): Reply;
    'fuel.queryUserAccountChangeDetail'(request: { userAccountChangeId: string }): Reply<CardBalanceChange>;
    'rebate.distributionDetail'(request: { userDistributionRecordId: string }): Reply<CardAllocation>;
    'rebate.entAccountChangeDetail'(request: { enterpriseAccountChangeId: string }): Reply<AccountBalanceChange>;
  }
  interface ListRows {
    'fuel.distributionManage': Allocation;
    'fuel.pageCarAccount': OilSubCard;
    'fuel.pageDriverAccount': OilSubCard;
    'fuel.queryNotRealUserList': Person;
    'fuel.queryUserAccountChange': BalanceHistoryEntry;
    'organisation.pageUserAccount': OilSubCard;
    'organisation.queryUserAccountChange': BalanceHistoryEntry;
    'shell.distributionManage': Allocation;
    'shell.pageCarAccount': OilSubCard;
    'shell.pageDriverAccount': OilSubCard;
    'shell.queryUserAccountChange': BalanceHistoryEntry;
  }
}
