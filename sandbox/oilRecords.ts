import { lists } from '../app/api/tables/lists';
import { tradeGoods } from '../app/api/tables/tradeGoods';

import { type Call, type Handler, type Handlers, handlersFor, page, pageOfRecords, refuse, routeOf } from './answers';
import { now, type Row } from './data';
import { type Change } from './ledger';
import { chosen, moneyText, within } from './oilBooks';
import { closeBill, jumpToPay } from './payments';
import { ask, orderShown } from './pumps';

/**
 * Returns a balance change on a driver's card for the platform's own stations, in the format of the platform's replies.
 */
export const transactionOf = ({ id, time, kind, amount, balance, detail }: Change) => ({
  id,
  businessType: kind,
  state: { code: amount < 0 ? 2 : 1 },
  businessNo: `JY${id}`,
  money: moneyText(Math.abs(amount)),
  moneyTotal: moneyText(Math.abs(amount)),
  createTime: time,
  afterBalanceTotal: moneyText(balance),
  businessDetailVO: { createTime: time, ...detail },
});

const cardTransactions: Handler = (call) => {
  const { id = '', transactionType: wanted } = call.params;
  const { cards, agreements } = call.data.oil;
  const isOwn = [...cards, ...agreements].some((one) => one.id === id && one.userId === call.me.userId);
  const kinds: Record<number, number | undefined> = { 3: 1, 4: 1, 1: 2, 2: 4 };
  const rows = (isOwn ? call.data.ledger.changes(id) : refuse('没有这张油卡')).map((one): Row => {
    const { state, ...transaction } = transactionOf(one);
    const code = Number(one.kind.code);
    return {
      ...one.detail,
      ...transaction,
      state: state.code,
      transactionType: kinds[code] ?? 3,
      detail: code === 4 ? '核销退款' : '核销',
      verificationName: one.detail.stationName,
    };
  });
  return pageOfRecords(
    rows.filter((one) => !wanted || String(one.transactionType) === wanted),
    call.params,
  );
};

const oil = handlersFor('oil', {
  pageTransaction: cardTransactions,
  resetCar({ data, me, params }) {
    const found = data.oil.writeOffs.find((one) => one.pumpOilNo === params.pumpOilNo && one.userId === me.userId);
    Object.assign(found ?? refuse('没有这条核销记录'), { carNoNew: params.carNo });
  },

  // Sharing a card with other drivers
  pageOwnerAuthorization: ({ data, params }) =>
    pageOfRecords(
      data.oil.shares.filter(({ accountCarownerId }) => accountCarownerId === params.id),
      params,
    ),
  recycling({ data, params }) {
    const share = data.oil.shares.find(({ id }) => id === params.id) ?? refuse('没有这条授权');
    share.isRecovery = 'Y';
  },
  getDriverByPhone({ data, params }) {
    const found = data.people.find(({ wholeMobile, isRealName }) => wholeMobile === params.phone && isRealName);
    const carNo = data.cars.find(({ driverIds }) => driverIds.includes(found?.userId ?? ''))?.carNo ?? '';
    return found ? { mobile: found.wholeMobile, name: found.name, carNo, custId: found.userId } : null;
  },
  ownerAuthorization({ data, body }) {
    const given = body as Row;
    const driver = data.people.find(({ userId }) => userId === given.driverCustId) ?? refuse('用户不存在');
    const shown = { driverName: driver.name, driverMobil: driver.wholeMobile }; // sic
    data.oil.shares.unshift({ ...given, ...shown, id: data.nextId(), type: 2, isRecovery: 'N', total: 0, number: 0 });
  },

  // Allocations of money to the driver's cards
  allotApply(call) {
    const { data, me, params } = call;
    const card = data.oil.cards.find(({ id, userId }) => id === params.accountCarownerId && userId === me.userId);
    const enterpriseId = card?.legalCustId ?? refuse('没有这张油卡');
    return { id: ask(call, { userId: me.userId, enterpriseId, amount: Number(params.oilPumpAmount) }).id };
  },
  getPumpDetail({ data, me, params }) {
    const { status = '0' } = params;
    const own = data.oil.pumps.filter(({ userId }) => userId === me.userId).map(orderShown);
    return pageOfRecords(
      own.filter((one) => ['0', String(one.status.value)].includes(status)),
      params,
    );
  },
  getPumpDetailById({ data, me, params }) {
    const found = data.oil.pumps.find(({ id, userId }) => id === params.id && userId === me.userId);
    return orderShown(found ?? refuse('没有这个订单'));
  },
});

const energy = handlersFor('energy', {
  DriverQueryTransactionDetail: ({ me, data, params }) => me && transactionOf(data.ledger.change(params.id)),
  queryTransactionDetail: ({ me, data, params }) =>
    me && transactionOf(data.ledger.change(params.id ?? params.transactionId)),
  // All of the driver's cards together, like the total next to the pay code.
  [routeOf(lists.energy.pageTransactionByEntIdNew)]: ({ me, data, params }) => {
    const cards = data.oil.cards.filter(({ userId }) => userId === me.userId).map(({ id }) => id);
    const rows = data.ledger
      .changes(...cards)
      .filter(({ kind, time }) => chosen(params.businessTypeList, kind.code) && within(params, time));
    return page(rows.map(transactionOf), params);
  },
});

/** Credits the paid amount, and the points that the driver spent, to the card. */
function recharge({ data, me }: Call, found: Row) {
  Object.assign(found, { status: 4, payTime: now() });
  const card = data.oil.accounts.find(({ cardNo }) => cardNo === found.oilAccountNo)!;
  const amount = Number(found.amount) + Number(found.integral);
  const kind = { code: 10, name: '充值' };
  data.ledger.book({ sides: [{ account: card.userAccountId, amount, kind }], detail: { updateUserName: me.name } });
}

const order = handlersFor('order', {
  orderPage({ data, me, params }) {
    const rows = data.oil.orders.filter(({ userId, status }) => {
      return userId === me.userId && ['-1', String(status)].includes(params.status ?? '-1');
    });
    const { list: result, ...rest } = page(rows, params);
    return { result, ...rest };
  },
  orderDetail: ({ data, params }) => data.oil.orders.find(({ orderNo }) => orderNo === params.orderNo),
  closeOrderApp({ data, params }) {
    const found = data.oil.orders.find(({ orderNo }) => orderNo === params.orderNo) ?? refuse('没有这个订单');
    if (found.status !== 0) refuse('订单不能取消');
    if (!closeBill(data, String(found.orderNo))) refuse('订单已提交支付，不能取消');
    found.status = 5;
  },
  [routeOf(tradeGoods.featchOrderConfirmPay)]: (call) => {
    const { orderNo } = call.params;
    const found = call.data.oil.orders.find((one) => one.orderNo === orderNo && one.userId === call.me.userId);
    if (found?.status !== 0) return refuse('订单已支付或已取消');
    const bill = { businessOrderNo: String(orderNo), tradeAmount: Number(found.amount), businessCode: 'OIL_CARD' };
    return { jumpData: jumpToPay(call, bill, () => recharge(call, found)) };
  },
});

/** Records of the drivers' fuel cards: transactions, shares, allocations and orders. */
export const oilRecords: Handlers = { ...oil, ...energy, ...order };
