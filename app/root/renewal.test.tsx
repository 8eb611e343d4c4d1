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
    pageSize={1}
    renderRow={({ name }) => <Text>{name}</Text>}
  />
);
screens.UserInfo = () => {
  const answer = useServerData(() => api.user.getUserInfo<{ balance: number }>());
  return (
    <View>
      <Loaded answer={answer}>{({ balance }) => <Text>{`余额 ${balance}`}</Text>}</Loaded>
      <Button.Submit text="转出" onClick={() => api.supply.acceptWaybill({})} />
    </View>
  );
};

function App() {
  useRouterEvents();
  return <Navigator />;
}
const pass = (milliseconds = 100) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const lost = new Error('Network Error');

/** A form that shows a balance, above a list of two loaded pages. */
async function openForm() {
  jest.useFakeTimers();
  const now = { balance: 100, rows: ['一', '二'], isDown: false };
  const { asked } = platform({
    [record]: () => (now.isDown ? lost : { data: { balance: now.balance } }),
    [records]: ({ pageNo }) =>
      now.isDown ? lost : { data: now.rows.slice(Number(pageNo) - 1, Number(pageNo)).map((name) => ({ name })) },
    [write]: () => {
      Object.assign(now, { balance: 40, rows: ['新', '一', '二'] });
      return lost;
    },
  });
  show(App);
  await act(async () => goTo('Setting'));
  await pass();
  await tap('加载更多');
  await pass();
  await act(async () => goTo('UserInfo'));
  await pass();
  return { now, asked };
}
