import { mockModules } from '@/test/phone/modules';

import { requestLocationPermission } from './requestLocationPermission';

/** Simulates an iPhone, and the user's answers to its permission dialog. */
const phone = { isLocationOn: true, status: 'denied', answers: [] as string[], requestCount: 0 };
const getPermission = async () => {
  // While location services are off, an iPhone reports the permission as denied.
  const status = phone.isLocationOn ? phone.status : 'denied';
  return { status, granted: status === 'granted' };
};
Object.assign(mockModules.ExpoLocation, {
  getForegroundPermissionsAsync: getPermission,
  async requestForegroundPermissionsAsync() {
    phone.requestCount++;
    // An iPhone asks the user only if the permission is undetermined.
    if ((await getPermission()).status === 'undetermined') phone.status = phone.answers.shift()!;
    // If the phone is locked, its permission dialog disappears, and the promise never settles.
    return phone.status === 'undetermined' ? new Promise(() => {}) : getPermission();
  },
  hasServicesEnabledAsync: async () => phone.isLocationOn,
});

test('does not mistake disabled location services for a denied permission', async () => {
  expect(await requestLocationPermission()).toBe(false);
  phone.isLocationOn = false;
  expect(await requestLocationPermission()).toBe(true);
});

test('asks again after a one-time permission has expired, but not after the user has denied the permission', async () => {
  Object.assign(phone, { isLocationOn: true, status: 'undetermined', answers: ['granted', 'denied'], requestCount: 0 });
  expect(await Promise.all([requestLocationPermission(), requestLocationPermission()])).toEqual([true, true]);
  phone.status = 'undetermined';
  expect([await requestLocationPermission(), await requestLocationPermission()]).toEqual([false, false]);
  expect(phone.requestCount).toBe(2);
});

test('if the phone was locked during the permission dialog, stops waiting and asks again next time', async () => {
  jest.useFakeTimers();
  Object.assign(phone, { isLocationOn: true, status: 'undetermined', answers: ['undetermined', 'granted'] });
  const onTimeout = jest.fn();
  for (const request of [requestLocationPermission(), requestLocationPermission()]) request.catch(onTimeout);
  await jest.advanceTimersByTimeAsync(61_000);
  jest.useRealTimers();
  expect(onTimeout).toHaveBeenCalledTimes(2);
  expect(await requestLocationPermission()).toBe(true);
});
