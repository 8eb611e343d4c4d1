import { Platform } from 'react-native';

import { modules } from '@/test/phone/modules';

import { MapModule } from './MapModule';

type System = { expo: { modules: Record<string, object> } };

test('the first position also has its name when the user has read the question for it for long', async () => {
  const permission = { granted: false, status: 'undetermined' };
  const reverseGeocodeAsync = async () => [{ region: '云南省', city: '昆明市', district: '西山区', name: '水泥一厂' }];
  const here = { latitude: 25, longitude: 102, accuracy: 30 };
  Object.assign(modules.ExpoLocation, {
    getForegroundPermissionsAsync: async () => permission,
    requestForegroundPermissionsAsync: () =>
      new Promise((resolve) => setTimeout(() => resolve(Object.assign(permission, { granted: true })), 20_000)),
    getCurrentPositionAsync: async () => ({ coords: here }),
    reverseGeocodeAsync,
  });
  if (Platform.OS === 'android') {
    (globalThis as unknown as System).expo.modules.SystemPosition = { locate: async () => here, reverseGeocodeAsync };
    // While the phone's geocoder does not reach its server, this one gives no answer.
    Object.assign(modules.ExpoLocation, { reverseGeocodeAsync: () => new Promise(() => {}) });
  }
  jest.useFakeTimers();
  const found = MapModule.getCurrentPosition();
  await jest.advanceTimersByTimeAsync(40_000);
  jest.useRealTimers();
  expect(await found).toMatchObject({ city: '昆明市', addressDetail: '云南省昆明市西山区水泥一厂' });
});
