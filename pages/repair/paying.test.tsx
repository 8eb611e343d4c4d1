/*
 * Drives the repair pay pages with a mocked platform and a fake clock. A test sets the replies,
 * renders a page, lets time pass so that the page can send its requests, taps what the user would
 * tap, and checks the texts, the requests sent or the navigations. Where a reply must change
 * during a test, it is a function that reads a local variable: the test assigns to the variable
 * and then advances the clock until the page has asked again.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { RepairCard } from './RepairCard';
import { WlRepairCardDetails } from './WlRepairCardDetails';
import { WlRepairTradeRecord } from './WlRepairTradeRecord';

/**
 * The async variant also lets promises settle between timers, and `act` applies the resulting
 * React updates. Even an advance of 0 seconds therefore gives pending promises a chance to
 * continue.
 */
const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

// The fake clock must be in place before a page renders, or the page would start its timers on the
// real one.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * A driver whose pay code was scanned for an order. `isWaiting` returns whether the platform is still waiting for the
 * driver's decision.
 */
function mockScannedOrder(
  confirmationReply: NonNullable<Parameters<typeof mockPlatform>[0]>[string],
  isWaiting: () => boolean,
  getOrderId = () => '7',
) {
  // The position request stays open for ever, so these tests pass only if the page can show a code
  // and take a decision without a location.
  mockHost({ MapModule: { getCurrentPosition: () => new Promise(() => {}) } });
  const order = { amount: 860, wxzEntName: '连然汽修厂', purposeName: '换胎' };
  const { requests } = mockPlatform({
    [paths.repair.queryUserAccount]: { data: [{ userAccountId: 'A' }] },
    [paths.repair.createQr]: { data: { qrContent: 'Q', balanceTotal: '900.00' } },
    // Built anew for each request. The status code is the same in every order sent, so what varies
    // is whether there is an order and which id it has.
    [paths.repair.verificationResult]: () => ({
      data: isWaiting() ? { ...order, verificationRecordId: getOrderId(), verificationStatus: { code: 2 } } : null,
    }),
    [paths.repair.payConfirm]: confirmationReply,
  });
  // Filters at the time of the call, so a test can count the decisions at several moments.
  return {
    getSentDecisions: () => requests.filter(([path]) => path === paths.repair.payConfirm).map(([, params]) => params),
  };
}
/**
 * The selector limits the match to text inside a button, so the same words elsewhere on the page
 * do not count. `getByText` throws if nothing matches, so each tap also checks that the button is
 * still there.
 */
const tapPayButton = () => fireEvent.click(screen.getByText('确认付款', { selector: '[role=button] *' }));

test('pays for an order once, no matter how late the reply arrives, and then shows a new pay code', async () => {
  let isWaiting = true;
  // Does nothing until the page sends its confirmation; from then on it resolves that request, so
  // the test decides how late the reply arrives.
  let sendReply: (reply: object) => void = () => {};
  const { getSentDecisions } = mockScannedOrder(
    () => new Promise<object>((resolve) => (sendReply = resolve)),
    () => isWaiting,
  );
  renderPage(RepairCard);
  await advanceSeconds(1);
  expect(screen.getByText('¥860')).toBeTruthy();
  // Two taps come at once and a third after ten seconds without a reply. Together they may send
  // one decision, since a second one could pay twice.
  tapPayButton();
  tapPayButton();
  await advanceSeconds(10);
  tapPayButton();
  expect(getSentDecisions()).toEqual([{ verificationRecordId: '7', operateType: 1 }]);

  // The confirmation is accepted while the platform still reports the order as waiting. The page
  // must show the success and the progress text now, and a new pay code once the order is gone.
  sendReply({ data: null });
  await advanceSeconds(1);
  expect(screen.getByText('付款成功')).toBeTruthy();
  expect(screen.getByText('正在核销中...')).toBeTruthy();
  isWaiting = false;
  await advanceSeconds(3);
  expect(screen.getByLabelText('付款码')).toBeTruthy();
});

test('asks the driver about a waiting payment even if the platform refuses a new pay code', async () => {
  const { getSentDecisions } = mockScannedOrder({ data: null }, () => true);
  // Changes the reply for new pay codes; the test relies on the earlier replies, including the
  // waiting order, staying in force.
  mockPlatform({ [paths.repair.createQr]: { success: false, msg: '暂无' } });
  renderPage(RepairCard);
  await advanceSeconds(1);
  tapPayButton();
  await advanceSeconds(1);
  expect(getSentDecisions()).toEqual([{ verificationRecordId: '7', operateType: 1 }]);
});

