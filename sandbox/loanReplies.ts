/*
 * Turns stored loans and instalments into the values used in replies: states with their texts,
 * filtered lists, totals and the credit in use, along with the dictionaries of codes. The
 * functions read what loanDataOf returns and don't change it. States are derived on each call, so
 * an instalment becomes overdue just because time passes.
 */
import dayjs from 'dayjs';

import { type Call, refuse } from './handlers';
import { factoringTypeIdOf, formatMoney, type Instalment, type Loan, loanDataOf, loanPeriods } from './loanData';

const applicationStateNames: Record<string, string> = {
  BE_AUDIT: '待审核',
  LOGISTICS_APPROVE: '物流公司已通过',
  REJECT: '审核拒绝',
  BE_LOAN: '待放款',
  COMPLETE: '已放款',
  CANCEL: '已取消',
};
const repayStateNames: Record<string, string> = {
  WAIT_REPAY: '待还款',
  PAYED: '已还款',
  OVERDUE: '已逾期',
  PAYED_OVERDUE: '逾期已还',
};
export const loanDictionaries: Record<string, Record<string, string>> = {
  PayUseEnum: {
    BUY_VEGETABLE: '采购蔬菜',
    OIL: '支付油费',
    FREIGHT: '垫付运费',
    REPAIR: '车辆维修',
    TOLL: '支付路桥费',
  },
  RepayStatusEnum: repayStateNames,
  FincialEnums: { LVQ12121: '融资周转', BXBL: '保险保理' },
  DriverApplyAppStateEnum: applicationStateNames,
  AppApplyStateEnums: { 1: '待审核', 2: '待放款', 3: '审核拒绝', 4: '已完成' },
};

/**
 * Reduces the stored states to codes that have a name: BE_LOGISTICS_AUDIT becomes BE_AUDIT and
 * LOGISTICS_REJECT becomes REJECT. Other states pass unchanged.
 */
const appStateOf = ({ state }: Loan) => {
  const code = state.endsWith('REJECT') ? 'REJECT' : state.endsWith('AUDIT') ? 'BE_AUDIT' : state;
  return { code, name: applicationStateNames[code] };
};
export function instalmentStateOf({ dueTime, paidAt }: Instalment) {
  // For an unpaid instalment `paidAt` is undefined and dayjs takes the current time, so one
  // comparison covers late payments and overdue debts.
  const isLate = dayjs(paidAt).isAfter(dueTime);
  const code = paidAt ? (isLate ? 'PAYED_OVERDUE' : 'PAYED') : isLate ? 'OVERDUE' : 'WAIT_REPAY';
  return { code, name: repayStateNames[code], text: repayStateNames[code] };
}
export const filterUnpaidInstalments = (instalments: readonly Instalment[]) =>
  instalments.filter(({ paidAt }) => !paidAt);
/**
 * Includes what is still unpaid from earlier months, and what falls due later in the current
 * month.
 */
export const filterDueInstalments = (instalments: readonly Instalment[]) =>
  filterUnpaidInstalments(instalments).filter(({ dueTime }) => !dayjs(dueTime).isAfter(dayjs(), 'month'));
/**
 * Without a month any existing time matches, because every string starts with the empty one. A
 * missing time doesn't match.
 */
export const isInMonth = (time: string | undefined, month = '') => Boolean(time?.startsWith(month));

export const applicantOf = ({ data }: Call, { userId }: Loan) => data.people.find((person) => person.userId === userId);
export const getCallerLoans = ({ data, caller }: Call) =>
  loanDataOf(data).loans.filter(({ userId }) => userId === caller.userId);
export const getCompanyAndDriverLoans = ({ data, enterprise }: Call) =>
  loanDataOf(data).loans.filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
export const findLoan = (loans: Loan[], id?: string) => loans.find((loan) => loan.id === id) ?? refuse('申请不存在');

/**
 * Renames the stored fields for the reply. Taking them out first keeps their internal names, and
 * the instalments, out of `fields`.
 */
export function toLoanReply(call: Call, loan: Loan) {
  const { id, amount, period, state, instalments, auditTime, updateTime, reason, ...fields } = loan;
  const driver = applicantOf(call, loan);
  return {
    ...fields,
    id,
    applyNo: id,
    agencyApplyNo: instalments.length ? `LVQ${id}` : '',
    borrowMoney: amount,
    period,
    factoringTypeId: factoringTypeIdOf(period),
    state: { code: state },
    applyCustName: driver?.name,
    applyCustPhone: driver?.wholeMobile,
    appState: appStateOf(loan),
    logisticsAuditTime: auditTime,
    agencyAuditTime: auditTime,
    updateTime,
    rejectReason: reason,
  };
}

export const createLoanFilter = (params: Call['params']) => (loan: Loan) =>
  (!params.appState || appStateOf(loan).code === params.appState) &&
  (!params.startTime || loan.createTime.slice(0, 10) >= params.startTime) &&
  (!params.endTime || loan.createTime.slice(0, 10) <= params.endTime);

export const createPeriodOptions = (amount: number) =>
  amount > 0
    ? loanPeriods.map((period) => ({
        factoringTypeId: factoringTypeIdOf(period),
        period,
        periodPrincipalAmount: formatMoney(amount / period),
      }))
    : [];

export const sumUsedCredit = (loans: Loan[]) =>
  loans
    .filter(({ state }) => !/REJECT|CANCEL/.test(state))
    .reduce((sum, { amount, instalments }) => {
      // Only unpaid principal counts, not interest: 12000 over 6 periods with 2 paid leaves 8000.
      // Before the loan is granted, its whole amount is reserved.
      const owedAmount = instalments.length
        ? filterUnpaidInstalments(instalments).reduce((total, { principal }) => total + principal, 0)
        : amount;
      return sum + owedAmount;
    }, 0);

export const loanTermOf = ({ instalments, createTime }: Loan) => ({
  startTime: createTime,
  endTime: instalments.at(-1)?.dueTime,
});
