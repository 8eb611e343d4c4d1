/*
 * Checks what the user is told by `checkVersion` for different phones and replies. The installed
 * version comes from the mocked host and the latest one from the mocked platform. Tips and
 * download offers go into the same `messages` array, so its contents show the whole outcome. Each
 * test removes its listener at the end, as `msg` is shared.
 */
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths } from '@/test';

import { store } from '.';

const upToDateText = '已经是最新版本';
const createIphone = (appVersion: string) => ({ os: 'ios', appVersion });
/**
 * The version name is fixed because only the build number counts on Android. Without one,
 * `Number(undefined)` is NaN, and NaN < 121 is false, so nothing is offered.
 */
const createAndroidPhone = (appVersionCode?: string) => ({ os: 'android', appVersion: '2.1', appVersionCode });

test.each([
  ['version 2.1 offers the newer version 2.1.1', createIphone('2.1'), { versionName: '2.1.1' }, 'offer'],
  [
    'version 2.10.0 does not offer the older version 2.9.0',
    createIphone('2.10.0'),
    { versionName: '2.9.0' },
    upToDateText,
  ],
  [
    'version 2.1.0 does not offer version 2.1, which is the same',
    createIphone('2.1.0'),
    { versionName: '2.1' },
    upToDateText,
  ],
  [
    'build 120 offers the required build 121',
    createAndroidPhone('120'),
    { versionNum: 121, mustUpdate: 1 },
    'offer, forced',
  ],
  ['build 121 says that it is the newest', createAndroidPhone('121'), { versionNum: '121' }, upToDateText],
  ['a browser without a build number offers no update', createAndroidPhone(), { versionNum: 121 }, upToDateText],
])('if the user checks for updates, %s', async (_, phone, latestVersion, expected) => {
  const messages: unknown[] = [];
  const listener = ({ text }: { text?: string }) => messages.push(text);
  msg.on('app:tip', listener);
  mockHost({
    BridgeManager: { getSystemInfo: async (callback) => callback(phone as never) },
    DataModule: {
      downloadApk: async (_id, _description, isForced) => void messages.push(isForced ? 'offer, forced' : 'offer'),
    },
  });
  mockPlatform({ [paths.home.checkVersion]: { data: latestVersion } });

  await store.basicStore.checkVersion(true);
  expect(messages).toEqual([expected]);
  await store.basicStore.checkVersion();
  // The second check was not requested by the user: it repeats an offer but stays silent if the
  // version is up to date.
  expect(messages).toEqual(expected === upToDateText ? [upToDateText] : [expected, expected]);
  msg.off('app:tip', listener);
});

test('reports a missing reply only if the user has checked for updates', async () => {
  const messages: unknown[] = [];
  const listener = ({ text }: { text?: string }) => messages.push(text);
  msg.on('app:tip', listener);
  mockPlatform({ [paths.home.checkVersion]: new Error('Network Error') });
  // The silent check runs first, so the single message at the end can only come from the requested
  // one.
  await store.basicStore.checkVersion();
  expect(messages).toEqual([]);
  await store.basicStore.checkVersion(true);
  expect(messages).toHaveLength(1);
  msg.off('app:tip', listener);
});
