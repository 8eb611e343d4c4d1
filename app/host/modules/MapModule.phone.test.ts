/*
 * Checks that `getCurrentPosition` still finds the address if the permission is granted only after
 * 70 seconds. The mocks share one `permission` object, so that granting it also unlocks the
 * position.
 */
import { Platform } from 'react-native';

import { mockModules } from '@/test/phone/modules';

import { MapModule } from './MapModule';

type ExpoGlobal = { expo: { modules: Record<string, object> } };

test('finds the place even if the user takes a long time to answer the permission dialog', async () => {
  const permission = { granted: false, status: 'undetermined' };
  const reverseGeocodeAsync = async () => [{ region: '云南省', city: '昆明市', district: '西山区', name: '水泥一厂' }];
  const position = { latitude: 25, longitude: 102, accuracy: 30 };
  let resolvePermission = (_: object) => {};
  Object.assign(mockModules.ExpoLocation, {
    getForegroundPermissionsAsync: async () => permission,
    // As on an iPhone, a second request replaces the first one, whose promise then never settles.
    requestForegroundPermissionsAsync: () => new Promise((resolve) => (resolvePermission = resolve)),
    async getCurrentPositionAsync() {
      if (!permission.granted) throw new Error('The location permission is missing.');
      return { coords: position };
    },
    reverseGeocodeAsync,
  });
  if (Platform.OS === 'android') {
    (globalThis as unknown as ExpoGlobal).expo.modules.SystemPosition = {
      locate: async () => (permission.granted ? position : null),
      reverseGeocodeAsync,
    };
    // The geocoder of expo-location never replies if the phone's geocoder can't reach its server.
    Object.assign(mockModules.ExpoLocation, { reverseGeocodeAsync: () => new Promise(() => {}) });
  }
  jest.useFakeTimers();
  const result = MapModule.getCurrentPosition();
  // Longer than the minute after which `requestLocationPermission` rejects. `getCurrentPosition`
  // has then asked again, and `resolvePermission` belongs to the second request.
  await jest.advanceTimersByTimeAsync(70_000);
  // Changes the shared object in place before the request resolves, so the mocks that read the
  // position see the new state.
  resolvePermission(Object.assign(permission, { granted: true }));
  // Exceeds the 15 seconds for locating, which only start once the permission is settled.
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(await result).toMatchObject({ city: '昆明市', addressDetail: '云南省昆明市西山区水泥一厂' });
});
