import dayjs from 'dayjs';

export type TimeSpan = { startDate: string; endDate: string };
export const unlimitedSpan: TimeSpan = { startDate: '', endDate: '' };

/**
 * Returns the time span from the first second of `firstDay` to the last second of `lastDay`. By default, both are the
 * same day.
 */
export const createTimeSpan = (firstDay: string, lastDay = firstDay): TimeSpan => ({
  startDate: dayjs(firstDay).startOf('day').format('YYYY-MM-DD HH:mm:ss'),
  endDate: dayjs(lastDay).endOf('day').format('YYYY-MM-DD HH:mm:ss'),
});

/** Returns the time span of one day, `daysAgo` days before today. */
export const getDaySpan = (daysAgo: number) => createTimeSpan(dayjs().subtract(daysAgo, 'day').format());
