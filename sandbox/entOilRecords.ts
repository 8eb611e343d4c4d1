import { lists } from '../app/api/tables/lists';

import { type Handlers, handlersFor, page, refuse, routeOf } from './answers';
import { now } from './data';
import { accountOf, bookOf, recordsOf } from './entOil';
import { changeReply, changesOf, chosen, codeOf, sumOf } from './oilBooks';

const rebate = handlersFor('rebate', {
  entAccountChangeDetail: ({ me, data, params }) =>
    me && changeReply(data.ledger.change(params.enterpriseAccountChangeId)),
  verificationDetail: (call) =>
    call.data.oil.refuels.find((one) => one.verificationRecordId === call.params.verificationRecordId) ??
    refuse('没有这条核销记录'),
  editEntRechargeRecord(call) {
    const rechargeMoney = Number(call.params.rechargeMoney);
    if (!(rechargeMoney > 0)) refuse('充值金额必须大于0');
    bookOf(call).recharges.unshift({
      id: call.data.nextId(),
      enterpriseId: call.enterprise.enterpriseId,
      payType: null,
      status: { code: 1, name: '待支付' },
      rechargeMoney,
      createTime: now(),
    });
  },
});

const fuel = handlersFor('fuel', {
  [routeOf(lists.fuel.pageEntAccountChangeOut)]: (call) => {
    const { params } = call;
    const rows = changesOf(call, accountOf(call), params.businessTypeList ?? '');
    const total = (...codes: number[]) =>
      sumOf(
        rows.filter((one) => codes.includes(codeOf(one.businessType) ?? 0)),
        'money',
      );
    return {
      pageInfo: page(params.orderByType === '2' ? rows.toReversed() : rows, params),
      rechargeTotal: total(1),
      entRebateTotal: total(6, 7),
      entDistributionTotal: total(2),
    };
  },
  [routeOf(lists.fuel.pageVerification)]: (call) => {
    const rows = recordsOf(call, call.data.oil.refuels).filter((one) =>
      chosen(call.params.verificationStatusList, codeOf(one.verificationStatus)),
    );
    const paid = rows.filter((one) => codeOf(one.verificationStatus) === 4);
    return {
      pageInfo: page(rows, call.params),
      verificationMoney: sumOf(paid, 'amount'),
      verificationNum: paid.length,
    };
  },
  [routeOf(lists.fuel.pageRechargeRecord)]: (call) => {
    const { statusList, payTypeList } = call.params;
    const rows = recordsOf(call, bookOf(call).recharges).filter(
      (one) => chosen(statusList, codeOf(one.status)) && chosen(payTypeList, codeOf(one.payType)),
    );
    return { pageInfo: page(rows, call.params) };
  },
});

/** Records of the company's PetroChina account: balance changes, fuel purchases and top-ups. */
export const entOilRecords: Handlers = { ...rebate, ...fuel };
