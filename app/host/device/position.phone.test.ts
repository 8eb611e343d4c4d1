/*
 * Tests how the Android readPosition chooses between GPS and network replies, using a fake native
 * module whose two answers arrive after set delays. In the table, latitude 1 marks the GPS answer
 * and 2 the network answer, so each row checks the winner and the elapsed time together.
 */
import { mockModules } from '@/test/phone/modules';

import { readPosition } from './position.android';

type ExpoGlobal = { expo: { modules: Record<string, object> } };
/**
 * A latitude of 0 stands for a failed search and becomes null. The default accuracy of 500 metres
 * is within the kilometre that an urgent request accepts.
 */
const replyLater = (latitude: number, seconds: number, accuracy = 500) =>
  new Promise((resolve) =>
    setTimeout(() => resolve(latitude ? { latitude, longitude: 100, accuracy } : null), seconds * 1000),
  );
type ReplyArguments = Parameters<typeof replyLater>;
const permission: { accuracy: unknown } = { accuracy: 'fine' };
Object.assign(mockModules.ExpoLocation, {
  getForegroundPermissionsAsync: async () => ({ granted: true, android: permission }),
});

// Each reply lists latitude, delay in seconds and, optionally, accuracy. If GPS fails only after 9
// seconds, the network position from second 1 is held back for 5 more, which gives 6. If GPS fails
// at once, there is nothing to wait for, so the result comes at second 1.
test.each<[string, ReplyArguments, ReplyArguments, number | undefined, number, ...('coarse' | 'quick')[]]>([
  ['the GPS position if it arrives in time', [1, 3], [2, 1], 1, 3],
  ['the network position if GPS finds none', [0, 9], [2, 1], 2, 6],
  ['the network position if GPS is not available', [0, 0], [2, 1], 2, 1],
  ['the network position if only the approximate location is permitted', [1, 4], [2, 1], 2, 1, 'coarse'],
  ['the network position if time matters', [1, 3], [2, 1], 2, 1, 'quick'],
  ['the GPS position if time matters but the network position is kilometres off', [1, 3], [2, 1, 3000], 1, 3, 'quick'],
  ['the GPS position if the network finds none', [1, 9], [0, 0], 1, 9],
  ['no position if both fail', [0, 9], [0, 9], undefined, 9],
])('on Android, returns %s', async (_, gpsReply, networkReply, latitude, seconds, ...[condition]) => {
  jest.useFakeTimers();
  const locate = (source: string) => replyLater(...(source === 'gps' ? gpsReply : networkReply));
  (globalThis as unknown as ExpoGlobal).expo.modules.SystemPosition = { locate };
  permission.accuracy = condition === 'coarse' ? condition : 'fine';
  const startTime = Date.now();
  const options = { maxAgeMs: 60_000, isUrgent: condition === 'quick' };
  const result = readPosition(options).then((position) => [position?.latitude, Date.now() - startTime]);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await result).toEqual([latitude, seconds * 1000]);
  jest.useRealTimers();
});

test('accepts an approximate location that is ten minutes old, but not for a photo', async () => {
  permission.accuracy = 'coarse';
  // Answers only if the allowed age exceeds five minutes. The urgent request raises it to ten,
  // while the other keeps its one minute and gets null from both sources.
  const locate = async (_: string, __: number, maxAgeMs: number) => (maxAgeMs > 300_000 ? replyLater(2, 0) : null);
  (globalThis as unknown as ExpoGlobal).expo.modules.SystemPosition = { locate };
  expect(await readPosition({ maxAgeMs: 60_000, isUrgent: true })).toMatchObject({ latitude: 2 });
  expect(await readPosition({ maxAgeMs: 60_000 })).toBeUndefined();
});
