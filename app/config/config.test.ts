/*
 * Runs `getbaseUrl` once per table row against a mocked phone and platform. Tips, page resets and
 * calls of `onLoaded` all land in the shared list `events`, so a row checks their order as well as
 * their presence. The list and `config` outlive a row, so each run resets them first.
 */
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths } from '@/test';

import { config, getbaseUrl } from '.';

const events: unknown[] = [];
msg.on('app:tip', ({ text }) => events.push(text));
msg.on('router: reset', ({ routeName }) => events.push(routeName));

const configPath = 'setting/versionConfig/getVersionConfig';
/**
 * Rows must pass this very array, not an equal copy: the check of the warnings compares it by
 * identity.
 */
const networkErrorEvents = ['网络异常', 'CommonNetWorkError'];
const throwError = () => {
  throw new Error('no page');
};

test.each([
  [
    'calls `onLoaded` after the platform has sent its base URL',
    { data: 'https://p/' },
    () => events.push('loaded'),
    ['loaded'],
    'https://p/',
  ],
  [
    'accepts a base URL without a trailing slash',
    { data: 'https://p' },
    () => events.push('loaded'),
    ['loaded'],
    'https://p/',
  ],
  [
    'shows the reason, and does not call `onLoaded`, if the platform refuses',
    { success: false, msg: '请升级' },
    throwError,
    ['请升级'],
    '',
  ],
  ['opens the network error page if there is no network', new Error('down'), throwError, networkErrorEvents, ''],
  ['opens the network error page after a server error', 502, throwError, networkErrorEvents, ''],
  [
    'opens the network error page if a gateway replies instead of the platform',
    '{"status":503}',
    throwError,
    networkErrorEvents,
    '',
  ],
  ['opens the network error page if the reply has no base URL', { data: null }, throwError, networkErrorEvents, ''],
  [
    'opens the network error page if the reply has no `success`',
    '{"code":200,"data":"https://p/"}',
    throwError,
    networkErrorEvents,
    '',
  ],
  [
    'opens the network error page if `onLoaded` fails',
    { data: 'https://p/' },
    throwError,
    networkErrorEvents,
    'https://p/',
  ],
])('%s', async (_, reply, onLoaded, expected, expectedHost) => {
  events.length = 0;
  config.host = config.fileUrl = '';
  mockHost({ BridgeManager: { getSystemInfo: (callback: (info: never) => void) => callback(phone as never) } });
  const { requests } = mockPlatform({ [configPath]: reply });

  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await getbaseUrl(onLoaded);
  expect(requests).toEqual([[configPath, { appCode: 'qvapp', active: 'online', version: '2.1', clientType: 'ios' }]]);
  expect(events).toEqual(expected);
  expect(warn.mock.calls).toEqual(expected === networkErrorEvents ? [[expect.stringContaining(configPath)]] : []);
  warn.mockRestore();
  expect(config.host).toBe(expectedHost);
  // An empty host expects an empty `fileUrl`, because `&&` then returns the empty string instead
  // of the bare path.
  expect(config.fileUrl).toBe(expectedHost && expectedHost + paths.files.view);
});
const phone = { appVersion: '2.1', appType: 'ios' };
