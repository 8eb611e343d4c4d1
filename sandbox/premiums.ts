/*
 * Answers the sandbox's requests about insurance premiums, payment orders, policies, transactions
 * and factoring bills from sample records kept in memory. A premium without a `payOrderNo` is
 * still to be paid; `createPayOrder` groups such premiums into an order, `preparePayment` opens a
 * bill for it, and the callback given with that bill marks the order as paid and records a
 * transaction. Orders refer to the same premium objects as the premium list, so a change through
 * one shows in the other. Nearly all lookups go through `filterOwnRows`, which limits them to the
 * company that the caller acts for.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Data, now, perSandbox, type Row } from './data';
import { type Call, type Handler, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { approvalDurationMs, cashierDataOf, closeBill, openBill } from './payments';
import {
  createPolicySamples,
  createPremiumSamples,
  createRepaymentPeriodSamples,
  createTransactionSamples,
  insurers,
  type Policy,
  type QuotedApplication,
} from './premiumSamples';
import { registerContractToSign } from './signing';

/**
 * One payment that covers one or more premiums of a company. `premiums` is expected to hold at
 * least one entry, since lists and transactions read the insurer from the first. `channelTypeCode`
 * stays absent on a new order until a payment supplies it.
 */
type PayOrder = {
  payOrderNo: string;
  enterpriseId: string;
  premiums: QuotedApplication[];
  payState: Row;
  channelTypeCode?: Row;
  createTime: string;
};
/**
 * The states that creating, paying and cancelling store on an order. The states in between come
 * from `pendingPaymentFieldsByBillState`.
 */
const stateNames = { WAIT_PAY: '待支付', PAYED: '已支付', CANCEL: '已取消' };
const stateOf = (code: keyof typeof stateNames) => ({ code, name: stateNames[code] });

/**
 * Builds the starting records for one sandbox. It reads `pendingPaymentFieldsByBillState`, a
 * constant declared further down, so it must not run while this module is still loading.
 */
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
  // The number is filled in afterwards because the signing callback needs the finished contract
  // object. Signing changes `meSignState` on that same object, which moves the contract from the
  // `BE_SIGN` results of the contract list to the `COMPLETED` ones.
  for (const contract of contracts) {
    contract.contractNo = registerContractToSign(data, () => Object.assign(contract, { meSignState: 'COMPLETED' }));
  }
  // One of the premiums is paid by a transfer that hasn't arrived yet.
  const premiums = createPremiumSamples();
  const submittedPremiums = premiums.filter(({ payOrderNo }) => payOrderNo);
  // The samples must include at least one premium with a `payOrderNo`, or this destructuring
  // throws. All submitted samples end up in a single order that takes its number, company and time
  // from the first.
  const [{ payOrderNo = '', enterpriseId, createTime }] = submittedPremiums;
  const submittedOrder: PayOrder = {
    payOrderNo,
    enterpriseId,
    createTime,
    premiums: submittedPremiums,
    ...pendingPaymentFieldsByBillState.WAIT_ARRIVAL,
  };
  // Only the state changes when the transfer arrives; the order keeps its offline transfer
  // channel.
  data.runLater(approvalDurationMs, () => (submittedOrder.payState = stateOf('PAYED')));
  return {
    premiums,
    orders: [submittedOrder],
    contracts,
    policies: createPolicySamples(),
    periods: createRepaymentPeriodSamples(),
    transactions: createTransactionSamples(),
    /** The state of each company's application for factoring: 0 = none, 1 = in review, 2 = approved, 3 = rejected. */
    factoringStates: new Map([['2001', 2]]),
  };
}
/** What companies pay for insurance, directly or through factoring. */
export const premiumDataOf = perSandbox(createPremiumData);

