import dayjs from 'dayjs';

import { Colors } from '@/app/theme';
import { _, type Amount } from '@/app/utils';

import type { Person } from './PersonPickPage';

export type Coded = { code?: number; name?: string };
type Holder = { authorizeName?: string; authorizeMobile?: string };

/** A sub-card of an enterprise's or organisation's fuel account, of whichever kind of card. */
export type OilSubCard = Holder & {
  userAccountId?: string;
  /** Tells the cards of a picker apart. */
  uniqueKey?: string;
  /** 1 belongs to a vehicle, 2 to a driver, 3 to an organisation. */
  cardType?: Coded;
  /** 1 enabled, 2 disabled. */
  state?: Coded;
  warnState?: Coded;
  authorizeUserId?: string;
  authorizeUserName?: string;
  /** Who drives on a vehicle's card. */
  authorizeUserVOList?: Holder[] | null;
  carNo?: string;
  cardNo?: string;
  balanceMoney?: Amount;
  organizationId?: string;
  organizationName?: string;
  enterpriseId?: string;
  /** What is being allocated to it, as typed. */
  money?: string;
};

declare module '@/app/events' {
  interface DeviceEvents {
    oilCardList: OilSubCard[];
    /** With the person who was given a card, if that is what has changed. */
    refreshOilCardList: Person[] | undefined;
  }
}

export const isVehicleCard = ({ cardType }: Pick<OilSubCard, 'cardType'>) => cardType?.code === 1;
export const isDisabled = ({ state }: OilSubCard) => state?.code === 2;
export const isLow = ({ warnState }: OilSubCard) => warnState?.code === 1;
export const numberOf = (card: OilSubCard) => (isVehicleCard(card) ? card.carNo : card.cardNo) || '暂无卡号';

/** Who may pay with a card, one text for each. */
export function holdersOf(card: OilSubCard) {
  const own = { authorizeName: card.authorizeName ?? card.authorizeUserName, authorizeMobile: card.authorizeMobile };
  const holders = isVehicleCard(card) ? (card.authorizeUserVOList ?? []) : [own];
  const texts = holders.map(({ authorizeName, authorizeMobile }) =>
    authorizeMobile ? `${authorizeName ?? ''} (${authorizeMobile})` : authorizeName || '暂无使用人',
  );
  return texts.length ? texts : ['暂无使用人'];
}

/** Stands for an amount that nobody knows here. */
export const unknown = '--';

/** A total in a list's head. The services send 0 as a number when there was nothing to add up. */
export const totalText = (total?: Amount) => (total ? `¥${_.formatPrice(total)}` : `¥ ${unknown}`);

/** What an account holds; some forms treat nothing as not known. */
export const balanceText = (balance?: Amount, hidesZero = false) =>
  (balance ?? '') === '' || (hidesZero && !Number(balance)) ? unknown : _.formatPrice(balance);

/** An amount of a record that may be missing. */
export const yuan = (amount?: Amount) => (amount || amount === 0 ? `¥${amount}` : undefined);
/** Compared in cents. A balance that is not known refuses nothing: the platform decides. */
export const exceeds = (amount: number | string, balance?: Amount) =>
  (balance ?? '') !== '' && Math.round(Number(amount) * 100) > Math.round(Number(balance) * 100);
export const withoutSign = (amount?: Amount) => String(amount ?? '').replace(/^[-+]/, '');

/** A change of an account: "-50.00" took money from it, "50.00" brought some. */
export function changeOf(money?: Amount) {
  if ((money ?? '') === '') return { amount: ' ¥ ', color: Colors.text6 };
  const isOut = String(money ?? '').startsWith('-');
  return { amount: `${isOut ? '-' : '+'} ¥ ${withoutSign(money)}`, color: isOut ? Colors.text6 : Colors.success4 };
}

/** Amounts are added in cents, so that a sum never hangs on the last digit. */
export const sumOf = (amounts: readonly (string | undefined)[]) =>
  amounts.reduce((cents, amount) => cents + Math.round((Number(amount) || 0) * 100), 0) / 100;

export type Period = { startTime: string; endTime: string };
export const thisMonth = () => dayjs().format('YYYY-MM');
/** Most services take day 31 of every month. */
export const monthRange = (month: string): Period => ({ startTime: `${month}-01 00:00`, endTime: `${month}-31 59:59` });
