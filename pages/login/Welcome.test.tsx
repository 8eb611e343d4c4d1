/*
 * Renders the launch page against a mocked platform and host, and checks which page it opens. The
 * stored start count decides the path: without it the page asks for consent, and with it the page
 * restores the session and checks the agreement. Later tests change single replies, delay them or
 * lose them, because the launch page has no buttons and must still lead the user somewhere.
 * Storage has to be filled before rendering, since the launch reads it right away.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { appStartReplies, driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { Welcome } from './Welcome';

const configPath = 'setting/versionConfig/getVersionConfig';
const agreementCheckPath = paths.file.checkVersionStrongUpdateByCode;

/**
 * The listener must be added before the page renders, or it could miss the event.
 */
function addPushStartListener() {
  const onPushStart = jest.fn();
  msg.on('initJpush', onPushStart);
  return onPushStart;
}

test('on the first start, no service runs without consent, and a user who leaves the app is asked again', async () => {
  mockPlatform(appStartReplies);
  const exitApp = jest.fn();
  const registerApp = jest.fn(async () => true);
  mockHost({ BridgeManager: { exitApp }, wechat: { registerApp } });
  const onPushStart = addPushStartListener();
  const { navigations } = renderPage(Welcome);

  // Refusing closes the consent dialog and opens a message box. Its exit button opens the dialog
  // again before it exits the app, which is why the test can agree further down.
  fireEvent.click(await screen.findByText('不同意'));
  fireEvent.click(await screen.findByText('退出应用'));
  await waitFor(() => expect(exitApp).toHaveBeenCalled());
  expect(onPushStart).not.toHaveBeenCalled();
  expect(registerApp).not.toHaveBeenCalled();
  // Without a stored count, the next start still counts as the first one and asks for consent
  // again.
  expect(await AsyncStorage.getItem(cache.START_APP_COUNT)).toBeNull();

  // When the user exits the app, Android only moves it to the background, and keeps the page as it was.
  fireEvent.click(await screen.findByText('同意并继续'));
  await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'GuidePages' }]]));
  // Exactly one call shows that the services started on agreement, and not also when the dialog
  // was refused.
  expect(onPushStart).toHaveBeenCalledTimes(1);
  expect(registerApp).toHaveBeenCalledTimes(1);
  expect(await AsyncStorage.getItem(cache.START_APP_COUNT)).toBe(1);
});

