import type { Amount, EnumValue } from '@/app/utils';
import type { OilSubCard } from '@/business/oil';
import type { ShellAccountType } from '@/business/oil/apiTypes';
import type { DateRange } from '@/common';

import type { ShellFuelOrder, ShellWriteOff } from './recordDetails';

/** The balances of the company's normal Shell account, and of its separate one for Chengdu (内部账户). */
type AccountBalances = { entBalanceMoney?: Amount; inEntBalanceMoney?: Amount };
/** A top-up of the account for Chengdu. */
type RechargeEntry = {
  rechargeUserName?: string;
  rechargeMoney?: Amount;
  createTime?: string;
  afterBalanceMoney?: Amount;
};
/** `rechargeTime` is "YYYY-MM-DD HH:mm:ss". */
type RechargeRequest = ShellAccountType & { rechargeUserName: string; rechargeMoney: string; rechargeTime: string };
export type CardAmount = { uniqueKey?: string; distributionMoney?: string };
/** Allocates money to one card, or to several cards at once. */
export type AllocationRequest = {
  remark: string;
  /** For one card. */
  userAccountId?: string;
  distributionMoney?: string;
  /** For several cards. */
  detailRequests?: CardAmount[];
} & Partial<ShellAccountType>;

type CardSearch = ShellAccountType & {
  /** A name, a mobile number or a plate number. If empty, the platform returns all cards. */
  appCarKeyWord: string;
  /** 1 = enabled. */
  state: number;
  /** 1 = by balance, lowest first. */
  orderByType: number;
  pageSize: number;
  pageNo: number;
};
type CardSearchByType = {
  /** A name, a mobile number, a card number or a plate number. If empty, the platform returns all cards. */
  authorizeUserOrCardNo: string;
  /** 1 = vehicles' cards, 2 = drivers' cards. */
  selectType: number;
  pageSize: number;
  pageNo: number;
};

type WriteOffFilter = ShellAccountType &
  DateRange & {
    /** The driver's name or mobile number. */
    verificationUserNameOrMobile?: string | null;
    /** Codes from the dictionary "VerificationStatusEnum". */
    verificationStatusList?: (string | number)[];
  };

declare module '@/app/api/apiTypes' {
  interface Services {
    'energy.distributionBack'(request: { userDistributionRecordId: string; backReason: string }): Reply;
    'energy.distributionBatch'(request: AllocationRequest): Reply;
    'energy.distributionByAccountId'(request: AllocationRequest): Reply;
    'energy.editRechargeRecord'(request: RechargeRequest): Reply;
    'energy.entAccountDetail'(): Reply<AccountBalances>;
    'energy.getBusinessTypeListShell'(request: Partial<ShellAccountType>): Reply<Required<EnumValue>[]>;
    'energy.getDictByClassName'(className: string): Reply<Required<EnumValue>[]>;
    'energy.orderDetail'(request: { verificationRecordId: string }): Reply<ShellFuelOrder>;
    'energy.orderDetailEnergyOilApp'(request: { verificationRecordId: string }): Reply<ShellWriteOff>;
    'energy.pageCarAccount'(request: CardSearch): Reply<{ pageInfo?: { list?: OilSubCard[] } }>;
    'energy.queryDriverUnionUserListOil'(request: CardSearchByType): Reply<{ list?: OilSubCard[] }>;
  }
  interface ListServices {
    'shell.pageRechargeRecord'(params: DateRange & ShellAccountType): RechargeEntry[];
    'shell.pageVerification'(params: WriteOffFilter): (ShellWriteOff & { verificationRecordId: string })[];
  }
}
