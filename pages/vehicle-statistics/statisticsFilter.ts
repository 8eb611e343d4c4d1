import dayjs from 'dayjs';

import { type FilterOption, toDateTimeRange } from '@/common';

import type { Fleet } from './apiTypes';
import type { Period } from './trips';

/** An option with the code that the platform expects. */
type CodeOption = FilterOption & { val: number };

/** The filter's values while the user edits them. */
export type VehicleStatisticsFilter = Period & {
  carNo: string;
  timesArr: readonly FilterOption[];
  mainOrderStatus: readonly CodeOption[];
  isDeleteOptions: readonly CodeOption[];
  fleet?: Fleet;
};

export const createFilter = (): VehicleStatisticsFilter => ({
  carNo: '',
  startTime: dayjs().startOf('month').format('YYYY-MM-DD'),
  endTime: dayjs().endOf('month').format('YYYY-MM-DD'),
  timesArr: [
    { name: '本月', val: '5', isClick: true },
    { name: '上月', val: '6' },
    { name: '近1月', val: '3' },
    { name: '近3月', val: '4' },
  ],
  mainOrderStatus: [
    { name: '自营', val: 1, isClick: true },
    { name: '加盟车', val: 3 },
  ],
  isDeleteOptions: [
    { name: '正常运营', val: 1, isClick: true },
    { name: '解除运营', val: 2 },
  ],
});

const getSelectedValues = (options: readonly CodeOption[]) =>
  options.filter(({ isClick }) => isClick).map(({ val }) => val);

/** Returns the request fields for the list and the totals. */
export function toRequestParams({
  carNo,
  fleet,
  mainOrderStatus,
  isDeleteOptions,
  ...period
}: VehicleStatisticsFilter) {
  const { startTime, endTime } = toDateTimeRange(period);
  return {
    carNo: carNo.trim(),
    coos: getSelectedValues(mainOrderStatus),
    isDelete: getSelectedValues(isDeleteOptions)[0] ?? null,
    fleetId: fleet?.fleetId ?? '',
    time1: startTime,
    time2: endTime,
  };
}

/** Returns how many filters are in use, not counting the plate. */
export const countActiveFilters = ({
  startTime,
  endTime,
  fleet,
  mainOrderStatus,
  isDeleteOptions,
}: VehicleStatisticsFilter) =>
  [
    startTime || endTime,
    fleet,
    getSelectedValues(mainOrderStatus).length,
    getSelectedValues(isDeleteOptions).length,
  ].filter(Boolean).length;
