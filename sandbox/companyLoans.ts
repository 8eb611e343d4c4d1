/*
 * Answers a company's questions about credit: what it can still borrow, what it and its drivers
 * owe, and what has been repaid. Most replies start from `getCompanyAndDriverLoans`, where a loan
 * with a `userId` is a driver's and one without is the company's own. Amounts due and paid are
 * summed from the instalments on each request instead of being stored. `calculateLoan` only checks
 * and previews a loan; `applyForLoan` prepares it, and the callback given to
 * `registerContractToSign` adds it to the shared list together with its instalments.
 */
import dayjs from 'dayjs';

import { lendivaTable } from '../app/api/tables/lendiva';

import { now } from './data';
import { type Call, type Handlers, handlersForTable, paginate, refuse } from './handlers';
import { createInstalments, formatMoney, type Loan, loanDataOf, periodOf, sumInstalments } from './loanData';
import {
  applicantOf,
  createLoanFilter,
  createPeriodOptions,
  filterDueInstalments,
  filterUnpaidInstalments,
  findLoan,
  getCallerLoans,
  getCompanyAndDriverLoans,
  instalmentStateOf,
  isInMonth,
  loanDictionaries,
  loanTermOf,
  sumUsedCredit,
  toLoanReply,
} from './loanReplies';
import { registerContractToSign } from './signing';

/**
 * Drivers' loans don't use up the company's limit of 500000. The rest is rounded to cents and
 * can't fall below 0: with 123456.789 used, 376543.21 is left, and with 510000 used, 0.
 */
const getAvailableCredit = (call: Call) =>
  Math.max(
    0,
    Math.round((500000 - sumUsedCredit(getCompanyAndDriverLoans(call).filter(({ userId }) => !userId))) * 100) / 100,
  );

function calculateLoan(call: Call) {
  const { applyAmount, factoringTypeId, payUse = '' } = call.params;
  // The amount arrives as text, hence the conversion. Asking for exactly the available credit is
  // allowed.
  if (Number(applyAmount) > getAvailableCredit(call)) refuse('额度不足，请先归还已有借款');
  return {
    applyAmount: Number(applyAmount),
    factoringTypeId,
    period: periodOf(factoringTypeId),
    payUse: { code: payUse, name: loanDictionaries.PayUseEnum[payUse] },
    accountModeDTOS: [
      { accountMode: { code: 'FACTORING', text: '保理账户' }, receiveAccountNo: '3456' },
      { accountMode: { code: 'SUPERVISE', text: '监管账户' }, receiveAccountNo: '8890' },
    ],
  };
}

function applyForLoan(call: Call) {
  const { data, params, enterprise } = call;
  const { totalAmount, factoringTypeId, accountMode } = params;
  if (!accountMode) refuse('请选择收款账户');
  // Until the contract is signed, only the callback below holds this object, so neither the lists
  // nor the available credit take it into account.
  const loan: Loan = {
    id: data.nextId(),
    enterpriseId: enterprise.enterpriseId,
    amount: Number(totalAmount),
    period: periodOf(factoringTypeId),
    createTime: now(),
    state: 'BE_AGENCY_AUDIT',
    instalments: [],
  };
  // A loan application is only added to the company's loans once the contract is signed.
  return registerContractToSign(data, () => {
    loanDataOf(data).loans.unshift(loan);
    // Changes the same object that was just put into the list. The instalments make the loan show
    // up in bills, and `findApplyDetail` takes their presence as the sign that the loan has been
    // granted.
    Object.assign(loan, {
      state: 'COMPLETE',
      updateTime: now(),
      instalments: createInstalments(loan.id, loan.amount, loan.period),
    });
  });
}

