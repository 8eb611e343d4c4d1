import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { msg } from '@/app/navigation';
import { keepPayments, payments } from '@/app/stores/payments';
import { paths, platform, show } from '@/test';

import { PayOrder } from './PayOrder';

const detail = paths.order.orderDetail;
const pay = paths.tradeGoods.featchOrderConfirmPay;

test('an order goes to the cashier; until the platform says how it ended nobody can pay again', async () => {
  const order = { orderNo: 'YK1', status: 0, amount: 490, integral: 10 };
  const { asked } = platform({ [detail]: () => ({ data: order }), [pay]: { data: { jumpData: { sign: 's' } } } });
  const params = { data: { ...order, amountNeed: '500.00' }, routerFrom: 'oilCard' } as const;
  const { went, unmount } = show(PayOrder, params);
  const button = await screen.findByText('确认支付 ¥490.00');
  fireEvent.click(button);
  fireEvent.click(button);
  await waitFor(() =>
    expect(went).toEqual([['goToNext', { routeName: 'FactoringCashier', payParam: { sign: 's' }, subject: 'YK1' }]]),
  );
  expect(asked.filter(([path]) => path === pay)).toHaveLength(1);

  act(() => msg.emit('onWxPaySuccess'));
  expect(await screen.findByText('支付确认中')).toBeTruthy();
  expect(screen.queryByText(/确认支付/)).toBeNull();

  unmount(); // nor does it help to leave the page and come back
  show(PayOrder, params);
  fireEvent.click(await screen.findByText('支付未成功？'));
  fireEvent.click(await screen.findByText('取消'));
  expect(screen.queryByText(/确认支付/)).toBeNull();

  order.status = 4;
  fireEvent.click(screen.getByText('刷新'));
  expect(await screen.findByText('支付成功')).toBeTruthy();
});

test('who has left the cashier while another app was paying is not led there again unasked', async () => {
  platform({ [detail]: { data: { orderNo: 'YK3', status: 0, amount: 490 } } });
  show(PayOrder, { data: { orderNo: 'YK3', amountNeed: '490.00' } } as never);
  const button = await screen.findByText('确认支付 ¥490.00');
  await keepPayments([{ subject: 'YK3', cashier: {} }]);
  fireEvent.click(button);
  await screen.findByText('支付确认中');
});

test('an order that was at the cashier when the app ended is paid again only by who knows that he was not charged', async () => {
  await keepPayments([{ subject: 'YK2' }]);
  platform({ [detail]: { data: { orderNo: 'YK2', status: 0, amount: 490 } } });
  show(PayOrder, { data: { orderNo: 'YK2', amountNeed: '490.00' } } as never);
  await screen.findByText('支付确认中');
  fireEvent.click(screen.getByText('支付未成功？'));
  fireEvent.click(await screen.findByText('重新支付'));
  await screen.findByText('确认支付 ¥490.00');
  expect(payments()).toEqual([]);
});
