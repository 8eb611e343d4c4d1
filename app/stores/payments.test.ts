import { msg } from '@/app/navigation';

import { lookUpPayment, paymentAt, payOnce } from './payments';

const day = 24 * 3_600_000;
const deposit = 'DriverSourceMain';
const order = (businessOrderNo: string, subject?: string) => ({ payParam: { businessOrderNo }, subject });

/** The orders to which so many starts lead. */
function starts(count: number) {
  const led: unknown[] = [];
  const note = ({ payParam }: { payParam?: { businessOrderNo?: string } }) => led.push(payParam?.businessOrderNo);
  msg.on('router: goToNext', note as never);
  for (let start = 0; start < count; start++) lookUpPayment();
  msg.off('router: goToNext', note as never);
  return led;
}

function isPaidUnasked(subject: string) {
  let isPaid = false;
  payOnce(subject, '还款', () => (isPaid = true));
  return isPaid;
}

test('a bill that was paid by a second order is not offered by the first one any more, though it had grown', async () => {
  await paymentAt(order('A', 'U1 E1 2026-12 500.00')).sent();
  const second = paymentAt(order('B', 'U1 E1 2026-12 500.35'));
  await second.sent();
  await second.refused(); // says nothing of the first one
  expect(starts(2)).toEqual(['A', 'A']);
  await second.sent();
  await second.ended();
  expect(starts(1)).toEqual([]);
});

test.each([
  ['the same bill', 'U1 E1 2026-12 500.00', false],
  ['an equal one of the next month', 'U1 E1 2027-01 500.00', true],
  ['one of another enterprise', 'U1 E2 2026-12 500.00', true],
])('after a payment has ended, whether %s is paid unasked', async (_, subject, isUnasked) => {
  const payment = paymentAt(order('A', 'U1 E1 2026-12 500.00'));
  await payment.sent();
  await payment.ended();
  expect(isPaidUnasked(subject)).toBe(isUnasked);
});

test('of two payments under way the one that was looked up last comes last at the next start', async () => {
  for (const no of ['A', 'B']) await paymentAt(order(no)).sent();
  expect(starts(3)).toEqual(['A', 'B', 'A']);
});

test('a deposit that was given up is not claimed by the next start, though its end is read meanwhile', () => {
  const payment = paymentAt({ ...order('D'), routerForm: deposit, initialViewName: 'PaySuccess' });
  payment.opened();
  void payment.failed();
  expect(starts(1)).toEqual(['D']);
  payment.left();
  void payment.failed();
  expect(starts(1)).toEqual([]);
});

test('a note counts for a week, also that of an unpaid deposit, however often a start has led back to it', async () => {
  jest.useFakeTimers();
  const own = { ...order('D'), routerForm: deposit } as const;
  paymentAt(own).opened();
  await paymentAt(order('A', 'YK1')).sent();
  jest.setSystemTime(Date.now() + 6 * day);
  expect([isPaidUnasked('YK1'), starts(2)]).toEqual([false, ['D', 'A']]);
  paymentAt({ ...own, initialViewName: 'PaySuccess' }).opened();
  expect(starts(2)).toEqual(['A', 'D']);
  jest.setSystemTime(Date.now() + 2 * day);
  expect([isPaidUnasked('YK1'), starts(1)]).toEqual([true, []]);
});
