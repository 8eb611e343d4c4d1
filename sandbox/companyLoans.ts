import dayjs from 'dayjs';

import { lendivaTable } from '../app/api/tables/lendiva';

import { answersOf, type Call, type Handlers, page, refuse } from './answers';
import { now } from './data';
import { instalments, type Loan, loanBook, money, periodOf, total } from './loanBook';
import {
  dictionaries,
  dueNow,
  find,
  inMonth,
  mine,
  open,
  ours,
  periodsFor,
  personOf,
  rowOf,
  spanOf,
  stateOf,
  used,
  wanted,
} from './loanReplies';
import { contractToSign } from './signing';

const companyQuota = (call: Call) =>
  Math.max(0, Math.round((500000 - used(ours(call).filter(({ userId }) => !userId))) * 100) / 100);

function calculation(call: Call) {
  const { applyAmount, factoringTypeId, payUse = '' } = call.params;
  if (Number(applyAmount) > companyQuota(call)) refuse('额度不足，请先归还已有借款');
  return {
    applyAmount: Number(applyAmount),
    factoringTypeId,
    period: periodOf(factoringTypeId),
    payUse: { code: payUse, name: dictionaries.PayUseEnum[payUse] },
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
    lines: [],
  };
  // A loan application is only added to the company's loans once the contract is signed.
  return contractToSign(data, () => {
    loanBook(data).loans.unshift(loan);
    Object.assign(loan, {
      state: 'COMPLETE',
      updateTime: now(),
      lines: instalments(loan.id, loan.amount, loan.period),
    });
  });
}

function years({ params }: Call) {
  const lines = instalments('plan', Number(params.applyAmount), periodOf(params.factoringTypeId));
  return [...new Set(lines.map(({ due }) => due.slice(0, 4)))].map((year) => {
    const ofYear = lines.filter(({ due }) => due.startsWith(year));
    const principal = ofYear.reduce((sum, line) => sum + line.principal, 0);
    return {
      year,
      totalRepayAmount: total(ofYear),
      totalRepayPrincipalAmount: principal,
      totalInterestManageAmount: total(ofYear) - principal,
      repayDetail: ofYear.map((line) => ({
        repayDateStart: line.due,
        periodRepayTotalAmount: total([line]),
        currentPeriod: line.period,
        periodRepayPrincipalAmount: line.principal,
        periodInterestManageAmount: line.interest,
      })),
    };
  });
}

function companyBills(call: Call) {
  const { monthStr, applyType, repayStatus } = call.params;
  const bills = ours(call).flatMap((loan) =>
    loan.lines.filter(({ due }) => inMonth(due, monthStr)).map((line) => ({ loan, line, state: stateOf(line) })),
  );
  const sum = (isPaid: boolean) => money(total(bills.map(({ line }) => line).filter((one) => !one.paidAt !== isPaid)));
  const found = bills
    .filter(({ loan }) => !applyType || applyType === (loan.userId ? 'DRIVER' : 'LOGISTICS'))
    .filter(({ state }) => !repayStatus || repayStatus === state.code)
    .map(({ loan, line, state }) => {
      const driver = personOf(call, loan);
      return {
        id: line.id,
        applyNo: loan.id,
        applyType: loan.userId ? 'DRIVER' : 'LOGISTICS',
        repayStatus: state,
        totalAmount: money(total([line])),
        principalAmount: money(line.principal),
        interestAmount: money(line.interest),
        defaultAmount: '0.00',
        repayDateEnd: line.due,
        applyTime: loan.createTime,
        driverName: driver?.name,
        driverPhone: driver?.wholeMobile,
        applyAmount: money(loan.amount),
        totalPeriod: loan.period,
        currentPeriod: line.period,
        payTime: line.paidAt,
        overdueDays: Math.max(0, dayjs(line.paidAt).diff(line.due, 'day')),
      };
    });
  return { remainBeRepayAmount: sum(false), payedAmount: sum(true), pageInfo: page(found, call.params) };
}

function overview(call: Call) {
  const lines = ours(call).flatMap((loan) => loan.lines);
  return {
    currentMonthBeRepayAmount: money(total(dueNow(lines))),
    currentMonthDescription: '本月账单已还清',
    currentMonthHasOverdue: open(lines).some((line) => stateOf(line).code === 'OVERDUE') ? { code: 'Y' } : '',
    allBeRepayAmount: money(total(open(lines))),
  };
}

