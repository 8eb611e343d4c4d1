import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import type { FullReply } from '@/app/request';
import type { Amount, EnumValue } from '@/app/utils';

import type { CardEntry } from './apiTypes';

/** 0: a card for PetroChina stations; 1: a card for the platform's own stations. Companies fund both. */
export type CardKind = 0 | 1;

export type DriverCards = { petroChina: CardEntry[]; platformStation: CardEntry[] };

/** A PetroChina account. `cardType` is 1 for a vehicle, 2 for a driver, 3 for an organisation. */
export type PetroChinaAccount = {
  userAccountId: string;
  cardType?: EnumValue;
  entName?: string;
  enterpriseId?: string;
  organizationName?: string;
  balanceMoney?: Amount;
};

/** A fuel purchase that a station has charged to a pay code. */
export type PetroChinaOrder = {
  serialNo: string;
  /** See `refuelStateCodes`. */
  verificationStatus?: EnumValue;
  amount?: Amount;
  errorMsg?: string;
  oilLabel?: string;
  oilPrice?: Amount;
  oilCount?: Amount;
  epsNo?: string;
  cnpcOrderTime?: string;
  stationName?: string;
  cardType?: EnumValue;
  carNo?: string;
  userName?: string;
  mobile?: string;
};

/**
 * The payment states of a fuel purchase. `awaitingDecision` means that the driver still has to confirm or refuse it.
 * States that are not listed here, such as 1 (未核销: not paid yet), are all treated alike.
 */
export const refuelStateCodes = { awaitingDecision: 2, failed: 3, paid: 4, expired: 5 } as const;

/** An organisation's account can't pay for fuel itself. */
export const isOrganisationAccount = (account?: PetroChinaAccount | null) => account?.cardType?.code === 3;

export const hasUsablePetroChinaCard = ({ petroChina }: DriverCards) =>
  petroChina.some(({ state }) => state?.code === 1);

/** The platform's reason for not listing the cards of a driver who has not verified their identity. */
export const identityUnverifiedMessage = '用户未实名认证';

/**
 * Shows why the cards did not load. If the driver has not verified their identity, offers to open the verification
 * page.
 */
export function showCardsFailure(reason?: string) {
  if (reason !== identityUnverifiedMessage) return tip(reason);
  showMessageBox({
    title: '温馨提醒',
    text: '没有实名，是否去实名认证',
    okText: '确定',
    cancelText: '取消',
    okFn: () => goTo('IdCardCertif'),
  });
}

/** Loads the driver's cards, by kind. */
export async function loadDriverCards(): Promise<FullReply<DriverCards>> {
  const reply = await api.rebate.queryOilCardList();
  if (!reply.success) return { ...reply, data: undefined };
  const cardsOfType = (code: number) => (reply.data ?? []).filter(({ oilCardType }) => oilCardType?.code === code);
  return { ...reply, data: { petroChina: cardsOfType(1), platformStation: cardsOfType(2) } };
}

/** The rows that show which card paid for the fuel: the vehicle's or the driver's. */
export function toPayerRows({ cardType, carNo, userName, mobile }: PetroChinaOrder) {
  const type = ['油卡类型', cardType?.name] as const;
  if (cardType?.code === 1) return [type, ['车牌号', carNo] as const];
  if (cardType?.code === 2) return [type, ['司机姓名', userName] as const, ['司机手机号', mobile] as const];
  return [];
}

/** The rows that show the fuel, its price, the litres and the amount. */
export const toFuelRows = ({ oilLabel, oilPrice, oilCount, amount }: PetroChinaOrder) =>
  [
    ['油品型号', oilLabel && `${oilLabel}#`],
    ['油品单价', `¥${oilPrice ?? ''}`],
    ['加油升数', `${oilCount ?? ''}L`],
    ['订单金额', `¥${amount ?? ''}`],
  ] as const;

export const toOrderRows = ({ serialNo, epsNo, cnpcOrderTime }: PetroChinaOrder) =>
  [
    ['订单号', serialNo],
    ['EPS单号', epsNo],
    ['下单时间', cnpcOrderTime],
  ] as const;
