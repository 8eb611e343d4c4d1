import dayjs from 'dayjs';

/** A stop of a vehicle; its further fields say where on the map it is. */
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

/** A day, or all days from one to another, from the first second to the last. */
export const daysSpan = (from: string, to = from): Span => ({
  startDate: dayjs(from).startOf('day').format('YYYY-MM-DD HH:mm:ss'),
  endDate: dayjs(to).endOf('day').format('YYYY-MM-DD HH:mm:ss'),
});

/** The day before today by so many days. */
export const daySpan = (ago: number) => daysSpan(dayjs().subtract(ago, 'day').format());
