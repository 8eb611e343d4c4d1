/*
 * Checks what the app remembers about payments between page visits and app starts. Each test moves
 * a tracker from `trackPayment` through calls such as `sent` and `ended`, which store one record
 * per purpose. The helpers then read the records back: `simulateStarts` through
 * `openUnseenPayment`, and `tryToPay` through `payOnce`. The stored records are the only link
 * between the two sides, so the order of the calls decides the result.
 */
import { msg } from '@/app/navigation';

import { openUnseenPayment, payOnce, trackPayment } from './payments';

const dayMs = 24 * 3_600_000;
const depositRoute = 'DriverSourceMain';
/**
 * Without a subject, `trackPayment` uses the order number as the key, so "A" and "B" get separate
 * records.
 */
const createCashierParams = (businessOrderNo: string, subject?: string) => ({ payParam: { businessOrderNo }, subject });

/** Simulates this many starts of the app, and returns the numbers of the orders that they open. */
function simulateStarts(startCount: number) {
  const openedOrderNos: unknown[] = [];
  const listener = ({ payParam }: { payParam?: { businessOrderNo?: string } }) =>
    openedOrderNos.push(payParam?.businessOrderNo);
  msg.on('router: goToNext', listener as never);
  for (let start = 0; start < startCount; start++) openUnseenPayment();
  msg.off('router: goToNext', listener as never);
  return openedOrderNos;
}

/**
 * If `payOnce` asks its question first, nobody answers it here, so the result stays false.
 */
function tryToPay(paymentKey: string) {
  let isPaid = false;
  payOnce(paymentKey, '还款', () => (isPaid = true));
  return isPaid;
}

// Both keys shorten to "U1 E1", so the orders share one record. When order B is refused, its count
// drops from 1 to 0, and the tracker puts back the record that it found at creation, which opens
// order A.
test('after a bill has been paid with a second payment order, the app no longer opens the first one at startup', async () => {
  await trackPayment(createCashierParams('A', 'U1 E1 2026-12 500.00')).sent();
  const secondPayment = trackPayment(createCashierParams('B', 'U1 E1 2026-12 500.35')); // the amount due has increased
  await secondPayment.sent();
  await secondPayment.refused(); // this refusal doesn't show whether the first order was paid
  expect(simulateStarts(2)).toEqual(['A', 'A']);
  await secondPayment.sent();
  await secondPayment.ended();
  expect(simulateStarts(1)).toEqual([]);
});

test.each([
  ['paying the same bill again requires confirmation', 'U1 E1 2026-12 500.00', false],
  ["paying next month's bill for the same amount requires no confirmation", 'U1 E1 2027-01 500.00', true],
  ["paying another company's bill for the same amount requires no confirmation", 'U1 E2 2026-12 500.00', true],
])('after a payment has ended, %s', async (_, subject, isPaid) => {
  const payment = trackPayment(createCashierParams('A', 'U1 E1 2026-12 500.00'));
  await payment.sent();
  await payment.ended();
  expect(tryToPay(subject)).toBe(isPaid);
});

test('the coloured button of the question whether the user was charged does not pay again', async () => {
  await trackPayment(createCashierParams('A')).sent();
  const pay = jest.fn();
  const unsubscribe = msg.listen({
    'app:messageBox': ({ okFn, cancelFn }) => {
      okFn?.();
      expect(pay).not.toHaveBeenCalled();
      cancelFn?.();
    },
  });
  payOnce('A', '支付', pay);
  unsubscribe();
  expect(pay).toHaveBeenCalledTimes(1);
});

// Opening a payment moves its record to the end, so the order A, B becomes B, A after the first
// start.
test('if two payments are in progress, the app opens them in turn, one each time it starts', async () => {
  for (const orderNo of ['A', 'B']) await trackPayment(createCashierParams(orderNo)).sent();
  expect(simulateStarts(3)).toEqual(['A', 'B', 'A']);
});

test('a cancelled deposit is not opened the next time the app starts, even if its result arrives later', () => {
  const payment = trackPayment({
    ...createCashierParams('D'),
    routerForm: depositRoute,
    initialViewName: 'PaySuccess',
  });
  payment.rememberDeposit();
  void payment.failed();
  expect(simulateStarts(1)).toEqual(['D']);
  // Marks the payment as over, which removes the page's params from the record. The late `failed`
  // must keep this mark, although a failure alone leaves a deposit due.
  payment.left();
  void payment.failed();
  expect(simulateStarts(1)).toEqual([]);
});

test('forgets payments after a week, even unpaid deposits', async () => {
  jest.useFakeTimers();
  const depositParams = { ...createCashierParams('D'), routerForm: depositRoute } as const;
  trackPayment(depositParams).rememberDeposit();
  await trackPayment(createCashierParams('A', 'YK1')).sent();
  jest.setSystemTime(Date.now() + 6 * dayMs);
  expect([tryToPay('YK1'), simulateStarts(2)]).toEqual([false, ['D', 'A']]);
  // Opening the payment page again does not extend the week.
  trackPayment({ ...depositParams, initialViewName: 'PaySuccess' }).rememberDeposit();
  expect(simulateStarts(2)).toEqual(['A', 'D']);
  // 6 + 2 = 8 days have passed. If reopening had renewed the deposit's time, it would be only 2
  // days old and would still open.
  jest.setSystemTime(Date.now() + 2 * dayMs);
  expect([tryToPay('YK1'), simulateStarts(1)]).toEqual([true, []]);
});
