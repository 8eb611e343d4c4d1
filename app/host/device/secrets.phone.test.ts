import * as store from 'expo-secure-store';

import { phone } from '@/test/phone/modules';

import { secrets } from './secrets';

afterEach(() => jest.restoreAllMocks());
const broken = new Error('Keystore operation failed');

test('a session stays on its phone: no backup takes it along', async () => {
  await secrets.set('token', 'abc');
  expect(await secrets.get('token')).toBe('abc');
  expect(phone.secrets.get('token')).toMatchObject({ keychainAccessible: 'WHEN_UNLOCKED_THIS_DEVICE_ONLY' });
});

test('neither one failed read nor a key that has become unreadable ends a session', async () => {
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

test('a session outlives a key store that says now and then that it has no such key', async () => {
  await secrets.set('token', 'abc');
  // The package takes the entry for that of an app that was deleted.
  await store.deleteItemAsync('token');
  expect(await secrets.get('token')).toBe('abc');
  await store.deleteItemAsync('token', { keychainService: 'spare' });
  expect(await secrets.get('token')).toBe('abc');
  await secrets.remove('token');
  expect(await secrets.get('token')).toBeNull();
});

test('a phone whose key is broken keeps the newest session under another one, until the logout', async () => {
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
