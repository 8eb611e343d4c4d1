/*
 * Answers drivers' requests about their fuel cards by reading the ledger and the lists in
 * data.oil, and merges three groups of handlers into one map. Balance changes come from the ledger
 * and pass through toTransactionReply before they are paginated. Handlers that write change the
 * stored rows in place, so later requests see the result. A top-up takes two steps: the order
 * handler opens a bill and hands over rechargeCard as a callback, and only that callback marks the
 * order as paid and credits the card.
 */
import { lists } from '../app/api/tables/lists';
import { tradeGoods } from '../app/api/tables/tradeGoods';

import { createAllocation, toDriverAllocationReply } from './allocations';
import { now, type Row } from './data';
import {
  type Call,
  type Handler,
  type Handlers,
  handlersFor,
  paginate,
  paginateAsRecords,
  refuse,
  routeOf,
} from './handlers';
import { type BalanceChange } from './ledger';
import { formatMoney, isInPeriod, matchesCodes } from './oilHelpers';
import { closeBill, openBill } from './payments';

/**
 * Returns a balance change on a driver's card for the platform's own stations, in the format of the platform's replies.
 */
export const toTransactionReply = ({ id, time, kind, amount, balance, detail }: BalanceChange) => ({
  id,
  businessType: kind,
  state: { code: amount < 0 ? 2 : 1 },
  businessNo: `JY${id}`,
  money: formatMoney(Math.abs(amount)),
  moneyTotal: formatMoney(Math.abs(amount)),
  createTime: time,
  afterBalanceTotal: formatMoney(balance),
  businessDetailVO: { createTime: time, ...detail },
});

const listCardTransactions: Handler = (call) => {
  const { id = '', transactionType: typeFilter } = call.params;
  const { stationCards, agreementCards } = call.data.oil;
  // The ledger is read by card id alone, so ownership has to be settled here first. An id outside
  // these two lists, such as a PetroChina account, is refused.
  const isOwnCard = [...stationCards, ...agreementCards].some(
    (oilCard) => oilCard.id === id && oilCard.userId === call.caller.userId,
  );
  // Payments (3) and their refunds (4) share type 1, allocations (1) become 2 and recalls (2)
  // become 4. Other codes, such as the transfers 5 and 6, fall back to 3 below.
  const transactionTypesByKindCode: Record<number, number | undefined> = { 3: 1, 4: 1, 1: 2, 2: 4 };
  const rows = (isOwnCard ? call.data.ledger.getChanges(id) : refuse('没有这张油卡')).map((balanceChange): Row => {
    const { state, ...transaction } = toTransactionReply(balanceChange);
    const code = Number(balanceChange.kind.code);
    // The transaction is spread after the detail because an allocation's detail has its own id and
    // createTime, which would otherwise replace those of the balance change. The state is
    // flattened to its number: a payment of 860 gives state 2 and money "860.00".
    return {
      ...balanceChange.detail,
      ...transaction,
      state: state.code,
      transactionType: transactionTypesByKindCode[code] ?? 3,
      detail: code === 4 ? '核销退款' : '核销',
      verificationName: balanceChange.detail.stationName,
    };
  });
  return paginateAsRecords(
    rows.filter((row) => !typeFilter || String(row.transactionType) === typeFilter),
    call.params,
  );
};

const oilHandlers = handlersFor('oil', {
  pageTransaction: listCardTransactions,
  resetCar({ data, caller, params }) {
    const purchase = data.oil.writeOffs.find(
      (writeOff) => writeOff.pumpOilNo === params.pumpOilNo && writeOff.userId === caller.userId,
    );
    // The new plate number is stored beside carNo, which keeps the original.
    Object.assign(purchase ?? refuse('没有这条核销记录'), { carNoNew: params.carNo });
  },

  // Sharing a card with other drivers
  pageOwnerAuthorization: ({ data, params }) =>
    paginateAsRecords(
      data.oil.shares.filter(({ accountCarownerId }) => accountCarownerId === params.id),
      params,
    ),
  // The share stays in the list, so pageOwnerAuthorization still returns it, now marked "Y".
  recycling({ data, params }) {
    const share = data.oil.shares.find(({ id }) => id === params.id) ?? refuse('没有这条授权');
    share.isRecovery = 'Y';
  },
  // Only people with isRealName set are found. The custId in the reply is the value that
  // ownerAuthorization looks up as driverCustId.
  getDriverByPhone({ data, params }) {
    const driver = data.people.find(({ wholeMobile, isRealName }) => wholeMobile === params.phone && isRealName);
    const carNo = data.cars.find(({ driverIds }) => driverIds.includes(driver?.userId ?? ''))?.carNo ?? '';
    return driver ? { mobile: driver.wholeMobile, name: driver.name, carNo, custId: driver.userId } : null;
  },
  ownerAuthorization({ data, body }) {
    const share = body as Row;
    const driver = data.people.find(({ userId }) => userId === share.driverCustId) ?? refuse('用户不存在');
    const driverFields = { driverName: driver.name, driverMobil: driver.wholeMobile }; // sic
    // The order of the spreads matters: the stored name and phone number, the new id and the
    // zeroed counters override fields of the same name in the request.
    data.oil.shares.unshift({
      ...share,
      ...driverFields,
      id: data.nextId(),
      type: 2,
      isRecovery: 'N',
      total: 0,
      number: 0,
    });
  },

  // Allocations of money to the driver's cards
  allotApply(call) {
    const { data, caller, params } = call;
    const card = data.oil.stationCards.find(
      ({ id, userId }) => id === params.accountCarownerId && userId === caller.userId,
    );
    const enterpriseId = card?.legalCustId ?? refuse('没有这张油卡');
    return {
      id: createAllocation(call, { userId: caller.userId, enterpriseId, amount: Number(params.oilPumpAmount) }).id,
    };
  },
  getPumpDetail({ data, caller, params }) {
    const { status = '0' } = params;
    const ownAllocations = data.oil.allocations
      .filter(({ userId }) => userId === caller.userId)
      .map(toDriverAllocationReply);
    // "0" is in the array for every allocation, so it selects all of them, while "2" selects only
    // those whose status value is 2.
    return paginateAsRecords(
      ownAllocations.filter((allocation) => ['0', String(allocation.status.value)].includes(status)),
      params,
    );
  },
  getPumpDetailById({ data, caller, params }) {
    const allocation = data.oil.allocations.find(({ id, userId }) => id === params.id && userId === caller.userId);
    return toDriverAllocationReply(allocation ?? refuse('没有这个订单'));
  },
});

