import dayjs from 'dayjs';

import { custLegal } from '../app/api/tables/custLegal';
import { lendivaDriverTable } from '../app/api/tables/lendiva';

import { answersOf, type Call, type Handlers, page, refuse, routeOf } from './answers';
import { now, type Row } from './data';
import { instalments, type Loan, loanBook, money, periodOf, total } from './loanBook';
import {
  dictionaries,
  dueNow,
  find,
  mine,
  open,
  ours,
  periodsFor,
  rowOf,
  spanOf,
  stateOf,
  used,
  wanted,
} from './loanReplies';
import { jumpToPay } from './payments';
import { contractToSign } from './signing';

const driverQuota = (call: Call) => Math.max(0, Math.round((30000 - used(mine(call))) * 100) / 100);

/**
 * Returns the number of the contract that the company has to sign. Once it is signed, the sandbox's lender pays
 * immediately.
 */
function contractFor({ data }: Call, loan: Loan) {
  return contractToSign(data, () => {
    Object.assign(loan, { state: 'COMPLETE', updateTime: now() });
    loan.lines = instalments(loan.id, loan.amount, loan.period, dayjs());
  });
}

function audit(call: Call) {
  const { driverApplyId, applyState, opinion } = call.params;
  const loan = find(ours(call), driverApplyId);
  if (loan.state !== 'BE_LOGISTICS_AUDIT') return refuse('该申请已审核，请刷新后查看');
  const isRefused = applyState === 'LOGISTICS_REJECT';
  if (isRefused && !opinion) refuse('请填写拒绝理由');
  Object.assign(loan, { state: applyState, auditTime: now(), updateTime: now(), reason: opinion });
  return isRefused ? null : contractFor(call, loan);
}

function apply(call: Call) {
  const { data, me, params, enterprise, body } = call;
  const amount = Number(params.borrowMoney);
  const period = periodOf(params.factoringTypeId);
  if (!(amount > 0) || !period) refuse('请选择申请金额和期数');
  if (amount > driverQuota(call)) refuse('额度不足，请调整申请金额');
  if (!data.files.has(params.applyVideoFileId ?? '')) refuse('请先录制影像');
  const { borrowMoney: _, factoringTypeId: __, ...fields } = body as Row;
  const loan: Loan = {
    ...fields,
    id: data.nextId(),
    enterpriseId: enterprise.enterpriseId,
    userId: me.userId,
    amount,
    period,
    createTime: now(),
    state: 'BE_LOGISTICS_AUDIT',
    lines: [],
  };
  loanBook(data).loans.unshift(loan);
  return rowOf(call, loan);
}

function withdraw(call: Call) {
  const loan = find(mine(call), call.params.id);
  if (loan.state !== 'BE_LOGISTICS_AUDIT') refuse('物流公司已审核，不能取消');
  Object.assign(loan, { state: 'CANCEL', updateTime: now() });
}

function plan(call: Call) {
  const { data, me, params } = call;
  const loan = me && find(loanBook(data).loans, params.applyNo);
  const rest = open(loan.lines);
  return {
    statusName: rest.length ? '待还清' : '已还清',
    totalBeRepayAmount: money(total(rest.length ? rest : loan.lines)),
    applyTime: loan.createTime,
    borrowPrincipalAmount: money(loan.amount),
    lines: loan.lines.map((line) => ({
      id: line.id,
      currentPeriod: line.period,
      currentPeriodName: `第${line.period}期`,
      repayTime: line.due,
      amount: money(total([line])),
      repayStatus: stateOf(line),
    })),
  };
}

function driverBill(call: Call) {
  const lines = mine(call).flatMap((loan) => loan.lines);
  const rest = open(lines);
  const month = money(total(dueNow(lines)));
  const principal = rest.reduce((sum, line) => sum + line.principal, 0);
  return {
    currentBeRepayAmount: month,
    canPayAmount: month,
    descriptionForCurrent: '本月账单已还清',
    hasOverdue: rest.some((line) => stateOf(line).code === 'OVERDUE') ? { code: 'Y' } : '',
    allBeRepayAmount: money(total(rest)),
    allBeRepayPrincipalAmount: money(principal),
    allBeRepayInterestAmount: money(total(rest) - principal),
  };
}

