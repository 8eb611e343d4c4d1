import dayjs from 'dayjs';

const longest = 72 * 3600;

/** Why a track cannot be shown for this range, if so. Both ends are "YYYY-MM-DD HH:mm". */
export function rangeProblem(startDate: string, endDate: string, now = new Date()) {
  const [start, end] = [startDate, endDate].map((time) => (time ? dayjs(time).unix() : NaN));
  const present = dayjs(now);
  if (!Number.isFinite(start) || !Number.isFinite(end)) return '开始时间和结束时间必填';
  if (start > present.unix()) return '只能查看今天之前的数据';
  if (start > end) return '开始时间要小于结束时间';
  if (start < present.subtract(30, 'day').unix()) return '请查看近30天的数据';
  return end - start > longest ? '只能查看3天的数据' : '';
}
