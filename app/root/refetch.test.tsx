import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, msg, useOnFocus, withPageLock } from '@/app/navigation';
import { reportChange } from '@/app/request';
import { Button, Loaded, QVListView, Text, useServerData } from '@/common';
import { PageLock } from '@/common/page/PageLock';
import { mockPlatform, paths, renderPage } from '@/test';

import { Navigator } from './Navigator';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

const records = 'agency/records';
const record = paths.user.getUserInfo;
const write = paths.supply.acceptWaybill;

screens.Welcome = () => <Text>首页</Text>;
screens.Setting = () => (
  <QVListView<{ name: string }>
    url={records}
    methods="GET"
    dataPropsName="data"
    renderRow={({ name }) => <Text>{name}</Text>}
  />
);
function Form() {
  const answer = useServerData(async () => {
    // Simulate another request before this one.
    await null;
    return api.user.getUserInfo<{ balance: number }>();
  });
  return (
    <View>
      <Loaded result={answer}>{({ balance }) => <Text>{`余额 ${balance}`}</Text>}</Loaded>
      <Button.Submit text="转出" onClick={() => api.supply.acceptWaybill({})} />
      <Button.Submit text="转出并返回" onClick={() => api.supply.acceptWaybill({}).then(goBack)} />
    </View>
  );
}
screens.UserInfo = Form;

function App() {
  useRouterEvents();
  return <Navigator />;
}
const pass = (milliseconds = 100) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const lost = new Error('Network Error');

/** Opens a form that shows a balance, on top of a list. */
async function openForm() {
  jest.useFakeTimers();
  const now = { balance: 100, rows: ['一', '二'], trouble: undefined as object | undefined, delay: 0 };
  const reply = async (data: object) => {
    if (now.delay) await new Promise((resolve) => setTimeout(resolve, now.delay));
    return now.trouble ?? { data };
  };
  const { requests } = mockPlatform({
    [record]: () => reply({ balance: now.balance }),
    [records]: () => reply(now.rows.map((name) => ({ name }))),
    [write]: () => {
      Object.assign(now, { balance: 40, rows: ['新', '一', '二'] });
      return lost;
    },
  });
  renderPage(App);
  await act(async () => goTo('Setting'));
  await pass();
  await act(async () => goTo('UserInfo'));
  await pass();
  return { now, requests };
}

test('after a lost reply, the focused form reloads immediately, and the list below it reloads when the user goes back', async () => {
  const { requests } = await openForm();
  await tap('转出');
  await pass();
  expect(screen.getByText('余额 40')).toBeTruthy();
  const listAsks = () => requests.filter(([path]) => path === records).length;
  expect(listAsks()).toBe(1);

  await act(async () => goBack());
  await pass();
  expect(listAsks()).toBe(2);
  expect(screen.getByText('新')).toBeTruthy();
});

test('if the reload after a change gets no reply at first, the page stays locked until it succeeds', async () => {
  const { now } = await openForm();
  now.delay = 1000;
  now.trouble = lost;
  await tap('转出');
  await pass(1000);
  now.trouble = undefined;
  await pass(900);
  expect(isHeld()).toBe(true);
  await pass(200);
  expect(screen.getByText('余额 40')).toBeTruthy();
  expect(isHeld()).toBe(false);
});

test.each([
  ['a short visit to another page causes no reload', 0, 0, 0],
  ['a longer visit to another page causes a reload', 0, 6000, 1],
  ['a short visit to another page causes a reload if the list is outdated by then', 6000, 0, 1],
])('%s', async (_, before, away, questions) => {
  const { now, requests } = await openForm();
  await act(async () => goBack());
  await pass(before);
  await act(async () => goTo('UserInfo'));
  await pass(away);
  now.rows = ['别人的', '一'];
  requests.length = 0;
  await act(async () => goBack());
  await pass();
  expect(requests).toHaveLength(questions);
  expect(screen.queryAllByText('别人的')).toHaveLength(questions);
});

