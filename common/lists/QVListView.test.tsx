/*
 * Runs the list against a mocked platform and checks both the requests it sends and the texts the
 * user sees. Each test registers a handler for the same path, renders a page and waits for a text,
 * because rows appear only after the mocked reply has been processed. The handlers read variables
 * of their test at each request, so a test changes the next reply by reassigning a variable and
 * then triggers a reload. Clicks cover the search fields and the retry button, while the list's
 * handle covers reloads from code.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { createRef, useRef, useState } from 'react';

import { Button, type ListHandle, QVListView, Text } from '@/common';
import { mockPlatform, renderPage } from '@/test';

const path = 'trucks';
type Truck = { id: string; carNo: string };
/**
 * Shared by the tests that render `Trucks` and not emptied between them, so the exact comparison
 * in the first test relies on nothing having been loaded before it.
 */
const reportedRowLists: unknown[] = [];

function Trucks() {
  const [state, setState] = useState('1');
  const [, rerender] = useState(0);
  const listRef = useRef<ListHandle>(null);
  return (
    <>
      <Button.Submit text="空闲" onClick={() => setState('2')} />
      <Button.Submit text="重画" onClick={() => rerender((count) => count + 1)} />
      <Button.Submit text="重载" onClick={() => listRef.current?._init()} />
      <QVListView
        ref={listRef}
        url={path}
        methods="POST"
        params={{ state }}
        dataPropsName="data.list"
        renderRow={(truck: Truck) => <Text>{truck.carNo}</Text>}
        renderEmpty={() => <Text>暂无车辆</Text>}
        onDataReached={() => reportedRowLists.push(listRef.current?.state.dataSource)}
      />
    </>
  );
}

test('reloads when a field of params changes, but not when params is a new object with the same values', async () => {
  const truck = { id: '1', carNo: '京A12345' };
  const { requests } = mockPlatform({ [path]: ({ state }) => ({ data: { list: state === '1' ? [truck] : [] } }) });
  renderPage(Trucks);
  await screen.findByText('京A12345');
  // One entry with one row shows that the callback ran once, and that the handle already returned
  // the new rows at that moment.
  expect(reportedRowLists).toEqual([[truck]]);
  expect(screen.getByText('没有更多了')).toBeTruthy();

  // If this re-render caused a request, the list of states checked below would contain a second
  // '1'.
  fireEvent.click(screen.getByText('重画'));
  fireEvent.click(screen.getByText('空闲'));
  // The old rows disappear at once, not when the reply arrives.
  await waitFor(() => expect(screen.queryByText('京A12345')).toBeNull());
  await screen.findByText('暂无车辆');

  fireEvent.click(screen.getByText('重载'));
  await waitFor(() => expect(requests.map(([, params]) => params.state)).toEqual(['1', '2', '2']));
  // The wait above ends once the request is recorded, so this lets its reply update the list
  // inside `act`.
  await act(async () => {});
});

test('explains why the list is empty if there is no network, and offers to retry', async () => {
  let reply: object | Error = new Error('timeout of 100000ms exceeded');
  mockPlatform({ [path]: () => reply });
  const { toasts } = renderPage(Trucks);
  await screen.findByText('重新加载');
  reply = { data: { list: [{ id: '1', carNo: '京B00001' }] } };
  fireEvent.click(screen.getByText('重新加载'));
  await screen.findByText('京B00001');
  expect(toasts[0]).toBe('接口请求超时，请刷新页面重试！');
});

test.each([
  ['retries automatically up to two times if no reply arrives', 2, '京C00001'],
  ['shows a retry button if the second retry gets no reply either', Infinity, '重新加载'],
])('%s', async (_, failureCount, text) => {
  jest.useFakeTimers();
  const list = [{ id: '1', carNo: '京C00001' }];
  // With 2, the checks see 2, 1 and 0, so the third request succeeds. `Infinity` stays the same
  // when decremented, so each request fails.
  let remainingFailures = failureCount;
  const { requests } = mockPlatform({
    [path]: () => (remainingFailures-- > 0 ? new Error('Network Error') : { data: { list } }),
  });
  renderPage(Trucks);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  screen.getByText(text);
  expect(requests).toHaveLength(3);
  jest.useRealTimers();
});

test('reports a record that cannot be rendered, and shows an error in its row until the record is reloaded', async () => {
  const reportError = jest.spyOn(globalThis, 'reportError').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  // While this is null, `renderRow` throws for the second record, and the first one must still
  // appear.
  let driver: object | null = null;
  mockPlatform({
    [path]: () => ({
      data: [
        { id: '1', driver: { name: '老李' } },
        { id: '2', driver },
      ],
    }),
  });
  const listRef = createRef<ListHandle>();
  renderPage(() => (
    <QVListView
      ref={listRef}
      url={path}
      dataPropsName="data"
      renderRow={(truck: { driver: { name: string } }) => <Text>{truck.driver.name}</Text>}
    />
  ));
  await screen.findByText('老李');
  expect(screen.getByText('该条记录无法显示')).toBeTruthy();
  expect(reportError).toHaveBeenCalled();

  driver = { name: '老王' };
  act(() => listRef.current?._init());
  await screen.findByText('老王');
  expect(screen.queryByText('该条记录无法显示')).toBeNull();
  jest.restoreAllMocks();
});
