/*
 * Checks `validateRange` for both kinds of range against a fixed current time, so the results
 * don't depend on the day of the run. An empty message means that the range is accepted.
 */
import { validateRange } from './trackRange';

// From 08:00 on the 19th to 08:00 on the 22nd is exactly 72 hours, which passes; one more minute
// fails.
test.each([
  ['开始时间和结束时间必填', '2026-12-20 08:00', ''],
  ['只能查看今天之前的数据', '2026-12-24 08:00', '2026-12-20 08:00'],
  ['开始时间要小于结束时间', '2026-12-22 08:00', '2026-12-20 08:00'],
  ['请查看近30天的数据', '2026-11-20 08:00', '2026-11-21 08:00'],
  ['只能查看3天的数据', '2026-12-19 08:00', '2026-12-22 08:01'],
  ['', '2026-12-19 08:00', '2026-12-22 08:00'],
  ['', '2026-12-22 08:00', '2026-12-22 08:00'],
  ['', '2026-12-23 08:00', '2026-12-24 08:00'],
])(
  'a range with times can last up to three days and start up to thirty days ago (message: "%s")',
  (message, start, end) => {
    expect(validateRange('minutes', start, end, new Date('2026-12-23T12:00:00'))).toBe(message);
  },
);

// The 16th to the 23rd is exactly 7 × 24 hours, although it touches eight calendar days.
test.each([
  // A range can end today.
  ['', '2026-12-16', '2026-12-23'],
  ['只能查看7天的数据', '2026-12-15', '2026-12-23'],
  ['只能查看7天的数据', '2026-12-16', '2026-12-23 23:59:59'],
  ['只能查看今天之前的数据', '2026-12-01', '2026-12-31'],
  ['请查看近30天的数据', '2026-11-23', '2026-11-24'],
  ['开始时间要小于结束时间', '2026-11-20', '2026-11-10'],
])('the first and the last day of a range can be up to seven days apart (message: "%s")', (message, start, end) => {
  expect(validateRange('days', start, end, new Date('2026-12-23T12:00:00'))).toBe(message);
});