test('if a station scans the code for two orders, sends one decision for each order', async () => {
  mockHost({ MapModule: { getCurrentPosition: () => new Promise(() => {}) } });
  // The id goes from 7 to 8 and back to 7, with a tap at each stage. The third tap must send
  // nothing, because order 7 already has its decision, so two requests remain.
  let orderId = '7';
  const { requests } = mockPlatform({
    [paths.repair.queryUserAccount]: { data: [{ userAccountId: 'A' }] },
    [paths.repair.createQr]: { data: { qrContent: 'Q', balanceTotal: '900.00' } },
    // The amount is made from the id, so order 8 shows as ¥800 and the text proves which order the
    // driver is asked about.
    [paths.repair.verificationResult]: () => ({
      data: { verificationRecordId: orderId, amount: `${orderId}00`, verificationStatus: { code: 2 } },
    }),
    [paths.repair.payConfirm]: { data: null },
  });
  const getSentDecisions = () =>
    requests.filter(([path]) => path === paths.repair.payConfirm).map(([, params]) => params);
  renderPage(RepairCard);
  await advanceSeconds(1);
  tapPayButton();
  await advanceSeconds(1);
  orderId = '8';
  await advanceSeconds(3);
  expect(screen.getByText('¥800')).toBeTruthy();
  tapPayButton();
  await advanceSeconds(1);
  orderId = '7'; // the payment of the first order is still in progress
  await advanceSeconds(3);
  tapPayButton();
  await advanceSeconds(1);
  expect(getSentDecisions()).toEqual(
    ['7', '8'].map((verificationRecordId) => ({ verificationRecordId, operateType: 1 })),
  );
});

test('shows that the first of two confirmations got no reply, even if the second one was accepted', async () => {
  mockHost({ MapModule: { getCurrentPosition: () => new Promise(() => {}) } });
  let orderId = '7';
  mockPlatform({
    [paths.repair.queryUserAccount]: { data: [{ userAccountId: 'A' }] },
    [paths.repair.createQr]: { data: { qrContent: 'Q' } },
    [paths.repair.verificationResult]: () => ({
      data: orderId ? { verificationRecordId: orderId, verificationStatus: { code: 2 } } : null,
    }),
    // An `Error` means that no reply arrived, unlike `success: false`, which is a refusal. Order 7
    // gets the error and order 8 is accepted.
    [paths.repair.payConfirm]: ({ verificationRecordId }) =>
      verificationRecordId === '7' ? new Error('Network Error') : { data: null },
  });
  renderPage(RepairCard);
  await advanceSeconds(1);
  // Each round confirms the current order and then moves the platform on: the first confirms 7 and
  // brings up 8, the second confirms 8 and leaves no order, as the empty id makes the reply null.
  // The message about 7 must still be there at the end.
  for (const nextId of ['8', '']) {
    tapPayButton();
    orderId = nextId;
    await advanceSeconds(4);
  }
  expect(screen.getByText(/未收到付款结果/)).toBeTruthy();
});

test("if another order needs the driver's decision, closes the payment sheet and opens a new one", async () => {
  let orderId = '7';
  const { getSentDecisions } = mockScannedOrder(
    { data: null },
    () => true,
    () => orderId,
  );
  renderPage(RepairCard);
  await advanceSeconds(1);
  // The order changes while the sheet for 7 is open. The tap 2.5 seconds later still finds a
  // button but must send nothing, since the driver agreed to 7 and not to 8. After another 2.5
  // seconds a tap confirms 8.
  orderId = '8';
  await advanceSeconds(2.5);
  tapPayButton();
  await advanceSeconds(1);
  expect(getSentDecisions()).toEqual([]);
  await advanceSeconds(2.5);
  tapPayButton();
  await advanceSeconds(1);
  expect(getSentDecisions()).toEqual([{ verificationRecordId: '8', operateType: 1 }]);
});

test.each([false, true])(
  'if a confirmation gets no reply and the next one is refused, offers to open the records (page reopened in between: %s)',
  async (isReopened) => {
    // Read at the time of each confirmation: the first one gets no reply, and the second is
    // refused after the variable changes.
    let reply: object | Error = new Error('Network Error');
    mockScannedOrder(
      () => reply,
      () => true,
    );
    const firstPage = renderPage(RepairCard);
    await advanceSeconds(1);
    tapPayButton();
    await advanceSeconds(1);
    // Unmounting discards the component's state, so the page can pass the reopened case only if
    // the unanswered confirmation is remembered outside it.
    if (isReopened) firstPage.unmount();
    const { navigations } = isReopened ? renderPage(RepairCard) : firstPage;
    await advanceSeconds(3);
    reply = { success: false, msg: '订单已处理' };
    tapPayButton();
    await advanceSeconds(1);
    // The refusal may mean that the first confirmation did pay the order, so the page must not
    // call it a failure. It shows the reason, followed by more text, and the way to the records.
    expect(screen.queryByText('核销失败')).toBeNull();
    expect(screen.getByText(/^订单已处理/)).toBeTruthy();
    fireEvent.click(screen.getByText('查看记录'));
    expect(navigations).toEqual([['goToNext', { routeName: 'RepairRecord' }]]);
  },
);

