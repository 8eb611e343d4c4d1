/*
 * Turns the raw state, amounts and dates of a bill into the labels, colours and rows that a page
 * shows. The check for paid states steers the rest: it selects the list that periods are read
 * from, and the total, title and date that describe a period.
 */
import { lists } from '@/app/api/tables/lists';
import { type Amount, type EnumValue, parseFormatNum } from '@/app/utils';
import { formatDay } from '@/business/loan';
import type { LabelRow } from '@/common';

/**
 * Text colour, then background colour, spread behind a label to complete a badge. Without "as
 * const" this would be a plain string array, which doesn't fit the three-part tuple.
 */
const redColors = ['rgba(255, 64, 38, 1)', 'rgba(255, 244, 242, 1)'] as const;

/** Label, text colour and background colour of a bill, by its state. */
export const billStateBadges: Partial<
  Record<string, readonly [label: string, color: string, backgroundColor: string]>
> = {
  PAYED: ['已还清', 'rgba(16, 184, 9, 1)', 'rgba(235, 250, 234, 1)'], // sic
  WAIT_REPAY: ['待还', 'rgba(255, 137, 22, 1)', 'rgba(255, 248, 235, 1)'],
  OVERDUE: ['逾期', ...redColors],
  PAYED_OVERDUE: ['逾期已还款', ...redColors],
  SOME_PAYED: ['部分还款', ...redColors],
  OVERDUE_SOME_PAYED: ['逾期部分还款', ...redColors],
};
/**
 * A bill paid late counts as paid although its badge is red. Partly paid bills and a missing code
 * count as unpaid.
 */
export const isPaidStatus = (code?: string) => code === 'PAYED' || code === 'PAYED_OVERDUE';

/** One repayment period of a financed premium. */
export type BillPeriod = {
  repayStatus?: EnumValue<string>;
  thisTimeTotalAmount?: Amount;
  allAmount?: Amount;
  /**
   * Shown cut to ten characters, so "2026-12-05 08:00:00" becomes "2026-12-05".
   */
  repayDateStart?: string;
  repayDateEnd?: string;
  payTime?: string;
  applyTime?: string;
  thisTimeRepay?: string;
  /** The type of factoring. */
  code?: EnumValue<string>;
  name?: string;
  repayRule?: string;
  principalAmount?: Amount;
  manageFeeAmount?: Amount;
  defaultAmount?: Amount;
  interestAmount?: Amount;
};

/** Returns the list that contains the periods of a bill. The platform keeps paid periods in a separate list. */
export const periodListSourceFor = (status?: string) =>
  isPaidStatus(status) ? lists.factoring.historyDetail : lists.factoring.queryBillDetailThisTime;

/**
 * The unit is appended even if the amount is missing, unlike the headline total below, which is
 * then left blank.
 */
const formatYuanWithDecimals = (amount?: Amount) => `${parseFormatNum(amount)}元`;

/**
 * Paid periods take their total from allAmount and their date from payTime, open ones from
 * thisTimeTotalAmount and repayDateEnd. A total that is zero, missing or not numeric becomes an
 * empty string.
 */
export function describeBillPeriod(period: BillPeriod) {
  const isPaidPeriod = isPaidStatus(period.repayStatus?.code);
  const amount = isPaidPeriod ? period.allAmount : period.thisTimeTotalAmount;
  return {
    title: isPaidPeriod ? '本期还款总额(元)' : '本期应还总额(元)',
    amount: Number(amount) ? parseFormatNum(amount) : '',
    dateText: isPaidPeriod ? `还款时间 ${period.payTime ?? ''}` : `最后还款日期 ${formatDay(period.repayDateEnd)}`,
    rows: [
      ['还款日', period.repayDateStart?.slice(0, 10), '--'],
      ['本次还款周期', period.thisTimeRepay, '--'],
      ['保理类型', period.code?.name, ''],
      ['业务类型', period.name, ''],
      ['还款规则', period.repayRule, ''],
      ['本金', formatYuanWithDecimals(period.principalAmount)],
      ['管理费', formatYuanWithDecimals(period.manageFeeAmount)],
      ['违约金', formatYuanWithDecimals(period.defaultAmount)],
      ['利息', formatYuanWithDecimals(period.interestAmount)],
    ] as LabelRow[],
  };
}
