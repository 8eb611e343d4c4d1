/*
 * Runs the app's pages against a mocked platform, beginning with the launch page. The tests cover
 * page code that loads slowly or not at all, and a launch page that is covered by another page or
 * waits for a lost reply. Several tests replace entries of `screens`, the shared object from which
 * the navigator takes its pages, and do so before they render the app.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost, sendHostEvent } from '@/app/host';
import { startDataReloads } from '@/app/live';
import { goBack, goTo, lazyScreens, msg, resetTo } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { Text } from '@/common';
import { appStartReplies, driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';
import { addCleanup } from '@/test/cleanups';

import { Pages } from './Pages';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

// These two pages are reduced to a text that the tests can look for. The change applies to all
// tests in this file.
screens.CustAgreement = () => <Text>协议正文</Text>;
screens.Setting = () => <Text>设置</Text>;

/**
 * The part of the app root that these tests need: the router's listeners together with the pages.
 */
function App() {
  useRouterEvents();
  return <Pages />;
}
const configPath = 'setting/versionConfig/getVersionConfig';

test('while a new user reads an agreement, the launch page below does not restart', async () => {
  const { requests } = mockPlatform(appStartReplies);
  // The launch page requests the configuration when it starts, so these requests count its starts.
  const countStarts = () => requests.filter(([path]) => path === configPath).length;
  renderPage(App);
  await screen.findByText('同意并继续');
  await act(async () => goTo('CustAgreement', {}));
  await screen.findByText('协议正文');
  expect(countStarts()).toBe(1);

  await act(async () => goBack());
  await screen.findByText('同意并继续');
  expect(countStarts()).toBe(2);
});

test("if a page's code can no longer be loaded and other pages are open below it, asks the user before the app reloads", async () => {
  const [reload, reloadWebApp] = [jest.fn(), jest.fn()];
  const dialogTexts: unknown[] = [];
  msg.on('app:messageBox', ({ text }) => dialogTexts.push(text));
  mockHost({ hotUpdate: { reloadWebApp } });
  jest.spyOn(console, 'error').mockImplementation();
  const load = (): Promise<{ UserNickName: () => null }> => Promise.reject(new Error('gone'));
  Object.assign(screens, lazyScreens(load, { UserNickName: {} }));
  mockPlatform(appStartReplies);
  renderPage(App);
  await screen.findByText('同意并继续');
  // Taps the reload button and waits until the host has been asked that many times in total. The
  // returned function runs the callback that the host has received, so a test can choose when the
  // host answers.
  const pressReload = async (expectedCallCount: number) => {
    fireEvent.click(await screen.findByText('重新加载'));
    await waitFor(() => expect(reloadWebApp).toHaveBeenCalledTimes(expectedCallCount));
    return () => reloadWebApp.mock.lastCall[0](reload);
  };
  await act(async () => resetTo('UserNickName'));
  // After `resetTo`, no other page is open, so the app reloads at once, without a dialog.
  (await pressReload(1))();
  expect([reload.mock.calls.length, dialogTexts.length]).toEqual([1, 0]);

  await act(async () => resetTo('CustAgreement', {}));
  await act(async () => goTo('UserNickName'));
  // The agreement is still open below, so the dialog appears and the number of reloads stays at 1.
  (await pressReload(2))();
  expect([reload.mock.calls.length, dialogTexts.length]).toEqual([1, 1]);

  const requestReload = await pressReload(3);
  // The user leaves the page before the host answers. The late answer must cause neither a reload
  // nor a dialog, so both counts stay at 1.
  await act(async () => goBack());
  requestReload();
  expect([reload.mock.calls.length, dialogTexts.length]).toEqual([1, 1]);
});

/** Starts the app, and waits until it asks for consent. The code of one page fails to load once. */
async function startWithMissingCode() {
  jest.spyOn(console, 'error').mockImplementation();
  const load = jest.fn(async () => ({ UserNickName: () => <Text>昵称</Text> }));
  // Only the first call rejects. The next one returns the page.
  Object.assign(screens, lazyScreens(load.mockRejectedValueOnce(new Error('lost')), { UserNickName: {} }));
  mockPlatform(appStartReplies);
  renderPage(App);
  await screen.findByText('同意并继续');
}