/** The state and channel of payments that await approval or a bank transfer, keyed by the state of their bill. */
const pendingPaymentFieldsByBillState: Record<string, { payState: Row; channelTypeCode: Row }> = {
  AUDIT: {
    payState: { code: 'WAIT_AUDIT', name: '待审核' },
    channelTypeCode: { code: 'BLZF', name: '保理支付' },
  },
  WAIT_ARRIVAL: {
    payState: { code: 'WAIT_AUDIT', name: '待到账' },
    channelTypeCode: { code: 'XXZF', name: '线下转账' },
  },
};
/** Returns the state of a payment order, and its payment channel once that is selected. */
export function paymentOf(data: Data, order: Omit<PayOrder, 'premiums'>) {
  // A stored `WAIT_PAY` is refined by the state of the order's bill, while any other stored state
  // is returned as it is. For example, a `WAIT_PAY` order whose bill is in `AUDIT` is reported as
  // `WAIT_AUDIT` with the channel 保理支付, although the order itself still says `WAIT_PAY`.
  const { payState, payOrderNo, channelTypeCode } = order;
  // An order that has no bill yet falls back to its stored fields, through the optional chaining
  // below.
  const bill = cashierDataOf(data).bills.find(({ businessOrderNo }) => businessOrderNo === payOrderNo);
  return (
    pendingPaymentFieldsByBillState[payState.code === 'WAIT_PAY' ? (bill?.state.code ?? '') : ''] ?? {
      payState,
      channelTypeCode,
    }
  );
}

/**
 * Each row holds the key of a kind of insurance, its display name, and the premium's field with
 * its amount. The order matters: `addPolicy` takes the policy number and the dates from the first
 * kind that was issued.
 */
const insuranceKinds = [
  ['mandatoryInsurance', '交强险', 'forceAmount'],
  ['businessInsurance', '商业险', 'businessAmount'],
  ['appendInsurance', '附加险', 'appendAmount'],
];
/**
 * The policies by kind of insurance. A kind that wasn't issued may be null or absent.
 * `policyFileId` can hold several file ids, separated by `|`.
 */
export type IssuedPolicies = { [kind: string]: (Row & { policyFileId: string; eachInsurancePriceDTOS: Row[] }) | null };

/** Once an insurer has issued a policy for an application, adds it to the company's policies. */
export function addPolicy(data: Data, application: Row & { enterpriseId: string }, issuedPolicies: IssuedPolicies) {
  const { premiums, policies } = premiumDataOf(data);
  // The premium only supplies the amounts. If no premium has this application number, the policy
  // is still added, with `totalAmount` undefined.
  const premium = premiums.find(({ applyNo }) => applyNo === application.applyNo);
  const insurances: Policy['insurances'] = {};
  for (const [kind, name, amountKey] of insuranceKinds) {
    const insurance = issuedPolicies[kind];
    if (!insurance) continue;
    // Dropping empty parts means that `a||b` gives two files, and an empty id gives none instead
    // of one nameless file.
    const files = insurance.policyFileId.split('|').filter(Boolean);
    insurances[kind] = {
      ...insurance,
      insuranceType: { name },
      totalAmount: premium?.[amountKey],
      sumInsuranceAmount: sumField(insurance.eachInsurancePriceDTOS, 'sumInsured'),
      fileDTOS: files.map((localId) => ({ localId, localFileName: data.files.get(localId)?.name })),
    };
  }
  // At least one kind must have been issued, or there is nothing to destructure and this throws.
  // With both compulsory and commercial insurance, the compulsory one comes first and sets the
  // number and the term.
  const [{ policyNo, activeStart, activeEnd }] = Object.values(insurances) as Record<string, string>[];
  // New policies go to the front of the list. The start is compared with the current time as text,
  // which works for timestamps of the same year-first format. The application number stands in for
  // an empty policy number, and `slice(0, 10)` keeps just the date, so `2026-03-01 00:00:00`
  // becomes `2026-03-01`.
  policies.unshift({
    ...application,
    plateNumber: String(application.plateNumber ?? ''),
    policyNo: policyNo || String(application.applyNo),
    policyState: activeStart > now() ? { code: 3, name: '未起保' } : { code: 2, name: '保障中' },
    activeStart: activeStart.slice(0, 10),
    activeEnd: activeEnd.slice(0, 10),
    daysLeft: dayjs(activeEnd).diff(dayjs(), 'day'),
    insurances,
  });
}

/**
 * Keeps companies apart: handlers should read rows through this filter, so that a company can't
 * see or change what belongs to another.
 */
const filterOwnRows = <Item extends { enterpriseId?: string }>(list: Item[], { enterprise }: Call) =>
  list.filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
/**
 * Adds up a field in cents precision, counting missing and null values as 0. The rounding removes
 * floating-point residue: 0.1 + 0.2 gives 0.30000000000000004, which becomes 0.3. An empty list
 * gives 0.
 */
