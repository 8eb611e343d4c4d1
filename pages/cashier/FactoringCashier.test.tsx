/*
 * Tests the payment page as a user meets it: each test opens the page with mocked platform
 * replies, taps what is on screen, and then checks the requests, the navigation and the stored
 * payments. `openCashier` supplies a normal session and default replies, which a test overrides to
 * play out a refusal, a lost reply or a late result. Two concerns run through the tests: an order
 * must not be charged twice, and a payment whose outcome is unknown must stay in `cache.PAYMENTS`
 * until a later launch or login can look it up. The mocked replies are often functions over a
 * local variable or a queue, so the order of taps and reassignments inside a test matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { md5 } from 'js-md5';

import { mockHost, sendHostEvent } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';
import { finishLogin } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { FactoringCashier } from './FactoringCashier';

const paymentPath = paths.cashier.atOncePayV2;
/**
 * Other values in the tests depend on these. The password dialog shows `tradeAmount` as 付款200.00元,
 * and stored payments use the order number `YD7` as their `subject`.
 */
const payParam = { sign: 'S1', tradeAmount: '200.00', buyerType: 1, buyerId: 'U1', businessOrderNo: 'YD7' };
const quickPaymentMethod = { paymentBrandCode: 'QVKJZF', paymentBrandName: '快捷支付', channelCode: 'Q' };
const wechatPaymentMethod = { paymentBrandCode: 'WX', paymentBrandName: '微信支付', guidePlanld: 'W' };
/**
 * The page shows a card by its last four digits, so this one appears as 滇农银行(4567). The full
 * number also contains the digits 123456, which matters to the check that no plain password is
 * sent.
 */
const card = { cardNo: '6228480868001234567', bankName: '滇农银行', signId: 'C1', paymentBrandCode: 'QVKJZF' };

const unpaidState = { code: 'WAIT_PAY', name: '待支付' };
/** This message is true whether or not the driver was charged. */
const depositToast = '您已抢单成功，订金如未支付，请联系货主补付';

/**
 * Taken from the parameter of `mockPlatform`, so the replies accepted here can't drift from what
 * the mock supports.
 */
type Replies = Parameters<typeof mockPlatform>[0];

/**
 * Puts records in storage before the page opens, as if an earlier run of the app had left them
 * there.
 */
const storePayments = (payments: object[]) => AsyncStorage.setItem(cache.PAYMENTS, payments);
/** The payments that the app will look up on the next launch. */
const getUnseenPayments = () =>
  (SyncStorage.getItem<{ cashier?: object }[]>(cache.PAYMENTS) ?? []).filter(({ cashier }) => cashier);

/** Opens the payment page for a driver with one linked bank card. */
function openCashier(
  replies: Replies = {},
  routerForm: 'DriverSourceMain' | 'RequestedPayList' | 'MonthScreen' = 'MonthScreen',
) {
  // The token has to be stored before the page renders. Without one, `loadSessionProps` returns
  // undefined and the page shows just a header. The page also compares this token with the stored
  // one before it reacts to an expired session or a payment stage.
  AsyncStorage.setItem(cache.TOKEN_ID, 'T1');
  // `replies` is spread last, so a test replaces a default by using the same path as its key. With
  // the defaults alone, a payment goes through and its state is SUCCESS.
  const { requests } = mockPlatform({
    [paths.cashier.pullCashierV2List]: { data: [quickPaymentMethod, wechatPaymentMethod] },
    [paths.cashier.queryCustomerPayVoucher]: { data: [card] },
    [paths.cashier.queryPayState]: { data: { code: 'SUCCESS', name: '支付成功' } },
    [paths.cashier.isPayPwd]: { data: true },
    [paymentPath]: { data: { resultData: 'prepared' } },
    ...replies,
  });
  // A function rather than a list, so that a test sees the requests sent up to the moment it asks.
  // Each request is a pair of path and fields, and just the fields of payment requests are
  // returned.
  const getPaymentRequests = () => requests.filter(([path]) => path === paymentPath).map(([, fields]) => fields);
  return { requests, getPaymentRequests, ...renderPage(FactoringCashier, { payParam, routerForm }) };
}

/** Taps the pay button twice as soon as it is enabled. */
async function doubleTapPayButton(buttonText = '提交支付') {
  // The text sits inside the button, and `aria-disabled` is on the parent element. The wait
  // accepts a missing attribute as well as "false".
  const button = (await screen.findByText(buttonText)).parentElement!;
  await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
  // Nothing is awaited between the two clicks, so no reply can arrive in between. Every test that
  // pays this way and then counts one request also proves that the second tap was ignored.
  fireEvent.click(button);
  fireEvent.click(button);
}
/**
 * There is no tap on a confirm button afterwards: the tests expect the payment request to follow
 * from the sixth digit.
 */
async function enterPassword(digits: string) {
  await screen.findByText('请输入交易密码');
  for (const digit of digits) fireEvent.click(screen.getByLabelText(digit));
}

