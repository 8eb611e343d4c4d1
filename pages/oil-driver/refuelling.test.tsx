/*
 * Drives the refuelling pages against a mocked platform and host and checks what the driver sees
 * and what is sent. In the usual pattern, `mockDriver` sets the replies, a variable such as
 * `status` changes what the platform reports, `advanceSeconds` gives polling time to notice, and
 * the assertions read the screen, `requests`, `navigations` or `toasts`. For PetroChina purchases
 * the codes are those of `refuelStateCodes`: 2 waits for the driver, 3 is failed, 4 paid, 5
 * expired. Several tests open a page twice or fill the storage first, to imitate a driver who
 * comes back.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { api } from '@/app/api';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { createRefusal } from '@/app/request';
import { syncClock } from '@/app/request/clock';
import { AsyncStorage, cache } from '@/app/storage';
import { mockPlatform, paths, renderPage } from '@/test';

import { OilPlatformQVAddOil } from './OilPlatformQVAddOil';
import { OilPlatformQVAddOilDriver } from './OilPlatformQVAddOilDriver';
import { OilPlatformQVAddOilFeedBack } from './OilPlatformQVAddOilFeedBack';
import { CanOilStatusMask } from './parts/CanOilStatusMask';
import { refuelDecision } from './refuelDecision';

const hotlineReplies = { [paths.user.getConfigValue]: { data: { keys: '400' } } };
/**
 * Code 1 is a vehicle's account. Code 3 would be an organisation's, which can't pay for fuel
 * itself.
 */
const vehicleCard = { userAccountId: 'A', cardType: { code: 1, name: '车辆油卡' }, entName: '顺达物流' };

/**
 * A driver with one card of each kind and no station nearby. `extraReplies` adds or replaces replies from the platform.
 */
function mockDriver(extraReplies: Parameters<typeof mockPlatform>[0] = {}) {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 25, longitude: 102, city: '昆明市' }) } });
  // `extraReplies` is spread last, so it wins over a default for the same path. A reply given as a
  // function is evaluated for each request, which lets a test change the platform's answer halfway
  // through.
  return mockPlatform({
    ...hotlineReplies,
    [paths.rebate.queryOilCardList]: {
      data: [
        { oilCardType: { code: 1 }, state: { code: 1 } },
        { oilCardType: { code: 2 }, state: { code: 1 } },
      ],
    },
    [paths.rebate.queryLoadingOrder]: { data: null },
    [paths.rebate.queryLatelyOilStation]: { data: null },
    [paths.rebate.querySystemNormal]: { data: { systemState: true } },
    [paths.rebate.queryCanOilStatus]: { data: { resultData: true } },
    [paths.rebate.queryCodeAndBalance]: { data: { payCode: 'P1', serialNo: 'S1', balanceMoney: 300 } },
    [paths.fuel.queryCurrentOilCardInfo]: { data: vehicleCard },
    ...extraReplies,
  });
}
/**
 * Moves the clock and also lets the promises settle that the timers start. `act` makes React
 * render the outcome before the next assertion. With 0 seconds, no time passes, but replies that
 * are ready still arrive.
 */
const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

// Jest's fake timers replace `Date` as well, so stored decisions age in step with the polling, and
// ten minutes pass in an instant.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('pays for a fuel purchase once, then shows the result that the platform reports', async () => {
  let status = 0;
  // Does nothing until the page sends its confirmation. The mocked `payConfirm` then stores the
  // promise's `resolve` here, so the test determines when the reply arrives.
  let sendReply: (reply: object) => void = () => {};
  const { requests } = mockDriver({
    [paths.rebate.verificationResult]: () => ({
      data: { serialNo: 'S1', amount: 88, verificationStatus: { code: status }, cardType: vehicleCard.cardType },
    }),
    [paths.rebate.payConfirm]: () => new Promise<object>((resolve) => (sendReply = resolve)),
  });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, { current: 0 });
  await advanceSeconds(1);
  expect(screen.getByText('¥300')).toBeTruthy();
  expect(screen.getByText('顺达物流')).toBeTruthy();

  status = 2;
  await advanceSeconds(3);
  // The selector accepts only text inside a button, so the same words elsewhere on the page don't
  // make the match ambiguous.
  const confirmButton = screen.getByText('确认付款', { selector: '[role=button] *' });
  // Two taps with no time between them imitate a double tap. Neither the second one nor the tap
  // ten seconds later may send another payment.
  fireEvent.click(confirmButton);
  fireEvent.click(confirmButton);
  await advanceSeconds(10); // the driver's decision is still being sent, and the platform is still waiting for it
  fireEvent.click(confirmButton);
  const paymentRequests = requests.filter(([path]) => path === paths.rebate.payConfirm);
  // Compares the complete list, so this checks the number of requests as well as the amount, the
  // purchase and the decision in them.
  expect(paymentRequests).toEqual([[paths.rebate.payConfirm, { payAmount: 88, serialNo: 'S1', status: 1 }]]);

  sendReply({ data: null });
  // Code 1 is not a final state. The page has to keep waiting with the payment view and must not
  // treat the purchase as finished.
  status = 1;
  await advanceSeconds(70); // longer than a pay code is valid, but the payment is still polled
  expect(screen.getByText('预计在15秒内支付成功，请耐心等候')).toBeTruthy();
  status = 4;
  await advanceSeconds(3);
  expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S1' }]]);
});

