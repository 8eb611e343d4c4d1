import dayjs from 'dayjs';

/** How far apart the start and the end of a track may be, and how precisely the user selects them. */
export const trackRangeRules = {
  minutes: { maxDays: 3, format: 'YYYY-MM-DD HH:mm', pickerFormat: 'yyyy-MM-dd HH:mm' },
  days: { maxDays: 7, format: 'YYYY-MM-DD', pickerFormat: 'yyyy-MM-dd' },
} as const;
export type TrackRangeKind = keyof typeof trackRangeRules;

const toUnixSeconds = (time: string) => (time ? dayjs(time).unix() : NaN);

/** Returns why a track can't be shown for this range, or an empty string if it can. */
export function validateRange(kind: TrackRangeKind, startDate: string, endDate: string, now?: Date) {
  const [start, end] = [toUnixSeconds(startDate), toUnixSeconds(endDate)];
  const currentTime = dayjs(now);
  if (!Number.isFinite(start) || !Number.isFinite(end)) return '开始时间和结束时间必填';
  // A range that is precise to the minute may end in the future. The track then ends at the vehicle's latest position.
  const isTooLate =
    kind === 'days' ? Math.max(start, end) > currentTime.endOf('day').unix() : start > currentTime.unix();
  if (isTooLate) return '只能查看今天之前的数据';
  if (start > end) return '开始时间要小于结束时间';
  if (start < currentTime.subtract(30, 'day').unix()) return '请查看近30天的数据';
  const { maxDays } = trackRangeRules[kind];
  return end - start > maxDays * 24 * 3600 ? `只能查看${maxDays}天的数据` : '';
}