test('shows why a payment was refused, then pays once with a new password and shows the result from the platform', async () => {
  // The mocked reply is a function that reads this variable on each request, so reassigning it
  // below changes the answer to the second attempt without reopening the page.
  let paymentReply: object = { success: false, msg: '交易密码错误' };
  // Each state request takes one entry. The first reply says the bank is still processing, so the
  // page has to ask again before it can show 支付成功.
  const paymentStates = [{ code: 'BANK_PROCESSING' }, { code: 'SUCCESS', name: '支付成功' }];
  const onPaySuccess = jest.fn();
  msg.on('onWxPaySuccess', onPaySuccess);
  const { getPaymentRequests, navigations, requests } = openCashier(
    { [paymentPath]: () => paymentReply, [paths.cashier.queryPayState]: () => ({ data: paymentStates.shift() }) },
    'DriverSourceMain',
  );
  await doubleTapPayButton();
  await screen.findByText('付款200.00元');
  await enterPassword('111111');
  await screen.findByText('交易密码错误');
  fireEvent.click(screen.getByText('重试'));

  // Some services report success only through `code`.
  paymentReply = { success: undefined, code: 200, data: { payNo: 'P1' } };
  await doubleTapPayButton();
  await enterPassword('123456');
  fireEvent.click(await screen.findByText('查看订单'));
  screen.getByText('支付成功');
  // The order of the hashes shows that the retry used the newly entered password and not the
  // refused one.
  expect(getPaymentRequests().map(({ md5Password }) => md5Password)).toEqual(
    ['111111', '123456'].map((digits) => md5(digits)),
  );
  expect(getPaymentRequests()[1]).toMatchObject({
    sign: 'S1',
    cardNo: card.cardNo,
    clientType: 'APP',
    paymentTypeCode: 'APPZF',
  });
  // The quotes are part of the search. The card number 6228480868001234567 contains 123456, so a
  // search for the bare digits would fail even when the password is sent only as a hash.
  expect(JSON.stringify(requests)).not.toContain('"123456"');
  expect(onPaySuccess).toHaveBeenCalledTimes(1);
  // A deposit opened from `DriverSourceMain` ends in `closeFlowAndGoTo`, while other payments just
  // go back. `finish` emits `onWxPaySuccess` before it navigates, and the count above checks that
  // this happens once.
  expect(navigations).toEqual([
    ['closeFlowAndGoTo', { routeName: 'DriverWayOrder', preferredRoute: 'DriverSourceMain' }],
  ]);
  // `msg` is shared by the whole app, so the listener is removed to keep it from hearing events of
  // later tests.
  msg.off('onWxPaySuccess', onPaySuccess);
});

test('hides the payment methods while the list reloads, and pays with the one selected from the new list', async () => {
  // Holds the `resolve` function of a pending reply. The promise constructor runs its callback at
  // once, so `sendReply` is already the real function when the array below has been built.
  let sendReply = (_: object) => {};
  const methodsReply = { data: [quickPaymentMethod, wechatPaymentMethod] };
  // The first load is answered immediately. The reload stays pending until `sendReply` is called,
  // which leaves time to check that the old methods are gone.
  const methodsReplies = [methodsReply, new Promise<object>((resolve) => (sendReply = resolve))];
  const { getPaymentRequests } = openCashier({
    [paths.cashier.pullCashierV2List]: () => methodsReplies.shift()!,
  });
  await screen.findByText('微信支付');
  fireEvent.click(screen.getByLabelText('刷新'));
  expect(screen.queryByText('微信支付')).toBeNull();
  await act(async () => sendReply(methodsReply));
  fireEvent.click(await screen.findByText('微信支付'));
  await doubleTapPayButton();
  await waitFor(() => expect(getPaymentRequests()).toMatchObject([{ choosePaymentBrandCode: 'WX' }]));
});

test('does not charge the previous card if the user selects another payment method before the password dialog opens', async () => {
  let sendReply = (_: object) => {};
  const { getPaymentRequests } = openCashier({
    // Keeps the password check pending, so that the user can change the payment method between the
    // tap on the button and the password dialog.
    [paths.cashier.isPayPwd]: () => new Promise<object>((resolve) => (sendReply = resolve)),
  });
  await doubleTapPayButton();
  fireEvent.click(screen.getByText('微信支付'));
  // The reply now belongs to an abandoned choice. If it still opened the dialog, entering the
  // password would charge the card although WeChat is shown as selected.
  await act(async () => sendReply({ data: true }));
  expect(screen.queryByText('请输入交易密码')).toBeNull();
  await doubleTapPayButton();
  await waitFor(() => expect(getPaymentRequests()).toMatchObject([{ choosePaymentBrandCode: 'WX' }]));
});

