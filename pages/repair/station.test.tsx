/*
 * Runs the repair pages against a mocked platform and checks the requests, toasts and navigation
 * that result. Replies written as functions are evaluated for each request, so a test changes a
 * local variable to put the platform in a later state. The order list tests use fake timers to
 * step through the five-second polling and switch back to real timers at the end, while the form
 * tests wait for elements to appear.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { requestRepairPayment } from '@/business/scanner/requestRepairPayment';
import { mockPlatform, paths, renderPage } from '@/test';

import { EntRepairAdd } from './EntRepairAdd';
import { MaintenanceMain } from './MaintenanceMain';

/**
 * Code 1 can be scanned, 2 waits for the driver and 4 is paid. The id is fixed at '7', so a test
 * that needs a second order must override it.
 */
const createOrder = (code: number) => ({ verificationRecordId: '7', amount: 860, verificationStatus: { code } });

test('locks a scanned order until the driver has decided', async () => {
  jest.useFakeTimers();
  // The async variant lets promises settle between timers, so a reply and the reload that it
  // triggers can finish within one step. `act` applies the resulting state updates.
  const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  let code = 1;
  const { requests } = mockPlatform({
    // Both lists depend on `code`, so the order moves from the waiting list to the paid one when
    // the code becomes 4.
    [lists.repair.waitVerification.url]: () => ({
      data: { verificationNum: 1234, verificationRecordListVOS: { list: code === 4 ? [] : [createOrder(code)] } },
    }),
    [lists.repair.alreadyVerification.url]: () => ({
      data: { verificationRecordListVOS: { list: code === 4 ? [createOrder(code)] : [] } },
    }),
    [paths.repair.scanOrder]: () => {
      code = 2;
      return { data: null };
    },
    [paths.repair.orderDetail]: () => ({ data: createOrder(code) }),
  });
  const { navigations } = renderPage(MaintenanceMain);
  await advanceSeconds(1);
  expect(screen.getByText('1,234')).toBeTruthy();
  // Both calls come before any reply, yet only one request may go out, with the spaces around the
  // code trimmed.
  act(() => {
    requestRepairPayment(' Q ', '7');
    requestRepairPayment(' Q ', '7');
  });
  await advanceSeconds(1);
  expect(requests.filter(([path]) => path === paths.repair.scanOrder)).toEqual([
    [paths.repair.scanOrder, { verificationRecordId: '7', qrContent: 'Q' }],
  ]);
  // The scan has set the code to 2, so none of these taps may open a page.
  for (const text of ['去核销', '取消订单', '¥860']) fireEvent.click(screen.getByText(text));
  expect(navigations).toEqual([]);

  // The order is still polled while the station looks at the paid orders.
  fireEvent.click(screen.getByText('已核销'));
  await advanceSeconds(1);
  expect(screen.getByText('暂无记录')).toBeTruthy();
  code = 4;
  // Six seconds exceed the polling interval, so at least one poll sees code 4 and reloads the
  // list.
  await advanceSeconds(6);
  expect(screen.getByText('¥860')).toBeTruthy();
  jest.useRealTimers();
});

test('shows that the driver has refused, even if the platform no longer has another order', async () => {
  jest.useFakeTimers();
  const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  let code = 2;
  // This order is first in the list, so each poll meets its refused reply before it asks about
  // order 7. The refusal must not end the loop.
  const missingOrder = { ...createOrder(2), verificationRecordId: '6' };
  mockPlatform({
    [lists.repair.waitVerification.url]: () => ({
      data: { verificationRecordListVOS: { list: [missingOrder, createOrder(code)] } },
    }),
    [paths.repair.orderDetail]: ({ verificationRecordId }) =>
      verificationRecordId === '6' ? { success: false, msg: '没有这个检修单' } : { data: createOrder(code) },
  });
  const { toasts } = renderPage(MaintenanceMain);
  // Spans the polls at 5 and 10 seconds, but the message for order 6 may appear only once.
  await advanceSeconds(11);
  expect(toasts).toEqual(['没有这个检修单']);
  // Code 1 counts as a refusal here because order 7 was seen with code 2 before.
  code = 1;
  await advanceSeconds(5);
  expect(toasts).toEqual(['没有这个检修单', '司机已拒绝付款']);
  jest.useRealTimers();
});

test('shows that the driver has paid, and no error messages before that, even if the browser says that it is offline', async () => {
  jest.useFakeTimers();
  const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  mockHost({ netState: async () => ({ isConnected: false }) });
  let reply: object = new Error('Network Error');
  const { requests } = mockPlatform({
    [lists.repair.waitVerification.url]: { data: { verificationRecordListVOS: { list: [createOrder(2)] } } },
    [paths.repair.orderDetail]: () => reply,
  });
  const { toasts } = renderPage(MaintenanceMain);
  await advanceSeconds(16);
  // One request per poll, at 5, 10 and 15 seconds. Without this check, the empty toast list could
  // just mean that polling had stopped.
  expect(requests.filter(([path]) => path === paths.repair.orderDetail)).toHaveLength(3);
  expect(toasts).toEqual([]);
  reply = { data: createOrder(4) };
  await advanceSeconds(5);
  expect(toasts).toEqual(['核销成功']);
  jest.useRealTimers();
});

