import { mockModules } from '@/test/phone/modules';

import { readPosition } from './position';

const minute = 60_000;
/** A position that is `age` minutes old. The latitude shows its age. */
const place = (age: number) => ({ coords: { latitude: age, longitude: 100 }, timestamp: Date.now() - age * minute });

/**
 * The positions that the phone reports to a listener. Keys are seconds since the start; values are the age of the
 * position in minutes, or an error.
 */
type Heard = Record<number, number | 'error'>;
const iPhone = { accuracy: undefined as 'reduced' | undefined, answer: 0 as number | undefined, heard: {} as Heard };
const listeners: Record<string, (event: object) => void> = {};
const watched = new Set<number>();
Object.assign(mockModules.ExpoLocation, {
  getForegroundPermissionsAsync: async () => ({ granted: true, ios: { accuracy: iPhone.accuracy } }),
  async getCurrentPositionAsync() {
    if (iPhone.answer === undefined) throw new Error('It has only begun to look.');
    return place(iPhone.answer);
  },
  getLastKnownPositionAsync: async () => null,
  addListener(name: string, listener: (event: object) => void) {
    listeners[name] = listener;
    return { remove: () => delete listeners[name] };
  },
  async watchPositionImplAsync(watchId: number) {
    watched.add(watchId);
    for (const [seconds, age] of Object.entries(iPhone.heard)) {
      setTimeout(
        () => {
          if (!watched.has(watchId)) return;
          if (age === 'error') listeners['Expo.locationError']?.({ watchId, reason: 'It was switched off.' });
          else listeners['Expo.locationChanged']({ watchId, location: place(age) });
        },
        Number(seconds) * 1000,
      );
    }
  },
  removeWatchAsync: async (watchId: number) => void watched.delete(watchId),
});

const needs = {
  photo: { maxAgeMs: minute },
  point: { maxAgeMs: 10 * minute },
  fence: { maxAgeMs: minute, isQuick: true },
};

test.each<[string, keyof typeof needs, number | undefined, Heard, number | undefined, number, ...'reduced'[]]>([
  ['the current position', 'photo', 0.5, {}, 0.5, 0],
  [
    'the first recent position that the phone finds, if the phone initially reports one that is hours old',
    'photo',
    200,
    { 0: 200, 3: 0.1, 4: 0 },
    0.1,
    3,
  ],
  [
    'the first recent position that the phone finds, if it has only just started searching',
    'point',
    undefined,
    { 0: 200, 2: 5 },
    5,
    2,
  ],
  ['no position if the phone finds no recent one in time', 'fence', 200, { 0: 200 }, undefined, 9],
  [
    'no position, without waiting any longer, if the phone reports an error',
    'photo',
    undefined,
    { 1: 'error' },
    undefined,
    1,
  ],
  ['an approximate location that is 15 minutes old, if a rough position is enough', 'fence', 15, {}, 15, 0, 'reduced'],
  ['an approximate location that is 15 minutes old, if it is for a map', 'point', 15, {}, 15, 0, 'reduced'],
  [
    'no position for a photo if the approximate location is 15 minutes old',
    'photo',
    15,
    { 0: 15 },
    undefined,
    9,
    'reduced',
  ],
])('on an iPhone, returns %s', async (_, purpose, answer, heard, age, seconds, ...[accuracy]) => {
  jest.useFakeTimers();
  Object.assign(iPhone, { accuracy, answer, heard });
  const begun = Date.now();
  const found = readPosition(needs[purpose]).then((here) => [here?.latitude, (Date.now() - begun) / 1000]);
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(await found).toEqual([age, seconds]);
  expect([...watched]).toEqual([]);
});
