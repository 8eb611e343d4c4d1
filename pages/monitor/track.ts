import dayjs from 'dayjs';

/** One of a vehicle's stops. The record has more fields, which contain the position of the stop for the map. */
export type VehicleStop = { parkingStartDate?: string; parkingTime?: number | string; address?: string };

export type TrackPoint = {
  acquisitionTime?: string;
  speed?: number | string;
  totalMileage?: number | string;
  /** In degrees. */
  direction?: number;
  address?: string;
};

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
