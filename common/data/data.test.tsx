/*
 * Checks the path of data between the platform, the phone's storage and the page. `mockPlatform`
 * sets the reply for each request path, and the tests then look at what the page shows and which
 * toasts `renderPage` has collected. A refusal is a reply with `success: false`, while an `Error`
 * stands for a request that gets no reply.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { api } from '@/app/api';
import { runInBackground } from '@/app/navigation';
import { fetchGet } from '@/app/request';
import { AsyncStorage } from '@/app/storage';
import { Button, getRecentItemsStorage, Loaded, showResult, Text, useServerData } from '@/common';
import { mockPlatform, paths, renderPage } from '@/test';

// The list goes from A to B A, then A B, because the repeated plate moves to the top. C makes it C
// A B, and the limit of 2 drops B.
test('keeps the recent items of each owner separately, newest first and without duplicates', async () => {
  const recentPlates = getRecentItemsStorage<string>('plates', { ownerIds: ['u1', 'e1'], limit: 2 });
  await getRecentItemsStorage<string>('plates', { ownerIds: ['u2', 'e1'] }).add('京Z');
  // Each `add` must finish before the next one starts, because it reads the whole entry and writes
  // it back. Parallel calls would overwrite each other's items.
  for (const plate of ['京A', '京B', '京A', '京C']) await recentPlates.add(plate);
  expect(await recentPlates.list()).toEqual(['京C', '京A']);
  // Both owners share one entry, nested by user id and then company id, so adding for one must
  // keep the other's branch.
  expect(await AsyncStorage.getItem('plates')).toEqual({ u1: { e1: ['京C', '京A'] }, u2: { e1: ['京Z'] } });
});

test('ignores a late reply for a record that is no longer shown, and shows the reason if the platform refuses', async () => {
  // Keeps each request open until the test answers it, so that the replies can arrive in a
  // different order than the requests.
  const replyResolvers: Record<string, (reply: object) => void> = {};
  const path = paths.supply.unitList;
  mockPlatform({ [path]: ({ id }) => new Promise((resolve) => (replyResolvers[String(id)] = resolve)) });
  function Detail() {
    const [id, setId] = useState('1');
    const { data, loading, failed } = useServerData(fetchGet<string>, path, { id });
    return (
      <>
        <Text>{loading ? '加载中' : failed ? '失败' : data}</Text>
        <Button.Submit text="下一个" onClick={() => setId(String(Number(id) + 1))} />
      </>
    );
  }
  const { toasts } = renderPage(Detail);
  // The resolver exists only once the request has reached the mock. Calling it earlier would
  // throw.
  await waitFor(() => expect(replyResolvers[1]).toBeTruthy());
  fireEvent.click(screen.getByText('下一个'));
  await waitFor(() => expect(replyResolvers[2]).toBeTruthy());
  replyResolvers[2]({ data: '第二' });
  await screen.findByText('第二');
  // The reply for record 1 arrives while record 2 is shown, so it must not replace it.
  replyResolvers[1]({ data: '第一' });
  fireEvent.click(screen.getByText('下一个'));
  await waitFor(() => expect(replyResolvers[3]).toBeTruthy());
  expect(screen.queryByText('第一')).toBeNull();
  replyResolvers[3]({ success: false, msg: '单据已删除' });
  await screen.findByText('失败');
  expect(toasts).toEqual(['单据已删除']);
});

test.each([
  ['the reason if the platform refuses the request', { success: false, msg: '单据已删除' }, '单据已删除'],
  ['a hint to check the network if no reply arrives', new Error('Network Error'), '加载失败，请检查网络后重试'],
])('the `Loaded` component shows %s', async (_, reply, text) => {
  mockPlatform({ [paths.supply.unitList]: reply });
  renderPage(() => <Loaded result={useServerData(api.supply.unitList)}>{() => null}</Loaded>);
  await screen.findByText(text);
});

// The empty toast list matters as much as the dialog: the same message must not appear twice.
test('reports an expired session in the dialog that leads to the login, not in a toast on top of it', async () => {
  mockPlatform({ [paths.supply.unitList]: { success: false, code: 401, msg: '登录已失效' } });
  const { toasts } = renderPage(() => <Loaded result={useServerData(api.supply.unitList)}>{() => null}</Loaded>);
  await screen.findByText('异常警告');
  await screen.findByText('登录已失效');
  expect(toasts).toEqual([]);
});

// The empty reply in the first row counts as a success, so the given text is shown. In the second
// row, the platform's own message takes its place.
test.each([
  [{}, '删除成功'],
  [{ success: false, msg: '无权限' }, '无权限'],
])('shows the result of a change (%j) in a toast: %s', async (mockReply, text) => {
  mockPlatform({ [paths.supply.deleteCustCar]: mockReply });
  const { toasts } = renderPage(() => null);
  const reply = await api.supply.deleteCustCar({ carNo: '京A', enterpriseId: 'E1' });
  act(() => showResult(reply, '删除成功'));
  expect(toasts).toEqual([text]);
});

// The first request succeeds, so the second one starts only after an `await`. The toast must still
// be suppressed then.
test('a background task shows no toast if one of its requests gets no reply, even if that is not its first request', async () => {
  mockPlatform({ [paths.supply.unitList]: { data: [] }, [paths.supply.getCarNew]: new Error('Network Error') });
  const { toasts } = renderPage(() => null);
  const load = async () => {
    await api.supply.unitList();
    return api.supply.getCarNew();
  };
  expect(await runInBackground(load)).toMatchObject({ success: false });
  expect(toasts).toEqual([]);
  // The same requests outside `runInBackground` do show a toast, which proves that the background
  // run suppressed it and that this has ended.
  await act(load);
  expect(toasts).toHaveLength(1);
});