test('when the network is back, a page whose code did not load appears, and everything else reloads as usual', async () => {
  await startWithMissingCode();
  const unsubscribe = startDataReloads();
  await act(async () => resetTo('UserNickName'));
  await screen.findByText('重新加载');
  const onChange = jest.fn();
  msg.on('app:changed', onChange);
  await act(async () => sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: '1' }));
  await screen.findByText('昵称');
  // Retrying the page must not swallow the event: the rest of the app is still told, once, that
  // data may have changed.
  expect(onChange).toHaveBeenCalledTimes(1);
  unsubscribe();
});

/** Opens a page whose code takes the given number of milliseconds to load, in an app that has already started. */
async function openSlowPage(milliseconds: number) {
  const code = { UserNickName: () => <Text>昵称</Text> };
  // `setTimeout` passes its third argument to `resolve`, so the promise yields the page's code.
  const load = () => new Promise<typeof code>((resolve) => setTimeout(resolve, milliseconds, code));
  Object.assign(screens, lazyScreens(load, { UserNickName: {} }));
  mockPlatform(appStartReplies);
  renderPage(App);
  await screen.findByText('同意并继续');
  // Leaving the launch page first means that the slow page opens in a navigator that is already
  // mounted.
  await act(async () => resetTo('CustAgreement', {}));
  // From here on, React decides when it renders, as it does outside of tests.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  addCleanup(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true }));
  // Not wrapped in `act`, so that the callers can watch what appears while the code is loading.
  goTo('UserNickName');
}

// The delay after which the indicator appears must lie between 60 and 400 ms.
test.each([
  [0, false],
  [60, false],
  [400, true],
])(
  'shows a loading indicator only if the code of a page loads slowly (%d ms)',
  async (milliseconds, isIndicatorExpected) => {
    let wasIndicatorShown = false;
    // The observer also notices an indicator that is gone again by the time the page appears,
    // which a single query at the end would miss.
    const observer = new MutationObserver(() => (wasIndicatorShown ||= screen.queryByRole('progressbar') !== null));
    observer.observe(document, { childList: true, subtree: true });
    await openSlowPage(milliseconds);
    await screen.findByText('昵称');
    expect(wasIndicatorShown).toBe(isIndicatorExpected);
    observer.disconnect();
  },
);

test('if a page is covered while its code is loading, it appears when the user comes back', async () => {
  await openSlowPage(700);
  goTo('Setting');
  // 1000 ms is longer than the 700 ms of loading, so the code arrives while the other page covers
  // this one.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  goBack();
  await screen.findByText('昵称');
});

test('reopening a page loads its code if the first attempt has failed', async () => {
  await startWithMissingCode();
  await act(async () => goTo('UserNickName'));
  await screen.findByText('重新加载');
  // Nobody taps the reload button here: closing and reopening the page must be enough to call
  // `load` again.
  await act(async () => goBack());
  await act(async () => goTo('UserNickName'));
  await screen.findByText('昵称');
});

test('a user who accepts a changed agreement can stop waiting for a lost reply, and accept it again', async () => {
  // The app reads this stored session when it starts, so it has to be written before rendering.
  for (const [name, value] of Object.entries({
    [cache.START_APP_COUNT]: 2,
    [cache.TOKEN_ID]: 'T',
    [cache.ROLE]: 'qyyh',
  }))
    await AsyncStorage.setItem(name, value);
  await AsyncStorage.setItem(cache.USER_INFO, { userId: 'U1' });
  const { changes, requests } = mockPlatform({
    ...appStartReplies,
    ...driverSessionReplies,
    [paths.file.checkVersionStrongUpdateByCode]: { data: { isStrongUpdate: true, agreementVO: { title: '注册协议' } } },
    // This promise never settles, like a request whose reply is lost.
    [paths.user.addUserDeal]: () => new Promise(() => {}),
  });
  renderPage(App);
  const button = await screen.findByText('同意协议');
  // The fake clock starts only after the button has appeared. It lets the ten seconds of waiting
  // below pass at once.
  jest.useFakeTimers();
  const advanceTime = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  await advanceTime(1000);
  await act(async () => void fireEvent.click(button));
  await advanceTime(10_000);
  fireEvent.click(screen.getByText('离开'));
  await advanceTime(1000);
  fireEvent.click(screen.getByText('离开'));
  await advanceTime(1000);
  fireEvent.click(screen.getByText('同意协议'));
  await advanceTime(100);
  // The second request proves that the button works again after the user has stopped waiting for
  // the first.
  expect(requests.filter(([path]) => path === paths.user.addUserDeal)).toHaveLength(2);
  expect(changes).toEqual([]);
});