test('a tap on a bank requests its cards again if no reply had arrived, but not after a refusal', async () => {
  // The first two card requests use up these replies: the one for 银行0 gets no answer and the one
  // for 银行1 is refused. From the third request on, the queue is empty and `??` supplies the card.
  const replies = [new Error('Network Error'), { success: false, msg: '系统繁忙' }];
  const banks = ['QVKJZF', 'BOCM'].map((paymentBrandCode, i) => ({ paymentBrandCode, paymentBrandName: `银行${i}` }));
  const alipayMethod = { paymentBrandCode: 'ZFB', paymentBrandName: '支付宝支付' };
  const { requests, getPaymentRequests } = openCashier({
    [paths.cashier.pullCashierV2List]: { data: [...banks, wechatPaymentMethod, alipayMethod] },
    [paths.cashier.queryCustomerPayVoucher]: () => replies.shift() ?? { data: [card] },
  });
  const countCardRequests = () => requests.filter(([path]) => path === paths.cashier.queryCustomerPayVoucher).length;
  async function tapBankAndCloseError(bank: string, errorMessage: string) {
    fireEvent.click(await screen.findByText(bank));
    await screen.findByText(errorMessage);
    fireEvent.click(screen.getByText('确认'));
  }
  // The refusal is an answer, so the tap shows its message again without a new request and the
  // count stays at 2.
  await tapBankAndCloseError('银行1', '系统繁忙');
  expect(countCardRequests()).toBe(2);
  fireEvent.click(screen.getByText('支付宝支付'));
  // Here no reply had arrived, so the tap reports the network error and the cards are requested
  // again, which brings the count to 3.
  await tapBankAndCloseError('银行0', '网络异常，请稍后重试');
  await waitFor(() => expect(countCardRequests()).toBe(3));
  // Opens the list of cards of the bank. That alone must not select a card, so the payment below
  // still goes through Alipay, which was tapped earlier.
  fireEvent.click(screen.getByText('银行0'));
  await screen.findByText(/滇农银行/);
  await doubleTapPayButton();
  // The selected payment method has not changed.
  await waitFor(() => expect(getPaymentRequests()).toMatchObject([{ choosePaymentBrandCode: 'ZFB' }]));
});

test('shows which card or other payment method is selected, and what is left to pay after its discount', async () => {
  // The discount belongs to the bank, so the amount depends on the selection: 200.00 with WeChat
  // and 195.00 with one of the bank's cards.
  const activityDTOS = [{ deductionType: 'FIXED', finalAmount: '195.00' }];
  const bank = { paymentBrandCode: 'BOCM', paymentBrandName: '滇农银行', activityDTOS };
  openCashier({
    [paths.cashier.pullCashierV2List]: { data: [wechatPaymentMethod, bank] },
    [paths.cashier.queryCustomerPayVoucher]: { data: [card, { ...card, cardNo: '6228480868007654321' }] },
  });
  // `getByRole` throws unless exactly one element matches, so this also checks that two methods
  // are never shown as selected together.
  const getSelectedText = () => screen.getByRole('radio', { checked: true }).textContent;
  await screen.findByText('已选 滇农银行(4567)');
  fireEvent.click(screen.getByText('滇农银行'));
  fireEvent.click(screen.getByText('微信支付'));
  expect(getSelectedText()).toBe('微信支付');
  screen.getByText('￥200.00');
  fireEvent.click(screen.getByText('滇农银行(4321)'));
  expect(getSelectedText()).toContain('4321');
  screen.getByText('￥195.00');
});

test('submits the instalment plan and the account that are shown as selected', async () => {
  const periods = ['3', '6'].map((code) => ({ code, name: `${code}期` }));
  // Both accounts have the same name, so the page has to add `other` to tell them apart, as in 账户
  // (B). What is submitted is the `code`.
  const accountMode = ['A', 'B'].map((code) => ({ code, name: '账户', other: code }));
  const { getPaymentRequests } = openCashier({
    [paths.cashier.pullCashierV2List]: { data: [{ paymentBrandCode: 'BLZF', paymentBrandName: '保理支付' }] },
    [paths.cashier.queryCustomerPayVoucher]: { data: [{ periods, accountMode }] },
  });
  fireEvent.click(await screen.findByText('6期'));
  fireEvent.click(screen.getByText('账户 (B)'));
  // The elements come in document order: the payment method, then the plan, then the account. The
  // first plan and the first account are not the ones tapped, so defaults left in place would fail
  // the check.
  const selectedOptions = screen.getAllByRole('radio', { checked: true });
  expect(selectedOptions.map(({ textContent }) => textContent)).toEqual(['保理支付', '6期', '账户 (B)']);
  await doubleTapPayButton('提交申请');
  await waitFor(() => expect(getPaymentRequests()).toMatchObject([{ factoryTypeId: '6', accountMode: 'B' }]));
});

