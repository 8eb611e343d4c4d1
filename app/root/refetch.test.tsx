/*
 * Tests when pages load their data again: after a change, after a lost reply, on return to a page
 * and on a general change event. It also checks how long a reload keeps the page locked.
 * `openForm` puts a form with a balance on a list and returns the mutable `platform` object,
 * through which a test sets data, failures and delays. A change on the platform sets the balance
 * from 100 to 40 and adds the row 新, so these values reveal which content has been reloaded.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, msg, useOnFocus, withPageLock } from '@/app/navigation';
import { createLostReply, fetchGet, markDataOutdated } from '@/app/request';
import { Button, Loaded, QVListView, Text, useServerData } from '@/common';
import { PageLock } from '@/common/page/PageLock';
import { mockPlatform, paths, renderPage } from '@/test';

import { Navigator } from './Navigator';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

const recordsPath = 'agency/records';
const userPath = paths.user.getUserInfo;
const changePath = paths.supply.acceptWaybill;
const loadBalance = () => fetchGet<{ balance: number }>(userPath).catch(createLostReply);

screens.Welcome = () => <Text>首页</Text>;
screens.Setting = () => (
  <QVListView<{ name: string }>
    url={recordsPath}
    methods="GET"
    dataPropsName="data"
    renderRow={({ name }) => <Text>{name}</Text>}
  />
);
function Form() {
  const result = useServerData(async () => {
    // Simulate another request before this one.
    await null;
    return loadBalance();
  });
  return (
    <View>
      <Loaded result={result}>{({ balance }) => <Text>{`余额 ${balance}`}</Text>}</Loaded>
      <Button.Submit text="转出" onClick={() => api.supply.acceptWaybill({ transportId: 'W1' })} />
      <Button.Submit text="转出并返回" onClick={() => api.supply.acceptWaybill({ transportId: 'W1' }).then(goBack)} />
    </View>
  );
}
screens.UserInfo = Form;

function App() {
  useRouterEvents();
  return <Navigator />;
}
const advanceTime = (milliseconds = 100) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const networkError = new Error('Network Error');

/** Opens a form that shows a balance, on top of a list. */
async function openForm() {
  jest.useFakeTimers();
  const platform = { balance: 100, rows: ['一', '二'], failure: undefined as object | undefined, delayMs: 0 };
  const createReply = async (data: object) => {
    if (platform.delayMs) await new Promise((resolve) => setTimeout(resolve, platform.delayMs));
    // `failure` is read after the delay, so a test can still alter the outcome of a waiting
    // request. The data, by contrast, was fixed when the request came in.
    return platform.failure ?? { data };
  };
  const { requests } = mockPlatform({
    [userPath]: () => createReply({ balance: platform.balance }),
    [recordsPath]: () => createReply(platform.rows.map((name) => ({ name }))),
    // The change takes effect, but its reply is lost, so the app can learn the outcome only by
    // loading the data again.
    [changePath]: () => {
      Object.assign(platform, { balance: 40, rows: ['新', '一', '二'] });
      return networkError;
    },
  });
  renderPage(App);
  await act(async () => goTo('Setting'));
  await advanceTime();
  await act(async () => goTo('UserInfo'));
  await advanceTime();
  return { platform, requests };
}

test('after a lost reply, the focused form reloads immediately, and the list below it reloads when the user goes back', async () => {
  const { requests } = await openForm();
  await tap('转出');
  await advanceTime();
  expect(screen.getByText('余额 40')).toBeTruthy();
  const countListRequests = () => requests.filter(([path]) => path === recordsPath).length;
  // The single request is the one from opening the list. While covered, the list must not reload.
  expect(countListRequests()).toBe(1);

  await act(async () => goBack());
  await advanceTime();
  expect(countListRequests()).toBe(2);
  expect(screen.getByText('新')).toBeTruthy();
});

test('if the reload after a change gets no reply at first, the page stays locked until it succeeds', async () => {
  const { platform } = await openForm();
  platform.delayMs = 1000;
  platform.failure = networkError;
  await tap('转出');
  await advanceTime(1000);
  // The first reload has just failed. The next attempt takes another 1000 ms, so the page is still
  // locked after 900 and shows the balance within 1100.
  platform.failure = undefined;
  await advanceTime(900);
  expect(isLocked()).toBe(true);
  await advanceTime(200);
  expect(screen.getByText('余额 40')).toBeTruthy();
  expect(isLocked()).toBe(false);
});

test.each([
  ['a short visit to another page causes no reload', 0, 0, 0],
  ['a longer visit to another page causes a reload', 0, 6000, 1],
  ['a short visit to another page causes a reload if the list is outdated by then', 6000, 0, 1],
])('%s', async (_, waitMs, awayMs, expectedReloadCount) => {
  const { platform, requests } = await openForm();
  await act(async () => goBack());
  await advanceTime(waitMs);
  await act(async () => goTo('UserInfo'));
  await advanceTime(awayMs);
  // The rows change just before the return, and the log is emptied, so 别人的 can appear only through
  // a reload caused by going back.
  platform.rows = ['别人的', '一'];
  requests.length = 0;
  await act(async () => goBack());
  await advanceTime();
  expect(requests).toHaveLength(expectedReloadCount);
  expect(screen.queryAllByText('别人的')).toHaveLength(expectedReloadCount);
});

