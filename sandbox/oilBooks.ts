import { type Call, type Handler, page } from './answers';
import { roundToCents, type Row } from './data';
import { type Change } from './ledger';
import { type Kinds } from './moneyKinds';

export const moneyText = (money: number) => money.toFixed(2);
export const codeOf = (value: unknown) => (value as { code?: number } | undefined)?.code;
/** Whether a record has one of the codes that a filter asks for. Without codes, every record matches. */
export const chosen = (list: string | undefined, code: unknown) => !list || list.split(',').includes(String(code));
export const within = ({ startTime, endTime }: Call['params'], time: unknown) =>
  (!startTime || startTime <= String(time)) && (!endTime || String(time) <= endTime);
export const sumOf = (rows: Row[], field: string) =>
  roundToCents(rows.reduce((sum, one) => sum + Math.abs(Number(one[field])), 0));

/** Returns the distance in kilometres between a station and the position in the request. */
export const kilometres = (lat: number, lgt: number, params: Call['params']) => {
  const latitude = Number(params.latitude ?? params.lat);
  const longitude = Number(params.longitude ?? params.lgt);
  return Math.hypot((lat - latitude) * 111, (lgt - longitude) * 101);
};

/**
 * Returns a change to an account's balance in the format that the fuel card services send to companies and card
 * holders.
 */
export const changeReply = ({ id, time, kind, amount, balance, detail }: Change) => ({
  enterpriseAccountChangeId: id,
  userAccountChangeId: id,
  businessType: kind,
  userBusinessType: kind,
  money: moneyText(amount),
  createTime: time,
  afterBalanceMoney: moneyText(balance),
  businessOrderNo: detail.distributionOrderNo ?? '',
  businessDetailVO: detail,
});

/** Returns a sub-card with its holder and its balance. */
export function heldCard<Card extends { userAccountId: string; userId: string }>({ data }: Call, card: Card) {
  const holder = data.people.find(({ userId }) => userId === card.userId);
  return {
    ...card,
    balanceMoney: data.ledger.balance(card.userAccountId),
    uniqueKey: card.userAccountId,
    authorizeUserId: card.userId,
    authorizeName: holder?.name ?? '',
    authorizeMobile: holder?.wholeMobile ?? '',
  };
}

/** Returns what changed the balance of a sub-card, such as an allocation, without the amount. */
export const cardChangeReply = ({ me, data, params }: Call) => {
  if (!me) return;
  const { userBusinessType, businessDetailVO } = changeReply(data.ledger.change(params.userAccountChangeId));
  return { userBusinessType, businessDetailVO };
};

/** Returns the changes to an account's balance that match a list's filters, newest first. */
export const changesOf = ({ data, params }: Call, account: string, kinds = params.userBusinessTypeList) =>
  data.ledger
    .changes(account)
    .filter(({ kind, time }) => chosen(kinds, kind.code) && within(params, time))
    .map(changeReply);

type Handed = { from: string; to: string; money: number; kinds: Kinds; detail: Row; short?: string };

/** Moves money from an account to a card or another account. A negative amount takes money back. */
export function handOver({ data }: Call, { from, to, money, kinds, detail, short = '企业账户余额不足' }: Handed) {
  data.ledger.book({
    sides: [
      { account: from, amount: -money, kind: kinds[0], short },
      { account: to, amount: money, kind: kinds[1], short: '油卡余额不足，无法收回' },
    ],
    detail,
  });
}

type CardReply = Row & { balanceMoney: number; state: Row; authorizeUserId: string };

/** Returns what a company allocates to several cards at once. */
export function batchOf({ body }: Call) {
  const { detailRequests } = body as { detailRequests: { uniqueKey: string; distributionMoney: string }[] };
  return detailRequests.map((one) => ({ ...one, userAccountId: one.uniqueKey }));
}

/** Returns the cards that match the list's filters, and the total number of cards with a low balance. */
export function pageCards(params: Call['params'], cards: CardReply[]) {
  const { minBalance, maxBalance, state, distributionState, orderByType } = params;
  const text = params.appUserKeyWord ?? params.appCarKeyWord ?? '';
  const rows = cards
    .filter(
      (one) =>
        one.balanceMoney >= Number(minBalance || 0) &&
        one.balanceMoney <= Number(maxBalance || Infinity) &&
        chosen(state, one.state.code) &&
        chosen(distributionState, one.authorizeUserId ? 2 : 1) &&
        JSON.stringify(one).includes(text),
    )
    .toSorted((a, b) => (a.balanceMoney - b.balanceMoney) * (orderByType === '2' ? -1 : 1));
  const warnCardNum = cards.filter(({ balanceMoney }) => balanceMoney < 100).length;
  return { pageInfo: page(rows, params), total: rows.length, warnCardNum };
}

/** Returns the company's members. Each of them can be given a card. */
export const membersOf: Handler = ({ data, enterprise, params: { nameOrMobile = '' } }) => ({
  result: data.people
    .filter(({ userId, name, wholeMobile }) => {
      const isMember = data.members.some(
        (one) => one.userId === userId && one.enterpriseId === enterprise.enterpriseId,
      );
      return isMember && (name + wholeMobile).includes(nameOrMobile);
    })
    .map(({ userId, name, wholeMobile }) => ({ userId, userName: name, mobile: wholeMobile, uniqueKey: userId })),
});
