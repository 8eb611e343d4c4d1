/*
 * Tests paying for a top-up against a mocked platform. The first test follows one order from the
 * pay button through the wait for confirmation to success, and counts the payment requests on the
 * way. The second starts with a stored record of an earlier payment and checks that nothing is
 * requested until the user confirms.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { msg } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { trackPayment } from '@/app/stores/payments';
import { mockPlatform, paths, renderPage } from '@/test';

import { PayOrder } from './PayOrder';

const detailPath = paths.order.orderDetail;
const payPath = paths.tradeGoods.featchOrderConfirmPay;

test('opens the payment page once, and hides the pay button until the platform reports the result of the payment', async () => {
  // The amounts fit together: 500.00 needed, less 10 paid with points, leaves 490 to pay.
  const order = { orderNo: 'YK1', status: 0, amount: 490, integral: 10 };
  const { requests } = mockPlatform({
    // A function, so that each request reads the order as it is at that moment. The change of
    // status further down depends on this.
    [detailPath]: () => ({ data: order }),
    [payPath]: { data: { jumpData: { sign: 's' } } },
  });
  const params = { data: { ...order, amountNeed: '500.00' }, routerFrom: 'oilCard' } as const;
  const { navigations } = renderPage(PayOrder, params);
  const payButton = await screen.findByText('确认支付 ¥490.00');
  screen.getByText('-¥10.00');
  fireEvent.click(payButton);
  // The second click comes before the first has been answered, so it tests the guard against
  // double payment.
  fireEvent.click(payButton);
  await waitFor(() =>
    expect(navigations).toEqual([
      ['goToNext', { routeName: 'FactoringCashier', payParam: { sign: 's' }, subject: 'YK1' }],
    ]),
  );
  expect(requests.filter(([path]) => path === payPath)).toMatchObject([[payPath, { orderNo: 'YK1' }]]);

  // Takes the place of the cashier page: the payment is recorded as sent, then the event that
  // PayOrder listens for is emitted.
  await trackPayment({ subject: 'YK1' }).sent();
  act(() => msg.emit('onWxPaySuccess'));
  expect(await screen.findByText('支付确认中')).toBeTruthy();
  expect(screen.queryByText(/确认支付/)).toBeNull();
  // Retrying asks for confirmation first. Cancelling must leave the page waiting, without a pay
  // button.
  fireEvent.click(screen.getByText('支付未成功？'));
  fireEvent.click(await screen.findByText('取消'));
  expect(screen.queryByText(/确认支付/)).toBeNull();

  // From now on the platform reports the order as paid, which the page learns only by refreshing.
  order.status = 4;
  fireEvent.click(screen.getByText('刷新'));
  expect(await screen.findByText('支付成功')).toBeTruthy();
  expect(requests.filter(([path]) => path === payPath)).toHaveLength(1);
});

// The stored record either still holds cashier data or has none. Both must lead to the same
// question.
test.each([
  ['during a payment in another app', { cashier: { payParam: { businessOrderNo: 'YK2' } } }],
  ['after seeing the result of the payment', {}],
])('if the user left the payment page %s, asks for confirmation before paying again', async (_, payment) => {
  await AsyncStorage.setItem(cache.PAYMENTS, [{ subject: 'YK2', time: Date.now(), ...payment }]);
  const { requests } = mockPlatform({
    [detailPath]: { data: { orderNo: 'YK2', status: 0, amount: 490 } },
    [payPath]: { data: { jumpData: {} } },
  });
  const { navigations } = renderPage(PayOrder, { data: { orderNo: 'YK2', amountNeed: '490.00' } } as never);
  fireEvent.click(await screen.findByText('确认支付 ¥490.00'));
  await screen.findByText('请先核实是否已扣款：已扣款请等待银行处理，未扣款可重新支付');
  // The warning is on screen, and no payment has been requested yet.
  expect(requests.filter(([path]) => path === payPath)).toEqual([]);
  fireEvent.click(screen.getByText('重新支付'));
  await waitFor(() =>
    expect(navigations).toMatchObject([['goToNext', { routeName: 'FactoringCashier', subject: 'YK2' }]]),
  );
});