test('a scan that gets no reply does not count as a refusal by the driver', async () => {
  jest.useFakeTimers();
  const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const { requests } = mockPlatform({
    [lists.repair.waitVerification.url]: { data: { verificationRecordListVOS: { list: [createOrder(1)] } } },
    [paths.repair.scanOrder]: new Error('Network Error'),
    [paths.repair.orderDetail]: { data: createOrder(1) },
  });
  const { toasts } = renderPage(MaintenanceMain);
  await advanceSeconds(1);
  // `void` makes the callback return undefined, so `act` does not wait for the scan. The fake
  // clock has to be advanced separately.
  act(() => void requestRepairPayment('Q', '7'));
  await advanceSeconds(10);
  // The list has no order with code 2, so this request can only come from the scanned id. Its
  // reply has code 1, which must not be taken for a refusal.
  expect(requests.map(([path]) => path)).toContain(paths.repair.orderDetail);
  expect(toasts).not.toContain('司机已拒绝付款');
  jest.useRealTimers();
});

test('an order keeps its selected items when the list of items changes, and is saved once, with its new photos', async () => {
  let items = [{ repairPurposeId: '1', purposeName: '换胎' }];
  let remark = '';
  const { requests } = mockPlatform({
    [paths.fleet.listArchives]: { data: [{ id: '4', carNo: '云AD5821' }] },
    [paths.repair.queryPurposeList]: () => ({ data: items }),
    // Item 9 is not in the station's list, so the saved request has to leave it out.
    [paths.repair.orderDetail]: () => ({
      data: {
        remark,
        amount: 20,
        purposeList: [items[0], { repairPurposeId: '9' }],
        repairProof: 'a',
        carNo: '云B1',
        carId: '3',
      },
    }),
    [paths.repair.editOrder]: { data: null },
  });
  items = [...items, { repairPurposeId: '2', purposeName: '电路' }];
  const { navigations, toasts } = renderPage(EntRepairAdd, { verificationRecordId: '7' });
  await screen.findByText('云B1');
  fireEvent.click(await screen.findByText('电路'));
  fireEvent.click(screen.getByText('云B1'));
  // No vehicle has this plate, so the order is saved with '川A0' in upper case and an empty `carId`
  // instead of the old '3'.
  fireEvent.change(await screen.findByPlaceholderText(/输入车牌号/), { target: { value: '川a0' } });
  fireEvent.click(await screen.findByText('+ 添加'));
  fireEvent.click(screen.getByLabelText('添加图片'));
  act(() => void msg.emit('WaterCameraFile', [{ pictureId: 'b' }] as never));
  // Changes the stored order after the form has loaded. Saving reloads it and merges in the user's
  // edits, so the untouched remark must keep this new text.
  remark = '同事补充';
  fireEvent.click(screen.getByText('确定'));
  // The second tap comes while the first save is still running and must not send another request.
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(navigations.at(-1)).toEqual(['back', undefined]));
  expect(toasts).toEqual(['提交成功']);
  expect(requests.filter(([path]) => path === paths.repair.editOrder).map(([, params]) => params)).toEqual([
    {
      verificationRecordId: '7',
      amount: '20',
      purposeRequestList: items,
      remark,
      carNo: '川A0',
      carId: '',
      repairProof: 'a,b',
    },
  ]);
});

test("an order that did not load can't be overwritten", async () => {
  let orderReply: object = { success: false, msg: '服务繁忙' };
  mockPlatform({
    [paths.fleet.listArchives]: { data: [] },
    [paths.repair.queryPurposeList]: { data: [{ repairPurposeId: '1', purposeName: '换胎' }] },
    [paths.repair.orderDetail]: () => orderReply,
  });
  renderPage(EntRepairAdd, { verificationRecordId: '7' });
  const retryButton = await screen.findByText('重新加载');
  expect(screen.queryByText('确定')).toBeNull();
  // Must be set before the tap, because the retry reads it when it requests the order.
  orderReply = { data: createOrder(1) };
  fireEvent.click(retryButton);
  await screen.findByDisplayValue('860');
});

test('if the user saves an order before the items have loaded, says that they are still loading', async () => {
  mockPlatform({
    [paths.fleet.listArchives]: { data: [] },
    // A promise that never settles keeps the items loading for the whole test.
    [paths.repair.queryPurposeList]: () => new Promise<object>(() => {}),
    [paths.repair.orderDetail]: { data: createOrder(1) },
  });
  const { toasts } = renderPage(EntRepairAdd, { verificationRecordId: '7' });
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['检修项正在加载，请稍候']));
});

test('shows why the platform refuses a scanned code', async () => {
  mockPlatform({ [paths.repair.scanOrder]: { success: false, msg: '付款码已过期' } });
  // The page itself renders nothing, so the message found below must come from outside it.
  const { toasts } = renderPage(() => null);
  await act(() => requestRepairPayment('Q', '7'));
  screen.getByText('付款码已过期');
  expect(toasts).toEqual([]);
});