test('if a fuel purchase expires, closes the payment sheet and gives the driver a new pay code', async () => {
  let status = 2;
  const { requests } = mockDriver({
    [paths.rebate.verificationResult]: () => ({ data: { amount: 5, verificationStatus: { code: status } } }),
  });
  const { toasts } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  expect(screen.getByText('正在核销中...')).toBeTruthy();
  status = 5;
  await advanceSeconds(3);
  expect(toasts).toEqual(['本次付款已超时，请使用新的付款码']);
  expect(screen.queryByText('正在核销中...')).toBeNull();
  // One request for the code that the page showed first and one for its replacement after the
  // expiry.
  expect(requests.filter(([path]) => path === paths.rebate.queryCodeAndBalance)).toHaveLength(2);
});

test("if the platform refuses the driver's decision, asks again", async () => {
  let status = 2;
  // Used up in order by `shift()`: the first decision is refused, the second one accepted.
  const decisionReplies = [{ success: false, msg: '系统繁忙' }, { data: null }];
  const { requests } = mockDriver({
    [paths.rebate.queryLoadingOrder]: { data: { serialNo: 'S0', verificationStatus: { code: 2 } } },
    [paths.rebate.verificationResult]: () => ({ data: { amount: 5, verificationStatus: { code: status } } }),
    [paths.rebate.payConfirm]: () => decisionReplies.shift()!,
  });
  // The driver selected the other type of card, but the waiting fuel purchase comes first.
  const { toasts } = renderPage(OilPlatformQVAddOilDriver, { current: 1 });
  await advanceSeconds(1);
  // Testing Library trims text before it matches, so `\s` requires more text after the words.
  fireEvent.click(screen.getByText(/拒绝付款\s/));
  await advanceSeconds(0);
  expect(toasts).toEqual(['系统繁忙']);
  // A refusal is stored with a validity of 0 milliseconds. No age is less than 0, so the decision
  // stops counting at once and the driver can decide again.
  await advanceSeconds(3);
  fireEvent.click(screen.getByText(/拒绝付款\s/));
  await advanceSeconds(0);
  expect(requests.filter(([path]) => path === paths.rebate.payConfirm)).toHaveLength(2);
  // The purchase can be in state 1 after a refusal too. The text that promises a successful
  // payment belongs to a confirmation only.
  status = 1;
  await advanceSeconds(3);
  expect(screen.queryByText(/支付成功/)).toBeNull(); // the driver has refused to pay
});

test('keeps polling until the payment ends, even if the confirmation gets no reply', async () => {
  let status = 2;
  const { requests } = mockDriver({
    [paths.rebate.verificationResult]: () => ({ data: { amount: 5, verificationStatus: { code: status } } }),
    [paths.rebate.payConfirm]: new Error('Network Error'),
  });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  status = 1; // the platform has received the confirmation after all
  fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
  // 70 seconds is still within the 120 seconds that the driver waits for an unconfirmed payment,
  // so no second pay code may be requested.
  await advanceSeconds(70);
  expect(requests.filter(([path]) => path === paths.rebate.queryCodeAndBalance)).toHaveLength(1);
  status = 4;
  await advanceSeconds(3);
  expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S1' }]]);
});

