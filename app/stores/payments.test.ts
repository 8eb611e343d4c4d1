import { msg } from '@/app/navigation';

import { openUnseenPayment, payOnce, trackPayment } from './payments';

const day = 24 * 3_600_000;
const deposit = 'DriverSourceMain';
const order = (businessOrderNo: string, subject?: string) => ({ payParam: { businessOrderNo }, subject });

/** Simulates this many starts of the app, and returns the orders that they open. */
function starts(count: number) {
  const led: unknown[] = [];
  const note = ({ payParam }: { payParam?: { businessOrderNo?: string } }) => led.push(payParam?.businessOrderNo);
  msg.on('router: goToNext', note as never);
  for (let start = 0; start < count; start++) openUnseenPayment();
  msg.off('router: goToNext', note as never);
  return led;
}

function isPaidUnasked(subject: string) {
  let isPaid = false;
  payOnce(subject, '还款', () => (isPaid = true));
  return isPaid;
}

test('after a bill has been paid with a second payment order, the app no longer opens the first one at startup', async () => {
  await trackPayment(order('A', 'U1 E1 2026-12 500.00')).sent();
  const second = trackPayment(order('B', 'U1 E1 2026-12 500.35')); // the amount due has increased
  await second.sent();
  await second.refused(); // this refusal doesn't show whether the first order was paid
  expect(starts(2)).toEqual(['A', 'A']);
  await second.sent();
  await second.ended();
  expect(starts(1)).toEqual([]);
});

test.each([
  ['paying the same bill again requires confirmation', 'U1 E1 2026-12 500.00', false],
  ["paying next month's bill for the same amount requires no confirmation", 'U1 E1 2027-01 500.00', true],
  ["paying another company's bill for the same amount requires no confirmation", 'U1 E2 2026-12 500.00', true],
])('after a payment has ended, %s', async (_, subject, isUnasked) => {
  const payment = trackPayment(order('A', 'U1 E1 2026-12 500.00'));
  await payment.sent();
  await payment.ended();
  expect(isPaidUnasked(subject)).toBe(isUnasked);
});

test('if two payments are in progress, the app opens them in turn, one each time it starts', async () => {
  for (const no of ['A', 'B']) await trackPayment(order(no)).sent();
  expect(starts(3)).toEqual(['A', 'B', 'A']);
});

test('a cancelled deposit is not opened the next time the app starts, even if its result arrives later', () => {
  const payment = trackPayment({ ...order('D'), routerForm: deposit, initialViewName: 'PaySuccess' });
  payment.opened();
  void payment.failed();
  expect(starts(1)).toEqual(['D']);
  payment.left();
  void payment.failed();
  expect(starts(1)).toEqual([]);
});

test('forgets payments after a week, even unpaid deposits', async () => {
  jest.useFakeTimers();
  const own = { ...order('D'), routerForm: deposit } as const;
  trackPayment(own).opened();
  await trackPayment(order('A', 'YK1')).sent();
  jest.setSystemTime(Date.now() + 6 * day);
  expect([isPaidUnasked('YK1'), starts(2)]).toEqual([false, ['D', 'A']]);
  // Opening the payment page again does not extend the week.
  trackPayment({ ...own, initialViewName: 'PaySuccess' }).opened();
  expect(starts(2)).toEqual(['A', 'D']);
  jest.setSystemTime(Date.now() + 2 * day);
  expect([isPaidUnasked('YK1'), starts(1)]).toEqual([true, []]);
});
