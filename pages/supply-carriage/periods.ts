import dayjs from 'dayjs';

/** The platform's names for daily and monthly statistics. */
export type Granularity = 'daterange' | 'monthrange';
export type PeriodField = 'startTime' | 'endTime';
/** From the first second of a day or month to the last second of the same or a later one. */
export type Period = { type: Granularity } & Record<PeriodField, string>;

const timeFormat = 'YYYY-MM-DD HH:mm:ss';
const unitOf = (type: Granularity) => (type === 'monthrange' ? 'month' : 'day');

/** Returns the last seven days or months, including the current one. */
export function getLatestPeriod(type: Granularity, now?: string | Date): Period {
  const unit = unitOf(type);
  const startTime = dayjs(now).startOf(unit).subtract(6, unit).format(timeFormat);
  return { type, startTime, endTime: dayjs(now).endOf(unit).format(timeFormat) };
}

/** Moves the whole range by a number of days or months. Its length stays the same. */
export function movePeriod({ type, startTime, endTime }: Period, steps: number): Period {
  const unit = unitOf(type);
  return {
    type,
    startTime: dayjs(startTime).add(steps, unit).startOf(unit).format(timeFormat),
    endTime: dayjs(endTime).add(steps, unit).endOf(unit).format(timeFormat),
  };
}

/** Whether the range ends before today, which means that there may be data for later days. */
export const endsBeforeToday = ({ endTime }: Period, now?: string | Date) =>
  dayjs(endTime).isBefore(dayjs(now).startOf('day'));

/** Returns the range with a new first or last day or month. */
export function withDate(period: Period, field: PeriodField, date: string): Period {
  const unit = unitOf(period.type);
  const time = field === 'startTime' ? dayjs(date).startOf(unit) : dayjs(date).endOf(unit);
  return { ...period, [field]: time.format(timeFormat) };
}

/** The platform's numbers for each day or month of a range. */
export type Series = { total?: number | string; x?: string[] | null; value?: Record<string, number> | null };

/** Returns the series in the form that the charts need. */
export const toChartData = ({ x, value }: Series = {}, type: Granularity = 'daterange') => ({
  xAxisData: (x ?? []).map((time) => dayjs(time).format(type === 'monthrange' ? 'YYYY-MM' : 'MM-DD')),
  data: Object.values(value ?? {}),
});
