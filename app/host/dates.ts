import dayjs from 'dayjs';

export type DateFormat = 'yyyy-MM' | 'yyyy-MM-dd' | 'yyyy-MM-dd HH:mm' | 'yyyy-MM-dd HH:mm:ss' | 'HH:mm';

/** Year, month, day, hour, minute, second. */
export type TimeParts = number[];
type Limits = { min: TimeParts; max: TimeParts };

const units = ['yyyy', 'MM', 'dd', 'HH', 'mm', 'ss'];
const signs = ['年', '月', '日', '时', '分', '秒'];
const earliest = [1950, 1, 1, 0, 0, 0];
const latest = [2099, 12, 31, 23, 59, 59];

const daysOf = ([year, month]: TimeParts) => new Date(year, month, 0).getDate();
const padded = (value: number) => String(value).padStart(2, '0');

const isBefore = (time: TimeParts, other: TimeParts) => time.map(padded).join() < other.map(padded).join();

/** The current time in China, because the whole app uses Chinese time. */
const ofNow = (): TimeParts => read(dayjs().format('YYYY-MM-DD HH:mm:ss')) as TimeParts;

/** Parses a date, a time or both. Missing parts are `undefined`. */
function read(text = ''): (number | undefined)[] {
  const date = /(\d{4})(?:\D(\d{1,2}))?(?:\D(\d{1,2}))?/.exec(text)?.slice(1) ?? [undefined, undefined, undefined];
  const time = /(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?/.exec(text)?.slice(1) ?? [undefined, undefined, undefined];
  return [...date, ...time].map((part) => (part === undefined ? undefined : Number(part)));
}

/** Returns the picker columns for a format, as indexes into `TimeParts`. */
export const columnsOf = (format: DateFormat) => units.flatMap((unit, i) => (format.includes(unit) ? [i] : []));

/** Clamps a time to its limits, part by part. Also returns the first and last value allowed for each part. */
export function clampTime(time: TimeParts, { min, max }: Limits) {
  const fitted: TimeParts = [];
  const ranges: [first: number, last: number][] = [];
  let lowest = true;
  let highest = true;
  for (const [i, part] of time.entries()) {
    const first = lowest ? min[i] : earliest[i];
    const end = i === 2 ? daysOf(fitted) : latest[i];
    const last = Math.max(first, highest ? Math.min(max[i], end) : end);
    fitted[i] = Math.min(Math.max(part, first), last);
    ranges[i] = [first, last];
    lowest &&= fitted[i] === min[i];
    highest &&= fitted[i] === max[i];
  }
  return { time: fitted, ranges };
}

/**
 * Parses `defaultTime`, or returns the current time if it is empty. `defaultTime` may have more or fewer parts than the
 * picker's format.
 */
function startAt(defaultTime?: string): TimeParts {
  const parts = read(defaultTime);
  const now = ofNow();
  if (parts.every((part) => part === undefined)) return now;
  const hasDate = parts[0] !== undefined;
  return parts.map((part, i) => part ?? (i < 3 && !hasDate ? now[i] : earliest[i]));
}

export type DatePickerOptions = { format: DateFormat; defaultTime?: string; minTime?: string; maxTime?: string };

/** Returns the time that a picker shows when it opens, and the picker's limits. */
export function getInitialTime({ format, defaultTime, minTime, maxTime }: DatePickerOptions): {
  time: TimeParts;
  limits: Limits;
} {
  // If the user only picks a time of day, ignore the dates.
  const sameDay = (time: TimeParts) => (format === 'HH:mm' ? [2000, 1, 1, ...time.slice(3)] : time);
  const min = sameDay(read(minTime).map((part, i) => part ?? earliest[i]));
  // Missing parts of the maximum get their highest value: "2026-12-23" allows all of that day.
  const max = sameDay(read(maxTime).map((part, i) => part ?? latest[i]));
  const limits = { min, max };
  const start = sameDay(startAt(defaultTime));
  const nearest = isBefore(max, start) ? max : isBefore(start, min) ? min : start;
  return { time: clampTime(nearest, limits).time, limits };
}

export const columnLabels = (part: number, [first, last]: [number, number]) =>
  Array.from({ length: last - first + 1 }, (_, i) => `${padded(first + i)}${signs[part]}`);

export const formatTime = (time: TimeParts, format: DateFormat) =>
  units.reduce((text, unit, i) => text.replace(unit, padded(time[i])), format);
