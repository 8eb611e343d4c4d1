/*
 * Answers the loan requests of drivers and companies, as a map from route to answer function that
 * is joined from two sides. The answers work on the loans in loanBook(data), selected mostly by
 * `mine` for the caller or by `ours` for the company. A driver's loan goes from `apply` through
 * `audit` to a contract, and a company's from `borrow` straight to one; the contract's callback
 * gives the loan its lines. From then on bills, totals and credit are computed from those lines,
 * and `repay` sets their `paidAt`.
 */
import dayjs from 'dayjs';

import type { Table } from '../app/api/line';
import { custLegal } from '../app/api/tables/custLegal';
import { lendivaDriverTable, lendivaTable } from '../app/api/tables/lendiva';

import { type Answer, type Answers, type Call, page, refuse, routeOf } from './answers';
import { now, type Row } from './data';
import {
  factoringTypeOf,
  instalments,
  type Line,
  type Loan,
  loanBook,
  money,
  options,
  periodOf,
  total,
} from './loanBook';
import { jumpToPay } from './payments';
import { contractToSign } from './signing';

/**
 * Replaces the method names by their routes from the table. The mapped type ties the names to
 * those of the table and gives each answer the type of its `call` parameter.
 */
const answersOf = <Names extends Table>(table: Names, methods: { [Name in keyof Names]?: Answer }) =>
  Object.fromEntries(Object.entries(methods).map(([name, answer]) => [routeOf(table[name]), answer])) as Answers;

const entries = (names: Record<string, string>) => Object.entries(names).map(([code, name]) => ({ code, name }));
const shown: Record<string, string> = {
  BE_AUDIT: '待审核',
  LOGISTICS_APPROVE: '物流公司已通过',
  REJECT: '审核拒绝',
  BE_LOAN: '待放款',
  COMPLETE: '已放款',
  CANCEL: '已取消',
};
const repayStates: Record<string, string> = {
  WAIT_REPAY: '待还款',
  PAYED: '已还款',
  OVERDUE: '已逾期',
  PAYED_OVERDUE: '逾期已还',
};
/**
 * `repayStates` and `shown` are the same objects that the state functions use, so a dictionary and
 * a reply show the same text for a code.
 */
const dictionaries: Record<string, Record<string, string>> = {
  PayUseEnum: {
    BUY_VEGETABLE: '采购蔬菜',
    OIL: '支付油费',
    FREIGHT: '垫付运费',
    REPAIR: '车辆维修',
    TOLL: '支付路桥费',
  },
  RepayStatusEnum: repayStates,
  FincialEnums: { LVQ12121: '融资周转', BXBL: '保险保理' },
  DriverApplyAppStateEnum: shown,
  AppApplyStateEnums: { 1: '待审核', 2: '待放款', 3: '审核拒绝', 4: '已完成' },
};

/**
 * Drivers and companies see fewer states than are stored: BE_LOGISTICS_AUDIT and BE_AGENCY_AUDIT
 * both become BE_AUDIT, and LOGISTICS_REJECT becomes REJECT. A new stored state needs one of these
 * endings or its own entry in `shown`, or its name is undefined.
 */
const appStateOf = ({ state }: Loan) => {
  const code = state.endsWith('REJECT') ? 'REJECT' : state.endsWith('AUDIT') ? 'BE_AUDIT' : state;
  return { code, name: shown[code] };
};
function stateOf({ due, paidAt }: Line) {
  // dayjs(undefined) is the current time, so an unpaid line is compared with now and a paid one
  // with its payment.
  const isLate = dayjs(paidAt).isAfter(due);
  const code = paidAt ? (isLate ? 'PAYED_OVERDUE' : 'PAYED') : isLate ? 'OVERDUE' : 'WAIT_REPAY';
  return { code, name: repayStates[code], text: repayStates[code] };
}
const open = (lines: readonly Line[]) => lines.filter(({ paidAt }) => !paidAt);
/**
 * Compares by month, not by day: on 10 May an unpaid line due on 31 May counts, and so does one
 * left over from April, but not one due in June.
 */
const dueNow = (lines: readonly Line[]) => open(lines).filter(({ due }) => !dayjs(due).isAfter(dayjs(), 'month'));
/**
 * Without a month any existing time matches, since every string starts with the empty one; a
 * missing time doesn't.
 */
const inMonth = (time: string | undefined, month = '') => Boolean(time?.startsWith(month));

const personOf = ({ data }: Call, { userId }: Loan) => data.people.find((person) => person.userId === userId);
const mine = ({ data, me }: Call) => loanBook(data).loans.filter(({ userId }) => userId === me.userId);
/**
 * Contains the company's own loans and those of its drivers. `userId` tells them apart: `apply`
 * sets it and `borrow` leaves it out.
 */
const ours = ({ data, enterprise }: Call) =>
  loanBook(data).loans.filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId);
const find = (loans: Loan[], id?: string) => loans.find((loan) => loan.id === id) ?? refuse('申请不存在');

