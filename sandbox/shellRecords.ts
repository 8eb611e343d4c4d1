/*
 * Answers a company's queries about its Shell accounts and records its top-ups.
 * `requestsInternalAccount` tells which of the two accounts a request is about, and
 * `shellAccountIdOf` gives the ledger account to read. Balance changes and top-ups come from the
 * ledger, while fuel purchases come from the stored orders. Totals are calculated from all
 * matching rows, not from the page that is returned.
 */
import { lists } from '../app/api/tables/lists';

import { type Row } from './data';
import { filterOwnRecordsInPeriod } from './entOil';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import {
  codeOf,
  formatMoney,
  getBalanceChangeDetails,
  getBalanceChangeReplies,
  isInPeriod,
  matchesCodes,
  sumAbsoluteValues,
  toBalanceChangeReply,
} from './oilHelpers';
import { requestsInternalAccount, shellAccountIdOf } from './shellEnterprise';
import { shellTransferKinds } from './transferKinds';

/**
 * `editRechargeRecord` posts with this kind and `pageRechargeRecord` finds top-ups by its code, so
 * both must keep using it.
 */
const rechargeKind = { code: 1, name: '充值' };

const stateNames = { 1: '待核销', 2: '已核销', 3: '已退款', 4: '核销失败', 999: '未知' };

/**
 * `Boolean` makes a row without `isInternal` count as one of the ordinary account.
 */
const filterAccountRecordsInPeriod = (call: Call, rows: Row[]) =>
  filterOwnRecordsInPeriod(call, rows).filter((row) => Boolean(row.isInternal) === requestsInternalAccount(call));

const listAccountChanges: Handler = (call) => {
  const { params } = call;
  const rows = getBalanceChangeReplies(
    call,
    shellAccountIdOf(call, requestsInternalAccount(call)),
    params.businessTypeList ?? '',
  );
  // Sums only changes with the code of the first allocation kind; other changes stay in the list
  // but not in the total.
  const allocations = rows.filter(({ businessType }) => codeOf(businessType) === shellTransferKinds.allocation[0].code);
  return {
    pageInfo: paginate(params.orderByType === '2' ? rows.toReversed() : rows, params),
    entDistributionTotal: sumAbsoluteValues(allocations, 'money'),
  };
};

const listOrders: Handler = (call) => {
  const { verificationStatusList, verificationUserNameOrMobile = '' } = call.params;
  // Name and mobile number are joined, so one search text can match either. An empty text matches
  // every order.
  const rows = filterAccountRecordsInPeriod(call, call.data.oil.shell.orders).filter(
    (row) =>
      matchesCodes(verificationStatusList, codeOf(row.verificationStatus)) &&
      `${String(row.userName)}${String(row.mobile)}`.includes(verificationUserNameOrMobile),
  );
  // The money covers only orders with status 2, but the number covers all matching orders. If the
  // three sample orders match, the money is 150.00 + 1016.40 = 1166.40 and the number is 3,
  // because the 300.00 order has status 4.
  return {
    verificationRecordListVOS: paginate(rows, call.params),
    verificationMoney: formatMoney(
      sumAbsoluteValues(
        rows.filter((row) => codeOf(row.verificationStatus) === 2),
        'amount',
      ),
    ),
    verificationNum: rows.length,
  };
};
const findOrder: Handler = ({ data, params }) =>
  data.oil.shell.orders.find((order) => order.verificationRecordId === params.verificationRecordId) ??
  refuse('没有这笔订单');

/** Records of the company's Shell accounts: balance changes, top-ups and fuel purchases. */
export const shellRecordHandlers: Handlers = handlersFor('energy', {
  queryUserAccountChangeDetail: getBalanceChangeDetails,
  // The first kind of each pair is the company's side. Of the second kinds, only the one for
  // transfers is added.
  getBusinessTypeListShell: () => [
    rechargeKind,
    ...Object.values(shellTransferKinds).map(([companyKind]) => companyKind),
    shellTransferKinds.transfer[1],
  ],
  [routeOf(lists.shell.pageEntAccountChangeOut)]: listAccountChanges,
  entAccountChangeDetailEnergyOilApp: ({ caller, data, params }) =>
    caller && toBalanceChangeReply(data.ledger.findChange(params.enterpriseAccountChangeId)),
  // Top-ups always go to the internal account, whichever account the request names, and
  // `pageRechargeRecord` reads that same account. The form's fields travel as the posting's detail
  // and are spread back into the list rows there.
  editRechargeRecord(call) {
    const { rechargeUserName, rechargeTime } = call.params;
    const money = Number(call.params.rechargeMoney);
    if (!(money > 0)) refuse('充值金额必须大于0');
    const detail = { rechargeUserName, rechargeTime, rechargeMoney: money };
    call.data.ledger.addTransaction({
      postings: [{ accountId: shellAccountIdOf(call, true), amount: money, kind: rechargeKind }],
      detail,
    });
  },
  [routeOf(lists.shell.pageRechargeRecord)]: (call) => {
    const recharges = call.data.ledger
      .getChanges(shellAccountIdOf(call, true))
      .filter(({ kind, time }) => kind.code === rechargeKind.code && isInPeriod(call.params, time))
      .map(({ id, time, balance, detail }) => ({
        ...detail,
        id,
        createTime: time,
        afterBalanceMoney: formatMoney(balance),
      }));
    return { bossRechargeVOList: paginate(recharges, call.params) };
  },
  // `Object.entries` turns the numeric keys into strings, so the codes here are '1' to '4' and
  // '999', in ascending order.
  getDictByClassName: () => Object.entries(stateNames).map(([code, name]) => ({ code, name })),
  [routeOf(lists.shell.pageVerification)]: listOrders,
  orderDetailEnergyOilApp: findOrder,
  orderDetail: findOrder,
});
