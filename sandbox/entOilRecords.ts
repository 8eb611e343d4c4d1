import { lists } from '../app/api/tables/lists';

import { now } from './data';
import { enterpriseOilOf, filterOwnRecords, petroAccountOf } from './entOil';
import { type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { changesOf, codeOf, matchesCodes, sumField, toChangeReply } from './oilHelpers';

const rebateHandlers = handlersFor('rebate', {
  entAccountChangeDetail: ({ caller, data, params }) =>
    caller && toChangeReply(data.ledger.findChange(params.enterpriseAccountChangeId)),
  verificationDetail: (call) =>
    call.data.oil.refuels.find((refuel) => refuel.verificationRecordId === call.params.verificationRecordId) ??
    refuse('没有这条核销记录'),
  editEntRechargeRecord(call) {
    const rechargeMoney = Number(call.params.rechargeMoney);
    if (!(rechargeMoney > 0)) refuse('充值金额必须大于0');
    enterpriseOilOf(call).recharges.unshift({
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
    const rows = changesOf(call, petroAccountOf(call), params.businessTypeList ?? '');
    const totalOf = (...codes: number[]) =>
      sumField(
        rows.filter((row) => codes.includes(codeOf(row.businessType) ?? 0)),
        'money',
      );
    return {
      pageInfo: paginate(params.orderByType === '2' ? rows.toReversed() : rows, params),
      rechargeTotal: totalOf(1),
      entRebateTotal: totalOf(6, 7),
      entDistributionTotal: totalOf(2),
    };
  },
  [routeOf(lists.fuel.pageVerification)]: (call) => {
    const rows = filterOwnRecords(call, call.data.oil.refuels).filter((refuel) =>
      matchesCodes(call.params.verificationStatusList, codeOf(refuel.verificationStatus)),
    );
    const paidRefuels = rows.filter((row) => codeOf(row.verificationStatus) === 4);
    return {
      pageInfo: paginate(rows, call.params),
      verificationMoney: sumField(paidRefuels, 'amount'),
      verificationNum: paidRefuels.length,
    };
  },
  [routeOf(lists.fuel.pageRechargeRecord)]: (call) => {
    const { statusList, payTypeList } = call.params;
    const rows = filterOwnRecords(call, enterpriseOilOf(call).recharges).filter(
      (recharge) =>
        matchesCodes(statusList, codeOf(recharge.status)) && matchesCodes(payTypeList, codeOf(recharge.payType)),
    );
    return { pageInfo: paginate(rows, call.params) };
  },
});

/** Records of the company's PetroChina account: balance changes, fuel purchases and top-ups. */
export const entOilRecords: Handlers = { ...rebateHandlers, ...fuelHandlers };