const sumField = (list: object[], field: string) =>
  Math.round(list.reduce((total, row) => total + Number((row as Row)[field] ?? 0), 0) * 100) / 100;
/**
 * Requests name the insurer by id while rows carry its name, so the id is translated through
 * `insurers` first. A filter that is absent or empty lets every row pass.
 */
const createInsuranceFilter =
  ({ params }: Call) =>
  (row: Row) =>
    (!params.insuranceEnterpriseId ||
      row.insuranceEnterpriseName ===
        insurers.find(({ enterpriseId }) => enterpriseId === params.insuranceEnterpriseId)?.enterpriseName) &&
    (!params.holdRefName || row.holdRefName === params.holdRefName);

function createPayOrder(call: Call) {
  const records = premiumDataOf(call.data);
  // The ids may be application numbers or quotation ids; the filter below accepts both.
  const requestedIds = (call.params.applyNos ?? call.params.quotationIds ?? '').split(',');
  const requestedPremiums = filterOwnRows(records.premiums, call).filter(
    (premium) => requestedIds.includes(premium.applyNo) || requestedIds.includes(String(premium.quotationId)),
  );
  // Each requested id has to match a premium of its own. An unknown id, another company's id or a
  // repeated one makes the counts differ: `7,7` is two ids but one premium. This check and the
  // next come before any change, so a refused request leaves no premium half submitted.
  if (!requestedPremiums.length || requestedPremiums.length !== requestedIds.length) refuse('申请不存在，请刷新后重试');
  if (requestedPremiums.some(({ payOrderNo }) => payOrderNo)) refuse('所选申请已提交支付，请勿重复提交');
  const payOrderNo = `ZF${call.data.nextId()}`;
  // Marking the shared premium objects takes them off the list of premiums to be paid and blocks a
  // second order for them.
  for (const premium of requestedPremiums) premium.payOrderNo = payOrderNo;
  const { enterpriseId } = call.enterprise;
  records.orders.unshift({
    payOrderNo,
    enterpriseId,
    premiums: requestedPremiums,
    payState: stateOf('WAIT_PAY'),
    createTime: now(),
  });
  return payOrderNo;
}

/**
 * Another company's order is refused with the same message as one that doesn't exist.
 */
const orderOf = (call: Call) =>
  filterOwnRows(premiumDataOf(call.data).orders, call).find(
    ({ payOrderNo }) => payOrderNo === call.params.payOrderNo,
  ) ?? refuse('支付订单不存在');

const preparePayment: Handler = (call) => {
  const payOrder = orderOf(call);
  // Asks `paymentOf` rather than the stored state, because an order whose bill awaits approval or
  // a transfer is still stored as `WAIT_PAY` and must not be paid twice.
  if (paymentOf(call.data, payOrder).payState.code !== 'WAIT_PAY') refuse('该订单已提交支付，请勿重复支付');
  const bill = { businessOrderNo: payOrder.payOrderNo, tradeAmount: sumField(payOrder.premiums, 'totalAmount') };
  const buyer = { buyerType: 2 as const, buyerId: payOrder.enterpriseId, businessCode: 'INSURANCE' };
  // Handed to `openBill` as the callback for a completed payment. It changes the order object that
  // the records hold, so later queries see the new state, and it books the amount that was put on
  // the bill.
  function onPaid(channelTypeCode: Row) {
    Object.assign(payOrder, { payState: stateOf('PAYED'), channelTypeCode });
    premiumDataOf(call.data).transactions.unshift({
      id: payOrder.payOrderNo,
      customerId: payOrder.enterpriseId,
      costType: '保费',
      tradeAmount: bill.tradeAmount,
      businessMerchantName: String(payOrder.premiums[0].insuranceEnterpriseName),
      channelName: String(channelTypeCode.name),
      createTime: now(),
      businessOrderNo: payOrder.payOrderNo,
      tradeTransactionNo: `LS${call.data.nextId()}`,
    });
  }
  return { jumpData: openBill(call, { ...bill, ...buyer }, onPaid) };
};

function cancelPayOrder(call: Call) {
  const payOrder = orderOf(call);
  // The stored state is tested first, so `closeBill` is only called for an order that is still
  // unpaid. If the bill can't be closed, the order stays unchanged.
  if (payOrder.payState.code !== 'WAIT_PAY' || !closeBill(call.data, payOrder.payOrderNo))
    refuse('该订单已提交支付，不能取消');
  payOrder.payState = stateOf('CANCEL');
  // Releases the premiums, so that they are listed as unpaid again and can join a new order. The
  // cancelled order keeps its own list of them for its details.
  for (const premium of payOrder.premiums) premium.payOrderNo = undefined;
}