function calculateYearlyRepayments({ params }: Call) {
  // The instalments are made for the preview only and are stored nowhere, so the loan id `plan`
  // refers to no loan.
  const instalments = createInstalments('plan', Number(params.applyAmount), periodOf(params.factoringTypeId));
  // A set keeps the order in which values were added, so the years follow the instalments. Due
  // dates in November, December and January give two entries, the first with two instalments and
  // the second with one.
  return [...new Set(instalments.map(({ dueTime }) => dueTime.slice(0, 4)))].map((year) => {
    const yearInstalments = instalments.filter(({ dueTime }) => dueTime.startsWith(year));
    const principal = yearInstalments.reduce((sum, instalment) => sum + instalment.principal, 0);
    return {
      year,
      totalRepayAmount: sumInstalments(yearInstalments),
      totalRepayPrincipalAmount: principal,
      totalInterestManageAmount: sumInstalments(yearInstalments) - principal,
      repayDetail: yearInstalments.map((instalment) => ({
        repayDateStart: instalment.dueTime,
        periodRepayTotalAmount: sumInstalments([instalment]),
        currentPeriod: instalment.period,
        periodRepayPrincipalAmount: instalment.principal,
        periodInterestManageAmount: instalment.interest,
      })),
    };
  });
}

function getLoanBills(call: Call) {
  const { monthStr, applyType, repayStatus } = call.params;
  // Makes one bill for each instalment due in the month, not for each loan. The two totals in the
  // reply use this full list, while `applyType` and `repayStatus` only narrow the rows, so the
  // totals stay the same whichever filter the user selects.
  const bills = getCompanyAndDriverLoans(call).flatMap((loan) =>
    loan.instalments
      .filter(({ dueTime }) => isInMonth(dueTime, monthStr))
      .map((instalment) => ({ loan, instalment, state: instalmentStateOf(instalment) })),
  );
  // `!instalment.paidAt` is true for an unpaid instalment, so comparing it with `isPaid` by `!==`
  // keeps the paid ones for `true` and the unpaid ones for `false`.
  const formatSum = (isPaid: boolean) =>
    formatMoney(
      sumInstalments(bills.map(({ instalment }) => instalment).filter((instalment) => !instalment.paidAt !== isPaid)),
    );
  const rows = bills
    .filter(({ loan }) => !applyType || applyType === (loan.userId ? 'DRIVER' : 'LOGISTICS'))
    .filter(({ state }) => !repayStatus || repayStatus === state.code)
    .map(({ loan, instalment, state }) => {
      // May be undefined, in which case the row has no name or phone number. For `overdueDays`
      // below, `dayjs(undefined)` is the current time, so an unpaid instalment counts up to now
      // and a paid one up to its payment. Paying 3 days late gives 3; paying early gives a
      // negative difference, which becomes 0.
      const driver = applicantOf(call, loan);
      return {
        id: instalment.id,
        applyNo: loan.id,
        applyType: loan.userId ? 'DRIVER' : 'LOGISTICS',
        repayStatus: state,
        totalAmount: formatMoney(sumInstalments([instalment])),
        principalAmount: formatMoney(instalment.principal),
        interestAmount: formatMoney(instalment.interest),
        defaultAmount: '0.00',
        repayDateEnd: instalment.dueTime,
        applyTime: loan.createTime,
        driverName: driver?.name,
        driverPhone: driver?.wholeMobile,
        applyAmount: formatMoney(loan.amount),
        totalPeriod: loan.period,
        currentPeriod: instalment.period,
        payTime: instalment.paidAt,
        overdueDays: Math.max(0, dayjs(instalment.paidAt).diff(instalment.dueTime, 'day')),
      };
    });
  return { remainBeRepayAmount: formatSum(false), payedAmount: formatSum(true), pageInfo: paginate(rows, call.params) };
}

function getOverview(call: Call) {
  // Puts the instalments of the company and of its drivers together, so the amounts in the
  // overview cover both.
  const instalments = getCompanyAndDriverLoans(call).flatMap((loan) => loan.instalments);
  return {
    currentMonthBeRepayAmount: formatMoney(sumInstalments(filterDueInstalments(instalments))),
    currentMonthDescription: '本月账单已还清',
    currentMonthHasOverdue: filterUnpaidInstalments(instalments).some(
      (instalment) => instalmentStateOf(instalment).code === 'OVERDUE',
    )
      ? { code: 'Y' }
      : '',
    allBeRepayAmount: formatMoney(sumInstalments(filterUnpaidInstalments(instalments))),
  };
}

