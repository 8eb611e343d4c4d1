/*
 * Takes a driver's loan from application to repayment. A new loan waits in 'BE_LOGISTICS_AUDIT',
 * where the driver can withdraw it or the company can decide on it. Approval registers a contract,
 * and signing that contract sets 'COMPLETE' and creates the instalments, which are empty until
 * then. The bills are not stored: they are worked out from the instalments on each request, and a
 * repayment sets `paidAt` on the instalments it covers.
 */
import dayjs from 'dayjs';

import { custLegal } from '../app/api/tables/custLegal';
import { lendivaDriverTable } from '../app/api/tables/lendiva';

import { now, type Row } from './data';
import { type Call, type Handlers, handlersForTable, paginate, refuse, routeOf } from './handlers';
import { createInstalments, formatMoney, type Loan, loanDataOf, periodOf, sumInstalments } from './loanData';
import {
  createLoanFilter,
  createPeriodOptions,
  filterDueInstalments,
  filterUnpaidInstalments,
  findLoan,
  getCallerLoans,
  getCompanyAndDriverLoans,
  instalmentStateOf,
  loanDictionaries,
  loanTermOf,
  sumUsedCredit,
  toLoanReply,
} from './loanReplies';
import { openBill } from './payments';
import { registerContractToSign } from './signing';

/**
 * The credit limit is 30000 and the result never drops below 0. Rounding to two decimals removes
 * floating-point noise: with 29999.9 used, the result is exactly 0.1.
 */
const getAvailableCredit = (call: Call) =>
  Math.max(0, Math.round((30000 - sumUsedCredit(getCallerLoans(call))) * 100) / 100);

/**
 * Returns the number of the contract that the company has to sign. Once it is signed, the sandbox's lender pays
 * immediately.
 */
function registerLoanContract({ data }: Call, loan: Loan) {
  // The loan stays as it is until the callback runs. `dayjs()` is called inside it, so the
  // instalments are counted from the signing and not from the application.
  return registerContractToSign(data, () => {
    Object.assign(loan, { state: 'COMPLETE', updateTime: now() });
    loan.instalments = createInstalments(loan.id, loan.amount, loan.period, dayjs());
  });
}

function reviewApplication(call: Call) {
  const { driverApplyId, applyState, opinion } = call.params;
  const loan = findLoan(getCompanyAndDriverLoans(call), driverApplyId);
  // A decision can be made only once, because it moves the loan out of this state.
  if (loan.state !== 'BE_LOGISTICS_AUDIT') return refuse('该申请已审核，请刷新后查看');
  const isRefused = applyState === 'LOGISTICS_REJECT';
  if (isRefused && !opinion) refuse('请填写拒绝理由');
  Object.assign(loan, { state: applyState, auditTime: now(), updateTime: now(), reason: opinion });
  // The approval is already stored at this point. If the contract is left unsigned,
  // `resubmitDriverApplyAgency` can therefore register another one.
  return isRefused ? null : registerLoanContract(call, loan);
}

function applyForLoan(call: Call) {
  const { data, caller, params, enterprise, body } = call;
  const amount = Number(params.borrowMoney);
  const period = periodOf(params.factoringTypeId);
  // `!(amount > 0)` also catches NaN, which a missing or malformed amount gives and `amount <= 0`
  // would let through.
  if (!(amount > 0) || !period) refuse('请选择申请金额和期数');
  if (amount > getAvailableCredit(call)) refuse('额度不足，请调整申请金额');
  // The video has to be uploaded before the application, so that its id is among the stored files.
  if (!data.files.has(params.applyVideoFileId ?? '')) refuse('请先录制影像');
  // Leaves out the two fields that the loan keeps as the numbers `amount` and `period`. The rest
  // of the body is copied first, so the fields set below override it.
  const { borrowMoney: _, factoringTypeId: __, ...fields } = body as Row;
  const loan: Loan = {
    ...fields,
    id: data.nextId(),
    enterpriseId: enterprise.enterpriseId,
    userId: caller.userId,
    amount,
    period,
    createTime: now(),
    state: 'BE_LOGISTICS_AUDIT',
    instalments: [],
  };
  // Adds the loan at the front, because `findMyLastLendivaApply` takes the first of the caller's
  // loans as the latest.
  loanDataOf(data).loans.unshift(loan);
  return toLoanReply(call, loan);
}