function queryTransactions(call: Call) {
  // Times are compared as text. Without bounds, the empty start sorts before everything, and `9`
  // sorts after any timestamp that begins with a year such as 2026.
  const { startTime = '', endTime = '9', costType, pageNo } = call.params;
  const transactions = premiumDataOf(call.data)
    .transactions.filter(({ customerId }) => customerId === call.enterprise.enterpriseId)
    .filter((transaction) => transaction.createTime >= startTime && transaction.createTime <= endTime)
    .filter((transaction) => !costType || transaction.costType === costType);
  // The same route serves two views: with a page number it returns the transactions, without one
  // the totals by cost type.
  if (pageNo) return { pageInfo: paginate(transactions, call.params) };
  const allAmount = sumField(transactions, 'tradeAmount');
  const costTypeAmounts = [...new Set(transactions.map((transaction) => transaction.costType))].map((type) => {
    const typeAllAmount = sumField(
      transactions.filter((transaction) => transaction.costType === type),
      'tradeAmount',
    );
    // With 250 out of a total of 1000, the proportion is `25.0%`. An empty list has no cost types,
    // so nothing is divided by zero.
    return { costType: type, typeAllAmount, proportion: `${((typeAllAmount / allAmount) * 100).toFixed(1)}%` };
  });
  return { allAmount, costTypeAmounts };
}

const getRequestedPeriods = (call: Call) => {
  const { month, repayStatus, code } = call.params;
  return filterOwnRows(premiumDataOf(call.data).periods, call)
    .filter((period) => (!month || period.month === month) && (!repayStatus || period.repayStatus.code === repayStatus))
    .filter((period) => !code || period.code.code === code);
};
/**
 * Narrows the requested periods to the bill in `billId`, and serves both the bill history and the
 * current bill.
 */
const listBillPeriods: Handler = (call) =>
  paginate(
    getRequestedPeriods(call).filter(({ id }) => id === call.params.billId),
    call.params,
  );

/**
 * The id, the name, the account holder and the administrator come from the call. Everything else
 * is fixed, so all companies share the same address, credit code and legal representative.
 */
