/*
 * Answers requests about a company's PetroChina account from shared sandbox data: the ledger for
 * balance changes, and arrays for purchases and top-ups. A list request first narrows down the
 * rows, then works out totals where it has them, and cuts out a page from the same rows. The
 * totals therefore cover the whole filtered list and not just the visible page. A new top-up goes
 * into the array that the top-up list reads.
 */
import { lists } from '../app/api/tables/lists';

import { now } from './data';
import { filterOwnRecordsInPeriod, getAllCompaniesOilData, petroChinaAccountIdOf } from './entOil';
import { type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { codeOf, getBalanceChangeReplies, matchesCodes, sumAbsoluteValues, toBalanceChangeReply } from './oilHelpers';

const rebateHandlers = handlersFor('rebate', {
  entAccountChangeDetail: ({ caller, data, params }) =>
    caller && toBalanceChangeReply(data.ledger.findChange(params.enterpriseAccountChangeId)),
  verificationDetail: (call) =>
    call.data.oil.petroChinaPurchases.find(
      (purchase) => purchase.verificationRecordId === call.params.verificationRecordId,
    ) ?? refuse('没有这条核销记录'),
  editEntRechargeRecord(call) {
    const rechargeMoney = Number(call.params.rechargeMoney);
    // A missing or non-numeric amount becomes NaN, which fails this check as well. Testing for <=
    // 0 would let it through.
    if (!(rechargeMoney > 0)) refuse('充值金额必须大于0');
    // Inserted at the start so that the newest top-up heads the list. It begins as unpaid, and the
    // ledger isn't touched here.
    getAllCompaniesOilData(call).recharges.unshift({
      id: call.data.nextId(),
      enterpriseId: call.enterprise.enterpriseId,
      payType: null,
      status: { code: 1, name: '待支付' },
      rechargeMoney,
      createTime: now(),
    });
  },
});

const fuelHandlers = handlersFor('fuel', {
  [routeOf(lists.fuel.pageEntAccountChangeOut)]: (call) => {
    const { params } = call;
    const rows = getBalanceChangeReplies(call, petroChinaAccountIdOf(call), params.businessTypeList ?? '');
    // A row without a type code counts as 0, which none of the totals below asks for.
    const sumByCodes = (...codes: number[]) =>
      sumAbsoluteValues(
        rows.filter((row) => codes.includes(codeOf(row.businessType) ?? 0)),
        'money',
      );
    // Just the value '2' turns the order round, and toReversed does so on a copy.
    return {
      pageInfo: paginate(params.orderByType === '2' ? rows.toReversed() : rows, params),
      rechargeTotal: sumByCodes(1),
      entRebateTotal: sumByCodes(6, 7),
      entDistributionTotal: sumByCodes(2),
    };
  },
  [routeOf(lists.fuel.pageVerification)]: (call) => {
    const rows = filterOwnRecordsInPeriod(call, call.data.oil.petroChinaPurchases).filter((purchase) =>
      matchesCodes(call.params.verificationStatusList, codeOf(purchase.verificationStatus)),
    );
    // Failed purchases are listed but not totalled: sample rows with codes 4, 4 and 3 give 739.50
    // + 1260.00 = 1999.50 and a count of 2.
    const paidPurchases = rows.filter((row) => codeOf(row.verificationStatus) === 4);
    return {
      pageInfo: paginate(rows, call.params),
      verificationMoney: sumAbsoluteValues(paidPurchases, 'amount'),
      verificationNum: paidPurchases.length,
    };
  },
  [routeOf(lists.fuel.pageRechargeRecord)]: (call) => {
    const { statusList, payTypeList } = call.params;
    const rows = filterOwnRecordsInPeriod(call, getAllCompaniesOilData(call).recharges).filter(
      (recharge) =>
        matchesCodes(statusList, codeOf(recharge.status)) && matchesCodes(payTypeList, codeOf(recharge.payType)),
    );
    return { pageInfo: paginate(rows, call.params) };
  },
});

/** Records of the company's PetroChina account: balance changes, fuel purchases and top-ups. */
export const entOilRecordHandlers: Handlers = { ...rebateHandlers, ...fuelHandlers };