// These methods are submitted without a password dialog. The money arrives outside the app, so
// even the state REFUSED in the second row must not bring up 继续支付.
test.each([
  ['BLZF', '保理支付', '提交申请', unpaidState],
  ['XXZF', '线下转账', '确认', { code: 'REFUSED', name: '支付失败' }],
  ['ENTPAY', '企业网银支付', '确认', unpaidState],
])(
  'submits a payment only once, and does not offer to pay again before the money has arrived (%s: %s)',
  async (code, name, buttonText, state) => {
    const paymentMethod = { paymentBrandCode: code, paymentBrandName: name, channelCode: code };
    const { getPaymentRequests } = openCashier({
      [paths.cashier.pullCashierV2List]: { data: [paymentMethod] },
      [paths.cashier.queryCustomerPayVoucher]: { data: [{ periods: [{ code: '6', name: '6期' }], accountMode: [] }] },
      [paths.cashier.queryPayState]: { data: state },
    });
    await doubleTapPayButton(buttonText);
    await screen.findByText(state.name);
    screen.getByText('查看订单');
    expect(screen.queryByText('继续支付')).toBeNull();
    expect(getPaymentRequests()).toHaveLength(1);
    // No record has `cashier` any more, so nothing is reopened on the next launch. The full list,
    // checked next, still holds one record for the two methods that are payments.
    expect(getUnseenPayments()).toEqual([]);
    // A factoring request ("BLZF") charges nothing yet, so the app does not remember it as a payment.
    expect(SyncStorage.getItem(cache.PAYMENTS)).toHaveLength(code === 'BLZF' ? 0 : 1);
  },
);

// Opened as a deposit, which is remembered as soon as the page opens, before anything is
// submitted. The application therefore has to clear that record, which the test above, opened from
// `MonthScreen`, doesn't cover.
test('if the driver has applied for factoring, the next launch does not reopen the payment page', async () => {
  const { getPaymentRequests } = openCashier(
    {
      [paths.cashier.pullCashierV2List]: { data: [{ paymentBrandCode: 'BLZF', paymentBrandName: '保理支付' }] },
      [paths.cashier.queryCustomerPayVoucher]: { data: [{ periods: [], accountMode: [] }] },
      [paths.cashier.queryPayState]: { data: unpaidState },
    },
    'DriverSourceMain',
  );
  await doubleTapPayButton('提交申请');
  await screen.findByText('待支付');
  expect(getPaymentRequests()).toHaveLength(1);
  expect(getUnseenPayments()).toEqual([]);
});

test('if a payment gets no reply, checks its state instead of paying again', async () => {
  // The promise is resolved with an `Error`, not rejected. The mock treats an `Error` as a request
  // that got no reply.
  let failRequest = (_: Error) => {};
  // Each query takes one entry, so the page has to survive a refusal and an empty success, each
  // followed by 重新查询, before the third reply settles the payment. That reply has a name but no
  // `code`.
  const stateReplies = [
    { success: false, msg: '系统繁忙' },
    { data: null, msg: '操作成功' }, // a success without a payment state
    { data: { name: '支付成功' } },
  ];
  const { getPaymentRequests, navigations } = openCashier({
    [paymentPath]: () => new Promise<Error>((resolve) => (failRequest = resolve)),
    [paths.cashier.queryPayState]: () => stateReplies.shift()!,
  });
  await doubleTapPayButton();
  await enterPassword('123456');
  await waitFor(() => expect(getPaymentRequests()).toHaveLength(1));
  // The user can't leave during the payment.
  fireEvent.click(screen.getByLabelText('返回'));
  expect(navigations).toEqual([]);
  // If the phone kills the app now, the order will be looked up on the next launch.
  expect(getUnseenPayments()).toMatchObject([{ cashier: { payParam } }]);
  failRequest(new Error('timeout of 10000ms exceeded'));
  fireEvent.click(await screen.findByText('查看结果'));
  await screen.findByText('系统繁忙');
  fireEvent.click(screen.getByText('重新查询'));
  await screen.findByText('暂时查不到支付结果');
  fireEvent.click(screen.getByText('重新查询'));
  await screen.findByText('支付成功');
  // Three state queries and still one payment request: checking a result must not send the payment
  // again.
  expect(getPaymentRequests()).toHaveLength(1);
  expect(getUnseenPayments()).toEqual([]);
});

test('keeps polling if the platform learns about a payment late, and then stops offering to pay again', async () => {
  jest.useFakeTimers();
  // Read on each poll, so the assignments below change what the platform says while the page stays
  // open.
  let stateReply: object = { data: unpaidState };
  const { getPaymentRequests } = openCashier({ [paths.cashier.queryPayState]: () => stateReply });
  await doubleTapPayButton();
  await enterPassword('123456');
  // Opens the question whether the money was really not taken. Polling has to go on behind it, or
  // the user could confirm and pay a second time for an order that is already being processed.
  fireEvent.click(await screen.findByText('继续支付'));
  await screen.findByText('确认未扣款');
  // One or more polls fail here. A lost poll must not end the polling, or the later states would
  // never be noticed.
  stateReply = new Error('Network Error');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  stateReply = { data: { code: 'BANK_PROCESSING' } };
  await screen.findByText('支付处理中...');
  expect(screen.queryByText('确认未扣款')).toBeNull();
  stateReply = { data: { code: 'SUCCESS', name: '支付成功' } };
  await screen.findByText('支付成功');
  expect(getPaymentRequests()).toHaveLength(1);
});

