import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';
import { tradeGoods } from '../app/api/tables/tradeGoods';

import { type Answer, type Answers, answers, type Call, page, pageOfRecords, refuse, routeOf } from './answers';
import { now, type Row } from './data';
import { jumpToPay } from './payments';

const transactionsOf = ({ data, me }: Call) => data.oil.transactions.filter(({ userId }) => userId === me.userId);

const cardTransactions: Answer = (call) => {
  const kinds: Record<string, number> = { 3: 1, 4: 1, 1: 2, 2: 4 };
  const rows = transactionsOf(call).map((one): Row => {
    const detail = one.businessDetailVO as Row;
    const code = (one.businessType as { code: number }).code;
    const transactionType = kinds[code] ?? 3;
    const names = { detail: code === 4 ? '核销退款' : '核销', verificationName: detail.stationName };
    const state = (one.state as { code: number }).code;
    return { ...one, ...detail, ...names, transactionType, state, id: one.id };
  });
  const { transactionType: wanted } = call.params;
  const chosen = rows.filter((one) => !wanted || String(one.transactionType) === wanted);
  return pageOfRecords(call.me && chosen, call.params);
};

const oil = answers('oil', {
  pageTransaction: cardTransactions,
  resetCar({ data, me, params }) {
    const found = data.oil.writeOffs.find((one) => one.pumpOilNo === params.pumpOilNo && one.userId === me.userId);
    Object.assign(found ?? refuse('没有这条核销记录'), { carNoNew: params.carNo });
  },

  // Sharing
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

  // Allocation orders
  allotApply({ data, me, params }) {
    const card = data.oil.cards.find(({ id }) => id === params.accountCarownerId) ?? refuse('没有这张油卡');
    const id = data.nextId();
    data.oil.pumps.unshift({
      id,
      userId: me.userId,
      legalName: card.legalName,
      status: { value: 1, name: '待拨油' },
      oilPumpAmount: Number(params.oilPumpAmount),
      oilPumpNo: `BY${dayjs().format('YYYYMMDD')}${id}`,
      createTime: now(),
    });
    return { id };
  },
  getPumpDetail: ({ data, me, params }) =>
    pageOfRecords(
      data.oil.pumps.filter(({ userId, status }) => {
        return (
          userId === me.userId && ['0', String((status as { value: number }).value)].includes(params.status ?? '0')
        );
      }),
      params,
    ),
  getPumpDetailById: ({ data, params }) => data.oil.pumps.find(({ id }) => id === params.id),
});

const energy = answers('energy', {
  DriverQueryTransactionDetail: ({ data, me, params }) =>
    (me && data.oil.transactions.find(({ id }) => id === params.id)) || null,
  queryTransactionDetail: ({ data, params }) =>
    data.oil.transactions.find(({ id }) => id === (params.id ?? params.transactionId)),
  [routeOf(lists.energy.pageTransactionByEntIdNew)]: (call) => {
    const { businessTypeList = '', startTime = '', endTime = '' } = call.params;
    const kinds = businessTypeList.split(',').filter(Boolean);
    const rows = transactionsOf(call).filter(({ businessType, createTime }) => {
      const isKind = !kinds.length || kinds.includes(String((businessType as { code: number }).code));
      return isKind && startTime <= String(createTime) && String(createTime) <= endTime;
    });
    return page(call.me && rows, call.params);
  },
});

const order = answers('order', {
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
    found.status = 5;
  },
  [routeOf(tradeGoods.featchOrderConfirmPay)]: (call) => {
    const { orderNo } = call.params;
    const found = call.data.oil.orders.find((one) => one.orderNo === orderNo && one.userId === call.me.userId);
    if (found?.status !== 0) return refuse('订单已支付或已取消');
    const bill = { businessOrderNo: String(orderNo), tradeAmount: Number(found.amount), businessCode: 'OIL_CARD' };
    return { jumpData: jumpToPay(call, bill, () => Object.assign(found, { status: 4, payTime: now() })) };
  },
});

/** What became of the drivers' fuel cards: transactions, shares, allocations and orders. */
export const oilRecords: Answers = { ...oil, ...energy, ...order };
