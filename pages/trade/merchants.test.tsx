/*
 * Exercises the merchant's refund page and the pick-up confirmation page against a mocked
 * platform, and checks the requests, toasts and navigation that follow. `mockMerchants` sets the
 * user and default replies, which a test can override by path. The steps inside a test build on
 * each other: the rendered page, the toasts and the recorded requests carry over, so their order
 * matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { pressBackKey } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { BusinessRefundVerif } from './BusinessRefundVerif';
import { GoodsCavDetail } from './GoodsCavDetail';

/**
 * These values give the label 退款退货中 and the action 审核. With `refundType` 2, approval goes to
 * `approveRefund` and not straight to the payment.
 */
const refundOrder = { businessNo: 'B1', status: 2, refundType: 2, refundStatus: 1, goods: [] };

/** Sets up a user who works for two merchants with the same name. */
function mockMerchants(lastSelectedMerchantId: string, replies: Parameters<typeof mockPlatform>[0] = {}) {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  // `replies` is spread last, so a test's reply replaces the default for the same path.
  // `setAlliance` has the id in its path, and M1 is the merchant that the tests switch to.
  return mockPlatform({
    [paths.allianceOrder.getAllianceList]: {
      data: ['M1', 'M2'].map((id) => ({ id, merchantName: '连然汽配自提商城' })),
    },
    [paths.allianceOrder.chooseAlliance]: { data: lastSelectedMerchantId },
    [`${paths.allianceOrder.setAlliance}M1`]: { data: null },
    [paths.shop.getCurrentAddress]: { data: { result: [{ id: 'P1', selfAddressName: '连然店' }] } },
    [paths.allianceOrder.getAllianceOrders]: { data: { result: [refundOrder] } },
    ...replies,
  });
}
/**
 * Keeps the order of the requests, so the first entry is the initial load and the last one shows
 * the current filters.
 */
const orderParamsOf = (requests: [string, unknown][]) =>
  requests.filter(([path]) => path.endsWith('getAllianceOrders')).map(([, params]) => params);

test('the user can approve or reject a return, and filter the orders by pick-up point', async () => {
  const { requests, changes } = mockMerchants('M2', {
    [`${paths.allianceOrder.approveRefund}B1`]: { data: null },
    [paths.allianceOrder.rejectRefund]: { success: false, msg: '订单已处理' },
  });
  const { toasts } = renderPage(BusinessRefundVerif);
  fireEvent.click(await screen.findByText('审核'));
  // The page opens with the merchant that was selected last.
  const defaultParams = { allianceId: 'M2', status: -1, selfAddressId: '', transportType: 2 };
  // Status -1 is 全部订单, because the ids of `orderStateOptions` start one below the array index.
  expect(orderParamsOf(requests)[0]).toMatchObject(defaultParams);
  // The label is cut to six characters, so 商城 is missing from the end of the name.
  expect(screen.getByText('连然汽配自提')).toBeTruthy();

  // The picker starts on 同意, so confirming without a choice approves the return.
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['操作成功']));
  expect(changes.at(-1)?.[0]).toBe(`${paths.allianceOrder.approveRefund}B1`);

  // The mocked list still returns the same order, so the action is available again. This time the
  // server refuses, and its own message must appear instead of 操作成功.
  fireEvent.click(screen.getByText('审核'));
  fireEvent.click(await screen.findByText('拒绝'));
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['操作成功', '订单已处理']));
  expect(changes.at(-1)?.[1]).toMatchObject({ auditOpinion: '', businessNo: 'B1' });

  fireEvent.click(screen.getByText('全部自提点'));
  // The back key must close the picker without applying a filter.
  act(pressBackKey);
  expect(screen.queryByText('连然店')).toBeNull();
  fireEvent.click(screen.getByText('全部自提点'));
  fireEvent.click(screen.getByText('连然店'));
  await waitFor(() => expect(orderParamsOf(requests).at(-1)).toMatchObject({ ...defaultParams, selfAddressId: 'P1' }));

  // A different merchant has different pick-up points, so the filter by pick-up point is reset.
  fireEvent.click(screen.getByText('连然汽配自提'));
  // Confirming without choosing a row selects M1 here. `defaultParams` has an empty
  // `selfAddressId`, so the check fails if P1 is still sent.
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(orderParamsOf(requests).at(-1)).toMatchObject({ ...defaultParams, allianceId: 'M1' }));
});