/**
 * Latest payment first, which both repayment lists pass on. The sort works on a new array, so the
 * stored loans keep their order. `?? ''` only satisfies the type checker, since unpaid instalments
 * have been filtered out by then.
 */
const getPaidInstalments = (call: Call) =>
  getCompanyAndDriverLoans(call)
    .flatMap((loan) => loan.instalments.map((instalment) => ({ instalment, person: applicantOf(call, loan) })))
    .filter(({ instalment }) => instalment.paidAt)
    .sort((a, b) => (b.instalment.paidAt ?? '').localeCompare(a.instalment.paidAt ?? ''));

function borrowersOf(call: Call) {
  const loans = getCompanyAndDriverLoans(call).filter(({ userId }) => userId);
  // Gives one row for each driver, however many loans the driver has.
  return [...new Set(loans.map(({ userId }) => userId))].map((userId) => {
    const driverLoans = loans.filter((loan) => loan.userId === userId);
    const instalments = driverLoans.flatMap((loan) => loan.instalments);
    // The first loan exists, because each `userId` was taken from `loans` itself.
    const person = applicantOf(call, driverLoans[0]);
    return {
      driverCustId: userId,
      driverName: person?.name,
      driverPhone: person?.wholeMobile,
      currentMonthRemainRepayAmount: formatMoney(sumInstalments(filterDueInstalments(instalments))),
      allRemainRepayAmount: formatMoney(sumInstalments(filterUnpaidInstalments(instalments))),
    };
  });
}

