import { modules } from '@/test/phone/modules';

import { readPosition } from './position';

const minute = 60_000;
/** Where the phone was some minutes ago; the latitude tells how many. */
const place = (age: number) => ({ coords: { latitude: age, longitude: 100 }, timestamp: Date.now() - age * minute });

/** What it finds while somebody listens: after so many seconds a place, or that it gives up. */
type Heard = Record<number, number | 'error'>;
const iPhone = { accuracy: undefined as 'reduced' | undefined, answer: 0 as number | undefined, heard: {} as Heard };
const listeners: Record<string, (event: object) => void> = {};
const watched = new Set<number>();
Object.assign(modules.ExpoLocation, {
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
  photo: { maxAge: minute },
  point: { maxAge: 10 * minute },
  fence: { maxAge: minute, isQuick: true },
};

test.each<[string, keyof typeof needs, number | undefined, Heard, number | undefined, number, ...'reduced'[]]>([
  ['the place that it answers', 'photo', 0.5, {}, 0.5, 0],
  ['the next place that it finds, not where it was hours ago', 'photo', 200, { 0: 200, 3: 0.1, 4: 0 }, 0.1, 3],
  ['the next place that it finds, when it had only begun to look', 'point', undefined, { 0: 200, 2: 5 }, 5, 2],
  ['no known place when it finds none in time', 'fence', 200, { 0: 200 }, undefined, 9],
  ['no known place as soon as it gives up', 'photo', undefined, { 1: 'error' }, undefined, 1],
  ['a place in the quarter that it tells only now and then', 'fence', 15, {}, 15, 0, 'reduced'],
  ['the same place for a map', 'point', 15, {}, 15, 0, 'reduced'],
  ['no such place for a photo', 'photo', 15, { 0: 15 }, undefined, 9, 'reduced'],
])('an iPhone stands at %s', async (_, purpose, answer, heard, age, seconds, ...[accuracy]) => {
  jest.useFakeTimers();
  Object.assign(iPhone, { accuracy, answer, heard });
  const begun = Date.now();
  const found = readPosition(needs[purpose]).then((here) => [here?.latitude, (Date.now() - begun) / 1000]);
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(await found).toEqual([age, seconds]);
  expect([...watched]).toEqual([]);
});