test.each([
  ['nothing about the fuel purchase', { success: false, msg: '订单处理中，请稍后' }],
  ['that the fuel purchase is not paid yet', { data: { amount: 5, verificationStatus: { code: 1 } } }],
])(
  'if a confirmation gets no reply, shows a warning and the next pay code after two minutes (the platform reports %s)',
  async (_, statusReply) => {
    // Replies by serial number. A purchase without an entry here gets `data: null`, as if the
    // platform knew nothing about it.
    const statusReplies: Record<string, object> = { S1: { data: { amount: 5, verificationStatus: { code: 2 } } } };
    let codeCount = 0;
    mockDriver({
      // Numbers the pay codes: the first request returns S1, the next one S2. `codeCount`
      // therefore also tells how many codes the page has asked for.
      [paths.rebate.queryCodeAndBalance]: () => ({ data: { payCode: 'P', serialNo: `S${++codeCount}` } }),
      // Takes the serial number as the first value of the parameters, without depending on the
      // parameter's name.
      [paths.rebate.verificationResult]: (params) => statusReplies[String(Object.values(params)[0])] ?? { data: null },
      [paths.rebate.payConfirm]: new Error('Network Error'),
    });
    const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
    await advanceSeconds(1);
    fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
    statusReplies.S1 = statusReply;
    // Tests both sides of the two-minute limit: 110 seconds after the tap there is still one code
    // and no warning, and at 125 seconds there are two codes and the warning.
    await advanceSeconds(110);
    expect([codeCount, screen.queryByText(/避免重复付款/)]).toEqual([1, null]);
    await advanceSeconds(15);
    expect([codeCount, screen.queryByText(/避免重复付款/) !== null]).toEqual([2, true]);

    // A station charges the next pay code before the platform reports the payment for the first fuel purchase.
    statusReplies.S2 = { data: { amount: 5, verificationStatus: { code: 2 } } };
    await advanceSeconds(5);
    expect(screen.getByText('正在核销中...')).toBeTruthy();
    expect(screen.queryByText(/避免重复付款/)).not.toBeNull();
    // The closed sheet for S1 can still be in the document, so more than one button may match. The
    // last one belongs to the newest sheet.
    fireEvent.click(screen.getAllByText('确认付款', { selector: '[role=button] *' }).pop()!);
    // S1 turns out to be paid just after the driver has confirmed S2. The page must open the
    // result of S1 and withdraw the warning about paying twice.
    statusReplies.S1 = { data: { verificationStatus: { code: 4 } } };
    await advanceSeconds(3);
    expect(screen.queryByText(/避免重复付款/)).toBeNull();
    expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S1' }]]);
  },
);

test('never switches an open payment sheet to another fuel purchase', async () => {
  // Code 2 asks for the driver's decision. The amounts differ, 5 for S1 and 66 for S2, so that the
  // text on the sheet shows which purchase it is about.
  const createReply = (amount: number) => ({ data: { amount, verificationStatus: { code: 2 } } });
  const statusReplies: Record<string, object> = { S1: createReply(5) };
  let codeCount = 0;
  mockDriver({
    [paths.rebate.queryCodeAndBalance]: () => ({ data: { payCode: 'P', serialNo: `S${++codeCount}` } }),
    [paths.rebate.verificationResult]: (params) => statusReplies[String(Object.values(params)[0])] ?? { data: null },
    [paths.rebate.payConfirm]: new Error('Network Error'),
  });
  renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
  statusReplies.S1 = { data: null };
  // 125 seconds exceeds the two-minute wait for S1, so the page moves on to the code for S2, which
  // a station then charges.
  await advanceSeconds(125);
  statusReplies.S2 = createReply(66);
  await advanceSeconds(2.5);
  expect(screen.getByText('¥66')).toBeTruthy();
  statusReplies.S1 = createReply(5); // the platform has lost the driver's first decision
  await advanceSeconds(2.5);
  expect(screen.queryByText('¥5')).toBeNull();
});

test('when the page opens, a payment in progress takes priority over a fuel purchase that the driver has not confirmed yet', async () => {
  // Called without a reply, this stores S1 as a decision whose fate is unknown, which is what
  // remains after a lost confirmation.
  refuelDecision.saveReply('S1');
  const createOrderReply = (serialNo: unknown, code: number) => ({
    data: { serialNo, amount: 5, verificationStatus: { code } },
  });
  mockDriver({
    [paths.rebate.queryLoadingOrder]: createOrderReply('S0', 2),
    // S1 is reported as paid and any other purchase as waiting for the driver. If the page
    // followed S0 from `queryLoadingOrder` first, it would ask for a decision instead of opening
    // the result.
    [paths.rebate.verificationResult]: (params) =>
      createOrderReply(Object.values(params)[0], Object.values(params)[0] === 'S1' ? 4 : 2),
  });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(3);
  expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S1' }]]);
});

