import dayjs from 'dayjs';

import { Colors } from '@/app/theme';
import { _, type Amount, type EnumValue } from '@/app/utils';

import type { Person } from './SelectPersonPage';

type Holder = { authorizeName?: string; authorizeMobile?: string };

/** A sub-card of any kind, which belongs to a company's or an organisation's fuel account. */
export type OilSubCard = Holder & {
  userAccountId?: string;
  /** Identifies a card in a picker. */
  uniqueKey?: string;
  /** 1 = belongs to a vehicle, 2 = to a driver, 3 = to an organisation. */
  cardType?: EnumValue;
  /** 1 = enabled, 2 = disabled. */
  state?: EnumValue;
  /** 1 = the balance is running low. */
  warnState?: EnumValue;
  authorizeUserId?: string;
  authorizeUserName?: string;
  /** The drivers who use a vehicle's card. */
  authorizeUserVOList?: Holder[] | null;
  carNo?: string;
  cardNo?: string;
  balanceMoney?: Amount;
  organizationId?: string;
  organizationName?: string;
  enterpriseId?: string;
  /** The amount to allocate to the card, as typed. */
  money?: string;
};

declare module '@/app/events' {
  interface DeviceEvents {
    oilCardList: OilSubCard[];
    /** The person who may now pay with a sub-card, as a list with one entry. Undefined if the user selected nobody. */
    refreshOilCardList: Person[] | undefined;
  }
}

export const isVehicleCard = ({ cardType }: Pick<OilSubCard, 'cardType'>) => cardType?.code === 1;
export const isDisabledCard = ({ state }: OilSubCard) => state?.code === 2;
export const isBalanceLow = ({ warnState }: OilSubCard) => warnState?.code === 1;
export const plateOrCardNumberOf = (card: OilSubCard) => (isVehicleCard(card) ? card.carNo : card.cardNo) || '暂无卡号';

/** Returns who may pay with a card, one string per person. */
export function holderLabelsOf(card: OilSubCard) {
  const cardHolder = {
    authorizeName: card.authorizeName ?? card.authorizeUserName,
    authorizeMobile: card.authorizeMobile,
  };
  const holders = isVehicleCard(card) ? (card.authorizeUserVOList ?? []) : [cardHolder];
  const labels = holders.map(({ authorizeName, authorizeMobile }) =>
    authorizeMobile ? `${authorizeName ?? ''} (${authorizeMobile})` : authorizeName || '暂无使用人',
  );
  return labels.length ? labels : ['暂无使用人'];
}

/** Shown in place of an amount that is not known. */
export const unknownAmount = '--';

/**
 * Formats a total above a list. If there was nothing to add up, the services send the number 0 instead of a string.
 * This is shown as unknown.
 */
export const formatTotal = (total?: Amount) => (total ? `¥${_.formatPrice(total)}` : `¥ ${unknownAmount}`);

/** Formats the balance of an account. Some forms treat 0 as unknown. */
export const formatBalance = (balance?: Amount, hidesZero = false) =>
  (balance ?? '') === '' || (hidesZero && !Number(balance)) ? unknownAmount : _.formatPrice(balance);

/** Formats an amount that may be missing from a record. */
export const formatYuanIfKnown = (amount?: Amount) => (amount || amount === 0 ? `¥${amount}` : undefined);
/**
 * Whether an amount exceeds a balance, compared in cents. If the balance is unknown, returns false, so that the
 * platform decides.
 */
export const exceedsBalance = (amount: number | string, balance?: Amount) =>
  (balance ?? '') !== '' && Math.round(Number(amount) * 100) > Math.round(Number(balance) * 100);
export const withoutSign = (amount?: Amount) => String(amount ?? '').replace(/^[-+]/, '');

/** Formats a change to an account's balance: "-50.00" is a withdrawal, "50.00" a deposit. */
export function describeBalanceChange(money?: Amount) {
  if ((money ?? '') === '') return { amount: ' ¥ ', color: Colors.text6 };
  const isWithdrawal = String(money ?? '').startsWith('-');
  return {
    amount: `${isWithdrawal ? '-' : '+'} ¥ ${withoutSign(money)}`,
    color: isWithdrawal ? Colors.text6 : Colors.success4,
  };
}

/** Adds amounts in cents to avoid rounding errors. */
export const sumAmounts = (amounts: readonly (string | undefined)[]) =>
  amounts.reduce((cents, amount) => cents + Math.round((Number(amount) || 0) * 100), 0) / 100;

export type Period = { startTime: string; endTime: string };
export const getCurrentMonth = () => dayjs().format('YYYY-MM');
/**
 * Returns the period of a month in the format that most services expect: it ends on day 31 even in shorter months, and
 * with "59:59", not "23:59".
 */
export const getMonthRange = (month: string): Period => ({
  startTime: `${month}-01 00:00`,
  endTime: `${month}-31 59:59`,
});
