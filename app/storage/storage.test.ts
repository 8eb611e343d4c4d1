/*
 * Tests the storage functions against a fake secure storage and the disk module. The tests rely on
 * two layers: a write changes the map in memory at once and reaches the phone later, through a
 * queue. Clearing the map therefore stands for a restart, and a slow fake storage shows what
 * happens between the two steps.
 */
import disk from '@react-native-async-storage/async-storage';

import { host, mockHost } from '@/app/host';
import { msg } from '@/app/navigation';

import { AsyncStorage, cache, clearMemoryCache, SyncStorage } from '.';

const toasts: unknown[] = [];
msg.on('app:tip', ({ text }) => toasts.push(text));

/** Simulates the phone's secure storage, which can be slow. */
function mockSecrets(delay = async () => {}) {
  // The delay comes before the map is touched, so a slow call reads or changes what is there when
  // the delay ends.
  const storedSecrets = new Map<string, string>();
  mockHost({
    secrets: {
      get: async (name: string) => (await delay(), storedSecrets.get(name) ?? null),
      set: async (name: string, value: string) => (await delay(), void storedSecrets.set(name, value)),
      remove: async (name: string) => (await delay(), void storedSecrets.delete(name)),
    },
  });
  return storedSecrets;
}

beforeEach(() => {
  // The listener above keeps pushing to this same array, so it is emptied in place.
  toasts.length = 0;
});

// The values 3 and '3' must stay distinct, and false must not be taken for a missing entry.
test.each([[3], ['3'], [false], [['a', 1]], [{ enterpriseId: 'E1', entName: '顺达' }]])(
  'after a restart, synchronous and asynchronous reads both return the stored value: %j',
  async (value) => {
    await AsyncStorage.setItem(cache.ROLE, value);
    clearMemoryCache();
    // A synchronous read only sees the map, which is empty until `init` has filled it from the
    // phone.
    expect(SyncStorage.getItem(cache.ROLE)).toBeUndefined();
    await SyncStorage.init();
    expect(SyncStorage.getItem(cache.ROLE)).toEqual(value);
    expect(await AsyncStorage.getItem(cache.ROLE)).toEqual(value);
  },
);

test('a new value can be read before the phone has finished writing it', async () => {
  let release = () => {};
  // One promise holds up all access to the secrets, so the checks before `release()` run while
  // nothing is stored.
  const releasePromise = new Promise<void>((resolve) => (release = resolve));
  const storedSecrets = mockSecrets(() => releasePromise);
  const earlyRead = AsyncStorage.getItem(cache.TOKEN_ID);
  const write = AsyncStorage.setItem(cache.TOKEN_ID, 'new');
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBe('new');
  expect(storedSecrets.size).toBe(0);
  release();
  await write;
  // A read that started earlier must not bring the old session back.
  expect(await earlyRead).toBe('new');
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBe('new');
});

test('logging out right after logging in leaves no token on a phone that writes slowly', async () => {
  const delay = () => new Promise<void>((resolve) => setTimeout(resolve, 10));
  const storedSecrets = mockSecrets();
  const { set } = host.secrets;
  // Only `set` is slow, `remove` stays fast. Without the queue, the removal would finish first and
  // the late write would leave the token behind.
  mockHost({ secrets: { set: (name, value) => delay().then(() => set(name, value)) } });
  AsyncStorage.setItem(cache.TOKEN_ID, 'new');
  await AsyncStorage.removeItem(cache.TOKEN_ID);
  await delay();
  expect(storedSecrets.size).toBe(0);
});

test('never stores the token and cookies unencrypted, and a logout removes the whole session and nothing else', async () => {
  const storedSecrets = mockSecrets();
  SyncStorage.setItem('QVSESSION', { sid: 'c' });
  const sessionEntryNames = ['token_id', 'user_info', 'role_list', 'role', 'mod_code', 'enterprise_info'];
  for (const name of [...sessionEntryNames, cache.START_APP_COUNT, cache.PUSHY_HASH])
    await AsyncStorage.setItem(name, 'x');
  expect([...storedSecrets.keys()].sort()).toEqual(['QVSESSION', 'token_id']);
  expect(await disk.getAllKeys()).not.toContain('token_id');

  AsyncStorage.clearUserStorage();
  // The logout is not awaited: the map already holds null for the session entries when
  // `clearUserStorage` returns.
  expect(await AsyncStorage.multiGetItem(['token_id', 'start_app_count'])).toEqual({
    token_id: null,
    start_app_count: 'x',
  });
  await AsyncStorage.setItem('after', 1); // waits for the earlier changes, which are written in order
  expect(storedSecrets.size).toBe(0);
  expect([...(await disk.getAllKeys())].sort()).toEqual(['after', 'pushy_hash', 'start_app_count']);
});

test('each user of a phone only sees what they have typed themselves', async () => {
  const readValues = () =>
    Promise.all([cache.SOURCE_HISTORY_ADDRESS, cache.REPORT_DRAFT].map((name) => AsyncStorage.getItem(name)));
  // Nothing needs awaiting here, since the names of later entries are built from the user and
  // company in the map. These must be set before any entry that depends on them.
  const logIn = (userId: string, enterpriseId: string) => {
    AsyncStorage.clearUserStorage();
    AsyncStorage.setItem(cache.USER_INFO, { userId });
    AsyncStorage.setItem(cache.ENTERPRISE_INFO, { enterpriseId });
  };
  logIn('U1', 'E1');
  AsyncStorage.setItem(cache.SOURCE_HISTORY_ADDRESS, ['昆明']);
  SyncStorage.setItem(cache.REPORT_DRAFT, '31.5');
  logIn('U2', 'E1');
  expect(await readValues()).toEqual([null, null]);
  SyncStorage.removeItem(cache.REPORT_DRAFT);
  logIn('U1', 'E2');
  // The draft is stored per user, as `report_draft/U1`, so it survives the change of company and
  // the removal by U2. The address history also has the company in its name, and E2 has none yet.
  expect(await readValues()).toEqual([null, '31.5']);
  logIn('U1', 'E1');
  expect(await readValues()).toEqual([['昆明'], '31.5']);
});

test('reports full or damaged storage, and never throws', async () => {
  const setItem = jest.spyOn(disk, 'setItem').mockRejectedValueOnce(new Error('full'));
  await AsyncStorage.setItem(cache.SERVICE_NUMBER, '400');
  expect(toasts).toEqual(['保存失败']);
  setItem.mockRestore();

  // This bypasses the map, so the first read fetches the broken text. The map keeps text and not
  // parsed values, so each of the three reads fails to parse it and shows its own message.
  await disk.setItem(cache.ROLE, '{half');
  expect(await AsyncStorage.getItem(cache.ROLE)).toBeUndefined();
  expect(await AsyncStorage.multiGetItem([cache.ROLE])).toBeUndefined();
  expect(SyncStorage.getItem(cache.ROLE)).toBeUndefined();
  expect(toasts).toEqual(['保存失败', '取值失败', '取值失败', '取值失败']);
});