/** A company's own loans, and the information about its drivers' loans that it can see. */
export const companyLoanHandlers: Handlers = handlersForTable(lendivaTable, {
  periodList: ({ params }) => createPeriodOptions(Number(params.amount)),
  getLVQQuota: getAvailableCredit,
  submitCalculate: calculateLoan,
  submitAgency: applyForLoan,
  // A loan with instalments is reported as state 4, the value that `pageLendivaApplyRepay` accepts
  // as its filter, and one without as state 1.
  findApplyDetail(call) {
    const loan = findLoan(getCompanyAndDriverLoans(call), call.params.applyId);
    const driver = applicantOf(call, loan);
    return {
      applyNo: `LVQ${loan.id}`,
      id: loan.id,
      state: loan.instalments.length ? 4 : 1,
      totalAmount: loan.amount,
      applyType: { code: loan.userId ? 'DRIVER' : 'LOGISTICS' },
      repayPeriod: loan.period,
      driverDTO: { driverName: driver?.name, driverPhone: driver?.wholeMobile },
      createTime: loan.createTime,
      updateTime: loan.updateTime,
      note: loan.reason,
    };
  },
  // `surplusTotalAmount` is what is left to pay: with 3 of 12 instalments paid, it is the sum of
  // the other 9.
  lendivaBillDetail(call) {
    const { instalments, createTime, amount } = findLoan(getCallerLoans(call), call.params.applyNo);
    return {
      surplusTotalAmount: sumInstalments(filterUnpaidInstalments(instalments)),
      totalShouldRepayAmount: sumInstalments(instalments),
      totalAmount: amount,
      createTime,
      lineDTOS: instalments.map((instalment) => ({
        lineId: instalment.id,
        currentPeriod: instalment.period,
        repayDateStart: instalment.dueTime,
        shouldRepayAmount: formatMoney(sumInstalments([instalment])),
        repayStatus: instalmentStateOf(instalment),
      })),
    };
  },
  calculateDetail: calculateYearlyRepayments,
  // Turns the formatted amount back into a number. This works only as long as `formatMoney` writes
  // plain digits; a thousands separator would result in `NaN`.
  queryLogisticsCurrentBePayAmount: (call) => Number(getOverview(call).currentMonthBeRepayAmount),
  // Loans of drivers don't count, and neither does an application of the company whose contract is
  // still unsigned, as it isn't in the list yet.
  queryLogisticsIsFirstApply: (call) => !getCompanyAndDriverLoans(call).some(({ userId }) => !userId),
  queryLogisticsDriverLendivaApplyDetail(call) {
    const loan = findLoan(getCompanyAndDriverLoans(call), call.params.id);
    const driver = applicantOf(call, loan);
    const { driverCardNo, driverBankName, driverOpenBankName, reason } = loan;
    return {
      applyInfo: { logisticsOpinion: reason },
      driverBaseInfo: {
        driverName: driver?.name,
        driverPhone: driver?.wholeMobile,
        driverIdNo: driver?.citizenIdNumber,
        driverIdEndTime: '2036-05-18',
        driverAccountName: driver?.name,
        driverCardNo,
        driverBankName,
        driverOpenBankName,
      },
    };
  },
  queryLogisticsBillManageGenera: getOverview, // sic
  queryLogisticsBillList: getLoanBills,
  queryLogisticsManageDriver: (call) => ({ list: borrowersOf(call) }),
  // Loans without instalments must be left out: they have nothing unpaid, so they would be shown
  // as 已还清, fully repaid.
  logisticsDriverManageBillList: (call) => ({
    list: getCompanyAndDriverLoans(call)
      .filter(({ userId, instalments }) => userId === call.params.driverCustId && instalments.length)
      .map((loan) => ({
        applyNo: loan.id,
        applyTime: loan.createTime,
        totalPeriod: loan.period,
        ...loanTermOf(loan),
        repayStatusName: filterUnpaidInstalments(loan.instalments).length ? '待还清' : '已还清',
        applyPrincipalAmount: formatMoney(loan.amount),
        totalPayedAmount: formatMoney(sumInstalments(loan.instalments.filter(({ paidAt }) => paidAt))),
      })),
  }),
  // The months are the first 7 characters of the payment times, so they come latest first, and a
  // month without a payment has no entry.
  queryLendivaRepayRecordForMonth: (call) => ({
    list: [...new Set(getPaidInstalments(call).map(({ instalment }) => (instalment.paidAt ?? '').slice(0, 7)))].map(
      (monthStr) => {
        const instalments = getPaidInstalments(call).map(({ instalment }) => instalment);
        return {
          monthStr,
          payedTotalAmount: formatMoney(
            sumInstalments(instalments.filter(({ paidAt }) => isInMonth(paidAt, monthStr))),
          ),
        };
      },
    ),
  }),
  // If there is no person for a loan, the company's name is shown as the payer and the phone
  // number is missing.
  listAllLendivaRepayRecordDetail: (call) =>
    getPaidInstalments(call)
      .filter(({ instalment }) => isInMonth(instalment.paidAt, call.params.monthStr))
      .map(({ instalment, person }) => ({
        repayUserName: person?.name ?? call.enterprise.entName,
        repayPhone: person?.wholeMobile,
        repayTime: instalment.paidAt,
        payedTotalAmount: formatMoney(sumInstalments([instalment])),
      })),
  pageDriverApplyList: (call) =>
    paginate(
      getCompanyAndDriverLoans(call)
        .filter(({ userId }) => userId)
        .filter(createLoanFilter(call.params))
        .map((loan) => toLoanReply(call, loan)),
      call.params,
    ),
  // Each row is a loan with instalments and thus finished, so filtering by a state other than 4
  // gives an empty page. Only the date part of `createTime` is compared, which includes loans made
  // on the start day itself.
  pageLendivaApplyRepay: (call) =>
    paginate(
      getCompanyAndDriverLoans(call)
        .filter(
          ({ instalments, createTime }) =>
            instalments.length && createTime.slice(0, 10) >= (call.params.startTime ?? ''),
        )
        .filter(() => !call.params.appState || call.params.appState === '4')
        .map((loan) => ({
          id: loan.id,
          applyId: loan.id,
          applyNo: `LVQ${loan.id}`,
          totalAmount: loan.amount,
          repayPeriod: loan.period,
          createTime: loan.createTime,
          stateName: '已完成',
        })),
      call.params,
    ),
});