const monthBills = (call: Call) =>
  mine(call)
    .filter(({ lines }) => dueNow(lines).length)
    .map((loan) => {
      const due = dueNow(loan.lines);
      const last = due.at(-1);
      return {
        id: loan.id,
        applyNo: loan.id,
        applyTime: loan.createTime,
        applyPrincipalAmount: money(loan.amount),
        currentPeriodEndTime: last?.due,
        currentMonthAmount: money(total(due)),
        currentMonthPeriod: last?.period,
        totalRemainAmount: money(total(open(loan.lines))),
        totalPeriod: loan.period,
        ...spanOf(loan),
        description: '请在还款日前还款，逾期将产生违约金',
      };
    });

function repay(call: Call) {
  const lines = dueNow(mine(call).flatMap((loan) => loan.lines));
  if (!lines.length) refuse('本月没有待还账单');
  const businessOrderNo = `HK${lines.map(({ id }) => id).join('_')}`;
  const bill = { businessOrderNo, tradeAmount: Number(money(total(lines))), businessCode: 'LENDIVA' };
  return { jumpData: jumpToPay(call, bill, () => lines.forEach((line) => (line.paidAt = now()))) };
}

const paidLoans = (call: Call) =>
  mine(call)
    .filter(({ lines }) => lines.length && !open(lines).length)
    .map((loan) => ({
      id: loan.id,
      applyNo: loan.id,
      applyTime: loan.createTime,
      totalPeriod: loan.period,
      ...spanOf(loan),
      totalPayedAmount: money(total(loan.lines)),
      applyPrincipalAmount: money(loan.amount),
    }));

const entries = (names: Record<string, string>) => Object.entries(names).map(([code, name]) => ({ code, name }));

/** Drivers' loans: their applications, and the decisions of their company. */
export const driverLoans: Handlers = answersOf(lendivaDriverTable, {
  driverPeriodList: (call) =>
    Number(call.params.amount) > driverQuota(call)
      ? refuse('超出您的可用额度')
      : periodsFor(Number(call.params.amount)),
  getPersonLVQQuota: driverQuota,
  driverSubmitApply: apply,
  findMyLastLendivaApply: (call) => mine(call)[0] ?? null,
  getDictByClassName: ({ params }) => entries(dictionaries[params.className ?? ''] ?? refuse('没有这个字典')),
  driverCancelApply: withdraw,
  logisticsAuditDriverApply: audit,
  resubmitDriverApplyAgency(call) {
    const loan = find(ours(call), call.params.id);
    return loan.state === 'LOGISTICS_APPROVE' ? contractFor(call, loan) : refuse('该申请已提交');
  },
  queryDriverBeRepayBill: driverBill,
  queryDriverCurrentBeRepayBillList: (call) => page(monthBills(call), call.params),
  queryDriverPayedBillList: (call) => page(paidLoans(call), call.params),
  queryLendivaRepayPlanDetail: plan,
  queryOcrFaceLog: ({ data, me }) => (loanBook(data).faces.has(me.userId) ? { userId: me.userId } : null),
  ocrFace: ({ data, me, params }) =>
    void (params.imageBase64 ? loanBook(data).faces.add(me.userId) : refuse('未检测到人脸')),
  atOnceRepayJumpToPay: repay,
  pageMyLendivaApply: (call) =>
    page(
      mine(call)
        .filter(wanted(call.params))
        .map((loan) => rowOf(call, loan)),
      call.params,
    ),
  [routeOf(custLegal.queryCustInfoByMobile)]: ({ me }) => ({
    citizenIdNumber: me.citizenIdNumber,
    validEndDate: '2036-05-18',
    name: me.name,
  }),
});