describe('each start after the first', () => {
  // Any count other than zero skips the consent dialog. Here the page stores 4 and continues with
  // the session.
  beforeEach(() => AsyncStorage.setItem(cache.START_APP_COUNT, 3));
  const storeSession = () => {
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

  // The platform refuses the first acceptance. The dialog must then stay open, because otherwise
  // the user could reach the home page without a recorded consent.
  test('opens the home page if there is a session, after the user has accepted the changed agreement', async () => {
    storeSession();
    const agreementVO = { title: '注册协议', content: '<p>新</p>', versionNum: '2.0' };
    let consentReply: object = { success: false, msg: '系统繁忙' };
    const { requests } = mockPlatform({
      ...appStartReplies,
      ...driverSessionReplies,
      [agreementCheckPath]: { data: { isStrongUpdate: true, agreementVO } },
      // A function reads `consentReply` at each request, so the test can switch from refusal to
      // success without a new mock.
      [paths.user.addUserDeal]: () => consentReply,
    });
    const { navigations } = renderPage(Welcome);
    fireEvent.click(await screen.findByText('同意协议'));
    await screen.findByText('系统繁忙');
    consentReply = { data: null };
    fireEvent.click(screen.getByText('同意协议'));
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'CommonPersonTab' }]]));
    // `agreementVO` contains no code, so the page has to add `dealCode` itself.
    expect(requests.find(([path]) => path.endsWith('addUserDeal'))?.[1]).toMatchObject([
      { dealCode: 'user_register_agreement', dealContent: '<p>新</p>', versionNum: '2.0' },
    ]);
  });

  // Each row replaces some of the normal replies and names the page that must open, with the
  // platform's reason if the error page should show one. In the last row, the agreement data has
  // no `isStrongUpdate`, so the launch goes on to the menu request, and the refusal of that
  // request decides the page.
  test.each<[string, Record<string, object>, string, string?]>([
    ["the platform can't be reached", { [configPath]: new Error('Network Error') }, 'CommonNetWorkError'],
    [
      'the platform refuses to return its base URL',
      { [configPath]: { success: false, msg: '请升级' } },
      'CommonNetWorkError',
      '请升级',
    ],
    ['the platform returns no base URL', { [configPath]: { data: '' } }, 'CommonNetWorkError'],
    [
      'the agreement check fails',
      { [agreementCheckPath]: { success: false, msg: '系统繁忙' } },
      'CommonNetWorkError',
      '系统繁忙',
    ],
    ['the session has expired', { [agreementCheckPath]: { success: false, code: 401 } }, 'JoinSelectEntry'],
    [
      'the identity requires certification',
      { [agreementCheckPath]: { data: {} }, [paths.passport.listModSysByUserId]: { success: false, code: 1001 } },
      'JoinSelectEntry',
    ],
  ])('if %s, opens a page that lets the user continue', async (_, replies, routeName, reason) => {
    storeSession();
    // The row's replies come last, so they override the normal ones for the same path.
    mockPlatform({ ...appStartReplies, ...driverSessionReplies, ...replies });
    const { navigations } = renderPage(Welcome);
    // Compares the whole list, so a second page change would fail the test. A row without a reason
    // also matches, because `toEqual` ignores `undefined` properties.
    await waitFor(() => expect(navigations).toEqual([['reset', { routeName, reason }]]));
  });

  test('if a login was interrupted and its session has expired, opens a page that lets the user continue', async () => {
    storeSession();
    // Leaves a token, role and module without user information, as if the login had stopped
    // halfway.
    AsyncStorage.removeItem(cache.USER_INFO);
    mockPlatform({ ...appStartReplies, [agreementCheckPath]: { success: false, code: 401 } });
    const { navigations } = renderPage(Welcome);
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'JoinSelectEntry' }]]));
  });

  // The two requests end differently: without the agreement check the app can't continue, but
  // without the menu the home page still opens.
  test.each([
    ['the agreement check', agreementCheckPath, 'CommonNetWorkError'],
    ['the menu request', paths.passport.listModSysByUserId, 'CommonPersonTab'],
  ])('waits half a minute for a reply to %s', async (_, path, routeName) => {
    storeSession();
    // Lets the launch get past the agreement check to the menu request. In the first row, the
    // pending reply below replaces this one, because it is spread later.
    const upToDateReplies = { [agreementCheckPath]: { data: { isStrongUpdate: false } } };
    const { requests } = mockPlatform({
      ...appStartReplies,
      ...driverSessionReplies,
      ...upToDateReplies,
      // This promise never settles, so only the page's own time limit can end the wait.
      [path]: () => new Promise<never>(() => {}),
    });
    // Must come before rendering, so that the timers the page starts are fake ones.
    jest.useFakeTimers();
    const { navigations } = renderPage(Welcome);
    // The limit is 30,000 ms. After 29,000 ms nothing may have opened, and 2,000 ms later, at
    // 31,000 ms, the page must have moved on.
    await act(() => jest.advanceTimersByTimeAsync(29_000));
    expect(navigations).toEqual([]);
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(navigations).toMatchObject([['reset', { routeName }]]);
    // A request that is merely slow must not be sent a second time.
    expect(requests.filter(([requestPath]) => requestPath === path)).toHaveLength(1);
    jest.useRealTimers();
  });

  test('repeats a request that was lost while the phone was asleep', async () => {
    storeSession();
    // The promise below replaces this function with its `resolve` as soon as it is created, so the
    // test can choose when the first request fails.
    let failFirstRequest = (_error: Error) => {};
    const firstReply = new Promise<Error>((resolve) => (failFirstRequest = resolve));
    const replies = [firstReply, { data: { isStrongUpdate: false } }];
    // The first request takes the pending reply and the second takes the successful one. The list
    // holds no reply for a third.
    mockPlatform({ ...appStartReplies, ...driverSessionReplies, [agreementCheckPath]: () => replies.shift()! });
    const { navigations } = renderPage(Welcome);
    // One remaining reply means that the first request has been sent and is still waiting.
    await waitFor(() => expect(replies).toHaveLength(1));
    // Moves the clock one minute ahead, past the 30-second limit, before the request fails. The
    // inner `Date.now()` still returns the real time, because the spy has no fixed value yet.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    // Tells the page that its visibility changed, as happens when a phone wakes up.
    document.dispatchEvent(new Event('visibilitychange'));
    failFirstRequest(new Error('Network Error'));
    await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'CommonPersonTab' }]]));
  });
});
