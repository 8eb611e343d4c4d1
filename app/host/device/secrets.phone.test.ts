import * as store from 'expo-secure-store';

import { mockPhone } from '@/test/phone/modules';

import { secrets } from './secrets';

afterEach(() => jest.restoreAllMocks());
const broken = new Error('Keystore operation failed');

test('keeps the session on this phone only, and out of backups', async () => {
  await secrets.set('token', 'abc');
  expect(await secrets.get('token')).toBe('abc');
  expect(mockPhone.secrets.get('token')).toMatchObject({ keychainAccessible: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY' });
});

test('the session survives a failed read and an encryption key that has become unreadable', async () => {
  await secrets.set('token', 'abc');
  const { getItemAsync } = store;
  const read = jest.spyOn(store, 'getItemAsync').mockRejectedValueOnce(broken);
  expect(await secrets.get('token')).toBe('abc');
  read.mockImplementation(async (name, rule) => {
    if (!rule?.keychainService) throw broken;
    return getItemAsync(name, rule);
  });
  expect(await secrets.get('token')).toBe('abc');
});

test('the session survives a key store that sometimes reports its key as missing', async () => {
  await secrets.set('token', 'abc');
  // If the key seems to be missing, the package deletes the entry, because it assumes that the app was reinstalled.
  await store.deleteItemAsync('token');
  expect(await secrets.get('token')).toBe('abc');
  await store.deleteItemAsync('token', { keychainService: 'spare' });
  expect(await secrets.get('token')).toBe('abc');
  await secrets.remove('token');
  expect(await secrets.get('token')).toBeNull();
});

test("if the phone's key is broken, keeps the newest session under another key until the user logs out", async () => {
  await secrets.set('token', 'former');
  const { setItemAsync } = store;
  const write = jest.spyOn(store, 'setItemAsync');
  write.mockImplementation(async (name, value, rule) => {
    if (!rule?.keychainService) throw broken;
    await setItemAsync(name, value, rule);
  });
  await secrets.set('token', 'abc');
  expect(await secrets.get('token')).toBe('abc');
  write.mockRestore();
  await secrets.set('token', 'newer');
  expect(await secrets.get('token')).toBe('newer');
  await secrets.remove('token');
  expect(await secrets.get('token')).toBeNull();
});
