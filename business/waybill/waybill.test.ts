/*
 * Checks the route names and the schedule label that waybills show, and which values `hasAmount`
 * rejects. The cases concentrate on missing data, where a wrong fallback would leave a label
 * blank.
 */
import { hasAmount } from '@/common';

import { formatSchedule, routeEndpointNamesOf } from './waybill';

/**
 * `yard` has an alias, which wins over its city. The empty alias of `dali` has to fall back to the
 * joined province and city.
 */
const [kunming, yard, dali] = [
  { province: '云南省', city: '昆明市', district: '西山区' },
  { addressAlias: '东站货场', city: '昆明市' },
  { addressAlias: '', province: '云南省', city: '大理州' },
];

test.each([
  ['a route of several places', { roads: [yard, kunming, dali] }, ['东站货场', '云南省大理州']],
  ['a single place', { roads: [kunming] }, ['云南省昆明市西山区', '云南省昆明市西山区']],
  [
    'separate fields for its ends',
    { startAddressAlias: '', startAddress: '昆明', endAddressDetails: '凤仪镇', endAddress: '大理' },
    ['昆明', '凤仪镇'],
  ],
  ['no places', { roads: [] }, ['--', '--']],
])('finds the start and the destination of a waybill with %s', (_, fields, endpointNames) => {
  expect(routeEndpointNamesOf({ transportId: 'W1', ...fields })).toEqual(endpointNames);
});

// A missing time must also drop the " | " separator, so two nulls give an empty string.
test.each([
  ['2026-12-23 06:00:00', '2026-12-24 18:30:00', '12月23日 06:00 装货 | 12月24日 18:30 送达'],
  ['', '2026-12-24 18:30:00', '12月24日 18:30 送达'],
  [null, null, ''],
])('shows the schedule of a waybill (loading: %j, delivery: %j)', (loadingBeginTime, limitDeliveryTime, text) => {
  expect(formatSchedule({ transportId: 'W1', loadingBeginTime, limitDeliveryTime })).toBe(text);
});

test.each(['', null, undefined, 0, '0', '0.00'])('the value %j does not count as an amount', (amount) =>
  expect(hasAmount(amount)).toBe(false),
);
