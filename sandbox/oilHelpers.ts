import { roundToCents, type Row } from './data';
import { type Call, type Handler, paginate } from './handlers';
import { type BalanceChange } from './ledger';
import { type TransferKinds } from './transferKinds';

export const formatMoney = (money: number) => money.toFixed(2);
export const codeOf = (value: unknown) => (value as { code?: number } | undefined)?.code;
/** Whether a record has one of the codes that a filter asks for. Without codes, every record matches. */
export const matchesCodes = (codes: string | undefined, code: unknown) =>
  !codes || codes.split(',').includes(String(code));
export const isInPeriod = ({ startTime, endTime }: Call['params'], time: unknown) =>
  (!startTime || startTime <= String(time)) && (!endTime || String(time) <= endTime);
export const sumAbsoluteValues = (rows: Row[], field: string) =>
  roundToCents(rows.reduce((sum, row) => sum + Math.abs(Number(row[field])), 0));

/** Returns the distance in kilometres between a station and the position in the request. */
export const getDistanceKm = (lat: number, lgt: number, params: Call['params']) => {
  const latitude = Number(params.latitude ?? params.lat);
  const longitude = Number(params.longitude ?? params.lgt);
  return Math.hypot((lat - latitude) * 111, (lgt - longitude) * 101);
};

/**
 * Returns a change to an account's balance in the format that the fuel card services send to companies and card
 * holders.
 */
export const toBalanceChangeReply = ({ id, time, kind, amount, balance, detail }: BalanceChange) => ({
  enterpriseAccountChangeId: id,
  userAccountChangeId: id,
  businessType: kind,
  userBusinessType: kind,
  money: formatMoney(amount),
  createTime: time,
  afterBalanceMoney: formatMoney(balance),
  businessOrderNo: detail.distributionOrderNo ?? '',
  businessDetailVO: detail,
});

/** Returns a sub-card with its holder and its balance. */
export function withHolderAndBalance<Card extends { userAccountId: string; userId: string }>(
  { data }: Call,
  card: Card,
) {
  const holder = data.people.find(({ userId }) => userId === card.userId);
  return {
    ...card,
    balanceMoney: data.ledger.getBalance(card.userAccountId),
    uniqueKey: card.userAccountId,
    authorizeUserId: card.userId,
    authorizeName: holder?.name ?? '',
    authorizeMobile: holder?.wholeMobile ?? '',
  };
}

/** Returns what changed the balance of a sub-card, such as an allocation, without the amount. */
export const getBalanceChangeDetails = ({ caller, data, params }: Call) => {
  if (!caller) return;
  const { userBusinessType, businessDetailVO } = toBalanceChangeReply(
    data.ledger.findChange(params.userAccountChangeId),
  );
  return { userBusinessType, businessDetailVO };
};

/** Returns the changes to an account's balance that match a list's filters, newest first. */
export const getBalanceChangeReplies = (
  { data, params }: Call,
  accountId: string,
  kindCodes = params.userBusinessTypeList,
) =>
  data.ledger
    .getChanges(accountId)
    .filter(({ kind, time }) => matchesCodes(kindCodes, kind.code) && isInPeriod(params, time))
    .map(toBalanceChangeReply);

type Transfer = {
  fromAccountId: string;
  toAccountId: string;
  money: number;
  kinds: TransferKinds;
  detail: Row;
  lowBalanceMessage?: string;
};

/** Moves money from an account to a card or another account. A negative amount takes money back. */
export function transferMoney(
  { data }: Call,
  { fromAccountId, toAccountId, money, kinds, detail, lowBalanceMessage = '企业账户余额不足' }: Transfer,
) {
  data.ledger.addTransaction({
    postings: [
      { accountId: fromAccountId, amount: -money, kind: kinds[0], lowBalanceMessage },
      { accountId: toAccountId, amount: money, kind: kinds[1], lowBalanceMessage: '油卡余额不足，无法收回' },
    ],
    detail,
  });
}

type CardReply = Row & { balanceMoney: number; state: Row; authorizeUserId: string };

/** Returns what a company allocates to several cards at once. */
export function batchAllocationsOf({ body }: Call) {
  const { detailRequests } = body as { detailRequests: { uniqueKey: string; distributionMoney: string }[] };
  return detailRequests.map((detailRequest) => ({ ...detailRequest, userAccountId: detailRequest.uniqueKey }));
}

/** Returns the cards that match the list's filters, and the total number of cards with a low balance. */
export function filterAndPaginateCards(params: Call['params'], cards: CardReply[]) {
  const { minBalance, maxBalance, state, distributionState, orderByType } = params;
  const text = params.appUserKeyWord ?? params.appCarKeyWord ?? '';
  const rows = cards
    .filter(
      (card) =>
        card.balanceMoney >= Number(minBalance || 0) &&
        card.balanceMoney <= Number(maxBalance || Infinity) &&
        matchesCodes(state, card.state.code) &&
        matchesCodes(distributionState, card.authorizeUserId ? 2 : 1) &&
        JSON.stringify(card).includes(text),
    )
    .toSorted((a, b) => (a.balanceMoney - b.balanceMoney) * (orderByType === '2' ? -1 : 1));
  const warnCardNum = cards.filter(({ balanceMoney }) => balanceMoney < 100).length;
  return { pageInfo: paginate(rows, params), total: rows.length, warnCardNum };
}

/** Returns the company's members. Each of them can be given a card. */
export const searchMembers: Handler = ({ data, enterprise, params: { nameOrMobile = '' } }) => ({
  result: data.people
    .filter(({ userId, name, wholeMobile }) => {
      const isMember = data.members.some(
        (member) => member.userId === userId && member.enterpriseId === enterprise.enterpriseId,
      );
      return isMember && (name + wholeMobile).includes(nameOrMobile);
    })
    .map(({ userId, name, wholeMobile }) => ({ userId, userName: name, mobile: wholeMobile, uniqueKey: userId })),
});