test('if a confirmation gets no reply and the next one is refused, shows no new pay code yet', async () => {
  let statusReply: object = { data: { amount: 5, verificationStatus: { code: 2 } } };
  const { requests } = mockDriver({
    [paths.rebate.verificationResult]: () => statusReply,
    // `confirmationReplies` is declared further down. That works because this function runs only
    // when a confirmation is sent, and the page isn't rendered before then.
    [paths.rebate.payConfirm]: () => confirmationReplies.shift()!,
  });
  const confirmationReplies = [new Error('Network Error'), { success: false, msg: '订单已处理' }];
  renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
  // A decision without a reply counts for 20 seconds. After 25, the platform still reports code 2,
  // so the page asks again and the second confirmation can be sent.
  await advanceSeconds(25);
  fireEvent.click(screen.getAllByText('确认付款', { selector: '[role=button] *' }).pop()!);
  statusReply = { success: false, msg: '订单处理中，请稍后' };
  // The first confirmation may still take effect.
  await advanceSeconds(60);
  // The refusal concerns the second confirmation and proves nothing about the first. 85 seconds
  // after the first tap, the code from the start must still be the only one requested.
  expect(requests.filter(([path]) => path === paths.rebate.queryCodeAndBalance)).toHaveLength(1);
});

test("keeps showing a fuel purchase that is waiting for the driver's decision, even if polling returns nothing about it", async () => {
  const { requests } = mockDriver({
    [paths.rebate.queryLoadingOrder]: { data: { serialNo: 'S0', amount: 66, verificationStatus: { code: 2 } } },
    [paths.rebate.verificationResult]: { success: false, msg: '订单处理中，请稍后' },
  });
  renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(10);
  expect(screen.getByText('¥66')).toBeTruthy();
  // No code is requested at all: a new one could lead to a second purchase while S0 is still
  // undecided.
  expect(requests.filter(([path]) => path === paths.rebate.queryCodeAndBalance)).toEqual([]);
});

test('while polling, shows each reason for a refusal only once, and no network errors', async () => {
  let reply: object = new Error('Network Error');
  mockDriver({ [paths.rebate.verificationResult]: () => reply });
  const { toasts } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(10);
  // A message such as "try again later" could make the driver pay twice.
  expect(toasts).toEqual([]);
  // Each reason is returned for 10 seconds, long enough for repeated polls. The loop variable
  // hides the imported `msg` inside the loop.
  for (const msg of ['账户已冻结', '系统繁忙', '账户已冻结']) {
    reply = { success: false, msg };
    await advanceSeconds(10);
  }
  // The third round repeats the first reason and adds nothing, so remembering just the latest
  // reason would not be enough.
  expect(toasts).toEqual(['账户已冻结', '系统繁忙']);
});

test('does not ask the driver again while the payment may be in progress, not even on a newly opened page', async () => {
  let confirmationReply: object | Error = new Error('Network Error');
  // The status stays at 2 for the whole test: the platform keeps asking, and only the stored
  // decision can stop the page from asking the driver as well.
  const order = { serialNo: 'S1', amount: 5, verificationStatus: { code: 2 } };
  const { requests } = mockDriver({
    [paths.rebate.queryLoadingOrder]: { data: order },
    [paths.rebate.verificationResult]: () => ({ data: order }),
    [paths.rebate.payConfirm]: () => confirmationReply,
  });
  const countConfirmations = () => requests.filter(([path]) => path === paths.rebate.payConfirm).length;
  /** A closed sheet stays in the test's document, but its button does nothing. */
  const tapConfirm = () => {
    // `queryByText` returns null where `getByText` would throw. A tap without a button is skipped,
    // and the count of confirmations shows whether the tap had an effect.
    const button = screen.queryByText('确认付款', { selector: '[role=button] *' });
    if (button) fireEvent.click(button);
  };
  const firstPage = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  tapConfirm();
  await advanceSeconds(15);
  tapConfirm();
  expect(countConfirmations()).toBe(1);
  await advanceSeconds(10); // after 20 seconds, the platform is still asking, so it has not received the decision
  // This time the decision is accepted and therefore counts for 600 seconds instead of 20.
  confirmationReply = { data: null };
  tapConfirm();
  await advanceSeconds(1);
  firstPage.unmount();
  // The new page has no state from the first one. It can know about the accepted decision only
  // from the storage.
  renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(30);
  tapConfirm();
  expect(countConfirmations()).toBe(2);
  // Together with the 31 seconds before, 631 seconds have passed since the second confirmation,
  // which exceeds the 600 for which it counts.
  await advanceSeconds(600); // after 10 minutes, the platform is still asking, so it has lost the decision
  tapConfirm();
  await advanceSeconds(1);
  expect(countConfirmations()).toBe(3);
});

