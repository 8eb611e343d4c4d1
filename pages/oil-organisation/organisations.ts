import { type Coded, exceeds } from '@/business/oil';

/** An organisation of the enterprise, with an account of its own, as the enterprise's manager gets it. */
export type Organisation = {
  organizationId: string;
  organizationName?: string;
  /** 1 enabled, 2 disabled; goes back whole when it is changed. */
  organizationState?: Coded;
  /** Its administrator. */
  authorizeUserId?: string;
  authorizeUserName?: string;
  authorizeUserMobile?: string;
  balanceMoney?: number | string;
  userAccountId?: string;
};

/** The same as its administrator gets it: one of the accounts in his fuel entry. */
export type OwnOrganisation = {
  organizationId?: string;
  enterpriseId?: string;
  organizationName?: string;
  balanceMoney?: number | string;
};

export const isClosed = ({ organizationState }: Organisation) => organizationState?.code === 2;

export const switched = ({ organizationState }: Organisation): Coded => ({
  ...organizationState,
  code: organizationState?.code === 1 ? 2 : 1,
});

export const administratorOf = ({ authorizeUserName, authorizeUserMobile }: Organisation) =>
  `${authorizeUserName || '暂无管理员'}${authorizeUserMobile ? `(${authorizeUserMobile})` : ''}`;

/** What keeps an amount from being taken back from an organisation. */
export function recallFault(amount: string, balance?: number | string) {
  if (!(Number(amount) > 0)) return '请输入金额';
  return exceeds(amount, balance ?? 0) ? '收回总额不能大于账户余额' : undefined;
}

/** What keeps an organisation from getting money. */
export function rechargeFault(amount: string, balance?: number | string) {
  if (!(Number(amount) > 0)) return '请输入充值金额';
  return exceeds(amount, balance) ? '企业账户余额不足' : undefined;
}
