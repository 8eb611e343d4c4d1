import { lists } from '../app/api/tables/lists';

import { type Answer, type Answers, answers, type Call, page, refuse, routeOf } from './answers';
import { cents, now, type Row } from './data';
import { bookOf, recordsOf } from './entOil';
import { chosen, codeOf, signed, sumOf } from './oilBooks';
import { balanceOf, isInternal, keyOf, kinds } from './shellEnterprise';

const recharge = { code: 1, name: '充值' };
const transfers = [
  { code: 7, name: '企业转出' },
  { code: 8, name: '企业转入' },
];

const states = { 1: '待核销', 2: '已核销', 3: '已退款', 4: '核销失败', 999: '未知' };

const ofAccount = (call: Call, rows: Row[]) =>
  recordsOf(call, rows).filter((one) => Boolean(one.isInternal) === isInternal(call));

const accountChanges: Answer = (call) => {
  const { params } = call;
  const rows = ofAccount(call, call.data.oil.shell.accountChanges).filter((one) =>
    chosen(params.businessTypeList, codeOf(one.businessType)),
  );
  const allocated = rows.filter(({ businessType }) => codeOf(businessType) === kinds.allocation[0].code);
  return {
    pageInfo: page(params.orderByType === '2' ? rows.toReversed() : rows, params),
    entDistributionTotal: sumOf(allocated, 'money'),
  };
};

const orders: Answer = (call) => {
  const { verificationStatusList, verificationUserNameOrMobile = '' } = call.params;
  const rows = ofAccount(call, call.data.oil.shell.orders).filter(
    (one) =>
      chosen(verificationStatusList, codeOf(one.verificationStatus)) &&
      `${String(one.userName)}${String(one.mobile)}`.includes(verificationUserNameOrMobile),
  );
  return {
    verificationRecordListVOS: page(rows, call.params),
    verificationMoney: signed(
      sumOf(
        rows.filter((one) => codeOf(one.verificationStatus) === 2),
        'amount',
      ),
    ),
    verificationNum: rows.length,
  };
};
const orderBy: Answer = ({ data, params }) =>
  data.oil.shell.orders.find((one) => one.verificationRecordId === params.verificationRecordId) ??
  refuse('没有这笔订单');

/** What became of the enterprise's accounts for the partner chain's cards: changes, recharges, refuels. */
export const shellRecords: Answers = answers('energy', {
  queryUserAccountChangeDetail: ({ data, params }) =>
    data.oil.shell.cardChanges.find((one) => one.userAccountChangeId === params.userAccountChangeId) ??
    refuse('没有这条明细'),
  getBusinessTypeListShell: () => [recharge, ...Object.values(kinds).map(([own]) => own), ...transfers],
  [routeOf(lists.shell.pageEntAccountChangeOut)]: accountChanges,
  entAccountChangeDetailEnergyOilApp: ({ data, params }) =>
    data.oil.shell.accountChanges.find((one) => one.enterpriseAccountChangeId === params.enterpriseAccountChangeId) ??
    refuse('没有这条明细'),
  editRechargeRecord(call) {
    const { rechargeUserName, rechargeTime } = call.params;
    const money = Number(call.params.rechargeMoney);
    if (!(money > 0)) refuse('充值金额必须大于0');
    const { enterpriseId } = call.enterprise;
    const reached = cents(balanceOf(call, true) + money);
    bookOf(call).balances.set(keyOf(call, true), reached);
    const record = { enterpriseId, createTime: now(), afterBalanceMoney: signed(reached) };
    const { recharges, accountChanges: changes } = call.data.oil.shell;
    recharges.unshift({ ...record, id: call.data.nextId(), rechargeUserName, rechargeTime, rechargeMoney: money });
    changes.unshift({
      ...record,
      enterpriseAccountChangeId: call.data.nextId(),
      isInternal: true,
      businessType: recharge,
      money: signed(money),
    });
  },
  [routeOf(lists.shell.pageRechargeRecord)]: (call) => ({
    bossRechargeVOList: page(recordsOf(call, call.data.oil.shell.recharges), call.params),
  }),
  getDictByClassName: () => Object.entries(states).map(([code, name]) => ({ code, name })),
  [routeOf(lists.shell.pageVerification)]: orders,
  orderDetailEnergyOilApp: orderBy,
  orderDetail: orderBy,
});
