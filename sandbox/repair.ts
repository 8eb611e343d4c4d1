/*
 * Serves drivers' repair cards: listing and sorting them, showing a pay code, confirming or
 * declining an order, and reading the balance history. Balances aren't stored with the cards but
 * read from the ledger each time, so a payment shows up everywhere once its transaction is added.
 * An order has to be in status 2 with the caller as its payer before it can be confirmed; paying
 * moves it to 4, declining back to 1.
 */
import { lists } from '../app/api/tables/lists';

import { now, roundToCents, type Row } from './data';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { type BalanceChange } from './ledger';
import { formatMoney, getDistanceKm, isInPeriod, matchesCodes } from './oilHelpers';
import {
  filterOwnRows,
  findRepairOrder,
  formatRepairItems,
  issueRepairPayCode,
  repairDataOf,
  toRepairOrderReply,
} from './repairCodes';
import { type RepairOrder, repairShop, repairStations } from './repairData';

/**
 * Returns copies with the current balance. Changes to the cards themselves, such as their order,
 * must go to the stored accounts instead.
 */
const accountsOf = (call: Call) =>
  filterOwnRows(repairDataOf(call).accounts, call).map((repairAccount) => ({
    ...repairAccount,
    balanceMoney: call.data.ledger.getBalance(repairAccount.userAccountId),
  }));
const accountIdsOf = (call: Call) => accountsOf(call).map(({ userAccountId }) => userAccountId);
const balanceOf = (call: Call) => call.data.ledger.getBalance(...accountIdsOf(call));

/**
 * Without a station name, `includes('')` matches every station. The nearest comes first, which the
 * single-station lookup below relies on.
 */
const listStationsByDistance: Handler = ({ params }) =>
  repairStations
    .filter(({ stationName }) => stationName.includes(params.stationName ?? ''))
    .map((repairStation) => ({
      ...repairStation,
      distince: getDistanceKm(repairStation.gdLatitude, repairStation.gdLongitude, params),
    })) // sic
    .toSorted((a, b) => a.distince - b.distince);

/** Charges an order to the driver's cards, one after another. */
function payOrder(call: Call, order: RepairOrder) {
  // This check on the total guarantees that the loop below can cover the whole amount.
  if (balanceOf(call) < order.amount) refuse('检修卡余额不足');
  let remainingAmount = order.amount;
  // Cards are used in their stored order. With balances of 500 and 400, an order of 860 takes 500
  // from the first card and 360 from the second. Later cards get 0 and are left out of the
  // transaction.
  const payments = accountsOf(call).flatMap(({ userAccountId: accountId, balanceMoney, entName, cardNo }) => {
    const money = Math.min(remainingAmount, balanceMoney);
    // Rounding keeps floating-point residue from being charged to the next card as a tiny payment.
    remainingAmount = roundToCents(remainingAmount - money);
    return money ? [{ accountId, money, payer: { entName, cardNo, money: formatMoney(money) } }] : [];
  });
  const payerFields = { userName: call.caller.name, mobile: call.caller.wholeMobile };
  call.data.ledger.addTransaction({
    postings: payments.map(({ accountId, money }) => ({ accountId, amount: -money, kind: { code: 4, name: '核销' } })),
    detail: {
      ...payerFields,
      entVOList: payments.map((payment) => payment.payer),
      wxzEntName: repairShop.entName,
      purposeName: formatRepairItems(order),
    },
  });
  // Leaving status 2 is what stops a repeated confirmation from charging the cards again.
  Object.assign(order, { ...payerFields, status: 4, verificationTime: now() });
}

/** Converts a change in the total balance of the driver's cards to the format that the platform sends. */
const toBalanceChangeReply = ({ id, time, kind, amount, balance, detail }: BalanceChange) => ({
  userAccountChangeId: id,
  userBusinessType: kind,
  moneyTotal: formatMoney(amount),
  afterBalanceMoneyTotal: formatMoney(balance),
  createTime: time,
  businessOrderNo: detail.distributionOrderNo,
  businessDetailVO: detail,
});

/** Drivers' repair cards, and the stations that accept them. */
export const repairHandlers: Handlers = handlersFor('repair', {
  queryUserAccount: accountsOf,
  updateCardSort(call) {
    const sortedIds = (call.body as Row[]).map(({ userAccountId }) => userAccountId);
    // Sorts the stored list in place, which also decides the card that is charged first. Accounts
    // missing from the request get index -1 and move to the front, keeping their relative order.
    if (call.caller)
      repairDataOf(call).accounts.sort(
        (a, b) => sortedIds.indexOf(a.userAccountId) - sortedIds.indexOf(b.userAccountId),
      );
  },
  createQr(call) {
    if (!accountsOf(call).length) refuse('您还没有检修卡');
    return { qrContent: issueRepairPayCode(call), balanceTotal: formatMoney(balanceOf(call)) };
  },
  queryLatelyStation: (call) => (listStationsByDistance(call) as unknown[])[0],
  queryStation: listStationsByDistance,
  verificationResult(call) {
    const order = repairDataOf(call).orders.find(
      ({ payerId, status }) => payerId === call.caller.userId && status === 2,
    );
    return order ? { ...toRepairOrderReply(order), wxzEntName: repairShop.entName } : null;
  },
  payConfirm(call) {
    const order = findRepairOrder(call);
    if (order.status !== 2 || order.payerId !== call.caller.userId) refuse('订单已处理');
    // Any value other than '1', even a missing one, declines: the order opens again without a
    // payer.
    if (call.params.operateType === '1') payOrder(call, order);
    else Object.assign(order, { status: 1, payerId: undefined });
  },
  [routeOf(lists.repair.queryUserAccountChange)]: (call) => {
    // Filters before paginating, so that pages contain only matching changes.
    const rows = call.data.ledger
      .getChanges(...accountIdsOf(call))
      .filter(
        ({ kind, time }) => isInPeriod(call.params, time) && matchesCodes(call.params.userBusinessTypeList, kind.code),
      );
    return paginate(rows.map(toBalanceChangeReply), call.params);
  },
  queryUserAccountChangeDetail: ({ caller, data, params }) =>
    caller && toBalanceChangeReply(data.ledger.findChange(params.userAccountChangeId)),
});