const energyHandlers = handlersFor('energy', {
  DriverQueryTransactionDetail: ({ caller, data, params }) =>
    caller && toTransactionReply(data.ledger.findChange(params.id)),
  queryTransactionDetail: ({ caller, data, params }) =>
    caller && toTransactionReply(data.ledger.findChange(params.id ?? params.transactionId)),
  // All of the driver's cards together, like the total next to the pay code.
  [routeOf(lists.energy.pageTransactionByEntIdNew)]: ({ caller, data, params }) => {
    const cardIds = data.oil.stationCards.filter(({ userId }) => userId === caller.userId).map(({ id }) => id);
    // Filtering comes before the conversion because toTransactionReply renames kind and time.
    const rows = data.ledger
      .getChanges(...cardIds)
      .filter(({ kind, time }) => matchesCodes(params.businessTypeList, kind.code) && isInPeriod(params, time));
    return paginate(rows.map(toTransactionReply), params);
  },
});

/** Credits the paid amount, and the points that the driver spent, to the card. */
function rechargeCard({ data, caller }: Call, paidOrder: Row) {
  Object.assign(paidOrder, { status: 4, payTime: now() });
  const card = data.oil.petroChinaAccounts.find(({ cardNo }) => cardNo === paidOrder.oilAccountNo)!;
  // Points count one for one: an order with amount 490 and integral 10 credits 500.
  const amount = Number(paidOrder.amount) + Number(paidOrder.integral);
  const kind = { code: 10, name: '充值' };
  // A single posting is enough, as no other ledger account pays for the top-up.
  data.ledger.addTransaction({
    postings: [{ accountId: card.userAccountId, amount, kind }],
    detail: { updateUserName: caller.name },
  });
}

const orderHandlers = handlersFor('order', {
  orderPage({ data, caller, params }) {
    const rows = data.oil.rechargeOrders.filter(({ userId, status }) => {
      return userId === caller.userId && ['-1', String(status)].includes(params.status ?? '-1');
    });
    const { list: result, ...rest } = paginate(rows, params);
    return { result, ...rest };
  },
  orderDetail: ({ data, params }) => data.oil.rechargeOrders.find(({ orderNo }) => orderNo === params.orderNo),
  closeOrderApp({ data, params }) {
    const order = data.oil.rechargeOrders.find(({ orderNo }) => orderNo === params.orderNo) ?? refuse('没有这个订单');
    if (order.status !== 0) refuse('订单不能取消');
    // The bill must be closed before the status changes, because rechargeCard sets status 4
    // without checking for a cancelled order.
    if (!closeBill(data, String(order.orderNo))) refuse('订单已提交支付，不能取消');
    order.status = 5;
  },
  [routeOf(tradeGoods.featchOrderConfirmPay)]: (call) => {
    const { orderNo } = call.params;
    const order = call.data.oil.rechargeOrders.find(
      (other) => other.orderNo === orderNo && other.userId === call.caller.userId,
    );
    // A missing order, or one of another user, also ends here, since undefined is not 0.
    if (order?.status !== 0) return refuse('订单已支付或已取消');
    // The bill covers the amount without the points. Its order number is the one that
    // closeOrderApp uses to close it.
    const bill = { businessOrderNo: String(orderNo), tradeAmount: Number(order.amount), businessCode: 'OIL_CARD' };
    return { jumpData: openBill(call, bill, () => rechargeCard(call, order)) };
  },
});

/** Records of the drivers' fuel cards: transactions, shares, allocations and orders. */
export const oilRecordHandlers: Handlers = { ...oilHandlers, ...energyHandlers, ...orderHandlers };
