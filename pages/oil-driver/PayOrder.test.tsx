import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { msg } from '@/app/navigation';
import { platform, show } from '@/test';

import { PayOrder } from './PayOrder';

const detail = 'order-api/api/v1/order/getMyOilCardOrderDetails';
const pay = 'pay-api/api/v1/pay/payOrder';

test('an order goes to the cashier; until the platform says how it ended nobody can pay again', async () => {
  const order = { orderNo: 'YK1', status: 0, amount: 490, integral: 10 };
  const { asked } = platform({ [detail]: () => ({ data: order }), [pay]: { data: { jumpData: { sign: 's' } } } });
  const { went } = show(PayOrder, { data: { ...order, amountNeed: '500.00' }, routerFrom: 'oilCard' });
  const button = await screen.findByText('确认支付 ¥490.00');
  fireEvent.click(button);
  fireEvent.click(button);
  await waitFor(() => expect(went).toEqual([['goToNext', { routeName: 'FactoringCashier', payParam: { sign: 's' } }]]));
  expect(asked.filter(([path]) => path === pay)).toHaveLength(1);

  act(() => msg.emit('onWxPaySuccess'));
  expect(await screen.findByText('支付确认中')).toBeTruthy();
  expect(screen.queryByText(/确认支付/)).toBeNull();

  order.status = 4;
  fireEvent.click(screen.getByText('刷新'));
  expect(await screen.findByText('支付成功')).toBeTruthy();
});