test('if a payment is refused, shows the reason and what to do, and only then asks the driver again', async () => {
  // Starts without an order, so the page first shows its code and the order turns up later.
  let isWaiting = false;
  const { getSentDecisions } = mockScannedOrder({ success: false, msg: '余额不足' }, () => isWaiting);
  renderPage(RepairCard);
  await advanceSeconds(1);
  isWaiting = true;
  await advanceSeconds(3);
  tapPayButton();
  await advanceSeconds(10);
  expect(screen.getByText('余额不足')).toBeTruthy();
  // Two dialogs follow a refusal: the reason, closed with 确定, and then the advice, closed with
  // 我知道了. A tap on the pay button while either is open must not send a decision, so the count
  // stays at 1 until both are closed and then becomes 2.
  tapPayButton();
  expect(getSentDecisions()).toHaveLength(1);
  fireEvent.click(screen.getByText('确定'));
  await advanceSeconds(3);
  tapPayButton();
  expect(getSentDecisions()).toHaveLength(1);
  fireEvent.click(screen.getByText('我知道了'));
  await advanceSeconds(3);
  tapPayButton();
  await advanceSeconds(0);
  expect(getSentDecisions()).toHaveLength(2);
});

test('if a confirmation gets no reply, offers to open the records instead of guessing whether the order was paid', async () => {
  let isWaiting = true;
  mockScannedOrder(new Error('Network Error'), () => isWaiting);
  const { navigations } = renderPage(RepairCard);
  await advanceSeconds(1);
  // An order that is no longer waiting does not prove a payment here, because the confirmation
  // itself got no reply. The page must therefore not report success.
  isWaiting = false; // the platform has received the confirmation after all
  tapPayButton();
  await advanceSeconds(4);
  expect(screen.queryByText('付款成功')).toBeNull();
  fireEvent.click(screen.getByText('查看记录'));
  expect(navigations).toEqual([['goToNext', { routeName: 'RepairRecord' }]]);
});

test('keeps showing the current pay code if the platform refuses a request about a replaced one', async () => {
  let codeCount = 0;
  mockPlatform({
    [paths.repair.repairGetAuthById]: { data: { id: 'C', type: 1, accountCarownerId: 'A' } },
    // Each request yields the next code, and the number inside it comes back as `maintenancelNo`:
    // 2 for `WX:2:R`. Once code 2 exists, a request about code 1 is refused, and that refusal must
    // not replace the code on screen.
    [paths.repair.maincode]: () => ({ data: `WX:${++codeCount}:R` }),
    [paths.repair.verificationSuccess]: ({ maintenancelNo }) =>
      // sic
      Number(maintenancelNo) === codeCount ? { data: { writeOffStatus: 0 } } : { success: false, msg: '付款码不存在' },
    [paths.user.getConfigValue]: { data: [] },
  });
  renderPage(WlRepairCardDetails, { cardData: { id: 'C' } });
  await advanceSeconds(1);
  // Long enough for one replacement of the code, as the count of 2 confirms.
  await advanceSeconds(70);
  expect(codeCount).toBe(2);
  expect(screen.queryByText('未知错误')).toBeNull();
  expect(screen.getByLabelText('付款码，点击刷新')).toBeTruthy();
});

test("a vehicle owner's card shows a new pay code after a failed payment, and closes after a successful one", async () => {
  let codeCount = 0;
  // Keyed by the number of the pay code. Reply 1 failed but carries a message that speaks of
  // success, so the page must show its general failure text instead; reply 2 has a usable reason,
  // which is shown as it is; reply 3 is a payment of 300.
  const paymentReplies: Record<string, object> = {
    1: { data: { writeOffStatus: 3 }, msg: '操作成功' },
    2: { data: { writeOffStatus: 3 }, msg: '余额不足' },
    3: { data: { writeOffStatus: 1, writeOffAmount: 300 } },
  };
  mockPlatform({
    [paths.repair.repairGetAuthById]: { data: { id: 'C', type: 1, accountCarownerId: 'A' } },
    [paths.repair.maincode]: () => ({ data: `WX:${++codeCount}:R` }),
    [paths.repair.verificationSuccess]: ({ maintenancelNo }) => paymentReplies[String(maintenancelNo)], // sic
    [paths.user.getConfigValue]: { data: [] },
  });
  const { navigations } = renderPage(WlRepairCardDetails, { cardData: { id: 'C' } });
  await advanceSeconds(1);
  // Each retry fetches the next code and so moves on to the next reply: code 1, then 2, and after
  // the loop 3.
  for (const reason of ['核销失败', '余额不足']) {
    expect(screen.getByText(reason)).toBeTruthy();
    fireEvent.click(screen.getByText('重试'));
    await advanceSeconds(1);
  }
  expect(screen.getByText('核销金额：300元')).toBeTruthy();
  fireEvent.click(screen.getByText('确定'));
  // The order counts: the list of cards is told to refresh before this page closes.
  expect(navigations).toEqual([
    ['refreshRoute', { routeName: 'WlRepair' }],
    ['back', undefined],
  ]);
});

