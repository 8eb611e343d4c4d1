/*
 * Checks the rules behind the waybill, statistics, vehicle and route displays without rendering
 * components. Fixed dates are passed as `now`, so the results don't depend on the day the tests
 * run. Many cases sit on an edge: a leap day, a zero deposit, an empty file list or the last point
 * of a route.
 */
import { formatDistanceToNext } from '@/business/waybill';

import { tagNamesOf } from './parts/CapacityCarCard';
import { endsBeforeToday, getLatestPeriod, movePeriod, toChartData, withDate } from './periods';
import { getSharedCargoWaybillActions } from './sharedCargoWaybill';
import { receiptPicturesOf } from './waybillDetail';

/**
 * Deposit status 1 leads to 退还订金 and status 2 to 退款详情. The cases below override single fields of
 * this object.
 */
const paidDeposit = { deposit: 200, depositStatus: { code: 1 } };
// The order of the expected actions matters: deposit, voiding, tracking, then the next step. State
// 5 has no next step, so neither voiding nor tracking is offered there, even with `canVoid`.
test.each([
  ['a carrier', 0, {}, { canVoid: true }, ['作废', '运单轨迹', '装货报备']],
  ['a publisher', 2, paidDeposit, { canRefund: true }, ['退还订金', '运单轨迹', '卸货报备']],
  [
    'a publisher after the refund',
    4,
    { ...paidDeposit, depositStatus: { code: 2 } },
    { canRefund: true },
    ['退款详情', '运单轨迹', '查看回单'],
  ],
  [
    'a publisher if there is no deposit',
    3,
    { ...paidDeposit, deposit: '0' },
    { canRefund: true },
    ['运单轨迹', '审核回单'],
  ],
  ['a user who may neither refund deposits nor void waybills', 1, paidDeposit, {}, ['运单轨迹', '装货报备']],
  ['a publisher after the waybill was voided', 5, paidDeposit, { canRefund: true, canVoid: true }, ['退还订金']],
])('returns what a user can do with a waybill: %s', (_, code, fields, permissions, actions) => {
  // Each case names only the permissions that it grants; the others are false.
  const permissionFlags = { canRefund: false, canVoid: false, ...permissions };
  expect(getSharedCargoWaybillActions({ status: { code }, ...fields }, permissionFlags)).toEqual(actions);
});

test('the latest range ends today; ranges consist of whole days or months and keep their length when moved', () => {
  const week = getLatestPeriod('daterange', '2026-03-01 09:30');
  // Today counts as one of the seven days, so the start is six days back: 1 March minus 6 is 23
  // February.
  expect(week).toEqual({ type: 'daterange', startTime: '2026-02-23 00:00:00', endTime: '2026-03-01 23:59:59' });
  expect(endsBeforeToday(week, '2026-03-01 09:30')).toBe(false);
  // Moved back by one day, the range ends on 28 February at 23:59:59, one second before today
  // starts.
  expect(endsBeforeToday(movePeriod(week, -1), '2026-03-01 09:30')).toBe(true);

  const months = getLatestPeriod('monthrange', '2028-03-31 12:00');
  expect(months).toMatchObject({ startTime: '2027-09-01 00:00:00', endTime: '2028-03-31 23:59:59' });
  // The end is rounded again after the move, because months differ in length: 31 March becomes 29
  // February in the leap year 2028.
  expect(movePeriod(months, -1)).toMatchObject({ startTime: '2027-08-01 00:00:00', endTime: '2028-02-29 23:59:59' });
  expect(withDate(months, 'endTime', '2028-02').endTime).toBe('2028-02-29 23:59:59');
});

test('a series without days gives an empty chart; months are shown with their year', () => {
  expect(toChartData({ total: 0 })).toEqual({ xAxisData: [], data: [] });
  // The keys of `value` are ignored. Numbers belong to the days in `x` by position, so both must
  // have the same order.
  const series = { x: ['2027-12-01', '2028-01-01'], value: { a: 3, b: 1.5 } };
  expect(toChartData(series, 'monthrange')).toEqual({ xAxisData: ['2027-12', '2028-01'], data: [3, 1.5] });
});

test.each([
  [1, ['平板', null], ['平板']],
  [1, ['平板', '13米', '危'], ['平板', '13米', '. . .']],
  [2, ['平板', '13米', '危'], ['平板', '13米', '危']],
])('shows all tags of a trailer, but only the first two of other vehicles', (code, names, visibleTags) => {
  // A missing name becomes a null entry, which must not produce a tag.
  const bizCodeToName = names.map((name) => (name ? { name } : null));
  expect(tagNamesOf({ carTypes: { code }, bizCodeToName })).toEqual(visibleTags);
});

test('returns each receipt photo with the kind of receipt, and nothing for receipts without photos', () => {
  // `fileUrl` can hold several ids separated by commas, and each becomes a photo with the same
  // label and address. Type 6 has no label, so its text is empty.
  const ticks = [
    { type: 1, fileUrl: 'a,b', addr: '昆明' },
    { type: 2, fileUrl: '' },
    { type: 6, fileUrl: 'c' },
  ];
  expect(receiptPicturesOf({ ticks })).toEqual([
    { id: 'a', label: '装货单', addr: '昆明' },
    { id: 'b', label: '装货单', addr: '昆明' },
    { id: 'c', label: '', addr: '' },
  ]);
});

test('returns no distance after the last point of a route or before a point without a position', () => {
  // The first two points are one degree of latitude apart, about 111.3 km, and mix numbers with
  // strings. The third has no position, so the second point gets no distance either.
  const points = [{ lat: 25, lgt: 102 }, { lat: '26', lgt: '102' }, { city: '大理' }];
  expect(points.map((_, index) => formatDistanceToNext(points, index))).toEqual(['111.3 km', '', '']);
});