test('asks the driver again if their decision was lost because they left the page', async () => {
  const order = { serialNo: 'S9', amount: 5, verificationStatus: { code: 2 } };
  const { requests } = mockDriver({
    [paths.rebate.queryLoadingOrder]: { data: order },
    [paths.rebate.verificationResult]: { data: order },
    // Never settles, so the confirmation remains open until the test aborts it.
    [paths.rebate.payConfirm]: () => new Promise<object>(() => {}),
  });
  let cancelRequest = () => {};
  // Keeps a function that aborts the most recently announced task, which the test uses to cut off
  // the request.
  const unsubscribe = msg.listen({ 'app:taskStarted': ({ controller }) => (cancelRequest = () => controller.abort()) });
  const firstPage = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
  await advanceSeconds(10);
  act(cancelRequest);
  unsubscribe();
  firstPage.unmount();
  renderPage(OilPlatformQVAddOilDriver, {});
  // The validity starts again when the aborted request is recorded as lost. It is now 25 seconds
  // since the tap but only 15 since the abort, so the driver isn't asked yet. Ten more seconds
  // exceed the limit of 20.
  await advanceSeconds(15);
  expect(screen.queryByText('确认付款')).toBeNull(); // the decision may still have arrived
  await advanceSeconds(10);
  fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
  await advanceSeconds(0);
  expect(requests.filter(([path]) => path === paths.rebate.payConfirm)).toHaveLength(2);
});

test.each([
  ['was accepted', { data: null }],
  ['got no reply', new Error('Network Error')],
  ['was refused', { success: false, msg: '订单已处理' }],
])(
  'a driver who leaves the page after confirming a payment sees the result when they return (the confirmation %s)',
  async (_, reply) => {
    const order = { serialNo: 'S5', amount: 5, verificationStatus: { code: 2 } };
    let pendingOrder: object | null = order;
    mockDriver({
      [paths.rebate.queryLoadingOrder]: () => ({ data: pendingOrder }),
      // Reads `order` at the time of each request, so the change of its code further down reaches
      // the second page. Other purchases are reported with code 0.
      [paths.rebate.verificationResult]: (params) => ({
        data: Object.values(params).includes('S5') ? { ...order } : { verificationStatus: { code: 0 } },
      }),
      [paths.rebate.payConfirm]: reply,
    });
    const firstPage = renderPage(OilPlatformQVAddOilDriver, {});
    await advanceSeconds(1);
    fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
    await advanceSeconds(1);
    firstPage.unmount();
    // While the driver is away, the purchase is paid and disappears from `queryLoadingOrder`. The
    // second page can find S5 only through the decision that the first page stored, whatever reply
    // that decision got.
    [pendingOrder, order.verificationStatus.code] = [null, 4];
    const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
    // Two steps instead of one: React renders at the end of each `act`, so work that begins after
    // the first render gets time in the second step.
    await advanceSeconds(1);
    await advanceSeconds(1);
    expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S5' }]]);
  },
);

test('shows the result of an earlier fuel purchase, even after the next pay code has appeared', async () => {
  // A refused decision no longer counts, but it remains recent for 120 seconds. That is why the
  // page still asks about S6 while it shows the next pay code.
  refuelDecision.saveReply('S6', createRefusal('系统繁忙'));
  let statusReply: object = { success: false, msg: '订单不存在' };
  mockDriver({
    [paths.rebate.verificationResult]: (params) =>
      Object.values(params).includes('S6') ? statusReply : { data: { verificationStatus: { code: 0 } } },
  });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(2);
  expect(screen.getByLabelText(/^付款码/)).toBeTruthy();
  statusReply = { data: { serialNo: 'S6', verificationStatus: { code: 4 } } };
  await advanceSeconds(3);
  expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S6' }]]);
});

test("after a restart, asks for the driver's decision again only if the last one was sent more than 20 seconds ago", async () => {
  const order = { serialNo: 'S7', amount: 5, verificationStatus: { code: 2 } };
  // Stores a decision without any reply, as if the app had been closed while the request was on
  // its way.
  refuelDecision.markSent('S7');
  mockDriver({ [paths.rebate.queryLoadingOrder]: { data: order }, [paths.rebate.verificationResult]: { data: order } });
  renderPage(OilPlatformQVAddOilDriver, {});
  // 15 seconds is within the 20 for which a sent decision counts; the 10 seconds added below bring
  // it to 25, and the sheet may appear.
  await advanceSeconds(15);
  expect(screen.queryByText('确认付款')).toBeNull();
  await advanceSeconds(10);
  expect(screen.queryAllByText('确认付款')).not.toHaveLength(0);
});

