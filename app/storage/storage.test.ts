import disk from '@react-native-async-storage/async-storage';

import { host, mockHost } from '@/app/host';
import { msg } from '@/app/navigation';

import { AsyncStorage, cache, clearMemoryCache, SyncStorage } from '.';

const tips: unknown[] = [];
msg.on('app:tip', ({ text }) => tips.push(text));

/** Simulates the phone's secure storage, which can be slow. */
function safe(pause = async () => {}) {
  const kept = new Map<string, string>();
  mockHost({
    secrets: {
      get: async (name: string) => (await pause(), kept.get(name) ?? null),
      set: async (name: string, value: string) => (await pause(), void kept.set(name, value)),
      remove: async (name: string) => (await pause(), void kept.delete(name)),
    },
  });
  return kept;
}

beforeEach(() => {
  tips.length = 0;
});

test.each([[3], ['3'], [false], [['a', 1]], [{ enterpriseId: 'E1', entName: '顺达' }]])(
  'after a restart, synchronous and asynchronous reads both return the stored value: %j',
  async (value) => {
    await AsyncStorage.setItem(cache.ROLE, value);
    clearMemoryCache();
    expect(SyncStorage.getItem(cache.ROLE)).toBeUndefined();
    await SyncStorage.init();
    expect(SyncStorage.getItem(cache.ROLE)).toEqual(value);
    expect(await AsyncStorage.getItem(cache.ROLE)).toEqual(value);
  },
);

test('a new value can be read before the phone has finished writing it', async () => {
  let release = () => {};
  const slow = new Promise<void>((resolve) => (release = resolve));
  const kept = safe(() => slow);
  const early = AsyncStorage.getItem(cache.TOKEN_ID);
  const written = AsyncStorage.setItem(cache.TOKEN_ID, 'new');
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBe('new');
  expect(kept.size).toBe(0);
  release();
  await written;
  // A read that started earlier must not bring the old session back.
  expect(await early).toBe('new');
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBe('new');
});

test('logging out right after logging in leaves no token on a phone that writes slowly', async () => {
  const wait = () => new Promise<void>((resolve) => setTimeout(resolve, 10));
  const kept = safe();
  const { set } = host.secrets;
  mockHost({ secrets: { set: (name, value) => wait().then(() => set(name, value)) } });
  AsyncStorage.setItem(cache.TOKEN_ID, 'new');
  await AsyncStorage.removeItem(cache.TOKEN_ID);
  await wait();
  expect(kept.size).toBe(0);
});

test('never stores the token and cookies unencrypted, and a logout removes the whole session and nothing else', async () => {
  const kept = safe();
  SyncStorage.setItem('QVSESSION', { sid: 'c' });
  const session = ['token_id', 'user_info', 'role_list', 'role', 'mod_code', 'enterprise_info'];
  for (const name of [...session, cache.START_APP_COUNT, cache.PUSHY_HASH]) await AsyncStorage.setItem(name, 'x');
  expect([...kept.keys()].sort()).toEqual(['QVSESSION', 'token_id']);
  expect(await disk.getAllKeys()).not.toContain('token_id');

  AsyncStorage.clearUserStorage();
  expect(await AsyncStorage.multiGetItem(['token_id', 'start_app_count'])).toEqual({
    token_id: null,
    start_app_count: 'x',
  });
  await AsyncStorage.setItem('after', 1); // waits for the earlier changes, which are written in order
  expect(kept.size).toBe(0);
  expect([...(await disk.getAllKeys())].sort()).toEqual(['after', 'pushy_hash', 'start_app_count']);
});

test('each user of a phone only sees what they have typed themselves', async () => {
  const seen = () =>
    Promise.all([cache.SOURCE_HISTORY_ADDRESS, cache.REPORT_DRAFT].map((name) => AsyncStorage.getItem(name)));
  const logIn = (userId: string, enterpriseId: string) => {
    AsyncStorage.clearUserStorage();
    AsyncStorage.setItem(cache.USER_INFO, { userId });
    AsyncStorage.setItem(cache.ENTERPRISE_INFO, { enterpriseId });
  };
  logIn('U1', 'E1');
  AsyncStorage.setItem(cache.SOURCE_HISTORY_ADDRESS, ['昆明']);
  SyncStorage.setItem(cache.REPORT_DRAFT, '31.5');
  logIn('U2', 'E1');
  expect(await seen()).toEqual([null, null]);
  SyncStorage.removeItem(cache.REPORT_DRAFT);
  logIn('U1', 'E2');
  expect(await seen()).toEqual([null, '31.5']);
  logIn('U1', 'E1');
  expect(await seen()).toEqual([['昆明'], '31.5']);
});

test('reports full or damaged storage, and never throws', async () => {
  const write = jest.spyOn(disk, 'setItem').mockRejectedValueOnce(new Error('full'));
  await AsyncStorage.setItem(cache.SERVICE_NUMBER, '400');
  expect(tips).toEqual(['保存失败']);
  write.mockRestore();

  await disk.setItem(cache.ROLE, '{half');
  expect(await AsyncStorage.getItem(cache.ROLE)).toBeUndefined();
  expect(await AsyncStorage.multiGetItem([cache.ROLE])).toBeUndefined();
  expect(SyncStorage.getItem(cache.ROLE)).toBeUndefined();
  expect(tips).toEqual(['保存失败', '取值失败', '取值失败', '取值失败']);
});
