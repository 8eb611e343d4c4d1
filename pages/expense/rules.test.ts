/*
 * Checks the input rules for costs that drivers report and reviewers correct. Every validator
 * returns the message to show, or undefined if nothing is wrong, so the tables pair an input with
 * one expected text. The messages appear in a fixed order, and a row that expects a later message
 * must already satisfy the earlier checks. The clock is fixed because several rules depend on what
 * today is.
 */
import { linkedWaybillOrGroupNoOf, validateDetails, validateReview } from './audits';
import { completeRange } from './costs';
import { validateCostReport, validateDateRange } from './reports';

/**
 * Without an offset this is local time, so today is 2026-12-10 in whatever time zone the tests
 * run.
 */
const now = new Date('2026-12-10T09:00:00');
// `void` drops the object that Jest returns, because a hook may return only a promise or
// undefined.
beforeEach(() => void jest.useFakeTimers({ now }));
afterEach(() => void jest.useRealTimers());

// The limit itself is refused: 999999.99 passes and 1000000 does not. An empty odometer reading
// matters only if the second value is true.
test.each([
  [{ money: '999999.99', oilCount: '999999.99' }, false, undefined],
  [{ money: '1000000', oilCount: '5' }, false, '上报金额不能超过1000000'],
  [{ money: '5', oilCount: '1000000' }, false, '上报油量不能超过1000000'],
  [{ money: '5', mileage: '' }, true, '请填写表显里程'],
  [{ money: '5', mileage: '' }, false, undefined],
])('checks the input of a cost report: %j (odometer reading required: %s)', (values, needsMileage, text) =>
  expect(validateCostReport(values, needsMileage)).toBe(text),
);

// A missing end becomes today. A missing start becomes the given end, or today if both are empty,
// so filling in never produces a reversed range.
test.each([
  ['', '', '2026-12-10', '2026-12-10'],
  ['2026-12-03', '', '2026-12-03', '2026-12-10'],
  ['', '2026-12-03', '2026-12-03', '2026-12-03'],
])(
  'fills in the missing start or end of a date filter (from "%s" to "%s")',
  (startTime, endTime, expectedStart, expectedEnd) =>
    expect(completeRange({ startTime, endTime })).toEqual({ startTime: expectedStart, endTime: expectedEnd }),
);

// Today is still allowed as the end, and a range may start and end on the same day. Tomorrow,
// 2026-12-11, is refused.
test.each([
  ['', '2026-12-01', '开始时间和结束时间必填'],
  ['2026-12-01', '2026-12-11', '只能查看今天之前的数据'],
  ['2026-12-05', '2026-12-04', '开始时间要小于结束时间'],
  ['2026-12-10', '2026-12-10', undefined],
])('checks a date range: from "%s" to "%s"', (start, end, text) => expect(validateDateRange(start, end)).toBe(text));

/**
 * Complete for an ordinary expense. The fuel rows add one field at a time to reach the next
 * message: quantity, then time, then place. An amount of 0 counts as missing.
 */
const expense = { carNo: '云A1', driverName: '李', money: 5, costTypeId: '1', costTime: '2026-12-01' };
test.each([
  [{}, false, '请选择车牌号'],
  [{ ...expense, money: 0 }, false, '请填写金额'],
  [expense, false, undefined],
  [expense, true, '请填写加注量'],
  [{ ...expense, oilCount: 3, costTime: '' }, true, '请选择加注时间'],
  [{ ...expense, oilCount: 3 }, true, '请填写加注地点'],
])('finds missing data in a cost that is being reviewed', (record, isFuelOrUrea, text) =>
  expect(validateDetails(record, isFuelOrUrea)).toBe(text),
);
test('fuel costs also require the odometer reading and whether the tank is full', () => {
  expect(validateReview({}, true)).toBe('请填写里程');
  // A stored reading of zero is accepted, because few drivers are asked for a reading.
  expect(validateReview({ mileage: '0.00' }, true)).toBe('请选择是否加满');
  expect(validateReview({ mileage: '12' }, true)).toBe('请选择是否加满');
  expect(validateReview({}, false)).toBe('请选择是否报销');
});

// The group number is used only with relation code 2, and only if the cost has a waybill number at
// all.
test.each([
  [{ transportNo: 'Y1', relaType: { code: 1 }, costWaybillGroupId: 'G1' }, 'Y1'],
  [{ transportNo: 'Y1', relaType: { code: 2 }, costWaybillGroupId: 'G1' }, 'G1'],
  [{ transportNo: 'Y1', relaType: null }, 'Y1'],
  [{ transportNo: '', relaType: { code: 2 }, costWaybillGroupId: 'G1' }, ''],
])('finds the waybill or the group of waybills that a cost belongs to: %j', (record, expectedWaybillOrGroupNo) =>
  expect(linkedWaybillOrGroupNoOf(record)).toBe(expectedWaybillOrGroupNo),
);