function rowOf(call: Call, loan: Loan) {
  // `fields` keeps what is left, such as the values that `apply` copied from the request. The
  // names taken out here return under those of the reply, for example `reason` as `rejectReason`;
  // `lines` only decides whether there is an agency number.
  const { id, amount, period, state, lines, auditTime, updateTime, reason, ...fields } = loan;
  const driver = personOf(call, loan);
  return {
    ...fields,
    id,
    applyNo: id,
    agencyApplyNo: lines.length ? `LVQ${id}` : '',
    borrowMoney: amount,
    period,
    factoringTypeId: factoringTypeOf(period),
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

/**
 * An empty parameter doesn't filter. The first ten characters of `createTime` are its date, so the
 * text comparison includes the whole start day and the whole end day.
 */
const wanted = (params: Call['params']) => (loan: Loan) =>
  (!params.appState || appStateOf(loan).code === params.appState) &&
  (!params.startTime || loan.createTime.slice(0, 10) >= params.startTime) &&
  (!params.endTime || loan.createTime.slice(0, 10) <= params.endTime);

const periodsFor = (amount: number) =>
  amount > 0
    ? options.map((period) => ({
        factoringTypeId: factoringTypeOf(period),
        period,
        periodPrincipalAmount: money(amount / period),
      }))
    : [];

const used = (loans: Loan[]) =>
  loans
    .filter(({ state }) => !/REJECT|CANCEL/.test(state))
    .reduce((sum, { amount, lines }) => {
      // A granted loan uses credit only for its unpaid principal, so each repayment frees some. A
      // loan without lines reserves its full amount, which stops several open applications from
      // exceeding the limit together.
      const owed = lines.length ? open(lines).reduce((rest, { principal }) => rest + principal, 0) : amount;
      return sum + owed;
    }, 0);
/**
 * A driver can owe 30000 in total: a pending application for 20000 leaves 10000. Rounding to cents
 * removes the noise of adding fractions, and the result doesn't go below 0.
 */
const driverQuota = (call: Call) => Math.max(0, Math.round((30000 - used(mine(call))) * 100) / 100);
/**
 * Loans of drivers are left out here, because they count against each driver's own limit.
 */
const companyQuota = (call: Call) =>
  Math.max(0, Math.round((500000 - used(ours(call).filter(({ userId }) => !userId))) * 100) / 100);

/** The company signs, and the sandbox's lender pays out at once. */
function contractFor({ data }: Call, loan: Loan) {
  // The loan changes in the callback, not here. Until that runs it keeps its state and has no
  // lines, so no bill contains it.
  return contractToSign(data, () => {
    Object.assign(loan, { state: 'COMPLETE', updateTime: now() });
    loan.lines = instalments(loan.id, loan.amount, loan.period, dayjs());
  });
}

/**
 * Decides on a driver's application, which works only while it is in BE_LOGISTICS_AUDIT, so a
 * second decision is refused. A rejection needs a reason and ends with null. Otherwise the new
 * state is stored before the contract is signed, which lets resubmitDriverApplyAgency start the
 * signing again.
 */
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
  // The negated comparison also catches NaN from a missing or unreadable amount. It has to come
  // before the quota check, where NaN would pass, because NaN > quota is false.
  if (!(amount > 0) || !period) refuse('请选择申请金额和期数');
  if (amount > driverQuota(call)) refuse('额度不足，请调整申请金额');
  if (!data.files.has(params.applyVideoFileId ?? '')) refuse('请先录制影像');
  // The amount and the period are stored as numbers under other names. The remaining body fields
  // are spread first, so the id, owner and state set below win over fields of the same name.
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
  // New loans go to the front, and findMyLastLendivaApply relies on that when it takes the first
  // one.
  loanBook(data).loans.unshift(loan);
  return rowOf(call, loan);
}

function withdraw(call: Call) {
  const loan = find(mine(call), call.params.id);
  if (loan.state !== 'BE_LOGISTICS_AUDIT') refuse('物流公司已审核，不能取消');
  // A cancelled loan stays in the list, but `used` skips it, so its amount is available again.
  Object.assign(loan, { state: 'CANCEL', updateTime: now() });
}

function plan(call: Call) {
  const { data, me, params } = call;
  const loan = me && find(loanBook(data).loans, params.applyNo);
  // As long as lines are open the total is what remains. Once all are paid it is the sum of all
  // lines instead of 0.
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

const spanOf = ({ lines, createTime }: Loan) => ({ startTime: createTime, endTime: lines.at(-1)?.due });

/**
 * Sums up the lines of all the caller's loans. The interest is what remains of the open total
 * after the principal, so both parts add up to it.
 */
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

/**
 * Pays everything that is due up to the end of this month, across all the caller's loans, as one
 * bill. The callback marks exactly the line objects collected here, so the lines paid are the ones
 * that make up `tradeAmount`, even if others fall due in the meantime.
 */
function repay(call: Call) {
  const lines = dueNow(mine(call).flatMap((loan) => loan.lines));
  if (!lines.length) refuse('本月没有待还账单');
  const businessOrderNo = `HK${lines.map(({ id }) => id).join('_')}`;
  const bill = { businessOrderNo, tradeAmount: Number(money(total(lines))), businessCode: 'LENDIVA' };
  return { jumpData: jumpToPay(call, bill, () => lines.forEach((line) => (line.paidAt = now()))) };
}

/**
 * The check for lines is needed because an application that hasn't been granted has no open lines
 * either and would otherwise count as paid off.
 */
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

/** Loans of a driver: what his own screens ask. */
const driverSide = answersOf(lendivaDriverTable, {
  // A missing amount becomes NaN, which isn't greater than the quota, and periodsFor then returns
  // an empty list.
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
  // Starts the signing again for a loan that was approved but has no signed contract yet. After
  // signing the state is COMPLETE, so a repeated call is refused.
  resubmitDriverApplyAgency(call) {
    const loan = find(ours(call), call.params.id);
    return loan.state === 'LOGISTICS_APPROVE' ? contractFor(call, loan) : refuse('该申请已提交');
  },
  queryDriverBeRepayBill: driverBill,
  queryDriverCurrentBeRepayBillList: (call) => page(monthBills(call), call.params),
  queryDriverPayedBillList: (call) => page(paidLoans(call), call.params),
  queryLendivaRepayPlanDetail: plan,
  queryOcrFaceLog: ({ data, me }) => (loanBook(data).faces.has(me.userId) ? { userId: me.userId } : null),
  // `void` drops the result of `add`, so a successful check answers undefined.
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
});

/**
 * Only previews a loan and stores nothing; `borrow` creates it.
 */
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

/**
 * The loan enters the book only in the callback, so an unsigned one appears in no list and uses no
 * credit. Since the same callback sets COMPLETE, BE_AGENCY_AUDIT isn't seen in the book for these
 * loans. Without a `userId` it counts as the company's own.
 */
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
  // Only a signed application counts.
  return contractToSign(data, () => {
    loanBook(data).loans.unshift(loan);
    Object.assign(loan, {
      state: 'COMPLETE',
      updateTime: now(),
      lines: instalments(loan.id, loan.amount, loan.period),
    });
  });
}

/**
 * Calculates a repayment plan for a loan that doesn't exist, hence the id 'plan', and groups it by
 * calendar year. Lines due in November, December and January give two entries.
 */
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

/**
 * Lists single lines, not loans. The two sums cover the whole month and ignore the filters for
 * type and status, so they stay the same when the user filters the list. `overdueDays` counts up
 * to the payment, or up to now if unpaid, and is 0 for early payments.
 */
function companyBills(call: Call) {
  const { monthStr, applyType, repayStatus } = call.params;
  const bills = ours(call).flatMap((loan) =>
    loan.lines.filter(({ due }) => inMonth(due, monthStr)).map((line) => ({ loan, line, state: stateOf(line) })),
  );
  // `!one.paidAt` is true for unpaid lines, so `!== isPaid` keeps the paid ones for true and the
  // unpaid ones for false.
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

/**
 * Newest payment first. The sorting works on a new array, so the lines in the loans keep their
 * order.
 */
const repaid = (call: Call) =>
  ours(call)
    .flatMap((loan) => loan.lines.map((line) => ({ line, person: personOf(call, loan) })))
    .filter(({ line }) => line.paidAt)
    .sort((one, other) => (other.line.paidAt ?? '').localeCompare(one.line.paidAt ?? ''));

/**
 * Returns one row per driver, however many loans he has. Each id comes from `loans`, so `own` has
 * at least one element.
 */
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

/** Loans of a company, and what it knows of those of its drivers. */
const companySide = answersOf(lendivaTable, {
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
  // Turns the formatted text from `overview` back into a number, so both answers agree.
  queryLogisticsCurrentBePayAmount: (call) => Number(overview(call).currentMonthBeRepayAmount),
  // Loans of drivers don't count: the answer stays true until the company has a loan of its own.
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
  // A Set keeps the order of insertion and `repaid` is sorted, so the newest month comes first.
  queryLendivaRepayRecordForMonth: (call) => ({
    list: [...new Set(repaid(call).map(({ line }) => (line.paidAt ?? '').slice(0, 7)))].map((monthStr) => {
      const lines = repaid(call).map(({ line }) => line);
      return { monthStr, payedTotalAmount: money(total(lines.filter(({ paidAt }) => inMonth(paidAt, monthStr)))) };
    }),
  }),
  // A company's own loan has no person, so the company's name stands in for the payer.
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
  // Each loan here has lines and is reported as finished, which is code 4 in AppApplyStateEnums.
  // Asking for another state therefore gives an empty page.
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

/**
 * If both sides had the same route, the later spread would win.
 */
export const loans: Answers = {
  ...driverSide,
  ...companySide,
  [routeOf(custLegal.queryCustInfoByMobile)]: ({ me }) => ({
    citizenIdNumber: me.citizenIdNumber,
    validEndDate: '2036-05-18',
    name: me.name,
  }),
};