const repaid = (call: Call) =>
  ours(call)
    .flatMap((loan) => loan.lines.map((line) => ({ line, person: personOf(call, loan) })))
    .filter(({ line }) => line.paidAt)
    .sort((one, other) => (other.line.paidAt ?? '').localeCompare(one.line.paidAt ?? ''));

function drivers(call: Call) {
  const loans = ours(call).filter(({ userId }) => userId);
  return [...new Set(loans.map(({ userId }) => userId))].map((userId) => {
    const own = loans.filter((loan) => loan.userId === userId);
    const lines = own.flatMap((loan) => loan.lines);
    const person = personOf(call, own[0]);
    return {
      driverCustId: userId,
      driverName: person?.name,
      driverPhone: person?.wholeMobile,
      currentMonthRemainRepayAmount: money(total(dueNow(lines))),
      allRemainRepayAmount: money(total(open(lines))),
    };
  });
}

/** A company's own loans, and the information about its drivers' loans that it can see. */
export const companyLoans: Handlers = answersOf(lendivaTable, {
  periodList: ({ params }) => periodsFor(Number(params.amount)),
  getLVQQuota: companyQuota,
  submitCalculate: calculation,
  submitAgency: borrow,
  findApplyDetail(call) {
    const loan = find(ours(call), call.params.applyId);
    const driver = personOf(call, loan);
    return {
      applyNo: `LVQ${loan.id}`,
      id: loan.id,
      state: loan.lines.length ? 4 : 1,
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
    const { lines, createTime, amount } = find(mine(call), call.params.applyNo);
    return {
      surplusTotalAmount: total(open(lines)),
      totalShouldRepayAmount: total(lines),
      totalAmount: amount,
      createTime,
      lineDTOS: lines.map((line) => ({
        lineId: line.id,
        currentPeriod: line.period,
        repayDateStart: line.due,
        shouldRepayAmount: money(total([line])),
        repayStatus: stateOf(line),
      })),
    };
  },
  calculateDetail: years,
  queryLogisticsCurrentBePayAmount: (call) => Number(overview(call).currentMonthBeRepayAmount),
  queryLogisticsIsFirstApply: (call) => !ours(call).some(({ userId }) => !userId),
  queryLogisticsDriverLendivaApplyDetail(call) {
    const loan = find(ours(call), call.params.id);
    const driver = personOf(call, loan);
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
    list: ours(call)
      .filter(({ userId, lines }) => userId === call.params.driverCustId && lines.length)
      .map((loan) => ({
        applyNo: loan.id,
        applyTime: loan.createTime,
        totalPeriod: loan.period,
        ...spanOf(loan),
        repayStatusName: open(loan.lines).length ? '待还清' : '已还清',
        applyPrincipalAmount: money(loan.amount),
        totalPayedAmount: money(total(loan.lines.filter(({ paidAt }) => paidAt))),
      })),
  }),
  queryLendivaRepayRecordForMonth: (call) => ({
    list: [...new Set(repaid(call).map(({ line }) => (line.paidAt ?? '').slice(0, 7)))].map((monthStr) => {
      const lines = repaid(call).map(({ line }) => line);
      return { monthStr, payedTotalAmount: money(total(lines.filter(({ paidAt }) => inMonth(paidAt, monthStr)))) };
    }),
  }),
  listAllLendivaRepayRecordDetail: (call) =>
    repaid(call)
      .filter(({ line }) => inMonth(line.paidAt, call.params.monthStr))
      .map(({ line, person }) => ({
        repayUserName: person?.name ?? call.enterprise.entName,
        repayPhone: person?.wholeMobile,
        repayTime: line.paidAt,
        payedTotalAmount: money(total([line])),
      })),
  pageDriverApplyList: (call) =>
    page(
      ours(call)
        .filter(({ userId }) => userId)
        .filter(wanted(call.params))
        .map((loan) => rowOf(call, loan)),
      call.params,
    ),
  pageLendivaApplyRepay: (call) =>
    page(
      ours(call)
        .filter(({ lines, createTime }) => lines.length && createTime.slice(0, 10) >= (call.params.startTime ?? ''))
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
