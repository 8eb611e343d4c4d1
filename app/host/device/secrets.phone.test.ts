/*
 * Runs `secrets` against the mocked phone store and breaks one of its two entries at a time. A
 * call without `keychainService` addresses the main entry, and one with it the spare copy, so the
 * mocks use that option to decide which calls fail. The tests cover both directions: `get` has to
 * survive a bad main entry, and `set` must not let an old session come back.
 */
import * as store from 'expo-secure-store';

import { mockPhone } from '@/test/phone/modules';

import { secrets } from './secrets';

afterEach(() => jest.restoreAllMocks());
const keystoreError = new Error('Keystore operation failed');

test('keeps the session on this phone only, and out of backups', async () => {
  await secrets.set('token', 'abc');
  expect(await secrets.get('token')).toBe('abc');
  expect(mockPhone.secrets.get('token')).toMatchObject({ keychainAccessible: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY' });
});

test('the session survives a failed read and an encryption key that has become unreadable', async () => {
  await secrets.set('token', 'abc');
  // Keep the real function from before the spy, because the mock below has to call it for the
  // spare copy without calling itself.
  const { getItemAsync } = store;
  // Only the first read fails, so the retry after half a second still finds the main entry.
  const getItem = jest.spyOn(store, 'getItemAsync').mockRejectedValueOnce(keystoreError);
  expect(await secrets.get('token')).toBe('abc');
  // From here on the retry fails too, and `get` has to fall back to the spare copy.
  getItem.mockImplementation(async (name, options) => {
    if (!options?.keychainService) throw keystoreError;
    return getItemAsync(name, options);
  });
  expect(await secrets.get('token')).toBe('abc');
});

test('the session survives a key store that sometimes reports its key as missing', async () => {
  await secrets.set('token', 'abc');
  // If the key seems to be missing, the package deletes the entry, because it assumes that the app was reinstalled.
  await store.deleteItemAsync('token');
  expect(await secrets.get('token')).toBe('abc');
  // The read above has also rewritten the main entry. With the spare copy gone, the next read
  // proves that.
  await store.deleteItemAsync('token', { keychainService: 'spare' });
  expect(await secrets.get('token')).toBe('abc');
  await secrets.remove('token');
  expect(await secrets.get('token')).toBeNull();
});

test("if the phone's key is broken, keeps the newest session under another key until the user logs out", async () => {
  await secrets.set('token', 'previous');
  const { setItemAsync } = store;
  const setItem = jest.spyOn(store, 'setItemAsync');
  setItem.mockImplementation(async (name, value, options) => {
    if (!options?.keychainService) throw keystoreError;
    await setItemAsync(name, value, options);
  });
  await secrets.set('token', 'abc');
  expect(await secrets.get('token')).toBe('abc');
  // Both entries can be written again, so the new value has to win over the spare copy saved
  // above.
  setItem.mockRestore();
  await secrets.set('token', 'newer');
  expect(await secrets.get('token')).toBe('newer');
  await secrets.remove('token');
  expect(await secrets.get('token')).toBeNull();
});
