import dayjs from 'dayjs';

export type DateFormat = 'yyyy-MM' | 'yyyy-MM-dd' | 'yyyy-MM-dd HH:mm' | 'yyyy-MM-dd HH:mm:ss' | 'HH:mm';

/** Year, month, day, hour, minute, second. */
export type TimeParts = number[];
type Limits = { min: TimeParts; max: TimeParts };

const units = ['yyyy', 'MM', 'dd', 'HH', 'mm', 'ss'];
const unitLabels = ['年', '月', '日', '时', '分', '秒'];
const earliestTime = [1950, 1, 1, 0, 0, 0];
const latestTime = [2099, 12, 31, 23, 59, 59];

const countDaysInMonth = ([year, month]: TimeParts) => new Date(year, month, 0).getDate();
const padNumber = (value: number) => String(value).padStart(2, '0');

const isBefore = (time: TimeParts, other: TimeParts) => time.map(padNumber).join() < other.map(padNumber).join();

/** The current time in China, because the whole app uses Chinese time. */
const getCurrentTime = (): TimeParts => parseTime(dayjs().format('YYYY-MM-DD HH:mm:ss')) as TimeParts;

/** Parses a date, a time or both. Missing parts are `undefined`. */
function parseTime(text = ''): (number | undefined)[] {
  const date = /(\d{4})(?:\D(\d{1,2}))?(?:\D(\d{1,2}))?/.exec(text)?.slice(1) ?? [undefined, undefined, undefined];
  const time = /(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?/.exec(text)?.slice(1) ?? [undefined, undefined, undefined];
  return [...date, ...time].map((part) => (part === undefined ? undefined : Number(part)));
}

/** Returns the picker columns for a format, as indexes into `TimeParts`. */
export const getPartIndexes = (format: DateFormat) => units.flatMap((unit, i) => (format.includes(unit) ? [i] : []));

/** Clamps a time to its limits, part by part. Also returns the first and last value allowed for each part. */
export function clampTime(time: TimeParts, { min, max }: Limits) {
  const clampedTime: TimeParts = [];
  const ranges: [first: number, last: number][] = [];
  let isAtMin = true;
  let isAtMax = true;
  for (const [i, part] of time.entries()) {
    const firstValue = isAtMin ? min[i] : earliestTime[i];
    const highestValue = i === 2 ? countDaysInMonth(clampedTime) : latestTime[i];
    const lastValue = Math.max(firstValue, isAtMax ? Math.min(max[i], highestValue) : highestValue);
    clampedTime[i] = Math.min(Math.max(part, firstValue), lastValue);
    ranges[i] = [firstValue, lastValue];
    isAtMin &&= clampedTime[i] === min[i];
    isAtMax &&= clampedTime[i] === max[i];
  }
  return { time: clampedTime, ranges };
}

/**
 * Parses `defaultTime`, or returns the current time if it is empty. `defaultTime` may have more or fewer parts than the
 * picker's format.
 */
function parseDefaultTime(defaultTime?: string): TimeParts {
  const parts = parseTime(defaultTime);
  const currentTime = getCurrentTime();
  if (parts.every((part) => part === undefined)) return currentTime;
  const hasDate = parts[0] !== undefined;
  return parts.map((part, i) => part ?? (i < 3 && !hasDate ? currentTime[i] : earliestTime[i]));
}

export type DatePickerOptions = { format: DateFormat; defaultTime?: string; minTime?: string; maxTime?: string };

/** Returns the time that a picker shows when it opens, and the picker's limits. */
export function getInitialTimeAndLimits({ format, defaultTime, minTime, maxTime }: DatePickerOptions): {
  time: TimeParts;
  limits: Limits;
} {
  // If the user only picks a time of day, ignore the dates.
  const ignoreUnusedDate = (time: TimeParts) => (format === 'HH:mm' ? [2000, 1, 1, ...time.slice(3)] : time);
  const min = ignoreUnusedDate(parseTime(minTime).map((part, i) => part ?? earliestTime[i]));
  // Missing parts of the maximum get their highest value: "2026-12-23" allows all of that day.
  const max = ignoreUnusedDate(parseTime(maxTime).map((part, i) => part ?? latestTime[i]));
  const limits = { min, max };
  const preferredTime = ignoreUnusedDate(parseDefaultTime(defaultTime));
  const nearestTime = isBefore(max, preferredTime) ? max : isBefore(preferredTime, min) ? min : preferredTime;
  return { time: clampTime(nearestTime, limits).time, limits };
}

export const getColumnLabels = (partIndex: number, [first, last]: [number, number]) =>
  Array.from({ length: last - first + 1 }, (_, i) => `${padNumber(first + i)}${unitLabels[partIndex]}`);

export const formatTimeParts = (time: TimeParts, format: DateFormat) =>
  units.reduce((text, unit, i) => text.replace(unit, padNumber(time[i])), format);