const getCompanyDetail = ({ enterprise, caller }: Call) => ({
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
    enterpriseDetail: getCompanyDetail,
    createCustomerByApp(call) {
      const { factoringStates } = premiumDataOf(call.data);
      // Only an application in review blocks a new one. A company that was approved or rejected
      // can apply again, which puts it back to 1.
      if (factoringStates.get(call.enterprise.enterpriseId) === 1) refuse('申请正在审核中，请勿重复提交');
      factoringStates.set(call.enterprise.enterpriseId, 1);
    },
    querySubmitPay: createPayOrder,
    submitPay: createPayOrder,
    queryJumpToPay: preparePayment,
    jumpToPay: preparePayment,
    queryCancelPay: cancelPayOrder,
    cancelApplyPay: cancelPayOrder,
    queryPaymentDetail: (call) => orderOf(call).premiums,
    getHoldName: (call) => [
      ...new Set(filterOwnRows(premiumDataOf(call.data).premiums, call).map((premium) => premium.holdRefName)),
    ],
    queryAllInsuranceCompany: ({ caller }) => caller && insurers,
    policyDetailByPolicyNo(call) {
      const policy = filterOwnRows(premiumDataOf(call.data).policies, call).find(
        (other) => other.policyNo === call.params.policyNo,
      );
      if (!policy) return refuse('保单不存在');
      const { insurances, policyState, activeStart, activeEnd, ...policyFields } = policy;
      // The term is taken out of the policy and repeated in each insurance of the reply. It is
      // spread first there, so an insurance's own dates take precedence.
      const term = { policyState, activeStart, activeEnd, policyCreateTime: activeStart };
      const { holdRefName } = policyFields;
      // The holder serves as owner and insured unless the policy has those fields itself, since
      // `policyFields` is spread last. The files come from the first insurance, so a policy needs
      // at least one.
      return {
        applyResponse: {
          ownerRefName: holdRefName,
          insuredRefName: holdRefName,
          carType: { code: 1, name: '重型半挂牵引车' },
          ...policyFields,
        },
        policyDetailDTO: { fileDTOS: Object.values(insurances)[0].fileDTOS },
        ...Object.fromEntries(Object.entries(insurances).map(([kind, insurance]) => [kind, { ...term, ...insurance }])),
      };
    },
    appPageTradeTransaction: queryTransactions,
    getCostType: ({ caller }) => caller && ['保费', '商品费', '油费', '话费'],
    appCustomerBill(call) {
      // Offset 0 is the current month and 1 the next, across year ends too: in December 2026,
      // offset 1 gives `2027-01`. A month without periods has totals of 0 and no repayment status.
      const getMonthBill = (monthOffset: number) => {
        const month = dayjs().startOf('month').add(monthOffset, 'month').format('YYYY-MM');
        const periods = filterOwnRows(premiumDataOf(call.data).periods, call).filter(
          (period) => period.month === month,
        );
        const totals = {
          totalAllAmount: sumField(periods, 'thisTimeTotalAmount'),
          payedAllAmount: sumField(periods, 'allAmount'),
        };
        return { repayStatus: periods[0]?.repayStatus.code, month, ...totals, liquidatedDamages: 0 };
      };
      return { thisBill: getMonthBill(0), nextBill: getMonthBill(1) };
    },
  }),
  [routeOf(lists.factoring.queryToBePayApply)](call) {
    const unsubmittedPremiums = filterOwnRows(premiumDataOf(call.data).premiums, call).filter(
      (premium) => !premium.payOrderNo && createInsuranceFilter(call)(premium),
    );
    return { ...paginate(unsubmittedPremiums, call.params), pageNum: Number(call.params.pageNo) };
  },
  [routeOf(lists.factoring.queryPaymentApplyNos)](call) {
    // The exclusion looks at the stored state, before `paymentOf` refines it for the row.
    const excludedStates = (call.params.filterApplyStates ?? '').split(',');
    // `paymentOf` is spread after the order's own fields, so that its state and channel win. The
    // premium excludes vessel tax: a total of 5200 with 200 of tax gives a `totalPremium` of 5000.
    const rows = filterOwnRows(premiumDataOf(call.data).orders, call)
      .filter(
        ({ payState, premiums }) =>
          !excludedStates.includes(String(payState.code)) && createInsuranceFilter(call)(premiums[0]),
      )
      .map(({ premiums, ...payOrder }) => ({
        ...payOrder,
        ...paymentOf(call.data, payOrder),
        id: payOrder.payOrderNo,
        payTotalAmount: sumField(premiums, 'totalAmount'),
        vesselTax: sumField(premiums, 'vesselTax'),
        totalPremium: sumField(premiums, 'totalAmount') - sumField(premiums, 'vesselTax'),
        holdRefName: premiums[0].holdRefName,
        insuranceEnterpriseName: premiums[0].insuranceEnterpriseName,
      }));
    return paginate(rows, call.params);
  },
  [routeOf(lists.factoring.pagePolicy)](call) {
    const ownPolicies = filterOwnRows(premiumDataOf(call.data).policies, call);
    // Counts all of the company's policies, not just the matches, so the figures stay the same
    // while the user filters the list.
    const count = (code: number) => ownPolicies.filter(({ policyState }) => policyState.code === code).length;
    // Any non-empty `isExpire` keeps just the policies with fewer than 60 days left: 59 passes, 60
    // doesn't.
    const matches = ownPolicies
      .filter(
        (policy) => createInsuranceFilter(call)(policy) && policy.plateNumber.includes(call.params.plateNumber ?? ''),
      )
      .filter(({ daysLeft }) => !call.params.isExpire || daysLeft < 60);
    return { ...paginate(matches, call.params), overdue: count(1), guaranteeIng: count(2), unValid: count(3) }; // sic
  },
  [routeOf(lists.factoring.pageBeSignContract)]: (call) =>
    paginate(
      filterOwnRows(premiumDataOf(call.data).contracts, call).filter(
        ({ meSignState }) => meSignState === call.params.meSignState,
      ),
      call.params,
    ),
  [routeOf(lists.factoring.appPageCustomerBill)]: (call) => paginate(getRequestedPeriods(call), call.params),
  [routeOf(lists.factoring.historyDetail)]: listBillPeriods,
  [routeOf(lists.factoring.queryBillDetailThisTime)]: listBillPeriods,
};