test('after a restart during a payment, waits for its result and shows no new pay code', async () => {
  let status = 1;
  // Imitates a payment that began a minute before the restart. Here the page learns about the
  // purchase from this entry, since `queryLoadingOrder` returns nothing.
  await AsyncStorage.setItem(cache.PENDING_PETROCHINA_REFUEL, { no: 'S8', bookedAt: Date.now() - 60_000 });
  mockDriver({
    [paths.rebate.verificationResult]: () => ({ data: { serialNo: 'S8', verificationStatus: { code: status } } }),
  });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(5);
  expect(screen.queryByText('正在核销中...')).not.toBeNull();
  status = 4;
  await advanceSeconds(3);
  expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S8' }]]);
  // The entry has to go once the result is known, or the next start would wait for the same
  // purchase again.
  expect(await AsyncStorage.getItem(cache.PENDING_PETROCHINA_REFUEL)).toBeNull();
});

test("after a restart, shows no new pay code until a payment at one of the platform's own stations has ended", async () => {
  let status = 1;
  const { requests } = mockDriver({
    [paths.oil.listDriverCard]: { data: [{ id: '1', legalCustId: 'E', ownerBalance: 9 }] },
    [paths.energy.queryBalanceTotal]: { data: { balanceTotal: '9.00' } },
    [paths.oil.getFictitiousCardQrCode]: { data: { qccode: 'Q2', no: '2' } },
    // These states are plain numbers, as `handlePlatformStationWriteOff` reads them: 1 is pending
    // and 4 is paid. Any code other than the stored one is reported as 0, still open.
    [paths.oil.getVerificationResult]: ({ pumpOilNo }) => ({ data: { status: pumpOilNo === '1' ? status : 0 } }),
  });
  const countCodeRequests = () => requests.filter(([path]) => path === paths.oil.getFictitiousCardQrCode).length;
  await AsyncStorage.setItem(cache.PENDING_REFUEL, { no: '1', bookedAt: Date.now() });
  renderPage(OilPlatformQVAddOilDriver, { current: 1 });
  await advanceSeconds(5);
  // Waiting is not enough: the page must not even request a code before the earlier payment has
  // ended.
  expect([screen.queryByText('正在核销中...') !== null, countCodeRequests()]).toEqual([true, 0]);
  status = 4;
  await advanceSeconds(3);
  expect([screen.queryByText('核销成功') !== null, countCodeRequests()]).toEqual([true, 1]);
  expect(await AsyncStorage.getItem(cache.PENDING_REFUEL)).toBeNull();
});

test("at the platform's own stations, shows the result of the payment, then a new pay code", async () => {
  let codeCount = 0;
  mockDriver({
    [paths.oil.listDriverCard]: { data: [{ id: '1', legalCustId: 'E', ownerBalance: 9 }] },
    // The balance depends on whether a code has been requested yet: 69.50 at first, then 9.00,
    // which is what remains after paying 60.5. An outdated balance on the page would therefore be
    // noticed.
    [paths.energy.queryBalanceTotal]: () => ({ data: { balanceTotal: codeCount ? '9.00' : '69.50' } }),
    [paths.oil.getFictitiousCardQrCode]: () => ({ data: { qccode: `Q${++codeCount}`, no: String(codeCount) } }),
    // The first code is reported as paid on the first poll. The second one gets `null`, so the
    // test doesn't run into a series of payments.
    [paths.oil.getVerificationResult]: ({ pumpOilNo }) => ({
      data: pumpOilNo === '1' ? { status: 4, amount: 60.5, transactionId: 'T' } : null,
    }),
  });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, { current: 1 });
  await advanceSeconds(1);
  // `getByText` throws if the text is absent and otherwise returns an element, so each expression
  // yields `codeCount`. The 2 shows that the next code is fetched while the message is still open.
  expect([screen.getByText('核销成功') && codeCount, screen.getByText('¥60.5') && codeCount]).toEqual([2, 2]);
  expect(screen.getByText('¥9.00')).toBeTruthy(); // the balance after the payment
  fireEvent.click(screen.getByText('确定'));
  await advanceSeconds(1);
  const backRouteName = 'OliCardTransactionsRecordPro';
  // Closing the success message opens the details of transaction T, and `backRouteName` names the
  // page to return to from there.
  expect(navigations).toEqual([['goToNext', { routeName: 'DirverTransactionDetails', id: 'T', backRouteName }]]);
});

test("at the platform's own stations, shows the result of a payment even after many lost replies", async () => {
  let codeCount = 0;
  let writeOffReply: object | Error = new Error('Network Error');
  mockDriver({
    [paths.oil.listDriverCard]: { data: [{ id: '1', legalCustId: 'E', ownerBalance: 9 }] },
    [paths.energy.queryBalanceTotal]: { data: { balanceTotal: '69.50' } },
    [paths.oil.getFictitiousCardQrCode]: () => ({ data: { qccode: `Q${++codeCount}`, no: String(codeCount) } }),
    [paths.oil.getVerificationResult]: ({ pumpOilNo }) => (pumpOilNo === '1' ? writeOffReply : { data: null }),
  });
  renderPage(OilPlatformQVAddOilDriver, { current: 1 });
  // All replies about code 1 are lost during this time. The page must go on asking about that code
  // even after it has moved to the next one.
  await advanceSeconds(100); // long enough for the next code to appear
  writeOffReply = { data: { status: 4, amount: 60.5 } };
  await advanceSeconds(5);
  // `getByText` throws if nothing matches, so these two lines are assertions without `expect`.
  screen.getByText('核销成功');
  screen.getByText('¥60.5');
  expect(codeCount).toBeGreaterThan(1);
});

