/*
 * Pins the exact texts and codes that the helpers in `monitored` return, mainly at the values
 * where a result switches.
 */
import { formatHeading, formatParkingPhrase, formatStoppedState, toMapRecord } from './monitored';

// 90 / 60 = 1.5 rounds up to 2 hours, and 1439 / 60 ≈ 23.98 rounds to 24.
test.each([
  [0, '0 km/h'],
  [60, '停60分钟以内'],
  [61, '停1小时以内'],
  ['90', '停2小时以内'],
  [1439, '停24小时以内'],
  [1440, '停1天以内'],
  [2880, '停2天以内'],
])('for a vehicle that stopped %s minutes ago, shows "%s"', (minutes, text) => {
  expect(formatStoppedState(minutes)).toBe(text);
});

// 359.5 gives index 3 * 2 + 1 = 7, the last name; 360 is already out of range.
test.each([
  [0, '北'],
  [45, '东北'],
  [90, '东'],
  [135, '东南'],
  [270, '西'],
  [359.5, '西北'],
  [360, ''],
  [-10, ''],
  [undefined, ''],
])('shows a heading of %s degrees as "%s"', (degrees, name) => {
  expect(formatHeading(degrees)).toBe(name);
});

test('adds the unit to the duration of a stop, unless it already has one', () => {
  expect([formatParkingPhrase(0), formatParkingPhrase(5), formatParkingPhrase('26分钟')]).toEqual([
    '停车0小时',
    '停车5小时',
    '停车26分钟',
  ]);
});

// A 2 passes through unconverted, like null.
test('converts only the two known states of a vehicle for the map', () => {
  const getMapStatus = (status: number | null) => toMapRecord({ status, lat: '25.1', lgt: 102 }).status;
  expect([0, 1, 2, null].map(getMapStatus)).toEqual([3, 2, 2, null]);
});