function withdrawApplication(call: Call) {
  const loan = findLoan(getCallerLoans(call), call.params.id);
  // Withdrawal is possible only before the company decides. The loan stays in the list with the
  // state 'CANCEL'.
  if (loan.state !== 'BE_LOGISTICS_AUDIT') refuse('物流公司已审核，不能取消');
  Object.assign(loan, { state: 'CANCEL', updateTime: now() });
}

function getRepaymentPlan(call: Call) {
  const { data, caller, params } = call;
  const loan = caller && findLoan(loanDataOf(data).loans, params.applyNo);
  // The total covers the unpaid instalments, or all of them once none is left. Of three
  // instalments of 100 with one paid, it is 200; with all three paid, it is 300.
  const remainingInstalments = filterUnpaidInstalments(loan.instalments);
  return {
    statusName: remainingInstalments.length ? '待还清' : '已还清',
    totalBeRepayAmount: formatMoney(
      sumInstalments(remainingInstalments.length ? remainingInstalments : loan.instalments),
    ),
    applyTime: loan.createTime,
    borrowPrincipalAmount: formatMoney(loan.amount),
    lines: loan.instalments.map((instalment) => ({
      id: instalment.id,
      currentPeriod: instalment.period,
      currentPeriodName: `第${instalment.period}期`,
      repayTime: instalment.dueTime,
      amount: formatMoney(sumInstalments([instalment])),
      repayStatus: instalmentStateOf(instalment),
    })),
  };
}

function getDriverBill(call: Call) {
  const instalments = getCallerLoans(call).flatMap((loan) => loan.instalments);
  const remainingInstalments = filterUnpaidInstalments(instalments);
  const dueAmount = formatMoney(sumInstalments(filterDueInstalments(instalments)));
  // Whatever the unpaid instalments hold beyond their principal is reported as interest: a sum of
  // 1030 with a principal of 1000 gives 30.
  const principal = remainingInstalments.reduce((sum, instalment) => sum + instalment.principal, 0);
  // `hasOverdue` is an object with the code 'Y' or an empty text, never a boolean.
  return {
    currentBeRepayAmount: dueAmount,
    canPayAmount: dueAmount,
    descriptionForCurrent: '本月账单已还清',
    hasOverdue: remainingInstalments.some((instalment) => instalmentStateOf(instalment).code === 'OVERDUE')
      ? { code: 'Y' }
      : '',
    allBeRepayAmount: formatMoney(sumInstalments(remainingInstalments)),
    allBeRepayPrincipalAmount: formatMoney(principal),
    allBeRepayInterestAmount: formatMoney(sumInstalments(remainingInstalments) - principal),
  };
}

const getDueBills = (call: Call) =>
  getCallerLoans(call)
    .filter(({ instalments }) => filterDueInstalments(instalments).length)
    .map((loan) => {
      // One loan can have several instalments due. The amount adds them all up, while the date and
      // the period come from the last one: with periods 2 and 3 due, the bill shows period 3 and
      // the sum of both.
      const dueInstalments = filterDueInstalments(loan.instalments);
      const lastDueInstalment = dueInstalments.at(-1);
      return {
        id: loan.id,
        applyNo: loan.id,
        applyTime: loan.createTime,
        applyPrincipalAmount: formatMoney(loan.amount),
        currentPeriodEndTime: lastDueInstalment?.dueTime,
        currentMonthAmount: formatMoney(sumInstalments(dueInstalments)),
        currentMonthPeriod: lastDueInstalment?.period,
        totalRemainAmount: formatMoney(sumInstalments(filterUnpaidInstalments(loan.instalments))),
        totalPeriod: loan.period,
        ...loanTermOf(loan),
        description: '请在还款日前还款，逾期将产生违约金',
      };
    });

