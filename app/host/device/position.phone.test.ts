import { modules } from '@/test/phone/modules';

import { readPosition } from './position.android';

type Modules = { expo: { modules: Record<string, object> } };
const at = (latitude: number, seconds: number, accuracy = 500) =>
  new Promise((resolve) =>
    setTimeout(() => resolve(latitude ? { latitude, longitude: 100, accuracy } : null), seconds * 1000),
  );
type Found = Parameters<typeof at>;
const allowed: { accuracy: unknown } = { accuracy: 'fine' };
Object.assign(modules.ExpoLocation, {
  getForegroundPermissionsAsync: async () => ({ granted: true, android: allowed }),
});

test.each<[string, Found, Found, number | undefined, number, ...('coarse' | 'quick')[]]>([
  ['satellites that answer in time', [1, 3], [2, 1], 1, 3],
  ['the network where no satellite is seen', [0, 9], [2, 1], 2, 6],
  ['the network where satellites may not be asked', [0, 0], [2, 1], 2, 1],
  ['the network where only the quarter may be known', [1, 4], [2, 1], 2, 1, 'coarse'],
  ['the network where time matters', [1, 3], [2, 1], 2, 1, 'quick'],
  ['satellites also then where the network is kilometres off', [1, 3], [2, 1, 3000], 1, 3, 'quick'],
  ['satellites where there is no network', [1, 9], [0, 0], 1, 9],
  ['nobody', [0, 9], [0, 9], undefined, 9],
])('the position comes from %s', async (_, gps, network, latitude, seconds, ...[kind]) => {
  jest.useFakeTimers();
  const locate = (source: string) => at(...(source === 'gps' ? gps : network));
  (globalThis as unknown as Modules).expo.modules.SystemPosition = { locate };
  allowed.accuracy = kind === 'coarse' ? kind : 'fine';
  const begun = Date.now();
  const need = { maxAge: 60_000, isQuick: kind === 'quick' };
  const found = readPosition(need).then((place) => [place?.latitude, Date.now() - begun]);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await found).toEqual([latitude, seconds * 1000]);
  jest.useRealTimers();
});

test('a phone that is told its quarter only every ten minutes can grab in between, but bears no witness', async () => {
  allowed.accuracy = 'coarse';
  const locate = async (_: string, __: number, maxAge: number) => (maxAge > 300_000 ? at(2, 0) : null);
  (globalThis as unknown as Modules).expo.modules.SystemPosition = { locate };
  expect(await readPosition({ maxAge: 60_000, isQuick: true })).toMatchObject({ latitude: 2 });
  expect(await readPosition({ maxAge: 60_000 })).toBeUndefined();
});
