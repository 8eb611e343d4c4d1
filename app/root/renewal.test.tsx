/*
 * Runs the navigator with three replaced screens against a fake platform, and checks when a page
 * asks for its data again. `openForm` opens the list and then the form on top of it. The tests
 * change the platform's answers through the shared `now` object, move between the pages, and look
 * at the texts on screen or count the requests in `asked`. The clock is fake, so nothing that
 * waits for a timer happens until `pass` moves it on.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, msg } from '@/app/navigation';
import { Button, Loaded, QVListView, Text, useServerData } from '@/common';
import { platform, show } from '@/test';

import { Navigator } from './Navigator';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

const records = 'agency/records';
const record = 'user-app-api/api/v1/getUserInfo';
const write = 'supply-app-api/api/v1/acceptWaybill';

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
  const answer = useServerData(() => api.user.getUserInfo<{ balance: number }>());
  return (
    <View>
      <Loaded answer={answer}>{({ balance }) => <Text>{`余额 ${balance}`}</Text>}</Loaded>
      <Button.Submit text="转出" onClick={() => api.supply.acceptWaybill({})} />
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

/** A form that shows a balance, above a list. */
async function openForm() {
  jest.useFakeTimers();
  // The handlers read this object at each request, so a test can change later answers by assigning
  // to it. While `trouble` is set, it replaces the answer to both reads, but the write ignores it.
  const now = { balance: 100, rows: ['一', '二'], trouble: undefined as object | undefined };
  const { asked } = platform({
    [record]: () => now.trouble ?? { data: { balance: now.balance } },
    [records]: () => now.trouble ?? { data: now.rows.map((name) => ({ name })) },
    // The write takes effect although its answer is an error: the balance drops from 100 to 40 and
    // a row is added. The app can only find out by asking again.
    [write]: () => {
      Object.assign(now, { balance: 40, rows: ['新', '一', '二'] });
      return lost;
    },
  });
  show(App);
  await act(async () => goTo('Setting'));
  await pass();
  await act(async () => goTo('UserInfo'));
  await pass();
  return { now, asked };
}

test('after a lost reply the form in front shows at once what the platform knows, and the list below when it is back', async () => {
  const { asked } = await openForm();
  await tap('转出');
  await pass();
  expect(screen.getByText('余额 40')).toBeTruthy();
  const listAsks = () => asked.filter(([path]) => path === records).length;
  // The one request dates from opening the list. While the form covers it, the list does not ask.
  expect(listAsks()).toBe(1);

  await act(async () => goBack());
  await pass();
  expect(listAsks()).toBe(2);
  expect(screen.getByText('新')).toBeTruthy();
});

test('a glance at another page asks nothing anew, a longer stay does', async () => {
  const { now, asked } = await openForm();
  await act(async () => goBack());
  await pass();
  const before = asked.length;
  await act(async () => goTo('UserInfo'));
  await pass(6000);
  now.rows = ['别人的', '一'];
  await act(async () => goBack());
  await pass();
  expect(screen.getByText('别人的')).toBeTruthy();
  expect(asked.length).toBe(before + 2);
});

test('a page that cannot be renewed keeps what it shows and says why, until it can', async () => {
  const { now } = await openForm();
  now.trouble = lost;
  await tap('转出');
  await pass();
  // The platform already holds 40, but reads fail as well, so the last balance that arrived stays.
  expect(screen.getByText('余额 100')).toBeTruthy();
  expect(screen.getByText('网络不佳，内容可能不是最新')).toBeTruthy();

  // His company has removed him meanwhile.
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
