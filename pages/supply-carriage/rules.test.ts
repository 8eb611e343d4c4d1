import { distanceToNext } from '@/business/waybill';

import { marksOf } from './parts/CapacityCarCard';
import { chartData, hasLater, latestPeriod, movedPeriod, withEnd } from './periods';
import { deedsFor } from './sharedWaybill';
import { receiptPictures } from './waybillDetail';

const paid = { deposit: 200, depositStatus: { code: 1 } };
test.each([
  ['a carrier', 0, {}, { mayVoid: true }, ['作废', '运单轨迹', '装货报备']],
  ['a publisher', 2, paid, { mayRefund: true }, ['退还订金', '运单轨迹', '卸货报备']],
  [
    'a publisher after the refund',
    4,
    { ...paid, depositStatus: { code: 2 } },
    { mayRefund: true },
    ['退款详情', '运单轨迹', '查看回单'],
  ],
  ['a publisher if there is no deposit', 3, { ...paid, deposit: '0' }, { mayRefund: true }, ['运单轨迹', '审核回单']],
  ['a user who may neither refund deposits nor void waybills', 1, paid, {}, ['运单轨迹', '装货报备']],
  ['a publisher after the waybill was voided', 5, paid, { mayRefund: true, mayVoid: true }, ['退还订金']],
])('returns what a user can do with a waybill: %s', (_, code, fields, rights, deeds) => {
  const all = { mayRefund: false, mayVoid: false, ...rights };
  expect(deedsFor({ status: { code }, ...fields }, all)).toEqual(deeds);
});

test('the latest range ends today; ranges consist of whole days or months and keep their length when moved', () => {
  const week = latestPeriod('daterange', '2026-03-01 09:30');
  expect(week).toEqual({ type: 'daterange', startTime: '2026-02-23 00:00:00', endTime: '2026-03-01 23:59:59' });
  expect(hasLater(week, '2026-03-01 09:30')).toBe(false);
  expect(hasLater(movedPeriod(week, -1), '2026-03-01 09:30')).toBe(true);

  const months = latestPeriod('monthrange', '2028-03-31 12:00');
  expect(months).toMatchObject({ startTime: '2027-09-01 00:00:00', endTime: '2028-03-31 23:59:59' });
  expect(movedPeriod(months, -1)).toMatchObject({ startTime: '2027-08-01 00:00:00', endTime: '2028-02-29 23:59:59' });
  expect(withEnd(months, 'endTime', '2028-02').endTime).toBe('2028-02-29 23:59:59');
});

test('a series without days gives an empty chart; months are shown with their year', () => {
  expect(chartData({ total: 0 })).toEqual({ xAxisData: [], data: [] });
  const series = { x: ['2027-12-01', '2028-01-01'], value: { a: 3, b: 1.5 } };
  expect(chartData(series, 'monthrange')).toEqual({ xAxisData: ['2027-12', '2028-01'], data: [3, 1.5] });
});

test.each([
  [1, ['平板', null], ['平板']],
  [1, ['平板', '13米', '危'], ['平板', '13米', '. . .']],
  [2, ['平板', '13米', '危'], ['平板', '13米', '危']],
])('shows all tags of a trailer, but only the first two of other vehicles', (code, names, shown) => {
  const bizCodeToName = names.map((name) => (name ? { name } : null));
  expect(marksOf({ carTypes: { code }, bizCodeToName })).toEqual(shown);
});

test('returns each receipt photo with the kind of receipt, and nothing for receipts without photos', () => {
  const ticks = [
    { type: 1, fileUrl: 'a,b', addr: '昆明' },
    { type: 2, fileUrl: '' },
    { type: 6, fileUrl: 'c' },
  ];
  expect(receiptPictures({ ticks })).toEqual([
    { id: 'a', label: '装货单', addr: '昆明' },
    { id: 'b', label: '装货单', addr: '昆明' },
    { id: 'c', label: '', addr: '' },
  ]);
});

test('returns no distance after the last point of a route or before a point without a position', () => {
  const roads = [{ lat: 25, lgt: 102 }, { lat: '26', lgt: '102' }, { city: '大理' }];
  expect(roads.map((_, index) => distanceToNext(roads, index))).toEqual(['111.3 km', '', '']);
});
