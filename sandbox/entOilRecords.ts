import dayjs from 'dayjs';

import { type Answers, answers, type Call, page, refuse } from './answers';
import { now, type Row } from './data';
import { balanceOf, bookOf } from './entOil';
import { cents, chosen, codeOf, signed, sumOf, within } from './oilBooks';

/** One page of an enterprise's records of a time. */
const recordPage = (call: Call, rows: Row[], timeField = 'createTime') =>
  rows.filter((one) => one.enterpriseId === call.enterprise.enterpriseId && within(call.params, one[timeField]));

const rebate = answers('rebate', {
  entAccountChangeDetail: (call) =>
    bookOf(call).accountChanges.find(
      (one) => one.enterpriseAccountChangeId === call.params.enterpriseAccountChangeId,
    ) ?? refuse('没有这条明细'),
  verificationDetail: (call) =>
    bookOf(call).refuels.find((one) => one.verificationRecordId === call.params.verificationRecordId) ??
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

const fuel = answers('fuel', {
  'POST fuel-app-api/api/v1/entAccount/pageEntAccountChangeOut': (call) => {
    const { params } = call;
    const rows = recordPage(call, bookOf(call).accountChanges).filter((one) =>
      chosen(params.businessTypeList, codeOf(one.businessType)),
    );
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
  'POST fuel-app-api/api/v1/verification/pageVerification': (call) => {
    const rows = recordPage(call, bookOf(call).refuels).filter((one) =>
      chosen(call.params.verificationStatusList, codeOf(one.verificationStatus)),
    );
    const paid = rows.filter((one) => codeOf(one.verificationStatus) === 4);
    return {
      pageInfo: page(rows, call.params),
      verificationMoney: sumOf(paid, 'amount'),
      verificationNum: paid.length,
    };
  },
  'POST fuel-app-api/api/v1/entRecharge/pageRechargeRecord': (call) => {
    const { statusList, payTypeList } = call.params;
    const rows = recordPage(call, bookOf(call).recharges).filter(
      (one) => chosen(statusList, codeOf(one.status)) && chosen(payTypeList, codeOf(one.payType)),
    );
    return { pageInfo: page(rows, call.params) };
  },
  queryEntAccountOther: ({ data, enterprise, params }) =>
    data.enterprises
      .filter(({ enterpriseId, entName }) => {
        return enterpriseId !== enterprise.enterpriseId && entName.includes(params.entName ?? '');
      })
      .filter(({ enterpriseId }) => data.oil.enterprise.balances.has(enterpriseId))
      .map(({ enterpriseId, entName }) => ({
        enterpriseAccountId: `EA${enterpriseId}`,
        entName,
        balanceMoney: data.oil.enterprise.balances.get(enterpriseId),
      })),
  entTransferAdd(call) {
    const { data, me, enterprise, params } = call;
    const { balances, transfers } = bookOf(call);
    const money = Number(params.transferMoney);
    const receiver = data.enterprises.find(({ enterpriseId }) => `EA${enterpriseId}` === params.inEntAccountId);
    if (!receiver) refuse('收款企业不存在');
    if (!(money > 0)) refuse('拨油金额必须大于0');
    if (money > balanceOf(call)) refuse('企业账户余额不足');
    balances.set(enterprise.enterpriseId, cents(balanceOf(call) - money));
    balances.set(receiver.enterpriseId, cents((balances.get(receiver.enterpriseId) ?? 0) + money));
    transfers.unshift({
      transferId: data.nextId(),
      enterpriseId: enterprise.enterpriseId,
      transferMoney: signed(money),
      inEntName: receiver.entName,
      orderNo: `QB${dayjs().format('YYYYMMDDHHmmss')}`,
      updateUserName: me.name,
      updateTime: now(),
      remark: params.remark ?? '',
    });
  },
  'POST fuel-app-api/api/v1/entTransfer/pageTransfer': (call) => {
    const rows = recordPage(call, bookOf(call).transfers, 'updateTime').filter(({ inEntName }) =>
      String(inEntName).includes(call.params.entName ?? ''),
    );
    return { pageInfo: page(rows, call.params) };
  },
  transferDetail: (call) =>
    bookOf(call).transfers.find(({ transferId }) => transferId === call.params.transferId) ?? refuse('没有这条记录'),
});

/** What became of the enterprise's account at the oil company: changes, refuels, recharges, transfers. */
export const entOilRecords: Answers = { ...rebate, ...fuel };
