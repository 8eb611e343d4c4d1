import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths } from '@/test';

import { config, getbaseUrl } from '.';

const seen: unknown[] = [];
msg.on('app:tip', ({ text }) => seen.push(text));
msg.on('router: reset', ({ routeName }) => seen.push(routeName));

const service = 'setting/versionConfig/getVersionConfig';
const unreachable = ['网络异常', 'CommonNetWorkError'];
const fails = () => {
  throw new Error('no page');
};

test.each([
  [
    'calls `done` after the platform has sent its base URL',
    { data: 'https://p/' },
    () => seen.push('on'),
    ['on'],
    'https://p/',
  ],
  ['accepts a base URL without a trailing slash', { data: 'https://p' }, () => seen.push('on'), ['on'], 'https://p/'],
  [
    'shows the reason, and does not call `done`, if the platform refuses',
    { success: false, msg: '请升级' },
    fails,
    ['请升级'],
    '',
  ],
  ['opens the network error page if there is no network', new Error('down'), fails, unreachable, ''],
  ['opens the network error page after a server error', 502, fails, unreachable, ''],
  [
    'opens the network error page if a gateway replies instead of the platform',
    '{"status":503}',
    fails,
    unreachable,
    '',
  ],
  ['opens the network error page if the reply has no base URL', { data: null }, fails, unreachable, ''],
  [
    'opens the network error page if the reply has no `success`',
    '{"code":200,"data":"https://p/"}',
    fails,
    unreachable,
    '',
  ],
  ['opens the network error page if `done` fails', { data: 'https://p/' }, fails, unreachable, 'https://p/'],
])('%s', async (_, answer, done, expected, host) => {
  seen.length = 0;
  config.host = config.fileUrl = '';
  mockHost({ BridgeManager: { getSystemInfo: (tell: (info: never) => void) => tell(phone as never) } });
  const { requests } = mockPlatform({ [service]: answer });

  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await getbaseUrl(done);
  expect(requests).toEqual([[service, { appCode: 'qvapp', active: 'online', version: '2.1', clientType: 'ios' }]]);
  expect(seen).toEqual(expected);
  expect(warn.mock.calls).toEqual(expected === unreachable ? [[expect.stringContaining(service)]] : []);
  warn.mockRestore();
  expect(config.host).toBe(host);
  expect(config.fileUrl).toBe(host && host + paths.files.view);
});
const phone = { appVersion: '2.1', appType: 'ios' };