function startRepayment(call: Call) {
  // Puts the due instalments of all the caller's loans into a single payment.
  const instalments = filterDueInstalments(getCallerLoans(call).flatMap((loan) => loan.instalments));
  if (!instalments.length) refuse('本月没有待还账单');
  // The number is built from the instalment ids, such as 'HK12_13' for 12 and 13, so the same
  // instalments give the same number.
  const businessOrderNo = `HK${instalments.map(({ id }) => id).join('_')}`;
  const bill = {
    businessOrderNo,
    tradeAmount: Number(formatMoney(sumInstalments(instalments))),
    businessCode: 'LENDIVA',
  };
  // The callback marks exactly the instalments that were added up for this bill, even if others
  // have become due by the time it runs.
  return {
    jumpData: openBill(call, bill, () => instalments.forEach((instalment) => (instalment.paidAt = now()))),
  };
}

/**
 * A loan without instalments has nothing unpaid either. The length check keeps such loans, whose
 * contract is not signed yet, out of the repaid ones.
 */
const getRepaidLoans = (call: Call) =>
  getCallerLoans(call)
    .filter(({ instalments }) => instalments.length && !filterUnpaidInstalments(instalments).length)
    .map((loan) => ({
      id: loan.id,
      applyNo: loan.id,
      applyTime: loan.createTime,
      totalPeriod: loan.period,
      ...loanTermOf(loan),
      totalPayedAmount: formatMoney(sumInstalments(loan.instalments)),
      applyPrincipalAmount: formatMoney(loan.amount),
    }));

const toCodesAndNames = (names: Record<string, string>) =>
  Object.entries(names).map(([code, name]) => ({ code, name }));

/** Drivers' loans: their applications, and the decisions of their company. */
export const driverLoanHandlers: Handlers = handlersForTable(lendivaDriverTable, {
  // Checks the amount against the available credit before offering periods. `applyForLoan` repeats
  // the check, since the credit can change in between.
  driverPeriodList: (call) =>
    Number(call.params.amount) > getAvailableCredit(call)
      ? refuse('超出您的可用额度')
      : createPeriodOptions(Number(call.params.amount)),
  getPersonLVQQuota: getAvailableCredit,
  driverSubmitApply: applyForLoan,
  findMyLastLendivaApply: (call) => getCallerLoans(call)[0] ?? null,
  getDictByClassName: ({ params }) =>
    toCodesAndNames(loanDictionaries[params.className ?? ''] ?? refuse('没有这个字典')),
  driverCancelApply: withdrawApplication,
  logisticsAuditDriverApply: reviewApplication,
  // Only an approved loan with an unsigned contract gets a new contract. Signing moves the loan on
  // to 'COMPLETE', after which this refuses.
  resubmitDriverApplyAgency(call) {
    const loan = findLoan(getCompanyAndDriverLoans(call), call.params.id);
    return loan.state === 'LOGISTICS_APPROVE' ? registerLoanContract(call, loan) : refuse('该申请已提交');
  },
  queryDriverBeRepayBill: getDriverBill,
  queryDriverCurrentBeRepayBillList: (call) => paginate(getDueBills(call), call.params),
  queryDriverPayedBillList: (call) => paginate(getRepaidLoans(call), call.params),
  queryLendivaRepayPlanDetail: getRepaymentPlan,
  queryOcrFaceLog: ({ data, caller }) =>
    loanDataOf(data).faceCheckedUserIds.has(caller.userId) ? { userId: caller.userId } : null,
  // Remembers the user in the set that `queryOcrFaceLog` reads, so the check needs to be done only
  // once. Repeating it changes nothing.
  ocrFace: ({ data, caller, params }) =>
    void (params.imageBase64 ? loanDataOf(data).faceCheckedUserIds.add(caller.userId) : refuse('未检测到人脸')),
  atOnceRepayJumpToPay: startRepayment,
  // Filters the stored loans before they are converted, because `createLoanFilter` is applied to
  // loans and not to replies.
  pageMyLendivaApply: (call) =>
    paginate(
      getCallerLoans(call)
        .filter(createLoanFilter(call.params))
        .map((loan) => toLoanReply(call, loan)),
      call.params,
    ),
  [routeOf(custLegal.queryCustInfoByMobile)]: ({ caller }) => ({
    citizenIdNumber: caller.citizenIdNumber,
    validEndDate: '2036-05-18',
    name: caller.name,
  }),
});