test('closes the page of a shared card if the owner stopped sharing the card while its records were open', async () => {
  let cardReply: object = { data: { id: 'C', type: 2 } };
  mockPlatform({
    // Wrapped in a function because `cardReply` is reassigned later; passing the value itself
    // would keep the first reply.
    [paths.repair.repairGetAuthById]: () => cardReply,
    [paths.repair.maincode]: { data: 'WX:1:R' },
    [paths.repair.verificationSuccess]: { data: { writeOffStatus: 0 } },
    [paths.user.getConfigValue]: { data: [] },
  });
  const { navigations, toasts } = renderPage(WlRepairCardDetails, { cardData: { id: 'C' } });
  await advanceSeconds(1);
  cardReply = { success: false, msg: '授权已回收' };
  // The event makes the page load its card again. The refusal must then appear as a toast and
  // close the page.
  act(() => msg.emit('setUpWlRepairQrCodeInterval'));
  await advanceSeconds(1);
  expect(toasts).toEqual(['授权已回收']);
  expect(navigations).toEqual([['back', { key: 'shown' }]]);
});

test.each([
  ["the driver's repair card", () => renderPage(RepairCard)],
  ["one of a vehicle owner's cards", () => renderPage(WlRepairCardDetails, { cardData: { id: 'C' } })],
])('when the user returns to the app, updates the balance of %s', async (_, openPage) => {
  mockHost({ MapModule: { getCurrentPosition: () => new Promise(() => {}) } });
  let balance = '900.00';
  // An empty balance doubles as the switch for a lost connection. The inner function reads
  // `balance` at each request, so one assignment changes the replies for both pages:
  // `balanceTotal` for one, `nowAmount` for the other.
  const replyIfOnline = (getData: () => object) => () => (balance ? { data: getData() } : new Error('Network Error'));
  mockPlatform({
    [paths.repair.queryUserAccount]: { data: [{ userAccountId: 'A' }] },
    [paths.repair.createQr]: replyIfOnline(() => ({ qrContent: 'Q', balanceTotal: balance })),
    [paths.repair.verificationResult]: { data: null },
    [paths.repair.repairGetAuthById]: replyIfOnline(() => ({ id: 'C', type: 1, nowAmount: balance })),
    [paths.repair.maincode]: { data: 'WX:1:R' },
    [paths.repair.verificationSuccess]: { data: { writeOffStatus: 0 } },
    [paths.user.getConfigValue]: { data: [] },
  });
  const { toasts } = openPage();
  await advanceSeconds(1);
  // The second time, no reply arrives, and the page keeps the balance.
  for (const newBalance of ['40.50', '']) {
    // The balance goes from 900.00 to 40.50, and then the requests fail. In both rounds 40.50 and
    // a pay code must be visible, and the failed update must not cause a toast.
    balance = newBalance;
    act(() => msg.emit('app:returned'));
    await advanceSeconds(1);
    expect(screen.getByText(/40\.50/)).toBeTruthy();
    expect(screen.getByLabelText(/^付款码/)).toBeTruthy();
  }
  expect(toasts).toEqual([]);
});

test("shows payments from a vehicle owner's card as negative, and deposits as positive", async () => {
  // The amounts arrive without a sign, so the page has to derive it from `transactionType`: here 1
  // gives -300.00 and 3 gives +500.00.
  const records = [
    { id: '1', transactionType: 1, detail: '维修', state: 2, money: '300.00' },
    { id: '2', transactionType: 3, state: 1, money: '500.00' },
  ];
  mockPlatform({ [lists.repair.pageTransaction.url]: { data: { records } } });
  renderPage(WlRepairTradeRecord, { cardData: { id: 'C', accountCarownerId: 'A' } });
  await advanceSeconds(1);
  // Collects the texts that begin with a sign, in page order, so a missing sign or a swapped row
  // fails the test.
  expect(screen.getAllByText(/^[-+]/).map(({ textContent }) => textContent)).toEqual(['-300.00', '+500.00']);
});
