import dayjs, { type Dayjs } from 'dayjs';

import type { FilterOption } from './filterOptions';
import type { DateRange } from './sections';

/** The message for a date range that would end before it begins. */
export const endBeforeStartMessage = '结束日期不能早于开始日期';

const rangeCalculators: Record<string, (today: Dayjs) => [Dayjs, Dayjs]> = {
  今天: (today) => [today, today],
  昨天: (today) => [today.subtract(1, 'day'), today.subtract(1, 'day')],
  本月: (today) => [today.startOf('month'), today.endOf('month')],
  上月: (today) => [today.subtract(1, 'month').startOf('month'), today.subtract(1, 'month').endOf('month')],
};

type QuickRange = Pick<FilterOption, 'name' | 'addsOneDay' | 'countsMonthsAs30Days'>;

const chineseNumerals: Record<string, number> = { 三: 3, 七: 7 };

/**
 * Returns the first and last day of a quick range, such as "近3天". They are derived from its name, because its value is
 * a number of days on some pages, and a position in a list on others.
 */
export function getQuickRangeDates(
  { name, addsOneDay, countsMonthsAs30Days }: QuickRange,
  currentDate?: string | Date,
) {
  const today = dayjs(currentDate);
  const [, months] = /^近(\d+)个?月$/.exec(name) ?? [];
  const [, days] =
    countsMonthsAs30Days && months ? [name, String(30 * Number(months))] : (/^近(\d+|[三七])天$/.exec(name) ?? []);
  const range =
    (days && [today.subtract((chineseNumerals[days] ?? Number(days)) - (addsOneDay ? 0 : 1), 'day'), today]) ||
    (months && [today.subtract(Number(months), 'month'), today]) ||
    rangeCalculators[name]?.(today);
  return range ? (range.map((day) => day.format('YYYY-MM-DD')) as [string, string]) : undefined;
}

/** Whether a selected range has the dates of a quick range. */
export const isQuickRangeSelected = (range: QuickRange, { startTime, endTime }: DateRange, currentDate?: string) =>
  getQuickRangeDates(range, currentDate)?.join() === `${startTime},${endTime}`;