test('remembers a deposit for the next launch until the driver cancels the payment', async () => {
  openCashier({ [paymentPath]: { success: false, msg: '交易密码错误' } }, 'DriverSourceMain');
  await doubleTapPayButton();
  await enterPassword('111111');
  fireEvent.click(await screen.findByText('重试'));
  // A refused attempt doesn't settle a deposit. The order is still unpaid, so the record stays
  // until the driver confirms 放弃支付.
  expect(getUnseenPayments()).toMatchObject([{ cashier: { payParam, routerForm: 'DriverSourceMain' } }]);
  fireEvent.click(screen.getByLabelText('返回'));
  fireEvent.click(await screen.findByText('放弃支付'));
  expect(getUnseenPayments()).toEqual([]);
});

test('if the platform does not know about a payment, looks it up once more on the next launch, but not after that', async () => {
  jest.useFakeTimers();
  const { unmount } = openCashier({ [paths.cashier.queryPayState]: { data: unpaidState } });
  await doubleTapPayButton();
  await enterPassword('123456');
  await screen.findByText('待支付');
  // Leaves the page while the state is still unpaid. The record must survive this, because the
  // platform may learn about the payment later.
  fireEvent.click(screen.getByText('查看订单'));
  const [{ cashier }] = getUnseenPayments();
  // The first page has to go before the second is rendered, otherwise its 待支付 would satisfy the
  // next wait. The second page gets the stored parameters, as on a launch.
  unmount();
  renderPage(FactoringCashier, { ...cashier, initialViewName: 'PaySuccess' });
  await screen.findByText('待支付');
  fireEvent.click(screen.getByText('查看订单'));
  expect(getUnseenPayments()).toEqual([]);
});

test.each([
  ['待支付', 'WAIT_PAY'],
  ['支付失败', 'REFUSED'],
])(
  "if the app reopens a deposit's payment page at startup, the driver can postpone or cancel the payment (%s)",
  async (name, code) => {
    jest.useFakeTimers();
    // Opened and closed again only for its side effects: it stores the token and sets up the
    // replies for the pages rendered in the loop.
    openCashier({ [paths.cashier.queryPayState]: { data: { code, name } } }, 'DriverSourceMain').unmount();
    // The order matters. Postponing comes first and must leave the record in place, so the count
    // is 1. Cancelling then clears it, so the count is 0.
    for (const [buttonText, unseenCount, navigation] of [
      ['稍后支付', 1, ['back', { key: 'shown' }]],
      ['放弃支付', 0, ['closeFlowAndGoTo', { routeName: 'DriverWayOrder', preferredRoute: 'DriverSourceMain' }]],
    ] as const) {
      const depositParams = { payParam, routerForm: 'DriverSourceMain', initialViewName: 'PaySuccess' } as const;
      const { navigations, unmount } = renderPage(FactoringCashier, depositParams);
      // For an unpaid deposit that the app reopened, this button doesn't leave at once but asks
      // first. The text 货源订金 appears in that question only when the page was reopened.
      fireEvent.click(await screen.findByText('查看订单'));
      await screen.findByText(/货源订金/);
      fireEvent.click(screen.getByText(buttonText));
      await waitFor(() => expect(navigations).toEqual([navigation]));
      expect(getUnseenPayments()).toHaveLength(unseenCount);
      unmount();
    }
  },
);

test('lets the user pay again right after a failed payment, and does not look up the failed one on the next launch', async () => {
  jest.useFakeTimers();
  const { getPaymentRequests } = openCashier({
    [paths.cashier.queryPayState]: { data: { code: 'REFUSED', name: '支付失败' } },
  });
  // The number of the attempt is also the expected number of payment requests so far, so each
  // round must add exactly one.
  for (const attemptCount of [1, 2]) {
    await doubleTapPayButton();
    await enterPassword('123456');
    await screen.findByText('支付失败');
    expect(getPaymentRequests()).toHaveLength(attemptCount);
    expect(getUnseenPayments()).toEqual([]);
    fireEvent.click(screen.getByText('继续支付'));
    fireEvent.click(await screen.findByText('确认未扣款'));
    await screen.findByText('微信支付');
  }
  // The platform may learn about the next payment late. Until then it returns the result of the previous one.
  await doubleTapPayButton();
  await enterPassword('123456');
  await screen.findByText('支付处理中...');
  // The mock still answers REFUSED, which is the result of the attempt before. Showing it now
  // would invite the user to pay again while the new payment may be going through.
  await act(() => jest.advanceTimersByTimeAsync(1500));
  screen.getByText('支付处理中...');
  expect(getUnseenPayments()).toHaveLength(1);
});

