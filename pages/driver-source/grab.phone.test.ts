/*
 * Checks, with mocked location modules and a fake clock, that the geofence request goes out with a
 * quick, coarse position instead of waiting for GPS.
 */
import { installMockPlatform, mockPlatform } from '@/test/mockPlatform';
import { paths } from '@/test/paths';
import { mockModules } from '@/test/phone/modules';

import { checkElectricFence } from './grab';

type ExpoGlobal = { expo: { modules: Record<string, object> } };
const resolveAfter = <Value>(seconds: number, value: Value) =>
  new Promise<Value>((resolve) => setTimeout(() => resolve(value), seconds * 1000));
/**
 * An accuracy of 400 stands for a coarse position, which must be good enough for the request.
 */
const position = { latitude: 25, longitude: 102, accuracy: 400 };

test('even if GPS is slow, asks the platform within a second whether a source can be grabbed', async () => {
  installMockPlatform();
  const { requests } = mockPlatform({ [paths.supply.checkElectricFence]: { data: true } });
  const reverseGeocodeAsync = () => resolveAfter(10, []);
  // On Android, the position from the network arrives before the one from GPS.
  const locate = (source: string) => resolveAfter(source === 'gps' ? 4 : 0.8, position);
  (globalThis as unknown as ExpoGlobal).expo.modules.SystemPosition = { locate, reverseGeocodeAsync };
  // An iPhone keeps searching until its position is as accurate as requested.
  const getCurrentPositionAsync = ({ accuracy }: { accuracy: number }) =>
    resolveAfter(accuracy > 2 ? 4 : 0.8, { coords: position });
  Object.assign(mockModules.ExpoLocation, { getCurrentPositionAsync, reverseGeocodeAsync });
  // Has to come before the call below, so that the delays of the mocks run on the fake clock.
  jest.useFakeTimers();
  const canGrabPromise = checkElectricFence({ id: 'S1' });
  // After 1 second the position that takes 0.8 seconds has arrived, but neither the one that takes
  // 4 seconds nor the address lookup, which takes 10.
  await jest.advanceTimersByTimeAsync(1_000);
  expect(requests).toMatchObject([[paths.supply.checkElectricFence, { sourceId: 'S1' }]]);
  jest.useRealTimers();
  expect(await canGrabPromise).toBe(true);
});
