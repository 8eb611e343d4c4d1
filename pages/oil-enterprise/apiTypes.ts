import type { Amount, EnumValue } from '@/app/utils';
import type { BalanceChange, OilSubCard } from '@/business/oil';
import type {
  AccountHistoryFilter,
  CardRequest,
  CardStateRequest,
  PlatformStationAllocation,
  UserQuery,
} from '@/business/oil/apiTypes';
import type { DateRange } from '@/common';

import type { TransferDetail } from './parts/EnterpriseTransferPage';
import type { OwnStationAccount, RealUser } from './platformStationCards';
import type { WriteOff } from './writeOffDetails';

/** The company's PetroChina account: the balance in yuan, and the rebate in percent. */
export type PetroChinaAccount = { entBalanceMoney?: Amount; rebate?: Amount };
/** The total that the company's drivers have spent at the platform's own stations, in yuan. */
export type PlatformStationTotal = { verificationTotal?: Amount };
/** Money that the company has allocated to drivers for the platform's own stations, or recalled from them. */
export type PlatformStationBalanceChange = BalanceChange & { id: string; businessType?: EnumValue };
/** A transaction on a driver's account for the platform's own stations. */
export type AccountTransaction = {
  id: string;
  businessType?: EnumValue;
  money?: Amount;
  createTime?: string;
  balance?: Amount;
};
/** A company that can receive money. Which of the two ids identifies it depends on the kind of account. */
export type Receiver = {
  enterpriseAccountId?: string;
  enterpriseId?: string;
  entName?: string;
  balanceMoney?: Amount;
};
export type Transfer = TransferDetail & { transferId: string };
/** A fuel purchase. The services use different names for some fields. */
export type WriteOffRecord = {
  id?: string;
  verificationRecordId?: string;
  /** For PetroChina: 1 = not paid yet, 2 = in progress, 3 = failed, 4 = paid, 5 = expired. */
  verificationStatus?: EnumValue;
  amount?: Amount;
  stationName?: string;
  userName?: string;
  mobile?: string;
  createTime?: string;
};
export type Allocation = PlatformStationAllocation & { id: string };
/** An order to top up the company's PetroChina account. */
export type RechargeEntry = {
  /** 2 = a bank transfer, 3 = an online payment. */
  payType?: EnumValue | null;
  /** 1 = not paid yet, 2 = being confirmed, 3 = cancelled, 4 = failed, 5 = paid, 6 = credited. */
  status?: EnumValue;
  rechargeMoney?: Amount;
  createTime?: string;
};
export type AllocationPurpose = { distributionPurposeId: string; purposeName: string };
export type PlatformStationPurpose = { id: string; name: string };

type BalanceTransfer = {
  transferMoney: string;
  /** The driver who gets the money. */
  inCustId: string;
  /** The driver whose money it is, and this driver's company. */
  outCustId?: string;
  outEnterpriseId?: string;
  remark: string;
};
export type PlatformStationAllocationRequest = {
  carNo: string;
  /** The purpose of the money: the `id` of a `PlatformStationPurpose`. */
  wayId: number;
  /** The price of one litre. */
  oilAmount: number | null;
  ownerCustId?: string;
  ownerPhone?: string;
  ownerCustName?: string;
  /** The basic amount, and the discount that is added to it. */
  pumpAmountNomal: number; // sic
  pumpAmountYouhui: number; // sic
  /** Comma-separated file ids. */
  picUrl: string;
};
export type AllocationTerms = {
  distributionPurposeId?: string;
  /** The route line, if one is selected. */
  roadMarkId?: string;
  roadMarkName?: string;
  /** Comma-separated file ids. */
  proof: string;
  remark: string;
};
export type CardAmount = { uniqueKey?: string; distributionMoney?: string };
/** An allocation to one card (`userAccountId` and `distributionMoney`), or to several cards at once. */
export type AllocationRequest = AllocationTerms & {
  userAccountId?: string;
  distributionMoney?: string;
  detailRequests?: CardAmount[];
};

