import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Data, now, perSandbox, type Row } from './data';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { approvalMs, cashierDataOf, closeBill, createJumpData } from './payments';
import {
  insurers,
  type Policy,
  policySamples,
  type Premium,
  premiumSamples,
  repaymentPeriodSamples,
  transactionSamples,
} from './premiumSamples';
import { createContractToSign } from './signing';

type PayOrder = {
  payOrderNo: string;
  enterpriseId: string;
  applies: Premium[];
  payState: Row;
  channelTypeCode?: Row;
  createTime: string;
};
const states = { WAIT_PAY: '待支付', PAYED: '已支付', CANCEL: '已取消' };
const stateOf = (code: keyof typeof states) => ({ code, name: states[code] });

function createPremiumData(data: Data) {
  const contracts = ['保险保理追加合同', '保险保理换保合同'].map((contractName) => ({
    contractName,
    contractNo: '',
    enterpriseId: '2001',
    createTime: now(),
    contractSignState: 'BE_SIGN',
    meSignState: 'BE_SIGN',
    signerDTOS: [
      { signerName: '顺达物流有限公司', signerType: 2 },
      { signerName: '滇池商业保理', signerType: 3 },
    ],
  }));
  for (const contract of contracts) {
    contract.contractNo = createContractToSign(data, () => Object.assign(contract, { meSignState: 'COMPLETED' }));
  }
  // One of the premiums is paid by a transfer that hasn't arrived yet.
  const priced = premiumSamples();
  const applies = priced.filter(({ payOrderNo }) => payOrderNo);
  const [{ payOrderNo = '', enterpriseId, createTime }] = applies;
  const transfer: PayOrder = { payOrderNo, enterpriseId, createTime, applies, ...asked.WAIT_ARRIVAL };
  data.runLater(approvalMs, () => (transfer.payState = stateOf('PAYED')));
  return {
    premiums: priced,
    orders: [transfer],
    contracts,
    policies: policySamples(),
    periods: repaymentPeriodSamples(),
    transactions: transactionSamples(),
    /** The state of each company's application for factoring: 0 = none, 1 = in review, 2 = approved, 3 = rejected. */
    factoringStates: new Map([['2001', 2]]),
  };
}
/** What companies pay for insurance, directly or through factoring. */
export const premiumDataOf = perSandbox(createPremiumData);

/** The state and channel of payments that await approval or a bank transfer, keyed by the state of their bill. */
const asked: Record<string, { payState: Row; channelTypeCode: Row }> = {
  AUDIT: {
    payState: { code: 'WAIT_AUDIT', name: '待审核' },
    channelTypeCode: { code: 'BLZF', name: '保理支付' },
  },
  WAIT_ARRIVAL: {
    payState: { code: 'WAIT_AUDIT', name: '待到账' },
    channelTypeCode: { code: 'XXZF', name: '线下转账' },
  },
};
/** Returns the state of a payment order, and its payment channel once that is chosen. */
export function paymentOf(data: Data, order: Omit<PayOrder, 'applies'>) {
  const { payState, payOrderNo, channelTypeCode } = order;
  const bill = cashierDataOf(data).bills.find(({ businessOrderNo }) => businessOrderNo === payOrderNo);
  return asked[payState.code === 'WAIT_PAY' ? (bill?.state.code ?? '') : ''] ?? { payState, channelTypeCode };
}

const kinds = [
  ['mandatoryInsurance', '交强险', 'forceAmount'],
  ['businessInsurance', '商业险', 'businessAmount'],
  ['appendInsurance', '附加险', 'appendAmount'],
];
export type IssuedPolicies = { [kind: string]: (Row & { policyFileId: string; eachInsurancePriceDTOS: Row[] }) | null };

/** Once an insurer has issued a policy for an application, adds it to the company's policies. */
export function addPolicy(data: Data, apply: Row & { enterpriseId: string }, taken: IssuedPolicies) {
  const { premiums, policies } = premiumDataOf(data);
  const premium = premiums.find(({ applyNo }) => applyNo === apply.applyNo);
  const parts: Policy['parts'] = {};
  for (const [kind, name, amount] of kinds) {
    const part = taken[kind];
    if (!part) continue;
    const files = part.policyFileId.split('|').filter(Boolean);
    parts[kind] = {
      ...part,
      insuranceType: { name },
      totalAmount: premium?.[amount],
      sumInsuranceAmount: sum(part.eachInsurancePriceDTOS, 'sumInsured'),
      fileDTOS: files.map((localId) => ({ localId, localFileName: data.files.get(localId)?.name })),
    };
  }
  const [{ policyNo, activeStart, activeEnd }] = Object.values(parts) as Record<string, string>[];
  policies.unshift({
    ...apply,
    plateNumber: String(apply.plateNumber ?? ''),
    policyNo: policyNo || String(apply.applyNo),
    policyState: activeStart > now() ? { code: 3, name: '未起保' } : { code: 2, name: '保障中' },
    activeStart: activeStart.slice(0, 10),
    activeEnd: activeEnd.slice(0, 10),
    left: dayjs(activeEnd).diff(dayjs(), 'day'),
    parts,
  });
}

