/*
 * Tests the list of published sources through what a user taps and reads, against simulated
 * platform replies. `mockPlatform` answers requests by path and records them, and `renderPage`
 * mounts the page and collects its toasts and navigations. Replies given as functions are
 * evaluated for each request, so a test can change a source halfway and check that the page
 * notices. Two situations recur: the number of signed-up vehicles has changed since the list was
 * loaded, or the platform refuses to tell it.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingMyPublishEnt } from './SupplySharingMyPublishEnt';

const listPath = paths.supply.pageMineAndEnterpriseWaybillSource;
const row = { startAddress: '昆明市', endAddress: '大理市', carQuota: 10, pricingType: 2 };

// The store is shared by all tests in this file, so the token and the company are set again before
// each one.
beforeEach(() => {
  store.userStore.tokenId = 'token';
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E2', list: [{ name: '云岭建材' }] });
});

test('asks for confirmation before cancelling a source, says what happens to the vehicles, and then updates the list', async () => {
  const sources = [
    { ...row, id: '1', status: { code: 4, name: '进行中' }, carQuotaSur: 3 },
    { ...row, id: '2', status: { code: 0, name: '待发布' }, reason: '运价过低', carQuotaSur: 0 },
  ];
  const { requests } = mockPlatform({
    [paths.supply.getStatisticsLogisticsHome]: { data: {} },
    // Reads `sources` anew for each request, so a source removed by the cancellation below is
    // missing from the next list.
    [listPath]: () => ({ data: { list: sources, total: sources.length } }),
    [paths.supply.getAllCarAndSurplusNums]: ({ id }) => ({ data: { carQuotaSign: id === '1' ? 4 : 0 } }),
    [paths.supply.cancellationOfOrderSource]: ({ id }) => {
      sources.splice(
        sources.findIndex((source) => source.id === id),
        1,
      );
      return { data: null };
    },
  });
  renderPage(SupplySharingMyPublishEnt);

  fireEvent.click(await screen.findByText('待发布'));
  fireEvent.click(await screen.findByText('确定'));
  // Tapping the status opened a dialog with the reason for the rejection, and "确定" must have
  // closed it. Otherwise the later taps on "确定" could hit the wrong dialog.
  expect(screen.queryByText('运价过低')).toBeNull();

  // This button belongs to source 2, which has no vehicles. Source 1 has some, so its button reads
  // "终止发布" instead.
  fireEvent.click(screen.getByText('取消货源'));
  await screen.findByText('您是否要取消该货源？');
  fireEvent.click(screen.getByText('取消'));
  // A fourth vehicle has signed up since the list was loaded.
  fireEvent.click(screen.getByText('终止发布'));
  // The dialog must say 4, the fresh count, and not 3, the `carQuotaSur` that came with the list.
  await screen.findByText('该货源已有4辆车报名，您是否要终止该货源发布(不影响已报名车辆)?');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(screen.queryByText('终止发布')).toBeNull());
  // Exactly one request, for source 1: dismissing the dialog of source 2 must not have sent
  // anything.
  expect(requests.filter(([path]) => path.includes('cancellation'))).toEqual([[expect.any(String), { id: '1' }]]);
});

test('applies the filter only after a tap on "确定", and keeps it when the user switches tabs', async () => {
  const { requests } = mockPlatform({
    [paths.supply.getStatisticsLogisticsHome]: { data: {} },
    [listPath]: { data: { list: [], total: 0 } },
  });
  // Looks at the newest list request, since each change of filter or tab sends another one.
  const getLastParams = () => requests.findLast(([path]) => path === listPath)?.[1];
  renderPage(SupplySharingMyPublishEnt);
  await screen.findByText('暂未搜索到相关信息');

  fireEvent.click(screen.getByText('筛选'));
  fireEvent.click(await screen.findByText('进行中'));
  fireEvent.click(screen.getByText('待发布'));
  // Both options are selected by now, but the last request still has the empty filter of the first
  // load.
  expect(getLastParams()).toMatchObject({ statusStr: '', type: 1 });
  fireEvent.click(screen.getByText('确定'));
  // The codes are in ascending order, although "进行中" (4) was tapped before "待发布" (0).
  await waitFor(() => expect(getLastParams()).toMatchObject({ statusStr: '0,4' }));

  fireEvent.click(screen.getByText('同企业发布'));
  await waitFor(() => expect(getLastParams()).toMatchObject({ statusStr: '0,4', type: 2 }));
  // The list stays filtered, but the selection in the filter drawer is cleared.
  fireEvent.click(screen.getByText('筛选'));
  expect((await screen.findByRole('checkbox', { name: '进行中' })).getAttribute('aria-checked')).toBe('false');
});

test('changes quotas only if the number of vehicles that have signed up is known and up to date', async () => {
  const carrier = { id: 'C1', enterpriseName: '顺达物流', assignType: { code: 2 }, carQuota: 6 };
  let source = {
    ...row,
    status: { code: 4, name: '进行中' },
    carQuotaSur: 0,
    carNums: [{ ...carrier, carQuotaSur: 0 }],
  };
  // Both `source` and `countReply` are reassigned below to simulate changes on the platform while
  // the page stays open.
  let countReply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({
    [paths.supply.getStatisticsLogisticsHome]: { data: {} },
    [listPath]: () => ({ data: { list: [source], total: 1 } }),
    [paths.supply.getAllCarAndSurplusNums]: () => countReply,
    [paths.supply.queryOrderSourceDetailById]: { success: false, msg: '系统繁忙' },
  });
  const { toasts, navigations } = renderPage(SupplySharingMyPublishEnt);
  // Waits for the button, because the list may be reloading when the next tap is due.
  const tapCarCountButton = async () => fireEvent.click(await screen.findByText('修改车数'));
  await tapCarCountButton();
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // Cancelling the source doesn't need an up-to-date count: the one from the list is enough.
  fireEvent.click(screen.getByText('取消货源'));
  await screen.findByText('您是否要取消该货源？');
  fireEvent.click(screen.getByText('取消'));

  // Two vehicles sign up on the platform, while the page still shows the list with 0.
  source = { ...source, carQuotaSur: 2, carNums: [{ ...carrier, carQuotaSur: 2 }] };
  countReply = { data: { carQuotaSign: 2 } };
  await tapCarCountButton();
  // The fresh count 2 differs from the 0 in the list, so the page reports it and reloads the list
  // instead of opening the next page.
  await waitFor(() => expect(toasts.at(-1)).toMatch('已有2辆车报名'));
  expect(navigations).toEqual([]);
  // Once the list shows 2 as well, both numbers agree and the next tap may navigate, with the
  // reloaded source as its data.
  await screen.findByText('2');
  await tapCarCountButton();
  await waitFor(() => expect(navigations).toMatchObject([['goToNext', { data: source }]]));
});

// In all rows, the platform refuses to count the signed-up vehicles.
test.each([
  [
    'if the platform refuses to count the signed-up vehicles, the app uses the number in the details of the source',
    { data: { carQuotaSur: 1 } },
    '该货源已有1辆车报名',
  ],
  [
    'if the details do not include the number of signed-up vehicles, the app uses the one in the list',
    { data: {} },
    '您是否要取消该货源？',
  ],
  ['if the details fail to load, the app shows an error', new Error('Network Error'), undefined],
])('cancelling a source: %s', async (_, detailsReply, dialogText) => {
  mockPlatform({
    [paths.supply.getStatisticsLogisticsHome]: { data: {} },
    [listPath]: { data: { list: [{ ...row, id: '1', status: { code: 4 }, carQuotaSur: 0 }], total: 1 } },
    [paths.supply.getAllCarAndSurplusNums]: { success: false, msg: '系统繁忙' },
    [paths.supply.queryOrderSourceDetailById]: detailsReply,
  });
  const { toasts } = renderPage(SupplySharingMyPublishEnt);
  fireEvent.click(await screen.findByText('取消货源'));
  // Only the last row has no dialog text. Its toast shows the message of the refused count, not
  // the error of the details request.
  if (dialogText) await screen.findByText(dialogText, { exact: false });
  else await waitFor(() => expect(toasts.at(-1)).toBe('系统繁忙'));
});

test('can change a source even if the platform omits counts that are 0', async () => {
  // `carQuotaSur` is absent from the source and its carrier, and `carQuotaSign` from the count
  // reply. Each has to be read as 0, otherwise the comparison of the two counts would fail and
  // block the navigation.
  const source = { ...row, status: { code: 4, name: '进行中' }, carNums: [{ id: 'C1', assignType: { code: 1 } }] };
  mockPlatform({
    [paths.supply.getStatisticsLogisticsHome]: { data: {} },
    [listPath]: { data: { list: [{ ...source, id: '1' }], total: 1 } },
    [paths.supply.getAllCarAndSurplusNums]: { data: { carQuota: 10, carQuotaSurplus: 10 } },
  });
  const { navigations } = renderPage(SupplySharingMyPublishEnt);
  fireEvent.click(await screen.findByText('修改车数'));
  await waitFor(() => expect(navigations).toMatchObject([['goToNext', { routeName: 'SupplySharingModifyCarNums' }]]));
});

test("offers to change the user's own sources, but not those of a colleague", async () => {
  const sources = [4, 6].map((code) => ({ ...row, id: String(code), status: { code }, createrName: '李建国' }));
  mockPlatform({
    [paths.supply.getStatisticsLogisticsHome]: { data: {} },
    [listPath]: { data: { list: sources, total: 2 } },
  });
  renderPage(SupplySharingMyPublishEnt);
  // The pattern is anchored, so only elements whose whole text is one of the four labels are
  // counted.
  const getButtons = () =>
    screen.queryAllByText(/^(取消货源|编辑|修改车数|再发一单)$/).map(({ textContent }) => textContent);
  await screen.findByText('再发一单');
  expect(getButtons()).toEqual(['取消货源', '编辑', '修改车数', '再发一单']);
  fireEvent.click(screen.getByText('同企业发布'));
  // Wait for the colleague's rows first: a list that is still loading has no buttons either, and
  // the next check would prove nothing.
  await screen.findAllByText(/李建国/);
  expect(getButtons()).toEqual([]);
});
