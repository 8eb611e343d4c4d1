import type { Amount, EnumValue } from '@/app/utils';
import { exceedsBalance } from '@/business/oil';

/** A company's organisation with its own account, as the platform returns it to the company's manager. */
export type Organisation = {
  organizationId: string;
  organizationName?: string;
  /** 1 enabled, 2 disabled. To change it, send back the whole object. */
  organizationState?: EnumValue;
  /** The organisation's administrator. */
  authorizeUserId?: string;
  authorizeUserName?: string;
  authorizeUserMobile?: string;
  balanceMoney?: Amount;
  userAccountId?: string;
};

/** An organisation, as the platform returns it to its administrator: one of the accounts on their refuelling page. */
export type OwnOrganisation = {
  organizationId?: string;
  enterpriseId?: string;
  organizationName?: string;
  balanceMoney?: Amount;
};

export const isDisabled = ({ organizationState }: Organisation) => organizationState?.code === 2;

export const toggledStateOf = ({ organizationState }: Organisation): EnumValue => ({
  ...organizationState,
  code: organizationState?.code === 1 ? 2 : 1,
});

export const formatAdministrator = ({ authorizeUserName, authorizeUserMobile }: Organisation) =>
  `${authorizeUserName || '暂无管理员'}${authorizeUserMobile ? `(${authorizeUserMobile})` : ''}`;

/** Returns why an amount can't be recalled from an organisation, or undefined if it can. */
export function validateRecall(amount: string, balance?: Amount) {
  if (!(Number(amount) > 0)) return '请输入金额';
  return exceedsBalance(amount, balance ?? 0) ? '收回总额不能大于账户余额' : undefined;
}

/** Returns why an amount can't be transferred to an organisation, or undefined if it can. */
export function validateRecharge(amount: string, balance?: Amount) {
  if (!(Number(amount) > 0)) return '请输入充值金额';
  return exceedsBalance(amount, balance) ? '企业账户余额不足' : undefined;
}