test("a page that can't reload keeps its content and shows the reason until a reload succeeds", async () => {
  const { now } = await openForm();
  now.trouble = lost;
  await tap('转出');
  await pass();
  expect(screen.getByText('余额 100')).toBeTruthy();
  expect(screen.getByText('网络不佳，内容可能不是最新')).toBeTruthy();

  // The company has removed the user in the meantime.
  now.trouble = { success: false, msg: '无权查看' };
  await act(async () => msg.emit('app:changed'));
  await pass();
  expect(screen.queryByText('网络不佳，内容可能不是最新')).toBeNull();
  expect(screen.getByText('无权查看')).toBeTruthy();

  now.trouble = undefined;
  await act(async () => msg.emit('app:changed'));
  await pass();
  expect(screen.getByText('余额 40')).toBeTruthy();
  expect(screen.queryByText('刷新')).toBeNull();
});

const isHeld = () => screen.queryByLabelText('正在处理') !== null;

test.each([
  ['a change on the same page', '转出', '余额 40'],
  ['a change on the previous page, to which the app returns', '转出并返回', '新'],
])(
  'after a tap, the page stays locked until the change is visible, but only for a few seconds: %s',
  async (_, key, text) => {
    const { now } = await openForm();
    now.delay = 1000;
    await tap(key);
    await pass(900);
    expect([isHeld(), screen.queryByText(text)]).toEqual([true, null]);
    await pass(200);
    expect(isHeld()).toBe(false);
    expect(screen.getByText(text)).toBeTruthy();

    now.delay = 10_000;
    await act(async () => goTo('UserInfo'));
    await pass(10_100);
    await tap(key);
    await pass(2900);
    expect(isHeld()).toBe(true);
    await pass(200);
    expect(isHeld()).toBe(false);
  },
);

test('a reload without a tap, or long after one, does not lock the page', async () => {
  const { now } = await openForm();
  await tap('转出');
  await pass(2000);
  now.delay = 1000;
  await act(async () => goBack());
  await pass();
  expect(isHeld()).toBe(false);
  await pass(1000);
  await act(async () => reportChange());
  await pass();
  expect(isHeld()).toBe(false);
  await pass(1000);
});

test('if a task is cancelled, neither another task that waits for it nor a reload reports an error', async () => {
  await openForm();
  let cancel = () => {};
  const stop = msg.listen({ 'app:hold': ({ controller }) => (cancel = () => controller.abort()) });
  const task = withPageLock(() => new Promise(() => {}));
  stop();
  void withPageLock(() => task);
  await pass();
  msg.emit('app:changed');
  await act(async () => msg.emit('app:renewing', task));
  cancel();
  await pass(); // Jest fails a test that leaves a rejection unhandled
  expect(isHeld()).toBe(false);
});

test("if Android recreates the app's window while the photo library is open, the task that waits for it no longer locks any page", async () => {
  await openForm();
  void withPageLock(() => new Promise(() => {}));
  await pass();
  cleanup();
  renderPage(() => <PageLock />); // the app is back at its launch page, which has no navigator
  cleanup();
  const { now } = await openForm();
  now.delay = 1000;
  await act(async () => reportChange());
  await pass();
  expect(isHeld()).toBe(false);
  await pass(1000);
});

/** A page that loads its data itself. */
function Home() {
  const [balance, setBalance] = useState<number>();
  async function load() {
    const reply = await api.user.getUserInfo<{ balance: number }>();
    if (reply.success) setBalance(reply.data?.balance);
  }
  useOnFocus(load);
  return <Button.Submit text={balance ? `余额 ${balance}` : '重新加载'} onClick={load} />;
}
screens.UserFeedback = Home;

test.each(['Setting', 'UserInfo', 'UserFeedback'] as const)(
  'after the user has left the certification page, only a tap opens it again (from %s)',
  async (page) => {
    screens.CertiProgressGlobal = () => <Text>请先完成认证</Text>;
    const { now } = await openForm();
    await act(async () => goTo('Welcome'));
    now.trouble = { success: false, code: 1001, msg: '未认证' };
    await act(async () => goTo(page));
    await pass();
    screen.getByText('请先完成认证');
    await act(async () => goBack());
    await pass(1000);
    expect(screen.queryByText('请先完成认证')).toBeNull();
    await tap('重新加载');
    await pass();
    screen.getByText('请先完成认证');
  },
);
