import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Data, findPersonByMobile, now, perSandbox, roundToCents, type Row } from './data';

/** One instalment. It is paid if it has a `paidAt`. */
export type Instalment = {
  id: string;
  period: number;
  dueTime: string;
  principal: number;
  interest: number;
  paidAt?: string;
};
/** A loan application. Once it has instalments, the loan has been granted. */
export type Loan = {
  id: string;
  enterpriseId: string;
  /** The driver who applied. If it is missing, the loan is the company's own. */
  userId?: string;
  amount: number;
  period: number;
  createTime: string;
  state: string;
  reason?: string;
  auditTime?: string;
  updateTime?: string;
  instalments: Instalment[];
} & Row;

export const formatMoney = (amount: number) => amount.toFixed(2);
export const sumInstalments = (instalments: readonly Instalment[]) =>
  instalments.reduce((sum, instalment) => sum + instalment.principal + instalment.interest, 0);

/**
 * Returns monthly instalments: equal shares of the principal, each with the interest on the amount that was still owed.
 */
export function createInstalments(
  id: string,
  amount: number,
  period: number,
  firstDueMonth = dayjs().add(1, 'month'),
): Instalment[] {
  const principalShare = Math.floor((amount / period) * 100) / 100;
  return Array.from({ length: period }, (_, index) => ({
    id: `${id}-${index + 1}`,
    period: index + 1,
    dueTime: firstDueMonth.add(index, 'month').endOf('month').format('YYYY-MM-DD HH:mm:ss'),
    principal: index === period - 1 ? roundToCents(amount - principalShare * (period - 1)) : principalShare,
    interest: roundToCents((amount - principalShare * index) * 0.006),
  }));
}

export const loanPeriods = [3, 6, 12];
export const factoringTypeIdOf = (period: number) => `LVQ-${period}`;
export const periodOf = (factoringTypeId = '') => Number(factoringTypeId.split('-')[1]) || 0;

/** Returns a granted loan that started some months ago, with some of its instalments already paid. */
function createGrantedLoan(
  loan: Pick<Loan, 'id' | 'amount' | 'period' | 'enterpriseId'> & Row,
  monthsAgo: number,
  paidCount: number,
): Loan {
  const start = dayjs().subtract(monthsAgo, 'month');
  const instalments = createInstalments(loan.id, loan.amount, loan.period, start.add(1, 'month'));
  for (const instalment of instalments.slice(0, paidCount))
    instalment.paidAt = dayjs(instalment.dueTime).subtract(3, 'day').format('YYYY-MM-DD 10:20:00');
  const createTime = start.format('YYYY-MM-DD 09:12:30');
  return { ...loan, createTime, auditTime: createTime, updateTime: createTime, state: 'COMPLETE', instalments };
}

const applicationFields = {
  driverCardNo: '6228480868001234567',
  driverBankName: '滇农银行',
  driverOpenBankName: '滇农银行昆明官渡支行',
  applyVideoFileId: 'video_breakdown',
};

function createLoanData(data: Data) {
  const userIdOf = (accountName: keyof typeof accounts) =>
    findPersonByMobile(data, accounts[accountName].mobile)?.userId ?? '';
  const driver = { enterpriseId: '2001', userId: userIdOf('driver'), ...applicationFields };
  const busyDriver = { enterpriseId: '2001', userId: userIdOf('driverBusy'), ...applicationFields };
  const loans: Loan[] = [
    {
      id: '7104',
      amount: 8000,
      period: 3,
      state: 'BE_LOGISTICS_AUDIT',
      createTime: now(),
      instalments: [],
      ...busyDriver,
    },
    {
      id: '7103',
      amount: 20000,
      period: 6,
      state: 'LOGISTICS_APPROVE',
      instalments: [],
      ...busyDriver,
      createTime: ago(9, 'day'),
      auditTime: now(),
    },
    createGrantedLoan({ id: '7102', amount: 12000, period: 6, ...driver }, 3, 2),
    createGrantedLoan({ id: '7101', amount: 6000, period: 3, ...driver }, 8, 3),
    createGrantedLoan({ id: '7100', amount: 200000, period: 12, enterpriseId: '2001' }, 5, 4),
  ];
  /** Users who have already passed the face check. */
  const faceCheckedUserIds = new Set([userIdOf('driver')]);
  return { loans, faceCheckedUserIds };
}

export const loanDataOf = perSandbox(createLoanData);
