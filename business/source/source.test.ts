/*
 * Checks how raw cargo source records become the states, dates, quantities, addresses and vehicle
 * requirements that users read. The records are deliberately uneven: codes come bare or wrapped in
 * an object, and counts or addresses may be missing. Labels that depend on the current day are
 * built from the clock, while the loading day range gets a fixed date.
 */
import dayjs from 'dayjs';

import { getLoadingDayRange } from './filter';
import {
  formatLoadingDeadline,
  formatQuantity,
  formatShortLoadingDeadline,
  formatVehicleRequirements,
  isOpenSource,
  routeAddressesOf,
  routeLabelsOf,
  stateOf,
} from './source';

const today = dayjs().format('YYYY-MM-DD 23:59:59');
const id = '1';

// `carQuotaSurplus` wins if it is sent. Otherwise the count is derived: 3 - 3 = 0 closes the
// source, while a null `carQuotaSur` gives an unknown count, which keeps it open.
test.each([
  [{ status: { code: 4 }, carQuotaSurplus: 3, orderEndTime: today }, true, '今天 可装货'],
  [{ status: { code: 4 }, carQuotaSurplus: 0, orderEndTime: today }, false, '已抢完'],
  [{ status: 4, carQuotaSurplus: 3, orderEndTime: today }, true, '今天 可装货'],
  [{ status: { code: 2, name: '已取消' }, carQuotaSurplus: 3 }, false, '已取消'],
  [{ status: 6 }, false, '已终止'],
  [{ status: 4, carQuota: 3, carQuotaSur: 3 }, false, '已抢完'],
  [{ status: 4, carQuota: 3, carQuotaSur: null, orderEndTime: today }, true, '今天 可装货'],
  [{}, false, ''],
])('returns the state of a cargo source, and whether it is open (source: %j)', (source, isOpen, state) => {
  expect([isOpenSource({ id, ...source }), stateOf({ id, ...source })]).toEqual([isOpen, state]);
});

test('shows the date of a loading day, unless it is today', () => {
  const day = dayjs().add(3, 'day');
  expect(formatLoadingDeadline(day.format('YYYY-MM-DD 23:59:59'))).toBe(`${day.format('MM月DD日')}前 可装货`);
  expect([formatShortLoadingDeadline(today), formatShortLoadingDeadline(day.format('YYYY-MM-DD'))]).toEqual([
    '今天装货',
    `${day.format('MM/DD')}前装货`,
  ]);
});

test.each([
  ['10.00', '吨', '10吨'],
  ['10.50', '吨', '10.50吨'],
  ['10.00', '方', '10.00方'],
])('shows the quantity %s %s as %s', (weight, unit, text) => expect(formatQuantity(weight, unit)).toBe(text));

// The second place overwrites the first because `Number('1')` also equals 1. Its empty
// `addressDetails` makes the label fall back to the region.
test('returns the last of several loading places as the start address, whether their type is a number or a string', () => {
  const orderSourceAddressRespons = [
    { type: 1, addressDetails: '一厂' },
    { type: '1', province: '云南省', city: '昆明市', district: '官渡区', addressDetails: '' },
  ];
  expect(routeAddressesOf({ id, orderSourceAddressRespons })).toEqual({
    startAddress: '云南省昆明市官渡区',
    endAddress: '',
  });
});

// Starting from 31 December shows that option 2 rolls over into the next year. Option 3 has a
// start but no end.
test.each([
  [undefined, '', ''],
  [1, '2026-12-31 00:00:00', '2026-12-31 23:59:59'],
  [2, '2027-01-01 00:00:00', '2027-01-01 23:59:59'],
  [3, '2027-01-02 00:00:00', ''],
])('finds the start and the end of a loading day (selected option: %s)', (loadingDayCode, startTime, endTime) => {
  expect(getLoadingDayRange(loadingDayCode, new Date(2026, 11, 31, 15))).toEqual({ startTime, endTime });
});

// The blank places in the middle are skipped because labels use the first loading place and the
// last unloading place. An alias replaces the address details.
test('if the platform sends no summary of the route and the vehicles, shows what the publisher selected', () => {
  const place = { city: '昆明市', district: '官渡区', addressDetails: '货场路6号' };
  const source = {
    id,
    truckLengthRequests: [{ name: '13米' }, { name: '13.7米' }],
    truckTypeRequests: [{ name: '平板' }],
    orderSourceAddressRespons: [
      { type: 1, ...place, addressAlias: '东站' },
      { type: 1 },
      { type: 2 },
      { type: 2, ...place },
    ],
  };
  expect(formatVehicleRequirements(source)).toBe('13米、13.7米 | 平板');
  expect(routeLabelsOf(source)).toEqual({
    startAddress: '昆明市官渡区东站',
    endAddress: '昆明市官渡区货场路6号',
  });
  // Each field falls back on its own: the lengths come from the summary here, but the type still
  // comes from `truckTypeRequests`.
  const summary = { truckLengthNames: [{ name: '9.6米' }], startAddress: '昆明', endAddress: '大理' };
  expect(formatVehicleRequirements({ ...source, ...summary })).toBe('9.6米 | 平板');
  expect(routeLabelsOf({ ...source, ...summary })).toEqual({ startAddress: '昆明', endAddress: '大理' });
});
