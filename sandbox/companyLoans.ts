import dayjs from 'dayjs';

import { lendivaTable } from '../app/api/tables/lendiva';

import { now } from './data';
import { type Call, type Handlers, handlersForTable, paginate, refuse } from './handlers';
import { createInstalments, formatMoney, type Loan, loanDataOf, periodOf, sumInstalments } from './loanData';
import {
  applicantOf,
  dueInstalments,
  enterpriseLoans,
  findLoan,
  instalmentStateOf,
  isInMonth,
  loanDictionaries,
  loanFilter,
  loanReply,
  loanTermOf,
  ownLoans,
  periodsFor,
  unpaidInstalments,
  usedCredit,
} from './loanReplies';
import { createContractToSign } from './signing';

const companyQuota = (call: Call) =>
  Math.max(0, Math.round((500000 - usedCredit(enterpriseLoans(call).filter(({ userId }) => !userId))) * 100) / 100);

function calculation(call: Call) {
  const { applyAmount, factoringTypeId, payUse = '' } = call.params;
  if (Number(applyAmount) > companyQuota(call)) refuse('额度不足，请先归还已有借款');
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

function borrow(call: Call) {
  const { data, params, enterprise } = call;
  const { totalAmount, factoringTypeId, accountMode } = params;
  if (!accountMode) refuse('请选择收款账户');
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
  return createContractToSign(data, () => {
    loanDataOf(data).loans.unshift(loan);
    Object.assign(loan, {
      state: 'COMPLETE',
      updateTime: now(),
      instalments: createInstalments(loan.id, loan.amount, loan.period),
    });
  });
}

function years({ params }: Call) {
  const lines = createInstalments('plan', Number(params.applyAmount), periodOf(params.factoringTypeId));
  return [...new Set(lines.map(({ due }) => due.slice(0, 4)))].map((year) => {
    const ofYear = lines.filter(({ due }) => due.startsWith(year));
    const principal = ofYear.reduce((sum, line) => sum + line.principal, 0);
    return {
      year,
      totalRepayAmount: sumInstalments(ofYear),
      totalRepayPrincipalAmount: principal,
      totalInterestManageAmount: sumInstalments(ofYear) - principal,
      repayDetail: ofYear.map((line) => ({
        repayDateStart: line.due,
        periodRepayTotalAmount: sumInstalments([line]),
        currentPeriod: line.period,
        periodRepayPrincipalAmount: line.principal,
        periodInterestManageAmount: line.interest,
      })),
    };
  });
}

function companyBills(call: Call) {
  const { monthStr, applyType, repayStatus } = call.params;
  const bills = enterpriseLoans(call).flatMap((loan) =>
    loan.instalments
      .filter(({ due }) => isInMonth(due, monthStr))
      .map((line) => ({ loan, line, state: instalmentStateOf(line) })),
  );
  const sum = (isPaid: boolean) =>
    formatMoney(sumInstalments(bills.map(({ line }) => line).filter((instalment) => !instalment.paidAt !== isPaid)));
  const found = bills
    .filter(({ loan }) => !applyType || applyType === (loan.userId ? 'DRIVER' : 'LOGISTICS'))
    .filter(({ state }) => !repayStatus || repayStatus === state.code)
    .map(({ loan, line, state }) => {
      const driver = applicantOf(call, loan);
      return {
        id: line.id,
        applyNo: loan.id,
        applyType: loan.userId ? 'DRIVER' : 'LOGISTICS',
        repayStatus: state,
        totalAmount: formatMoney(sumInstalments([line])),
        principalAmount: formatMoney(line.principal),
        interestAmount: formatMoney(line.interest),
        defaultAmount: '0.00',
        repayDateEnd: line.due,
        applyTime: loan.createTime,
        driverName: driver?.name,
        driverPhone: driver?.wholeMobile,
        applyAmount: formatMoney(loan.amount),
        totalPeriod: loan.period,
        currentPeriod: line.period,
        payTime: line.paidAt,
        overdueDays: Math.max(0, dayjs(line.paidAt).diff(line.due, 'day')),
      };
    });
  return { remainBeRepayAmount: sum(false), payedAmount: sum(true), pageInfo: paginate(found, call.params) };
}

function overview(call: Call) {
  const lines = enterpriseLoans(call).flatMap((loan) => loan.instalments);
  return {
    currentMonthBeRepayAmount: formatMoney(sumInstalments(dueInstalments(lines))),
    currentMonthDescription: '本月账单已还清',
    currentMonthHasOverdue: unpaidInstalments(lines).some((line) => instalmentStateOf(line).code === 'OVERDUE')
      ? { code: 'Y' }
      : '',
    allBeRepayAmount: formatMoney(sumInstalments(unpaidInstalments(lines))),
  };
}

const repaid = (call: Call) =>
  enterpriseLoans(call)
    .flatMap((loan) => loan.instalments.map((line) => ({ line, person: applicantOf(call, loan) })))
    .filter(({ line }) => line.paidAt)
    .sort((a, b) => (b.line.paidAt ?? '').localeCompare(a.line.paidAt ?? ''));

function drivers(call: Call) {
  const loans = enterpriseLoans(call).filter(({ userId }) => userId);
  return [...new Set(loans.map(({ userId }) => userId))].map((userId) => {
    const own = loans.filter((loan) => loan.userId === userId);
    const lines = own.flatMap((loan) => loan.instalments);
    const person = applicantOf(call, own[0]);
    return {
      driverCustId: userId,
      driverName: person?.name,
      driverPhone: person?.wholeMobile,
      currentMonthRemainRepayAmount: formatMoney(sumInstalments(dueInstalments(lines))),
      allRemainRepayAmount: formatMoney(sumInstalments(unpaidInstalments(lines))),
    };
  });
}

/** A company's own loans, and the information about its drivers' loans that it can see. */
export const companyLoans: Handlers = handlersForTable(lendivaTable, {
  periodList: ({ params }) => periodsFor(Number(params.amount)),
  getLVQQuota: companyQuota,
  submitCalculate: calculation,
  submitAgency: borrow,
  findApplyDetail(call) {
    const loan = findLoan(enterpriseLoans(call), call.params.applyId);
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
  lendivaBillDetail(call) {
    const { instalments, createTime, amount } = findLoan(ownLoans(call), call.params.applyNo);
    return {
      surplusTotalAmount: sumInstalments(unpaidInstalments(instalments)),
      totalShouldRepayAmount: sumInstalments(instalments),
      totalAmount: amount,
      createTime,
      lineDTOS: instalments.map((line) => ({
        lineId: line.id,
        currentPeriod: line.period,
        repayDateStart: line.due,
        shouldRepayAmount: formatMoney(sumInstalments([line])),
        repayStatus: instalmentStateOf(line),
      })),
    };
  },
  calculateDetail: years,
  queryLogisticsCurrentBePayAmount: (call) => Number(overview(call).currentMonthBeRepayAmount),
  queryLogisticsIsFirstApply: (call) => !enterpriseLoans(call).some(({ userId }) => !userId),
  queryLogisticsDriverLendivaApplyDetail(call) {
    const loan = findLoan(enterpriseLoans(call), call.params.id);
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
  queryLogisticsBillManageGenera: overview, // sic
  queryLogisticsBillList: companyBills,
  queryLogisticsManageDriver: (call) => ({ list: drivers(call) }),
  logisticsDriverManageBillList: (call) => ({
    list: enterpriseLoans(call)
      .filter(({ userId, instalments }) => userId === call.params.driverCustId && instalments.length)
      .map((loan) => ({
        applyNo: loan.id,
        applyTime: loan.createTime,
        totalPeriod: loan.period,
        ...loanTermOf(loan),
        repayStatusName: unpaidInstalments(loan.instalments).length ? '待还清' : '已还清',
        applyPrincipalAmount: formatMoney(loan.amount),
        totalPayedAmount: formatMoney(sumInstalments(loan.instalments.filter(({ paidAt }) => paidAt))),
      })),
  }),
  queryLendivaRepayRecordForMonth: (call) => ({
    list: [...new Set(repaid(call).map(({ line }) => (line.paidAt ?? '').slice(0, 7)))].map((monthStr) => {
      const lines = repaid(call).map(({ line }) => line);
      return {
        monthStr,
        payedTotalAmount: formatMoney(sumInstalments(lines.filter(({ paidAt }) => isInMonth(paidAt, monthStr)))),
      };
    }),
  }),
  listAllLendivaRepayRecordDetail: (call) =>
    repaid(call)
      .filter(({ line }) => isInMonth(line.paidAt, call.params.monthStr))
      .map(({ line, person }) => ({
        repayUserName: person?.name ?? call.enterprise.entName,
        repayPhone: person?.wholeMobile,
        repayTime: line.paidAt,
        payedTotalAmount: formatMoney(sumInstalments([line])),
      })),
  pageDriverApplyList: (call) =>
    paginate(
      enterpriseLoans(call)
        .filter(({ userId }) => userId)
        .filter(loanFilter(call.params))
        .map((loan) => loanReply(call, loan)),
      call.params,
    ),
  pageLendivaApplyRepay: (call) =>
    paginate(
      enterpriseLoans(call)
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
