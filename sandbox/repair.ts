import { lists } from '../app/api/tables/lists';

import { type Answer, type Answers, answers, type Call, page, refuse, routeOf } from './answers';
import { cents, now, type Row } from './data';
import { chosen, codeOf, within } from './oilBooks';
import { type Order, repairPeople, stations } from './repairBook';
import { bookOf, issue, itemNames, mine, orderBy, shown } from './repairCodes';

const accountsOf = (call: Call) => mine(bookOf(call).accounts, call) as ReturnType<typeof bookOf>['accounts'];
const balanceOf = (call: Call) => cents(accountsOf(call).reduce((sum, { balanceMoney }) => sum + balanceMoney, 0));

const stationsNear: Answer = ({ params }) =>
  stations
    .filter(({ stationName }) => stationName.includes(params.stationName ?? ''))
    .map((one) => ({
      ...one,
      // sic
      distince: Math.hypot(
        (one.gdLatitude - Number(params.latitude)) * 111,
        (one.gdLongitude - Number(params.longitude)) * 101,
      ),
    }))
    .toSorted((a, b) => a.distince - b.distince);

/** Takes an order's money from the driver's cards, one after the other. */
function pay(call: Call, order: Order) {
  if (balanceOf(call) < order.amount) refuse('检修卡余额不足');
  let rest = order.amount;
  const entVOList: Row[] = [];
  for (const account of accountsOf(call)) {
    const part = Math.min(rest, account.balanceMoney);
    if (!part) continue;
    account.balanceMoney = cents(account.balanceMoney - part);
    rest = cents(rest - part);
    entVOList.push({ entName: account.entName, cardNo: account.cardNo, money: part.toFixed(2) });
  }
  const { me, data } = call;
  const payer = { userName: me.name, mobile: me.wholeMobile };
  Object.assign(order, { ...payer, status: 4, verificationTime: now() });
  bookOf(call).changes.unshift({
    userAccountChangeId: data.nextId(),
    userId: me.userId,
    userBusinessType: { code: 4, name: '核销' },
    moneyTotal: `-${order.amount.toFixed(2)}`,
    afterBalanceMoneyTotal: balanceOf(call).toFixed(2),
    createTime: now(),
    businessDetailVO: {
      ...payer,
      entVOList,
      wxzEntName: repairPeople.enterprise.entName,
      purposeName: itemNames(order),
    },
  });
}

/** The drivers' repair cards, and the stations that take them. */
export const repair: Answers = answers('repair', {
  queryUserAccount: accountsOf,
  updateCardSort(call) {
    const order = (call.body as Row[]).map(({ userAccountId }) => userAccountId);
    if (call.me) bookOf(call).accounts.sort((a, b) => order.indexOf(a.userAccountId) - order.indexOf(b.userAccountId));
  },
  createQr(call) {
    if (!accountsOf(call).length) refuse('您还没有检修卡');
    return { qrContent: issue(call), balanceTotal: balanceOf(call).toFixed(2) };
  },
  queryLatelyStation: (call) => (stationsNear(call) as unknown[])[0],
  queryStation: stationsNear,
  verificationResult(call) {
    const order = bookOf(call).orders.find(({ payerId, status }) => payerId === call.me.userId && status === 2);
    return order ? { ...shown(order), wxzEntName: repairPeople.enterprise.entName } : null;
  },
  payConfirm(call) {
    const order = orderBy(call);
    if (order.status !== 2 || order.payerId !== call.me.userId) refuse('订单已处理');
    if (call.params.operateType === '1') pay(call, order);
    else Object.assign(order, { status: 1, payerId: undefined });
  },
  [routeOf(lists.repair.queryUserAccountChange)]: (call) => {
    const types = call.params.userBusinessTypeList;
    const rows = (mine(bookOf(call).changes, call) as Row[]).filter(
      (one) => within(call.params, one.createTime) && chosen(types, codeOf(one.userBusinessType)),
    );
    return page(rows, call.params);
  },
  queryUserAccountChangeDetail: (call) =>
    bookOf(call).changes.find((one) => one.userAccountChangeId === call.params.userAccountChangeId) ??
    refuse('没有这条记录'),
});