const own = <One extends { enterpriseId?: string }>(list: One[], { enterprise }: Call) =>
  list.filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
const sum = (list: object[], field: string) =>
  Math.round(list.reduce((total, item) => total + Number((item as Row)[field] ?? 0), 0) * 100) / 100;
const insurerIs =
  ({ params }: Call) =>
  (one: Row) =>
    (!params.insuranceEnterpriseId ||
      one.insuranceEnterpriseName ===
        insurers.find(({ enterpriseId }) => enterpriseId === params.insuranceEnterpriseId)?.enterpriseName) &&
    (!params.holdRefName || one.holdRefName === params.holdRefName);

function order(call: Call) {
  const book = premiumDataOf(call.data);
  const asked = (call.params.applyNos ?? call.params.quotationIds ?? '').split(',');
  const applies = own(book.premiums, call).filter(
    (premium) => asked.includes(premium.applyNo) || asked.includes(String(premium.quotationId)),
  );
  if (!applies.length || applies.length !== asked.length) refuse('申请不存在，请刷新后重试');
  if (applies.some(({ payOrderNo }) => payOrderNo)) refuse('所选申请已提交支付，请勿重复提交');
  const payOrderNo = `ZF${call.data.nextId()}`;
  for (const one of applies) one.payOrderNo = payOrderNo;
  const { enterpriseId } = call.enterprise;
  book.orders.unshift({ payOrderNo, enterpriseId, applies, payState: stateOf('WAIT_PAY'), createTime: now() });
  return payOrderNo;
}

const orderOf = (call: Call) =>
  own(premiumDataOf(call.data).orders, call).find(({ payOrderNo }) => payOrderNo === call.params.payOrderNo) ??
  refuse('支付订单不存在');

const jump: Handler = (call) => {
  const found = orderOf(call);
  if (paymentOf(call.data, found).payState.code !== 'WAIT_PAY') refuse('该订单已提交支付，请勿重复支付');
  const bill = { businessOrderNo: found.payOrderNo, tradeAmount: sum(found.applies, 'totalAmount') };
  const buyer = { buyerType: 2 as const, buyerId: found.enterpriseId, businessCode: 'INSURANCE' };
  const settle = (channelTypeCode: Row) => Object.assign(found, { payState: stateOf('PAYED'), channelTypeCode });
  return { jumpData: createJumpData(call, { ...bill, ...buyer }, settle) };
};

function cancel(call: Call) {
  const found = orderOf(call);
  if (found.payState.code !== 'WAIT_PAY' || !closeBill(call.data, found.payOrderNo))
    refuse('该订单已提交支付，不能取消');
  found.payState = stateOf('CANCEL');
  for (const one of found.applies) one.payOrderNo = undefined;
}

function paid(call: Call) {
  const { startTime = '', endTime = '9', costType, pageNo } = call.params;
  const found = premiumDataOf(call.data)
    .transactions.filter(({ customerId }) => customerId === call.enterprise.enterpriseId)
    .filter((transaction) => transaction.createTime >= startTime && transaction.createTime <= endTime)
    .filter((transaction) => !costType || transaction.costType === costType);
  if (pageNo) return { pageInfo: paginate(found, call.params) };
  const allAmount = sum(found, 'tradeAmount');
  const costTypeAmounts = [...new Set(found.map((item) => item.costType))].map((type) => {
    const typeAllAmount = sum(
      found.filter((item) => item.costType === type),
      'tradeAmount',
    );
    return { costType: type, typeAllAmount, proportion: `${((typeAllAmount / allAmount) * 100).toFixed(1)}%` };
  });
  return { allAmount, costTypeAmounts };
}

const billsOf = (call: Call) => {
  const { month, repayStatus, code } = call.params;
  return own(premiumDataOf(call.data).periods, call)
    .filter((item) => (!month || item.month === month) && (!repayStatus || item.repayStatus.code === repayStatus))
    .filter((item) => !code || item.code.code === code);
};
const periodsOf: Handler = (call) =>
  paginate(
    billsOf(call).filter(({ id }) => id === call.params.billId),
    call.params,
  );

const company = ({ enterprise, caller }: Call) => ({
  enterpriseId: enterprise.enterpriseId,
  entName: enterprise.entName,
  creditCode: '91530100MA6K3X2T5P',
  officeProvinceName: '云南省',
  officeCityName: '昆明市',
  officeDistrictName: '官渡区',
  officeAddress: '物流路18号',
  businessFromDate: '2016-05-18',
  isLongTime: { code: 2 },
  legalRequest: {
    type: '身份证',
    name: '赵永昌',
    idNo: '5301**********0015',
    validStartDate: '2015-03-02',
    isLongTime: { code: 2 },
  },
  cardRequest: [
    {
      enterpriseAccountName: enterprise.entName,
      name: '云汇银行',
      openingBank: '云汇银行昆明支行',
      cardNo: '530899991010003456789',
    },
  ],
  adminRequest: { userName: caller.name, userPhone: caller.wholeMobile },
});