/** For the codes, see `status` and `payType` of `RechargeEntry`. */
type RechargeFilter = DateRange & { statusList?: (string | number)[]; payTypeList?: (string | number)[] };
type TransactionFilter = DateRange & {
  accountCarownerId: string;
  /** 1 = allocation, 2 = recall, 3 = payment, 4 = refund, 5 and 6 = transfer. */
  businessTypeList?: (string | number)[] | null;
  /** Always empty. */
  businessOrderNo?: string;
};
type PlatformStationAllocationFilter = DateRange & {
  /** The ids of the purposes: see `PlatformStationPurpose`. */
  wayIdList?: (string | number)[];
  /** Codes of `status`: 1 and 2 are sent as numbers, 3 to 5 as texts. */
  pumpStatusList?: (string | number)[] | null;
  /** The driver's name or mobile number, or a plate number. */
  nameOrMobileOrCarNo?: string;
};
/** A field that is empty or null does not filter the accounts. */
type PlatformStationAccountFilter = {
  /** The driver's name or mobile number. */
  nameOrMobile?: string | null;
  /** Always null. */
  cardType?: null;
  /** "N" = enabled, "Y" = disabled. */
  status?: string | number | null;
  enterpriseId?: string | number;
  minBalance?: string;
  maxBalance?: string;
  /** 1 = by balance, lowest first, 2 = highest first. */
  accountOrderByType?: string | number;
};
/** For the codes, see `verificationStatus` of `WriteOffRecord`. */
export type WriteOffFilter = DateRange & { verificationStatusList?: (string | number)[] };
/** `entName` is the company that has received the money. */
export type TransferFilter = DateRange & { entName?: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    'energy.balanceTransfer'(request: BalanceTransfer): Reply;
    /** `status`: "N" enables the driver's account, "Y" disables it. */
    'energy.carwonerUpdate'(request: { id: string; status: string }): Reply; // sic
    'energy.entTransferAdd'(request: {
      outEnterpriseId?: string;
      inEnterpriseId?: string;
      transferMoney: string;
      remark: string;
    }): Reply;
    'energy.insert'(request: PlatformStationAllocationRequest): Reply;
    /** With `del` 1, without the purposes that have been deleted. */
    'energy.pagePumpOilWay'(request: {
      pageNo: number;
      pageSize: number;
      del?: number;
    }): Reply<{ records?: PlatformStationPurpose[] }>;
    'energy.pumpOilCancel'(request: { id: string; rejectReason: string }): Reply;
    'energy.queryAccountList'(request: {
      nameOrMobile?: string;
      pageSize?: number;
      pageNo?: number;
    }): Reply<{ list?: OwnStationAccount[] }>;
    'energy.queryEntAccountOther'(request: { entName?: string }): Reply<Receiver[]>;
    'energy.queryPumpOilDetail'(request: { id: string }): Reply<PlatformStationAllocation>;
    'energy.queryRealUserList'(request: UserQuery): Reply<{ list?: RealUser[] }>;
    'energy.transferDetail'(request: { transferId: string }): Reply<TransferDetail>;
    'energy.verificationStatistics'(request: NoFields): Reply<PlatformStationTotal>;
    /** Whether money can be allocated to the card, or `message` says why not. */
    'fuel.checkDistributionEnt'(request: {
      userAccountId?: string;
    }): Reply<{ checkResult?: boolean; message?: string }>;
    'fuel.entTransferAdd'(request: { inEntAccountId?: string; transferMoney: string; remark: string }): Reply;
    /** `state` is always 1. Nobody has told us what it means. */
    'fuel.queryEntAccountOther'(request: { entName: string; state: number }): Reply<Receiver[]>;
    'fuel.transferDetail'(request: { transferId: string }): Reply<TransferDetail>;
    'rebate.balanceBack'(request: CardRequest): Reply;
    'rebate.distributionBack'(request: { userDistributionRecordId: string; backReason: string }): Reply;
    'rebate.distributionBatch'(request: AllocationRequest): Reply;
    'rebate.distributionByAccountId'(request: AllocationRequest): Reply;
    'rebate.distributionCard'(request: CardRequest & { userId?: string }): Reply;
    'rebate.editEntRechargeRecord'(request: { rebate?: Amount; rechargeMoney: string }): Reply;
    'rebate.entAccountDetail'(): Reply<PetroChinaAccount>;
    /** `selectType`: 1 = the cards of vehicles, 2 = of drivers. */
    'rebate.queryDriverUnionCar'(request: {
      authorizeUserOrCardNo: string;
      pageSize: number;
      pageNo: number;
      selectType: number;
    }): Reply<{ list?: OilSubCard[] }>;
    'rebate.queryPurposeList'(request: NoFields): Reply<AllocationPurpose[]>;
    'rebate.updateState'(request: CardStateRequest): Reply;
    'rebate.verificationDetail'(request: { verificationRecordId: string }): Reply<WriteOff>;
  }
  interface ListServices {
    'energy.pageEntAccountChangeOut'(params: AccountHistoryFilter): PlatformStationBalanceChange[];
    'energy.pageTransactionRecord'(params: TransactionFilter): AccountTransaction[];
    'energy.pageVerification'(params: WriteOffFilter): WriteOffRecord[];
    'energy.pumpOilManage'(params: PlatformStationAllocationFilter): Allocation[];
    'energy.queryAccountList'(params: PlatformStationAccountFilter): OwnStationAccount[];
    'fuel.pageRechargeRecord'(params: RechargeFilter): RechargeEntry[];
    'fuel.pageTransfer'(params: TransferFilter): Transfer[];
    'fuel.pageVerification'(params: WriteOffFilter): WriteOffRecord[];
    'shell.pageTransfer'(params: TransferFilter): Transfer[];
  }
}