test('sends a driver who has not verified their identity to the verification page, not to an empty page', async () => {
  mockDriver({ [paths.rebate.queryOilCardList]: { success: false, msg: '用户未实名认证' } });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  fireEvent.click(screen.getByText('确定'));
  // The order matters: the refuelling page is left first, so that going back from the verification
  // page doesn't lead to it.
  expect(navigations).toEqual([
    ['back', { key: 'shown' }],
    ['goToNext', { routeName: 'IdCardCertif' }],
  ]);
});

test('lets the driver go back while the cards load on a slow network', async () => {
  // The cards never arrive, so the back button has to work in the loading state.
  mockDriver({ [paths.rebate.queryOilCardList]: () => new Promise<object>(() => {}) });
  const { navigations } = renderPage(OilPlatformQVAddOilDriver, {});
  await advanceSeconds(1);
  fireEvent.click(screen.getByLabelText('返回'));
  expect(navigations).toEqual([['back', undefined]]);
});

test('while refuelling is suspended for a system upgrade, checks again when the driver returns to the app', async () => {
  let systemReply: object = { data: { systemState: false, alterMsg: '今晚' } };
  mockDriver({
    [paths.rebate.querySystemNormal]: () => systemReply,
    [paths.rebate.verificationResult]: { data: { verificationStatus: { code: 0 } } },
  });
  const { toasts } = renderPage(OilPlatformQVAddOilDriver, { current: 0 });
  await advanceSeconds(1);
  systemReply = new Error('Network Error');
  // The first round fails with a network error and must keep the upgrade notice. The end of that
  // round sets a normal reply, so the second round shows the balance.
  for (const text of ['系统升级中', '¥300']) {
    act(() => msg.emit('app:returned'));
    await advanceSeconds(1);
    expect(screen.getByText(text)).toBeTruthy();
    systemReply = { data: { systemState: true } };
  }
  // The failed check happens without the driver asking for it, so it must not produce an error
  // message.
  expect(toasts).toEqual([]);
});

test.each([
  ['is accepted', { data: null }],
  ['gets no reply', new Error('Network Error')],
])(
  'shows the result of a payment that the driver confirms during a system upgrade (the confirmation %s)',
  async (_, reply) => {
    let [status, systemState] = [2, true];
    mockDriver({
      [paths.rebate.querySystemNormal]: () => ({ data: { systemState } }),
      [paths.rebate.verificationResult]: () => ({ data: { amount: 5, verificationStatus: { code: status } } }),
      [paths.rebate.payConfirm]: reply,
    });
    const { navigations } = renderPage(OilPlatformQVAddOilDriver, { current: 0 });
    await advanceSeconds(1);
    // The upgrade starts when the payment sheet is already open. The sheet has to remain usable,
    // and the purchase must be followed to its result.
    systemState = false;
    act(() => msg.emit('app:returned'));
    await advanceSeconds(1);
    fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));
    await advanceSeconds(3);
    status = 4;
    await advanceSeconds(5);
    expect(navigations).toEqual([['goToNext', { routeName: 'OilPlatformQVAddOilFeedBack', serialNo: 'S1' }]]);
  },
);

test("counts down to the time when the driver may refuel again, using the platform's clock instead of the phone's", async () => {
  // Sets the platform's clock 40 minutes behind the phone's.
  syncClock(new Date(Date.now() - 40 * 60_000).toUTCString());
  // The text is in China time: 8 hours ahead of UTC, minus 20 minutes, so the moment lies 20
  // minutes before the phone's time. By the platform's clock it is still 20 minutes away, and
  // after 5 seconds 19 full minutes remain. By the phone's clock the countdown would be over
  // already. `slice` cuts off the milliseconds and the "Z".
  const canOilTime = new Date(Date.now() + (8 * 60 - 20) * 60_000).toISOString().replace('T', ' ').slice(0, 19);
  const checkStatus = jest.fn(async () => {});
  renderPage(() => <CanOilStatusMask canOilStatus={{ canOilTime }} queryCanOilStatus={checkStatus} />);
  await advanceSeconds(5);
  expect(screen.getByText(/^00时19分/)).toBeTruthy();
  expect(checkStatus).not.toHaveBeenCalled();
  // Brings the two clocks together again, because the offset would otherwise carry over into the
  // tests below.
  syncClock(new Date().toUTCString());
});

