/*
 * Checks the calculations behind the map with plain values, without opening a map. The cases cover
 * movement along a track, grouping of spots, and the reading of positions and colours from loosely
 * formatted input. The track tests share one track, which they only read.
 */
import { groupNearby } from './groupNearby';
import { pointOf } from './records';
import { splitColor } from './splitColor';
import { findNearestIndex, getPositionOnTrack, toTrack } from './track';

const createPoint = (latitude: number, longitude: number) => ({ latitude, longitude });

describe('a vehicle on its track', () => {
  // Three degrees north, then one degree east. Near the equator, degrees of latitude and longitude have the same
  // length. Each point occurs twice, because the vehicle stops there.
  const track = toTrack([
    createPoint(0, 1),
    createPoint(0, 1),
    createPoint(3, 1),
    createPoint(3, 1),
    createPoint(3, 2),
    createPoint(3, 2),
  ]);

  // Progress is a share of the distance, not of the number of points. The track is about 4 degrees
  // long, so 0.375 is 1.5 degrees along, still going north, and 0.875 is 3.5 degrees along,
  // halfway through the eastward part.
  test.each([
    { progress: 0, expected: createPoint(0, 1), heading: 0 },
    { progress: 0.375, expected: createPoint(1.5, 1), heading: 0 },
    { progress: 0.875, expected: createPoint(3, 1.5), heading: 90 },
    { progress: 1, expected: createPoint(3, 2), heading: 90 },
  ])('has the position and heading that match its progress: $progress', ({ progress, expected, heading }) => {
    const position = getPositionOnTrack(track, progress);
    // Two decimals leave room for degrees of longitude being slightly shorter at 3 degrees north.
    expect(position.latitude).toBeCloseTo(expected.latitude, 2);
    expect(position.longitude).toBeCloseTo(expected.longitude, 2);
    expect(position.heading).toBeCloseTo(heading);
  });

  test('does not move if all points of its track are the same', () => {
    const stationaryTrack = toTrack([createPoint(34, 108), createPoint(34, 108)]);
    // `toEqual` ignores undefined properties, so this also requires that no heading is given. The
    // playback then falls back on the first record's direction.
    for (const progress of [0, 0.5, 1])
      expect(getPositionOnTrack(stationaryTrack, progress)).toEqual(createPoint(34, 108));
  });

  test('a tap near the track finds the nearest point; if the vehicle was there several times, the last time counts', () => {
    // Points 2 and 3 are the same place and equally near, so the later index is expected.
    expect(findNearestIndex(track.points, createPoint(2.9, 1.1))).toBe(3);
  });
});

test('vehicles are grouped only if they are close together', () => {
  // `groupNearby` divides the map into squares, here of 100 × 100. Spots 0, 1 and 3 are close together, but in
  // different squares.
  const spots = [
    { x: 99, y: 99 },
    { x: 101, y: 101 },
    { x: 300, y: 99 },
    { x: 99, y: 198 },
    { x: -1, y: -1 },
  ];
  // Distance is measured to the first spot of a group: spot 3 is 99 away from spot 0 and joins it.
  // Spot 4 is in a neighbouring square but about 141 away, so it stays alone.
  expect(groupNearby(spots, 100)).toEqual([[0, 1, 3], [2], [4]]);
});

// A single 0 is a valid coordinate, but 0 for both counts as no position, as do empty or null
// values.
test.each([
  [{ location: { latitude: '34.2', longitude: 108.9 } }, createPoint(34.2, 108.9)],
  [{ lat: 34.2, lgt: '108.9' }, createPoint(34.2, 108.9)],
  [{ lat: 0, lon: 100 }, createPoint(0, 100)],
  [{ lat: '', lon: '' }, undefined],
  [{ lat: '34.2', lon: null }, undefined],
  [{ latitude: 0, longitude: 0 }, undefined],
  [{ location: null }, undefined],
  [undefined, undefined],
])('reads the position of a record if it has one: %j', (record, expected) => {
  expect(pointOf(record)).toEqual(expected);
});

// The leading 1A is hexadecimal for 26, which gives an opacity of about 0.1.
test.each([
  ['#1A2A64F4', { color: '#2A64F4', opacity: 26 / 255 }],
  ['#2A64F4', { color: '#2A64F4', opacity: 1 }],
])('splits %s into colour and opacity', (color, expected) => {
  expect(splitColor(color)).toEqual(expected);
});
