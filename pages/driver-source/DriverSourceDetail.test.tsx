/*
 * Renders the detail page against a mocked platform and follows a driver through it. The first
 * test goes from a failed load through the retry and the dialog with the loading dates to the
 * submit page. The second runs the call button once with a phone number from the list and once
 * without any number.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';

import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { DriverSourceDetail } from './DriverSourceDetail';

test('shows the driver when the cargo has to be loaded, and passes both addresses of the route to the next page', async () => {
  const detail = {
    id: 'S1',
    status: { code: 4 },
    carQuotaSurplus: 2,
    orderStartTime: '2026-12-23 00:00:00',
    orderEndTime: '2026-12-25 23:59:59',
    loadTime: '08:00',
    unLoadTime: '18:00',
    orderSourceAddressRespons: [
      { type: 1, addressDetails: '水泥一厂' },
      { type: 2, city: '大理市' },
    ],
  };
  // The mock below reads this variable for each request, so assigning a new value later changes
  // what the retry receives.
  let reply: object = { success: false, msg: '货源暂不可见' };
  // The message of this refusal must not reach the driver: `toasts` has to be empty at the end,
  // after the load failure has been popped.
  const { requests } = mockPlatform({
    [paths.supply.updateMessageReadStatus]: { success: false, msg: '无消息' },
    [paths.supply.queryDriverSourceDetailById]: () => reply,
    [paths.supply.checkElectricFence]: { data: true },
    [paths.user.businessPrepareFromScene]: { data: { need_do: [] } },
  });
  mockHost({ MapModule: { getCurrentPosition: () => Promise.resolve({ latitude: 25, longitude: 102 }) } });
  store.userStore.setTokenId('T1');
  const { navigations, toasts } = renderPage(DriverSourceDetail, { id: 'S1' });
  const retryButton = await screen.findByText('重新加载');
  // The reason is in the toast and on the page, where it stays after the toast has disappeared.
  expect(screen.getAllByText(String(toasts.pop()))).toHaveLength(2);
  reply = { data: detail };
  fireEvent.click(retryButton);

  fireEvent.click(await screen.findByText('立即抢单'));
  // The time is shown only at the loading place. Details that are hidden from drivers leave no empty row.
  expect(screen.getAllByText(/08:00 - 18:00$/)).toHaveLength(1);
  expect(screen.queryByText('是否含税')).toBeNull();
  await screen.findByText('2026年12月23日到2026年12月25日08:00 - 18:00可装货');
  // Opening the dialog must not start the location check. Only the button for the next step does.
  expect(requests.some(([path]) => path.endsWith('checkElectricFence'))).toBe(false);
  fireEvent.click(screen.getByText('下一步'));
  // The second address has no `addressDetails`, so its city is expected instead.
  const submitPage = { routeName: 'SubmitCar', startAddress: '水泥一厂', endAddress: '大理市', itemSource: detail };
  await waitFor(() => expect(navigations).toEqual([['goToNext', submitPage]]));
  expect(toasts).toEqual([]);
});

test.each([
  [
    'taken from the list if the driver opened the source there',
    { createMobile: '13800000003' },
    'tel:13800000003',
    undefined,
  ],
  ['unknown if the driver opened the source from a message', undefined, undefined, '暂无货主电话'],
])("the publisher's phone number is %s", async (_, item, dialledUrl, toast) => {
  // Both cases share this spy. Without the reset, the second case could still see the number
  // dialled in the first.
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  mockPlatform({
    [paths.supply.updateMessageReadStatus]: { data: null },
    [paths.supply.queryDriverSourceDetailById]: { data: { id: 'S1', status: { code: 4 } } },
  });
  const { toasts } = renderPage(DriverSourceDetail, { id: 'S1', item: item && { id: 'S1', ...item } });
  fireEvent.click(await screen.findByText('联系货主'));
  // Comparing both values also proves that a dialled number brings no toast and that the toast
  // comes without a call.
  await waitFor(() => expect([openURL.mock.lastCall?.[0], toasts.at(0)]).toEqual([dialledUrl, toast]));
});