export const premiumHandlers: Handlers = {
  ...handlersFor('logisticsInsuranceApi', {
    getBxCustomerByEnterpriseId: (call) => ({
      code: premiumDataOf(call.data).factoringStates.get(call.enterprise.enterpriseId) ?? 0,
    }),
    enterpriseDetail: company,
    createCustomerByApp(call) {
      const { factoringStates } = premiumDataOf(call.data);
      if (factoringStates.get(call.enterprise.enterpriseId) === 1) refuse('申请正在审核中，请勿重复提交');
      factoringStates.set(call.enterprise.enterpriseId, 1);
    },
    querySubmitPay: order,
    submitPay: order,
    queryJumpToPay: jump,
    jumpToPay: jump,
    queryCancelPay: cancel,
    cancelApplyPay: cancel,
    queryPaymentDetail: (call) => orderOf(call).applies,
    getHoldName: (call) => [
      ...new Set(own(premiumDataOf(call.data).premiums, call).map((premium) => premium.holdRefName)),
    ],
    queryAllInsuranceCompany: ({ caller }) => caller && insurers,
    policyDetailByPolicyNo(call) {
      const policy = own(premiumDataOf(call.data).policies, call).find(
        (other) => other.policyNo === call.params.policyNo,
      );
      if (!policy) return refuse('保单不存在');
      const { parts, policyState, activeStart, activeEnd, ...vehicle } = policy;
      const term = { policyState, activeStart, activeEnd, policyCreateTime: activeStart };
      const { holdRefName } = vehicle;
      return {
        applyResponse: {
          ownerRefName: holdRefName,
          insuredRefName: holdRefName,
          carType: { code: 1, name: '重型半挂牵引车' },
          ...vehicle,
        },
        policyDetailDTO: { fileDTOS: Object.values(parts)[0].fileDTOS },
        ...Object.fromEntries(Object.entries(parts).map(([kind, part]) => [kind, { ...term, ...part }])),
      };
    },
    appPageTradeTransaction: paid,
    getCostType: ({ caller }) => caller && ['保费', '商品费', '油费', '话费'],
    appCustomerBill(call) {
      const of = (ahead: number) => {
        const month = dayjs().startOf('month').add(ahead, 'month').format('YYYY-MM');
        const found = own(premiumDataOf(call.data).periods, call).filter((item) => item.month === month);
        const totals = { totalAllAmount: sum(found, 'thisTimeTotalAmount'), payedAllAmount: sum(found, 'allAmount') };
        return { repayStatus: found[0]?.repayStatus.code, month, ...totals, liquidatedDamages: 0 };
      };
      return { thisBill: of(0), nextBill: of(1) };
    },
  }),
  [routeOf(lists.factoring.queryToBePayApply)](call) {
    const waiting = own(premiumDataOf(call.data).premiums, call).filter(
      (premium) => !premium.payOrderNo && insurerIs(call)(premium),
    );
    return { ...paginate(waiting, call.params), pageNum: Number(call.params.pageNo) };
  },
  [routeOf(lists.factoring.queryPaymentApplyNos)](call) {
    const hidden = (call.params.filterApplyStates ?? '').split(',');
    const found = own(premiumDataOf(call.data).orders, call)
      .filter(({ payState, applies }) => !hidden.includes(String(payState.code)) && insurerIs(call)(applies[0]))
      .map(({ applies, ...one }) => ({
        ...one,
        ...paymentOf(call.data, one),
        id: one.payOrderNo,
        payTotalAmount: sum(applies, 'totalAmount'),
        vesselTax: sum(applies, 'vesselTax'),
        totalPremium: sum(applies, 'totalAmount') - sum(applies, 'vesselTax'),
        holdRefName: applies[0].holdRefName,
        insuranceEnterpriseName: applies[0].insuranceEnterpriseName,
      }));
    return paginate(found, call.params);
  },
  [routeOf(lists.factoring.pagePolicy)](call) {
    const all = own(premiumDataOf(call.data).policies, call);
    const count = (code: number) => all.filter(({ policyState }) => policyState.code === code).length;
    const found = all
      .filter((policy) => insurerIs(call)(policy) && policy.plateNumber.includes(call.params.plateNumber ?? ''))
      .filter(({ left }) => !call.params.isExpire || left < 60);
    return { ...paginate(found, call.params), overdue: count(1), guaranteeIng: count(2), unValid: count(3) }; // sic
  },
  [routeOf(lists.factoring.pageBeSignContract)]: (call) =>
    paginate(
      own(premiumDataOf(call.data).contracts, call).filter(
        ({ meSignState }) => meSignState === call.params.meSignState,
      ),
      call.params,
    ),
  [routeOf(lists.factoring.appPageCustomerBill)]: (call) => paginate(billsOf(call), call.params),
  [routeOf(lists.factoring.historyDetail)]: periodsOf,
  [routeOf(lists.factoring.queryBillDetailThisTime)]: periodsOf,
};
