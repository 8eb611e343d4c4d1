import dayjs from 'dayjs';

/** By day or by month, as the platform names it. */
export type Granularity = 'daterange' | 'monthrange';
export type PeriodEnd = 'startTime' | 'endTime';
/** From the first second of a day or month to the last of another. */
export type Period = { type: Granularity } & Record<PeriodEnd, string>;

const form = 'YYYY-MM-DD HH:mm:ss';
const unitOf = (type: Granularity) => (type === 'monthrange' ? 'month' : 'day');

/** The last seven days or months, the present one included. */
export function latestPeriod(type: Granularity, now?: string | Date): Period {
  const unit = unitOf(type);
  const startTime = dayjs(now).startOf(unit).subtract(6, unit).format(form);
  return { type, startTime, endTime: dayjs(now).endOf(unit).format(form) };
}

/** The whole range, so many days or months later; it keeps its length. */
export function movedPeriod({ type, startTime, endTime }: Period, steps: number): Period {
  const unit = unitOf(type);
  return {
    type,
    startTime: dayjs(startTime).add(steps, unit).startOf(unit).format(form),
    endTime: dayjs(endTime).add(steps, unit).endOf(unit).format(form),
  };
}

/** Whether there is anything to see after the range. */
export const hasLater = ({ endTime }: Period, now?: string | Date) =>
  dayjs(endTime).isBefore(dayjs(now).startOf('day'));

/** The range with another first or last day, or month. */
export function withEnd(period: Period, end: PeriodEnd, picked: string): Period {
  const unit = unitOf(period.type);
  const time = end === 'startTime' ? dayjs(picked).startOf(unit) : dayjs(picked).endOf(unit);
  return { ...period, [end]: time.format(form) };
}

/** What the platform counts for each day or month of a range. */
export type Series = { total?: number | string; x?: string[] | null; value?: Record<string, number> | null };

/** The series as charts take it. */
export const chartData = ({ x, value }: Series = {}, type: Granularity = 'daterange') => ({
  xAxisData: (x ?? []).map((time) => dayjs(time).format(type === 'monthrange' ? 'YYYY-MM' : 'MM-DD')),
  data: Object.values(value ?? {}),
});