test.each([
  ['拒绝退款', paths.allianceOrder.rejectRefund],
  ['同意退款', paths.allianceOrder.realApproveRefund],
])('after the goods have been returned, the merchant decides about the refund: %s', async (decision, path) => {
  // With `refundStatus` 3 the action becomes 确认退款退货, which opens the modal instead of the picker.
  const { changes } = mockMerchants('M2', {
    [paths.allianceOrder.getAllianceOrders]: { data: { result: [{ ...refundOrder, refundStatus: 3 }] } },
    [path]: { data: null },
  });
  const { toasts } = renderPage(BusinessRefundVerif);
  fireEvent.click(await screen.findByText('确认退款退货'));
  fireEvent.click(await screen.findByText(decision));
  await waitFor(() => expect(toasts).toEqual(['操作成功']));
  // Comparing the whole list also proves that just one change was sent. The goods' state is 1,
  // meaning they can be sold again, although the test never selects it.
  expect(changes).toEqual([[path, { auditGoodsState: 1, businessNo: 'B1' }]]);
});

test('asks the user to select a merchant if none was selected before', async () => {
  const { requests } = mockMerchants('');
  renderPage(BusinessRefundVerif);
  await screen.findByText('选择商户');
  // No orders may be requested until a merchant is known.
  expect(orderParamsOf(requests)).toEqual([]);
  fireEvent.click(screen.getByText('确定'));
  // The other merchant has the same name, so check the id.
  await waitFor(() => expect(orderParamsOf(requests)).toMatchObject([{ allianceId: 'M1' }]));
});

test('asks for confirmation before marking goods as picked up', async () => {
  // The mock reads `reply` at each request, so assigning a new value changes the next answer while
  // the page stays mounted.
  let reply: object | Error = { success: false, msg: '' };
  const { requests, changes } = mockPlatform({ [paths.home.queryConfirmWriteOffWithOrderID]: async () => reply });
  const { toasts, navigations } = renderPage(GoodsCavDetail, { data: { id: '7', payTime: '2023-05-06 14:30:00' } });
  expect(screen.getByText('预约提货：05-06 14:30')).toBeTruthy();
  fireEvent.click(screen.getByText('确认核销'));
  fireEvent.click(await screen.findByText('返回'));
  // Going back from the question must not send anything.
  expect(requests).toEqual([]);

  const confirmPickUp = async () => {
    fireEvent.click(screen.getByText('确认核销'));
    fireEvent.click(await screen.findByText('确定核销'));
  };
  await confirmPickUp();
  // The failure has an empty message, so a general text is expected.
  await waitFor(() => expect(toasts).toEqual(['网络异常']));
  // After a timeout it is unknown whether the goods were marked, so the page offers the records
  // for checking.
  reply = new Error('timeout of 100000ms exceeded');
  await confirmPickUp();
  fireEvent.click(await screen.findByText('查看记录'));
  // `pop` removes this entry, so the later check of the last navigation cannot see it.
  await waitFor(() => expect(navigations.pop()).toEqual(['goToNext', { routeName: 'BusinessRefundVerif' }]));
  reply = { data: null };
  await confirmPickUp();
  await waitFor(() => expect(navigations.at(-1)).toMatchObject(['closeAndGoTo', { routeName: 'FeedBack', status: 0 }]));
  expect(changes.at(-1)?.[1]).toEqual({ orderId: '7' });
});

test('reloads the orders if a refund gets no reply, so that the user sees whether it succeeded before trying again', async () => {
  // The list of merchants fails at first, which brings up the button for loading again.
  let merchantsReply: object = { success: false, msg: '服务繁忙' };
  let result = [refundOrder];
  mockMerchants('M1', {
    [paths.allianceOrder.getAllianceList]: () => merchantsReply,
    [paths.allianceOrder.getAllianceOrders]: () => ({ data: { result } }),
    // Simulates a refund that succeeds while its reply is lost: the order disappears before the
    // error is returned. The empty text can therefore appear only if the page requests the orders
    // again.
    [`${paths.allianceOrder.approveRefund}B1`]() {
      result = [];
      return new Error('Network Error');
    },
  });
  renderPage(BusinessRefundVerif);
  await screen.findByText('重新加载');
  merchantsReply = { data: [{ id: 'M1', merchantName: '连然店' }] };
  fireEvent.click(screen.getByText('重新加载'));

  fireEvent.click(await screen.findByText('审核'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('暂无订单记录');
});
