import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { appStartReplies, driverHomeReplies, mockPlatform, paths, renderPage } from '@/test';

import { Welcome } from './Welcome';

const address = 'setting/versionConfig/getVersionConfig';
const check = paths.file.checkVersionStrongUpdateByCode;

function listenForPush() {
  const started = jest.fn();
  msg.on('initJpush', started);
  return started;
}

test('on the first start, no service runs without consent, and a user who leaves the app is asked again', async () => {
  mockPlatform(appStartReplies);
  const exitApp = jest.fn();
  const registerApp = jest.fn(async () => true);
  mockHost({ BridgeManager: { exitApp }, wechat: { registerApp } });
  const push = listenForPush();
  const { navigations } = renderPage(Welcome);

  fireEvent.click(await screen.findByText('不同意'));
  fireEvent.click(await screen.findByText('退出应用'));
  await waitFor(() => expect(exitApp).toHaveBeenCalled());
  expect(push).not.toHaveBeenCalled();
  expect(registerApp).not.toHaveBeenCalled();
  expect(await AsyncStorage.getItem(cache.START_APP_COUNT)).toBeNull();

  // When the user exits the app, Android only moves it to the background, and keeps the page as it was.
  fireEvent.click(await screen.findByText('同意并继续'));
  await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'GuidePages' }]]));
  expect(push).toHaveBeenCalledTimes(1);
  expect(registerApp).toHaveBeenCalledTimes(1);
  expect(await AsyncStorage.getItem(cache.START_APP_COUNT)).toBe(1);
});

describe('each start after the first', () => {
  beforeEach(() => AsyncStorage.setItem(cache.START_APP_COUNT, 3));
  const logIn = () => {
    AsyncStorage.setItem(cache.TOKEN_ID, 'token');
    AsyncStorage.setItem(cache.USER_INFO, { userId: 'U1' });
    AsyncStorage.setItem(cache.ROLE, 'qyyh');
    AsyncStorage.setItem(cache.MOD_CODE, 'servicedesk');
  };

  test('lets the user choose an identity if there is no session', async () => {
    mockPlatform(appStartReplies);
    const { navigations } = renderPage(Welcome);
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'JoinSelectEntry' }]]));
  });

  test('opens the home page if there is a session, after the user has accepted the changed agreement', async () => {
    logIn();
    const agreementVO = { title: '注册协议', content: '<p>新</p>', versionNum: '2.0' };
    const { requests } = mockPlatform({
      ...appStartReplies,
      ...driverHomeReplies,
      [check]: { data: { isStrongUpdate: true, agreementVO } },
      [paths.user.addUserDeal]: { data: null },
    });
    const { navigations } = renderPage(Welcome);
    fireEvent.click(await screen.findByText('同意协议'));
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'CommonPersonTab' }]]));
    expect(requests.find(([path]) => path.endsWith('addUserDeal'))?.[1]).toMatchObject([
      { dealCode: 'user_register_agreement', dealContent: '<p>新</p>', versionNum: '2.0' },
    ]);
  });

  test.each<[string, Record<string, object>, string, string?]>([
    ["the platform can't be reached", { [address]: new Error('Network Error') }, 'CommonNetWorkError'],
    [
      'the platform refuses to return its address',
      { [address]: { success: false, msg: '请升级' } },
      'CommonNetWorkError',
      '请升级',
    ],
    ['the platform returns no address', { [address]: { data: '' } }, 'CommonNetWorkError'],
    ['the agreement check fails', { [check]: { success: false, msg: '系统繁忙' } }, 'CommonNetWorkError', '系统繁忙'],
    ['the session has expired', { [check]: { success: false, code: 401 } }, 'JoinSelectEntry'],
    [
      'the identity requires certification',
      { [check]: { data: {} }, [paths.passport.listModSysByUserId]: { success: false, code: 1001 } },
      'JoinSelectEntry',
    ],
  ])('if %s, opens a page that lets the user continue', async (_, answers, routeName, reason) => {
    logIn();
    mockPlatform({ ...appStartReplies, ...driverHomeReplies, ...answers });
    const { navigations } = renderPage(Welcome);
    await waitFor(() => expect(navigations).toEqual([['reset', { routeName, reason }]]));
  });

  test('if a login was interrupted and its session has expired, opens a page that lets the user continue', async () => {
    logIn();
    AsyncStorage.removeItem(cache.USER_INFO);
    mockPlatform({ ...appStartReplies, [check]: { success: false, code: 401 } });
    const { navigations } = renderPage(Welcome);
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'JoinSelectEntry' }]]));
  });

  test.each([
    ['the agreement check', check, 'CommonNetWorkError'],
    ['the menu request', paths.passport.listModSysByUserId, 'CommonPersonTab'],
  ])('waits half a minute for a reply to %s', async (_, path, routeName) => {
    logIn();
    const upToDate = { [check]: { data: { isStrongUpdate: false } } };
    const { requests } = mockPlatform({
      ...appStartReplies,
      ...driverHomeReplies,
      ...upToDate,
      [path]: () => new Promise<never>(() => {}),
    });
    jest.useFakeTimers();
    const { navigations } = renderPage(Welcome);
    await act(() => jest.advanceTimersByTimeAsync(29_000));
    expect(navigations).toEqual([]);
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(navigations).toMatchObject([['reset', { routeName }]]);
    expect(requests.filter(([one]) => one === path)).toHaveLength(1);
    jest.useRealTimers();
  });

  test('repeats a request that was lost while the phone was asleep', async () => {
    logIn();
    let lose = (_loss: Error) => {};
    const lost = new Promise<Error>((resolve) => (lose = resolve));
    const replies = [lost, { data: { isStrongUpdate: false } }];
    mockPlatform({ ...appStartReplies, ...driverHomeReplies, [check]: () => replies.shift()! });
    const { navigations } = renderPage(Welcome);
    await waitFor(() => expect(replies).toHaveLength(1));
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    document.dispatchEvent(new Event('visibilitychange'));
    lose(new Error('Network Error'));
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'CommonPersonTab' }]]));
  });
});