test('keeps asking whether the driver may refuel, without error messages, even if the browser says that it is offline', async () => {
  mockHost({ netState: async () => ({ isConnected: false }) });
  const { requests } = mockPlatform({ [paths.rebate.queryCanOilStatus]: new Error('Network Error') });
  const checkStatus = () => api.rebate.queryCanOilStatus({ userAccountId: 'A1' });
  // Long past, so there is nothing to count down and the mask starts asking straight away.
  const canOilTime = '2020-01-01 08:00:00';
  const { toasts } = renderPage(() => (
    <CanOilStatusMask canOilStatus={{ canOilTime }} queryCanOilStatus={checkStatus} />
  ));
  await advanceSeconds(3);
  // Three requests in three seconds show that neither the failures nor the reported offline state
  // stop the checks.
  expect(requests).toHaveLength(3);
  expect(toasts).toEqual([]);
});

test('if the cards require certification, opens the certification page once, but not again on reload', async () => {
  mockDriver({ [paths.rebate.queryOilCardList]: { success: false, code: 1001, msg: '请先认证' } });
  const { navigations } = renderPage(OilPlatformQVAddOil);
  await advanceSeconds(1);
  // `splice(0)` returns the recorded navigations and empties the list, so the last assertion sees
  // only what the reload adds.
  expect(navigations.splice(0)).toEqual([['goToNext', { routeName: 'CertiProgressGlobal' }]]);
  act(() => msg.emit('app:changed'));
  await advanceSeconds(1);
  expect(navigations).toEqual([]);
});

test("offers to verify the driver's identity if the platform requires it; offers a reload only if no reply arrived", async () => {
  let reply: object = new Error('Network Error');
  mockDriver({ [paths.rebate.queryOilCardList]: () => reply });
  const { navigations } = renderPage(OilPlatformQVAddOil);
  await advanceSeconds(1);
  reply = { success: false, msg: '用户未实名认证' };
  // Follows a lost reply, the case in which loading again can help. A refusal for lack of
  // verification would just be repeated, so the button must then be gone.
  fireEvent.click(screen.getByText('重新加载'));
  await advanceSeconds(1);
  expect(screen.queryByText('重新加载')).toBeNull();
  fireEvent.click(screen.getByText('去认证'));
  expect(navigations).toEqual([['goToNext', { routeName: 'IdCardCertif' }]]);
});

test.each([
  [
    { verificationStatus: { code: 4 }, amount: 88, cardType: { code: 1 } },
    ['支付成功', '费用上报', '¥88'],
    ['支付失败'],
  ],
  [
    { verificationStatus: { code: 4 }, amount: 88, cardType: { code: 3 } },
    ['支付成功'],
    ['支付失败', '费用上报', '油卡类型'],
  ],
  [
    { verificationStatus: { code: 3 }, amount: 88, errorMsg: '余额不足' },
    ['支付失败', '余额不足'],
    ['支付成功', '¥88', '费用上报', '订单号'],
  ],
])('shows the right result and details of a payment (case %$)', async (data, visibleContent, missingContent) => {
  // The three cases are a payment by a vehicle's card, one by an organisation's account, which has
  // no payer rows and no expense report, and a failed payment, which shows its reason but neither
  // the amount nor the order number.
  mockPlatform({ [paths.rebate.verificationResult]: { data } });
  renderPage(OilPlatformQVAddOilFeedBack, { serialNo: 'S1' });
  await advanceSeconds(0);
  // `getAllByText` accepts a text that appears more than once, such as in the header and in the
  // details.
  for (const text of visibleContent) expect(screen.getAllByText(text).length).toBeGreaterThan(0);
  for (const text of missingContent) expect(screen.queryByText(text)).toBeNull();
});

test('if the platform refuses to return the result of a fuel purchase, shows the reason instead of a failed payment', async () => {
  mockPlatform({ [paths.rebate.verificationResult]: { success: false, code: 500, msg: '订单处理中' } });
  renderPage(OilPlatformQVAddOilFeedBack, { serialNo: 'S1' });
  await advanceSeconds(1);
  expect(screen.getAllByText('订单处理中')).toHaveLength(2); // in a toast and on the page
  // The neutral title matters here: the platform has not said whether the payment succeeded, so
  // the page may not claim that it failed.
  screen.getByText('支付结果');
  expect(screen.queryByText('支付失败')).toBeNull();
  screen.getByLabelText('返回');
});
