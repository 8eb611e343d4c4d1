import dayjs from 'dayjs';

/** One of a vehicle's stops. The record has more fields, which contain the position of the stop for the map. */
export type Parking = { parkingStartDate?: string; parkingTime?: number | string; address?: string };

export type TrackPoint = {
  acquisitionTime?: string;
  speed?: number | string;
  totalMileage?: number | string;
  /** In degrees. */
  direction?: number;
  address?: string;
};

export type Span = { startDate: string; endDate: string };
export const wholeTrack: Span = { startDate: '', endDate: '' };

/**
 * Returns the time span from the first second of `from` to the last second of `to`. By default, both are the same day.
 */
export const daysSpan = (from: string, to = from): Span => ({
  startDate: dayjs(from).startOf('day').format('YYYY-MM-DD HH:mm:ss'),
  endDate: dayjs(to).endOf('day').format('YYYY-MM-DD HH:mm:ss'),
});

/** Returns the time span of one day, `ago` days before today. */
export const daySpan = (ago: number) => daysSpan(dayjs().subtract(ago, 'day').format());
