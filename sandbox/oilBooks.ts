import { type Answer, type Call, page, refuse } from './answers';
import { cents, now, type Row } from './data';

export const signed = (money: number) => money.toFixed(2);
export const codeOf = (value: unknown) => (value as { code?: number } | undefined)?.code;
/** Whether a record has one of the codes that a filter asks for; no codes ask for all. */
export const chosen = (list: string | undefined, code: unknown) => !list || list.split(',').includes(String(code));
export const within = ({ startTime, endTime }: Call['params'], time: unknown) =>
  (!startTime || startTime <= String(time)) && (!endTime || String(time) <= endTime);
export const sumOf = (rows: Row[], field: string) =>
  cents(rows.reduce((sum, one) => sum + Math.abs(Number(one[field])), 0));

type Card = Row & { userAccountId: string; userId: string; balanceMoney: number; state: number };
type Ledger = {
  balances: Map<string, number>;
  /** Under which name the balance of the account stands there. */
  key: string;
  accountChanges: Row[];
  cardChanges: Row[];
};

/** Money between an enterprise's account and one of its cards; both sides keep a record of it. */
export function moveMoney(call: Call, book: Ledger, card: Card, money: number, [own, ofCard]: [Row, Row], detail: Row) {
  const left = cents((book.balances.get(book.key) ?? refuse('企业油卡账户未开通')) - money);
  if (left < 0) refuse('企业账户余额不足');
  if (card.balanceMoney + money < 0) refuse('油卡余额不足，无法收回');
  card.balanceMoney = cents(card.balanceMoney + money);
  book.balances.set(book.key, left);
  const holder = call.data.people.find(({ userId }) => userId === card.userId);
  const whose = { userName: holder?.name, mobile: holder?.wholeMobile, updateUserName: call.me.name };
  const record = { createTime: now(), businessDetailVO: { ...card, ...whose, ...detail } };
  book.accountChanges.unshift({
    ...record,
    enterpriseAccountChangeId: call.data.nextId(),
    enterpriseId: call.enterprise.enterpriseId,
    businessType: own,
    money: signed(-money),
    afterBalanceMoney: signed(left),
  });
  book.cardChanges.unshift({
    ...record,
    userAccountChangeId: call.data.nextId(),
    userAccountId: card.userAccountId,
    userBusinessType: ofCard,
    money: signed(money),
    afterBalanceMoney: signed(card.balanceMoney),
  });
}

/** The cards that fit the filter above their list, and how many of all run low. */
export function pageCards<C extends Card>(params: Call['params'], cards: C[], replyOf: (card: C) => Row) {
  const { minBalance, maxBalance, state, distributionState, orderByType } = params;
  const text = params.appUserKeyWord ?? params.appCarKeyWord ?? '';
  const rows = cards
    .filter(
      (one) =>
        one.balanceMoney >= Number(minBalance || 0) &&
        one.balanceMoney <= Number(maxBalance || Infinity) &&
        chosen(state, one.state) &&
        chosen(distributionState, one.userId ? 2 : 1),
    )
    .map(replyOf)
    .filter((one) => JSON.stringify(one).includes(text))
    .toSorted((a, b) => (Number(a.balanceMoney) - Number(b.balanceMoney)) * (orderByType === '2' ? -1 : 1));
  const warnCardNum = cards.filter(({ balanceMoney }) => balanceMoney < 100).length;
  return { pageInfo: page(rows, params), total: rows.length, warnCardNum };
}

/** Who belongs to the enterprise and could use one of its cards. */
export const membersOf: Answer = ({ data, enterprise, params: { nameOrMobile = '' } }) => ({
  result: data.people
    .filter(({ userId, name, wholeMobile }) => {
      const isMember = data.members.some(
        (one) => one.userId === userId && one.enterpriseId === enterprise.enterpriseId,
      );
      return isMember && (name + wholeMobile).includes(nameOrMobile);
    })
    .map(({ userId, name, wholeMobile }) => ({ userId, userName: name, mobile: wholeMobile, uniqueKey: userId })),
});