test("a page that can't reload keeps its content and shows the reason until a reload succeeds", async () => {
  const { platform } = await openForm();
  platform.failure = networkError;
  await tap('转出');
  await advanceTime();
  // The platform already holds 40, but no reload has succeeded, so the old 100 stays visible
  // beside the warning.
  expect(screen.getByText('余额 100')).toBeTruthy();
  expect(screen.getByText('网络不佳，内容可能不是最新')).toBeTruthy();

  // The company has removed the user in the meantime.
  platform.failure = { success: false, msg: '无权查看' };
  await act(async () => msg.emit('app:changed'));
  await advanceTime();
  expect(screen.queryByText('网络不佳，内容可能不是最新')).toBeNull();
  // A refusal is a real answer, so its message takes the place of the network warning.
  expect(screen.getByText('无权查看')).toBeTruthy();

  platform.failure = undefined;
  await act(async () => msg.emit('app:changed'));
  await advanceTime();
  expect(screen.getByText('余额 40')).toBeTruthy();
  expect(screen.queryByText('刷新')).toBeNull();
});

/**
 * Tests further up use this constant too, which works because their bodies run after the whole
 * module has been evaluated.
 */
const isLocked = () => screen.queryByLabelText('正在处理') !== null;

test.each([
  ['a change on the same page', '转出', '余额 40'],
  ['a change on the previous page, to which the app returns', '转出并返回', '新'],
])(
  'after a tap, the page stays locked until the change is visible, but only for a few seconds: %s',
  async (_, buttonText, text) => {
    const { platform } = await openForm();
    platform.delayMs = 1000;
    await tap(buttonText);
    await advanceTime(900);
    // The reload takes 1000 ms, so at 900 the page is locked and the new content is missing. At
    // 1100 both have changed.
    expect([isLocked(), screen.queryByText(text)]).toEqual([true, null]);
    await advanceTime(200);
    expect(isLocked()).toBe(false);
    expect(screen.getByText(text)).toBeTruthy();

    platform.delayMs = 10_000;
    // In the second case the form has closed, so it is opened again. The wait that follows covers
    // the ten seconds that its balance now takes to load.
    await act(async () => goTo('UserInfo'));
    await advanceTime(10_100);
    await tap(buttonText);
    // The reload would take ten seconds, but the lock gives up after about three: it is still
    // there at 2900 ms and gone at 3100.
    await advanceTime(2900);
    expect(isLocked()).toBe(true);
    await advanceTime(200);
    expect(isLocked()).toBe(false);
  },
);

test('a reload without a tap, or long after one, does not lock the page', async () => {
  const { platform } = await openForm();
  await tap('转出');
  // This puts the tap two seconds in the past, so the list's reload after `goBack` no longer
  // counts as its result.
  await advanceTime(2000);
  platform.delayMs = 1000;
  await act(async () => goBack());
  await advanceTime();
  expect(isLocked()).toBe(false);
  await advanceTime(1000);
  await act(async () => markDataOutdated());
  await advanceTime();
  expect(isLocked()).toBe(false);
  // Lets the last slow reload finish before the test ends.
  await advanceTime(1000);
});

test('if a task is cancelled, neither another task that waits for it nor a reload reports an error', async () => {
  await openForm();
  let cancel = () => {};
  const unsubscribe = msg.listen({ 'app:taskStarted': ({ controller }) => (cancel = () => controller.abort()) });
  const taskPromise = withPageLock(() => new Promise(() => {}));
  // The listener is removed before the second task starts. Otherwise that task's controller would
  // replace the first one in `cancel`.
  unsubscribe();
  void withPageLock(() => taskPromise);
  await advanceTime();
  msg.emit('app:changed');
  // Announces the first task's promise as a reload, so cancelling it rejects something that both a
  // task and the reload logic are waiting for.
  await act(async () => msg.emit('app:reloading', taskPromise));
  cancel();
  await advanceTime(); // Jest fails a test that leaves a rejection unhandled
  expect(isLocked()).toBe(false);
});

test("if Android recreates the app's window while the photo library is open, the task that waits for it no longer locks any page", async () => {
  await openForm();
  // This task never finishes, so nothing but the loss of the window can end its hold on the page.
  void withPageLock(() => new Promise(() => {}));
  await advanceTime();
  cleanup();
  renderPage(() => <PageLock />); // the app is back at its launch page, which has no navigator
  cleanup();
  const { platform } = await openForm();
  platform.delayMs = 1000;
  // The new form reloads slowly while the lock is checked. Neither this reload nor the old task
  // may lock it.
  await act(async () => markDataOutdated());
  await advanceTime();
  expect(isLocked()).toBe(false);
  await advanceTime(1000);
});

/**
 * Loads its own data on focus instead of using `useServerData`, and runs the same function on a
 * tap. That makes the tap the only difference between the two loads. After a refusal the button
 * keeps the text 重新加载.
 */
function SelfLoadingPage() {
  const [balance, setBalance] = useState<number>();
  async function load() {
    const reply = await loadBalance();
    if (reply.success) setBalance(reply.data?.balance);
  }
  useOnFocus(load);
  return <Button.Submit text={balance ? `余额 ${balance}` : '重新加载'} onClick={load} />;
}
screens.UserFeedback = SelfLoadingPage;

test.each(['Setting', 'UserInfo', 'UserFeedback'] as const)(
  'after the user has left the certification page, only a tap opens it again (from %s)',
  async (page) => {
    screens.CertiProgressGlobal = () => <Text>请先完成认证</Text>;
    const { platform } = await openForm();
    await act(async () => goTo('Welcome'));
    platform.failure = { success: false, code: 1001, msg: '未认证' };
    await act(async () => goTo(page));
    await advanceTime();
    screen.getByText('请先完成认证');
    // Going back focuses the page while the platform still refuses. If that opened the
    // certification page again, the user could never get away from it.
    await act(async () => goBack());
    await advanceTime(1000);
    expect(screen.queryByText('请先完成认证')).toBeNull();
    await tap('重新加载');
    await advanceTime();
    screen.getByText('请先完成认证');
  },
);
