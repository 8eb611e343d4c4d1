/*
 * Runs readPosition against a simulated iPhone and a fake clock, and checks both which position
 * comes back and how many seconds that took. Each table row loads its scenario into one shared
 * object, which the mocked location methods read when they are called. For watching, only the
 * low-level methods are mocked, so the library's own watchPositionAsync passes their events on to
 * readPosition. Because the latitude equals the age in minutes, one number shows which report was
 * accepted.
 */
import { mockModules } from '@/test/phone/modules';

import { readPosition } from './position';

const minuteMs = 60_000;
/** A position that is `ageMinutes` minutes old. The latitude shows its age. */
const createPosition = (ageMinutes: number) => ({
  coords: { latitude: ageMinutes, longitude: 100 },
  timestamp: Date.now() - ageMinutes * minuteMs,
});

/**
 * The positions that the phone reports to a listener. Keys are seconds since the start; values are the age of the
 * position in minutes, or an error.
 */
type ReportedAges = Record<number, number | 'error'>;
const iPhone = {
  accuracy: undefined as 'reduced' | undefined,
  currentAge: 0 as number | undefined,
  reportedAges: {} as ReportedAges,
};
const listeners: Record<string, (event: object) => void> = {};
/**
 * Watches that have started but not been removed. None may be left at the end, so readPosition has
 * to remove its subscription even after a timeout or an error.
 */
const watchIds = new Set<number>();
Object.assign(mockModules.ExpoLocation, {
  getForegroundPermissionsAsync: async () => ({ granted: true, ios: { accuracy: iPhone.accuracy } }),
  async getCurrentPositionAsync() {
    if (iPhone.currentAge === undefined) throw new Error('The phone has only just started searching.');
    return createPosition(iPhone.currentAge);
  },
  // A negative age passes this check, because -200 minutes is less than the allowed one, so
  // readPosition itself must reject a position from the future.
  getLastKnownPositionAsync: async ({ maxAge }: { maxAge: number }) =>
    iPhone.currentAge !== undefined && iPhone.currentAge * minuteMs <= maxAge
      ? createPosition(iPhone.currentAge)
      : null,
  addListener(name: string, listener: (event: object) => void) {
    listeners[name] = listener;
    return { remove: () => delete listeners[name] };
  },
  async watchPositionImplAsync(watchId: number) {
    watchIds.add(watchId);
    for (const [seconds, age] of Object.entries(iPhone.reportedAges)) {
      setTimeout(
        () => {
          // Once a report has been accepted at second 3 and the watch removed, the one due at
          // second 4 must not be delivered.
          if (!watchIds.has(watchId)) return;
          if (age === 'error')
            listeners['Expo.locationError']?.({ watchId, reason: 'Location services were switched off.' });
          else listeners['Expo.locationChanged']({ watchId, location: createPosition(age) });
        },
        Number(seconds) * 1000,
      );
    }
  },
  removeWatchAsync: async (watchId: number) => void watchIds.delete(watchId),
});

/**
 * With reduced accuracy, readPosition accepts positions up to 20 minutes old for a point or a
 * fence, while a photo keeps its limit of one minute. That is why 15 minutes is too old only for
 * the photo.
 */
const optionsByPurpose = {
  photo: { maxAgeMs: minuteMs },
  point: { maxAgeMs: 10 * minuteMs },
  fence: { maxAgeMs: minuteMs, isUrgent: true },
};

test.each<
  [string, keyof typeof optionsByPurpose, number | undefined, ReportedAges, number | undefined, number, ...'reduced'[]]
>([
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
    "the first recent position that the phone finds, if the phone's clock has been set back since the last one",
    'photo',
    -200,
    { 0: -200, 3: 0.1 },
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
])('on an iPhone, returns %s', async (_, purpose, currentAge, reportedAges, expectedAge, seconds, ...[accuracy]) => {
  jest.useFakeTimers();
  // Rows without a last column pass accuracy as undefined. Object.assign copies that too, which
  // clears 'reduced' from an earlier row.
  Object.assign(iPhone, { accuracy, currentAge, reportedAges });
  const startTime = Date.now();
  // Notes the time at the moment of settling, since the clock runs on to 20 seconds afterwards.
  const result = readPosition(optionsByPurpose[purpose]).then((position) => [
    position?.latitude,
    (Date.now() - startTime) / 1000,
  ]);
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(await result).toEqual([expectedAge, seconds]);
  expect([...watchIds]).toEqual([]);
});