test('does not say that a deposit is unpaid if the payment succeeds while the driver is cancelling it', async () => {
  jest.useFakeTimers();
  let state = unpaidState;
  openCashier({ [paths.cashier.queryPayState]: () => ({ data: state }) }).unmount();
  const { toasts, navigations } = renderPage(FactoringCashier, {
    payParam,
    routerForm: 'DriverSourceMain',
    initialViewName: 'PaySuccess',
  });
  fireEvent.click(await screen.findByText('查看订单'));
  await screen.findByText(/货源订金/);
  // The question is still open when the state changes. The driver then taps 放弃支付 although the
  // payment has succeeded, so the message has to be true in that case too.
  state = { code: 'SUCCESS', name: '支付成功' };
  await screen.findByText('支付成功');
  fireEvent.click(screen.getByText('放弃支付'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  expect(toasts).toEqual([depositToast]);
});

test('does not say that a deposit is unpaid if the driver cancels while an earlier attempt may still succeed', async () => {
  jest.useFakeTimers();
  const { toasts, navigations } = openCashier(
    { [paymentPath]: new Error('Network Error'), [paths.cashier.queryPayState]: { data: unpaidState } },
    'DriverSourceMain',
  );
  await doubleTapPayButton();
  await enterPassword('123456');
  fireEvent.click(await screen.findByText('查看结果'));
  fireEvent.click(await screen.findByText('继续支付'));
  fireEvent.click(await screen.findByText('确认未扣款'));
  await screen.findByText('微信支付');
  fireEvent.click(screen.getByLabelText('返回'));
  fireEvent.click(await screen.findByText('放弃支付'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  expect(toasts).toEqual([depositToast]);
  // Cancelling normally clears the record of a deposit, as after a refused password. Here an
  // attempt got no reply and may still have charged the driver, so the record stays for the next
  // launch.
  expect(getUnseenPayments()).toHaveLength(1);
});

test('looks up a payment again on the next launch if the platform was too busy to return its state', async () => {
  jest.useFakeTimers();
  // `subject` equals the order number in `payParam`. The final check compares the whole record, so
  // viewing the page without getting a state must not change even its `time`.
  const storedPayment = { subject: 'YD7', time: Date.now(), cashier: { payParam } };
  await storePayments([storedPayment]);
  openCashier({ [paths.cashier.queryPayState]: { success: false, msg: '系统繁忙' } }).unmount();
  renderPage(FactoringCashier, { payParam, initialViewName: 'PaySuccess' });
  await screen.findByText('系统繁忙');
  fireEvent.click(screen.getByText('查看订单'));
  expect(getUnseenPayments()).toEqual([storedPayment]);
});

test('lets a company leave the payment page that the app opened at startup', async () => {
  jest.useFakeTimers();
  openCashier({ [paths.cashier.queryPayState]: { data: unpaidState } }).unmount();
  // Going back from a page opened from `RequestedPayList` normally leads to the list of requested
  // payments. A page that the app opened by itself skips that and closes, so that the company
  // returns to where it was.
  const { navigations } = renderPage(FactoringCashier, {
    payParam,
    routerForm: 'RequestedPayList',
    initialViewName: 'PaySuccess',
  });
  fireEvent.click(await screen.findByText('继续支付'));
  fireEvent.click(await screen.findByText('确认未扣款'));
  await screen.findByText('微信支付');
  fireEvent.click(screen.getByLabelText('返回'));
  expect(navigations).toEqual([['back', { key: 'shown' }]]);
});

test('if the session has expired, looks up the payment again after the next login', async () => {
  jest.useFakeTimers();
  const storedPayment = { subject: 'YD7', time: Date.now(), cashier: { payParam } };
  await storePayments([storedPayment]);
  openCashier({ [paths.cashier.queryPayState]: { success: false, code: 401, msg: '未登录' } }).unmount();
  renderPage(FactoringCashier, { payParam, initialViewName: 'PaySuccess' });
  // The platform rejected the query, so the user has learned nothing about the payment. Leaving
  // the page must keep the record as it was.
  fireEvent.click(await screen.findByText('查看订单'));
  expect(getUnseenPayments()).toEqual([storedPayment]);
});

test.each([
  ['a payment gets no reply', new Error('Network Error')],
  ['the reply to a payment is a login page', '<html></html>'],
])('if %s, the user can pay again after checking the result', async (_, failedReply) => {
  jest.useFakeTimers();
  const paymentReplies = [failedReply, { data: {} }];
  const { getPaymentRequests } = openCashier({
    [paymentPath]: () => paymentReplies.shift()!,
    // The state follows from how many payment replies are left. After the first payment one is
    // left, so the order is unpaid; after the second none is left, so it is paid.
    [paths.cashier.queryPayState]: () => ({ data: paymentReplies.length ? unpaidState : { name: '支付成功' } }),
  });
  await doubleTapPayButton();
  await enterPassword('123456');
  fireEvent.click(await screen.findByText('查看结果'));
  await screen.findByText('待支付');
  fireEvent.click(screen.getByText('继续支付'));
  fireEvent.click(await screen.findByText('确认未扣款'));
  await doubleTapPayButton();
  await enterPassword('123456');
  await screen.findByText('支付成功');
  expect(screen.queryByText('继续支付')).toBeNull();
  expect(getPaymentRequests()).toHaveLength(2);
});

const expiredSessionReply = { success: false, code: 401, msg: '未登录' };
// The columns after the title are the token stored when the reply arrives, whether the session
// message is expected, and the reply itself. A bare number such as 401 stands for an HTTP status
// instead of a reply body.
test.each([
  ['the platform rejects the payment', 'T1', true, expiredSessionReply],
  ['a gateway rejects the payment with an HTTP status', 'T1', true, 401],
  // The other user must not see anything about the payment.
  ['another user has logged in before the reply arrives', 'T3', false, expiredSessionReply],
])(
  'if the session expires during a payment, the payer sees the result after their next login (%s)',
  async (_, currentToken, showsSessionExpired, rejection) => {
    AsyncStorage.setItem(cache.USER_INFO, { userId: 'U1' });
    let sendReply = (_: object | number) => {};
    const { navigations, getPaymentRequests } = openCashier({
      [paymentPath]: () => new Promise<object | number>((resolve) => (sendReply = resolve)),
    });
    await doubleTapPayButton();
    await enterPassword('123456');
    await waitFor(() => expect(getPaymentRequests()).toHaveLength(1));
    // The payment page keeps the token T1 it was opened with. With T3 stored, `isPayerSession`
    // returns false, so the late reply neither shows the session message nor touches the stored
    // payment.
    AsyncStorage.setItem(cache.TOKEN_ID, currentToken);
    await act(async () => sendReply(rejection));
    expect(screen.queryByText('支付异常')).toBeNull();
    expect(screen.queryByText('您的账号信息已失效，请登录') !== null).toBe(showsSessionExpired);
    if (showsSessionExpired) fireEvent.click(screen.getByText('确定'));
    expect(navigations).toEqual(
      showsSessionExpired ? [['reset', { routeName: 'LoginView', routerFrom: 'Error' }]] : [],
    );

    const cashierParams = { payParam: { businessOrderNo: 'YD7' }, initialViewName: 'PaySuccess' };
    // U2 logs in first and must not be shown the payment of U1. The second round then proves that
    // this login didn't delete the record either.
    for (const [userId, expectedCashierParams] of [
      ['U2', []],
      ['U1', [cashierParams]],
    ] as const) {
      mockPlatform({
        [paths.user.getUserInfo]: { data: { userId } },
        [paths.passport.listModSysByUserId]: { success: false, msg: '' },
        [`${paths.message.getMessageGroup}${userId}`]: {},
        [paths.user.listTodoGroup]: {},
        [paths.basicdata.getKeysByCode]: {},
      });
      // Empties the list in place, because the mock goes on adding to this same array. Without it,
      // the second round would also see the navigation of the first.
      navigations.length = 0;
      await act(() => finishLogin('T2'));
      // Keeps only navigation to the payment page, since a login navigates elsewhere too.
      // `toMatchObject` compares the length of arrays, so the empty list for U2 means that the
      // page must not open at all.
      expect(
        navigations.flatMap(([, navigationParams]) =>
          (navigationParams as { routeName: string }).routeName === 'FactoringCashier' ? navigationParams : [],
        ),
      ).toMatchObject(expectedCashierParams);
    }
  },
);

const sendWeChatReply = (reply: { type: string; errCode: number }) => act(() => sendHostEvent('WeChat_Resp', reply));

test('handles WeChat being unavailable, then a failed payment, then a successful one', async () => {
  const { getPaymentRequests } = openCashier();
  fireEvent.click(await screen.findByText('微信支付'));
  await doubleTapPayButton();
  // No WeChat host has been mocked yet, so the first attempt ends in a message. Its payment
  // request was already sent, which is why the total at the end is 3 and not 2.
  fireEvent.click(await screen.findByText('确定'));

  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  await doubleTapPayButton();
  await waitFor(() => expect(pay).toHaveBeenCalledWith('prepared'));
  // Events of other types are ignored.
  sendWeChatReply({ type: 'SendAuth.Resp', errCode: 0 });
  expect(screen.queryByText('支付结果')).toBeNull();
  sendWeChatReply({ type: 'PayReq.Resp', errCode: -2 });
  fireEvent.click(await screen.findByText('取消'));

  await doubleTapPayButton();
  await waitFor(() => expect(pay).toHaveBeenCalledTimes(2));
  // Code 0 only means that WeChat reports success. The text 支付成功 is the name in the default reply
  // to the state query.
  sendWeChatReply({ type: 'PayReq.Resp', errCode: 0 });
  await screen.findByText('支付成功');
  expect(getPaymentRequests()).toHaveLength(3);
});

test('handles Alipay being unavailable, then a successful payment', async () => {
  const alipayMethod = { paymentBrandCode: 'ZFB', paymentBrandName: '支付宝支付' };
  const { getPaymentRequests } = openCashier({
    [paths.cashier.pullCashierV2List]: { data: [alipayMethod] },
  });
  await doubleTapPayButton();
  await screen.findByText('暂不支持微信支付宝支付');
  // Alipay was never opened, so this attempt can't have charged anything and there is nothing to
  // look up on the next launch.
  expect(getUnseenPayments()).toEqual([]);
  fireEvent.click(screen.getByText('取消'));

  const aliPay = jest.fn();
  mockHost({ PayModule: { aliPay } });
  await doubleTapPayButton();
  await waitFor(() => expect(aliPay).toHaveBeenCalledWith('prepared'));
  act(() => sendHostEvent('PAY_RESULT', 'success'));
  await screen.findByText('支付成功');
  expect(getPaymentRequests()).toHaveLength(2);
});

test('offers to check the result before paying again if the user returns from WeChat without a reply', async () => {
  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  const { getPaymentRequests } = openCashier();
  fireEvent.click(await screen.findByText('微信支付'));
  await doubleTapPayButton();
  await waitFor(() => expect(pay).toHaveBeenCalled());
  // Simulates the return to the app. WeChat has sent no event, so the outcome is unknown and the
  // page offers 查看结果 instead of simply letting the user pay again.
  document.dispatchEvent(new Event('visibilitychange'));
  fireEvent.click(await screen.findByText('查看结果'));
  await screen.findByText('支付成功');
  expect(getPaymentRequests()).toHaveLength(1);
});

test('does not open WeChat for a second attempt if WeChat reports late that the first one succeeded', async () => {
  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  let sendReply = (_: object) => {};
  const { getPaymentRequests } = openCashier({
    // Each payment request replaces `sendReply`, so the call below answers the first attempt and
    // the later one answers the second.
    [paymentPath]: () => new Promise<object>((resolve) => (sendReply = resolve)),
  });
  fireEvent.click(await screen.findByText('微信支付'));
  await doubleTapPayButton();
  await waitFor(() => expect(getPaymentRequests()).toHaveLength(1));
  await act(async () => sendReply({ data: { resultData: 'first' } }));
  document.dispatchEvent(new Event('visibilitychange'));
  fireEvent.click(await screen.findByText('继续支付'));
  await doubleTapPayButton();
  await waitFor(() => expect(getPaymentRequests()).toHaveLength(2));
  // This late success belongs to the first attempt and arrives while the second is still being
  // prepared. The reply `second` must then be dropped, because opening WeChat with it could charge
  // the user twice.
  sendWeChatReply({ type: 'PayReq.Resp', errCode: 0 });
  await act(async () => sendReply({ data: { resultData: 'second' } }));
  await screen.findByText('支付成功');
  expect(pay.mock.calls).toEqual([['first']]);
});

test.each([
  ['the user leaves before WeChat has replied', undefined, 1],
  ['the user has cancelled the payment in WeChat', -2, 0],
])('looks up a payment on the next launch only if it may have succeeded: %s', async (_, errCode, unseenCount) => {
  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  openCashier();
  fireEvent.click(await screen.findByText('微信支付'));
  await doubleTapPayButton();
  await waitFor(() => expect(pay).toHaveBeenCalled());
  // Undefined means that WeChat never replied, so the payment may have succeeded and one record
  // stays. With -2 the user cancelled it, so none is left.
  if (errCode) {
    sendWeChatReply({ type: 'PayReq.Resp', errCode });
    fireEvent.click(await screen.findByText('取消'));
  }
  fireEvent.click(screen.getByLabelText('返回'));
  expect(getUnseenPayments()).toHaveLength(unseenCount);
});

// The platform can report a missing password in two ways: as `false` in a successful reply, where
// the page gives its own reason, or as a refusal, whose message is shown as it is.
test.each([
  [{ data: false }, '您还没设置密码暂不能进行相关操作'],
  [{ success: false, code: 500, msg: '暂无密码' }, '暂无密码'],
])('asks a payer without a password to set one (reply: %j)', async (passwordReply, reason) => {
  let reply: object = new Error('Network Error');
  const { getPaymentRequests } = openCashier({ [paths.cashier.isPayPwd]: () => reply });
  // Without a reply, the app can't tell whether the payer already has a password, so it must not offer to set one.
  await doubleTapPayButton();
  await screen.findByText('请求异常');
  expect(screen.queryByText('设置交易密码')).toBeNull();
  fireEvent.click(screen.getByText('确认'));
  // The next tap has to ask the platform again. The failed check before it must not be remembered
  // as an answer.
  reply = passwordReply;
  await doubleTapPayButton();
  await screen.findByText(reason);
  fireEvent.click(screen.getByText('设置交易密码'));
  await screen.findByText('输入新交易密码');
  expect(getPaymentRequests()).toEqual([]);
});

const backNavigation = ['back', { key: 'shown' }];
test.each([
  ['MonthScreen', [backNavigation]],
  ['RequestedPayList', [['goToNext', { routeName: 'FactoringRequestedPayList' }]]],
  ['DriverSourceMain', [backNavigation]],
] as const)(
  'goes to the right page when the user leaves a payment page that was opened from %s',
  async (routerForm, expectedNavigations) => {
    const { navigations } = openCashier({}, routerForm);
    await screen.findByText('微信支付');
    fireEvent.click(screen.getByLabelText('返回'));
    // A deposit asks for confirmation before leaving, so there must be no navigation until 放弃支付 is
    // tapped. This page was not reopened by the app, so it then goes back instead of on to
    // `DriverWayOrder`.
    if (routerForm === 'DriverSourceMain') {
      expect(navigations).toEqual([]);
      fireEvent.click(await screen.findByText('放弃支付'));
    }
    await waitFor(() => expect(navigations).toEqual(expectedNavigations));
  },
);
