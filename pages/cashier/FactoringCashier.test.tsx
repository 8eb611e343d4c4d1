import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { md5 } from 'js-md5';

import { mockHost, sendHostEvent } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';
import { finishLogin } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { FactoringCashier } from './FactoringCashier';

const payment = paths.cashier.atOncePayV2;
const payParam = { sign: 'S1', tradeAmount: '200.00', buyerType: 1, buyerId: 'U1', businessOrderNo: 'YD7' };
const quick = { paymentBrandCode: 'QVKJZF', paymentBrandName: '快捷支付', channelCode: 'Q' };
const wechat = { paymentBrandCode: 'WX', paymentBrandName: '微信支付', guidePlanld: 'W' };
const card = { cardNo: '6228480868001234567', bankName: '滇农银行', signId: 'C1', paymentBrandCode: 'QVKJZF' };

const unpaid = { code: 'WAIT_PAY', name: '待支付' };
/** This message is true whether or not the driver was charged. */
const afterAll = '您已报名，如未扣款，补付订金请联系货主';

type Answer = Parameters<typeof mockPlatform>[0];

const keep = (payments: object[]) => AsyncStorage.setItem(cache.PAYMENTS, payments);
/** The payments that the app will look up on the next launch. */
const unseen = () =>
  (SyncStorage.getItem<{ cashier?: object }[]>(cache.PAYMENTS) ?? []).filter(({ cashier }) => cashier);

/** Opens the payment page for a driver with one linked bank card. */
function open(
  answers: Answer = {},
  routerForm: 'DriverSourceMain' | 'RequestedPayList' | 'MonthScreen' = 'MonthScreen',
) {
  AsyncStorage.setItem(cache.TOKEN_ID, 'T1');
  const { requests } = mockPlatform({
    [paths.cashier.pullCashierV2List]: { data: [quick, wechat] },
    [paths.cashier.queryCustomerPayVoucher]: { data: [card] },
    [paths.cashier.queryPayState]: { data: { code: 'SUCCESS', name: '支付成功' } },
    [paths.cashier.isPayPwd]: { data: true },
    [payment]: { data: { resultData: 'prepared' } },
    ...answers,
  });
  const payments = () => requests.filter(([path]) => path === payment).map(([, sent]) => sent);
  return { requests, payments, ...renderPage(FactoringCashier, { payParam, routerForm }) };
}

/** Taps the pay button twice as soon as it is enabled. */
async function press(key = '提交支付') {
  const button = (await screen.findByText(key)).parentElement!;
  await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
  fireEvent.click(button);
  fireEvent.click(button);
}
async function type(digits: string) {
  await screen.findByText('请输入交易密码');
  for (const digit of digits) fireEvent.click(screen.getByLabelText(digit));
}

test('shows why a payment was refused, then pays once with a new password and shows the result from the platform', async () => {
  let outcome: object = { success: false, msg: '交易密码错误' };
  const states = [{ code: 'BANK_PROCESSING' }, { code: 'SUCCESS', name: '支付成功' }];
  const ended = jest.fn();
  msg.on('onWxPaySuccess', ended);
  const { payments, navigations, requests } = open(
    { [payment]: () => outcome, [paths.cashier.queryPayState]: () => ({ data: states.shift() }) },
    'DriverSourceMain',
  );
  await press();
  await type('111111');
  await screen.findByText('交易密码错误');
  fireEvent.click(screen.getByText('重试'));

  // Some services report success only through `code`.
  outcome = { success: undefined, code: 200, data: { payNo: 'P1' } };
  await press();
  await type('123456');
  fireEvent.click(await screen.findByText('查看订单'));
  screen.getByText('支付成功');
  expect(payments().map(({ md5Password }) => md5Password)).toEqual(['111111', '123456'].map((digits) => md5(digits)));
  expect(payments()[1]).toMatchObject({ sign: 'S1', cardNo: card.cardNo, clientType: 'APP', paymentTypeCode: 'APPZF' });
  expect(JSON.stringify(requests)).not.toContain('"123456"');
  expect(ended).toHaveBeenCalledTimes(1);
  expect(navigations).toEqual([
    ['closeFlowAndGoTo', { routeName: 'DriverWayOrder', preferredRoute: 'DriverSourceMain' }],
  ]);
  msg.off('onWxPaySuccess', ended);
});

test('hides the payment methods while the list reloads, and pays with the one selected from the new list', async () => {
  let arrive = (_: object) => {};
  const channels = { data: [quick, wechat] };
  const lists = [channels, new Promise<object>((resolve) => (arrive = resolve))];
  const { payments } = open({ [paths.cashier.pullCashierV2List]: () => lists.shift()! });
  await screen.findByText('微信支付');
  fireEvent.click(screen.getByLabelText('刷新'));
  expect(screen.queryByText('微信支付')).toBeNull();
  await act(async () => arrive(channels));
  fireEvent.click(await screen.findByText('微信支付'));
  await press();
  await waitFor(() => expect(payments()).toMatchObject([{ choosePaymentBrandCode: 'WX' }]));
});

test('does not charge the previous card if the user selects another payment method before the password dialog opens', async () => {
  let answer = (_: object) => {};
  const { payments } = open({ [paths.cashier.isPayPwd]: () => new Promise<object>((resolve) => (answer = resolve)) });
  await press();
  fireEvent.click(screen.getByText('微信支付'));
  await act(async () => answer({ data: true }));
  expect(screen.queryByText('请输入交易密码')).toBeNull();
  await press();
  await waitFor(() => expect(payments()).toMatchObject([{ choosePaymentBrandCode: 'WX' }]));
});

test('a tap on a bank requests its cards again if no reply had arrived, but not after a refusal', async () => {
  const replies = [new Error('Network Error'), { success: false, msg: '系统繁忙' }];
  const banks = ['QVKJZF', 'BOCM'].map((paymentBrandCode, i) => ({ paymentBrandCode, paymentBrandName: `银行${i}` }));
  const alipay = { paymentBrandCode: 'ZFB', paymentBrandName: '支付宝支付' };
  const { requests, payments } = open({
    [paths.cashier.pullCashierV2List]: { data: [...banks, wechat, alipay] },
    [paths.cashier.queryCustomerPayVoucher]: () => replies.shift() ?? { data: [card] },
  });
  const asks = () => requests.filter(([path]) => path === paths.cashier.queryCustomerPayVoucher).length;
  async function readFault(bank: string, fault: string) {
    fireEvent.click(await screen.findByText(bank));
    await screen.findByText(fault);
    fireEvent.click(screen.getByText('确认'));
  }
  await readFault('银行1', '系统繁忙');
  expect(asks()).toBe(2);
  fireEvent.click(screen.getByText('支付宝支付'));
  await readFault('银行0', '网络异常，请稍后重试');
  await waitFor(() => expect(asks()).toBe(3));
  fireEvent.click(screen.getByText('银行0'));
  await screen.findByText(/滇农银行/);
  await press();
  // The selected payment method has not changed.
  await waitFor(() => expect(payments()).toMatchObject([{ choosePaymentBrandCode: 'ZFB' }]));
});

test("submits the platform's code for the selected instalment plan", async () => {
  const { payments } = open({
    [paths.cashier.pullCashierV2List]: { data: [{ paymentBrandCode: 'BLZF', paymentBrandName: '保理支付' }] },
    [paths.cashier.queryCustomerPayVoucher]: { data: [{ periods: [{ code: '6', name: '6期' }], accountMode: [] }] },
  });
  await press();
  await waitFor(() => expect(payments()).toMatchObject([{ factoryTypeId: '6' }]));
});

test.each([
  ['BLZF', '保理支付', '提交申请', unpaid],
  ['XXZF', '线下转账', '确认', { code: 'REFUSED', name: '支付失败' }],
  ['ENTPAY', '企业网银支付', '确认', unpaid],
])(
  'submits a payment only once, and does not offer to pay again before the money has arrived (%s: %s)',
  async (code, name, key, state) => {
    const channel = { paymentBrandCode: code, paymentBrandName: name, channelCode: code };
    const { payments } = open({
      [paths.cashier.pullCashierV2List]: { data: [channel] },
      [paths.cashier.queryCustomerPayVoucher]: { data: [{ periods: [{ code: '6', name: '6期' }], accountMode: [] }] },
      [paths.cashier.queryPayState]: { data: state },
    });
    await press(key);
    await screen.findByText(state.name);
    screen.getByText('查看订单');
    expect(screen.queryByText('继续支付')).toBeNull();
    expect(payments()).toHaveLength(1);
    expect(unseen()).toEqual([]);
    // A factoring request ("BLZF") charges nothing yet, so the app does not remember it as a payment.
    expect(SyncStorage.getItem(cache.PAYMENTS)).toHaveLength(code === 'BLZF' ? 0 : 1);
  },
);

test('if the driver has applied for factoring, the next launch does not reopen the payment page', async () => {
  const { payments } = open(
    {
      [paths.cashier.pullCashierV2List]: { data: [{ paymentBrandCode: 'BLZF', paymentBrandName: '保理支付' }] },
      [paths.cashier.queryCustomerPayVoucher]: { data: [{ periods: [], accountMode: [] }] },
      [paths.cashier.queryPayState]: { data: unpaid },
    },
    'DriverSourceMain',
  );
  await press('提交申请');
  await screen.findByText('待支付');
  expect(payments()).toHaveLength(1);
  expect(unseen()).toEqual([]);
});

test('if a payment gets no reply, checks its state instead of paying again', async () => {
  let lose = (_: Error) => {};
  const states = [
    { success: false, msg: '系统繁忙' },
    { data: null, msg: '操作成功' }, // a success without a payment state
    { data: { name: '支付成功' } },
  ];
  const { payments, navigations } = open({
    [payment]: () => new Promise<Error>((resolve) => (lose = resolve)),
    [paths.cashier.queryPayState]: () => states.shift()!,
  });
  await press();
  await type('123456');
  await waitFor(() => expect(payments()).toHaveLength(1));
  // The user can't leave during the payment.
  fireEvent.click(screen.getByLabelText('返回'));
  expect(navigations).toEqual([]);
  // If the phone kills the app now, the order will be looked up on the next launch.
  expect(unseen()).toMatchObject([{ cashier: { payParam } }]);
  lose(new Error('timeout of 10000ms exceeded'));
  fireEvent.click(await screen.findByText('查看结果'));
  await screen.findByText('系统繁忙');
  fireEvent.click(screen.getByText('重新查询'));
  await screen.findByText('暂时查不到支付结果');
  fireEvent.click(screen.getByText('重新查询'));
  await screen.findByText('支付成功');
  expect(payments()).toHaveLength(1);
  expect(unseen()).toEqual([]);
});

test('keeps polling if the platform learns about a payment late, and then stops offering to pay again', async () => {
  jest.useFakeTimers();
  let state: object = { data: unpaid };
  const { payments } = open({ [paths.cashier.queryPayState]: () => state });
  await press();
  await type('123456');
  fireEvent.click(await screen.findByText('继续支付'));
  await screen.findByText('确认未扣款');
  state = new Error('Network Error');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  state = { data: { code: 'BANK_PROCESSING' } };
  await screen.findByText('支付处理中...');
  expect(screen.queryByText('确认未扣款')).toBeNull();
  state = { data: { code: 'SUCCESS', name: '支付成功' } };
  await screen.findByText('支付成功');
  expect(payments()).toHaveLength(1);
});

test('remembers a deposit for the next launch until the driver cancels the payment', async () => {
  open({ [payment]: { success: false, msg: '交易密码错误' } }, 'DriverSourceMain');
  await press();
  await type('111111');
  fireEvent.click(await screen.findByText('重试'));
  expect(unseen()).toMatchObject([{ cashier: { payParam, routerForm: 'DriverSourceMain' } }]);
  fireEvent.click(screen.getByLabelText('返回'));
  fireEvent.click(await screen.findByText('放弃支付'));
  expect(unseen()).toEqual([]);
});

test('if the platform does not know about a payment, looks it up once more on the next launch, but not after that', async () => {
  jest.useFakeTimers();
  const { unmount } = open({ [paths.cashier.queryPayState]: { data: unpaid } });
  await press();
  await type('123456');
  await screen.findByText('待支付');
  fireEvent.click(screen.getByText('查看订单'));
  const [{ cashier }] = unseen();
  unmount();
  renderPage(FactoringCashier, { ...cashier, initialViewName: 'PaySuccess' });
  await screen.findByText('待支付');
  fireEvent.click(screen.getByText('查看订单'));
  expect(unseen()).toEqual([]);
});

test.each([
  ['待支付', 'WAIT_PAY'],
  ['支付失败', 'REFUSED'],
])(
  "if the app reopens a deposit's payment page at startup, the driver can postpone or cancel the payment (%s)",
  async (name, code) => {
    jest.useFakeTimers();
    open({ [paths.cashier.queryPayState]: { data: { code, name } } }, 'DriverSourceMain').unmount();
    for (const [answer, kept, move] of [
      ['稍后支付', 1, ['back', { key: 'shown' }]],
      ['放弃支付', 0, ['closeFlowAndGoTo', { routeName: 'DriverWayOrder', preferredRoute: 'DriverSourceMain' }]],
    ] as const) {
      const deposit = { payParam, routerForm: 'DriverSourceMain', initialViewName: 'PaySuccess' } as const;
      const { navigations, unmount } = renderPage(FactoringCashier, deposit);
      fireEvent.click(await screen.findByText('查看订单'));
      await screen.findByText(/货源订金/);
      fireEvent.click(screen.getByText(answer));
      await waitFor(() => expect(navigations).toEqual([move]));
      expect(unseen()).toHaveLength(kept);
      unmount();
    }
  },
);

test('lets the user pay again right after a failed payment, and does not look up the failed one on the next launch', async () => {
  jest.useFakeTimers();
  const { payments } = open({ [paths.cashier.queryPayState]: { data: { code: 'REFUSED', name: '支付失败' } } });
  for (const tries of [1, 2]) {
    await press();
    await type('123456');
    await screen.findByText('支付失败');
    expect(payments()).toHaveLength(tries);
    expect(unseen()).toEqual([]);
    fireEvent.click(screen.getByText('继续支付'));
    fireEvent.click(await screen.findByText('确认未扣款'));
    await screen.findByText('微信支付');
  }
  // The platform may learn about the next payment late. Until then it returns the result of the previous one.
  await press();
  await type('123456');
  await screen.findByText('支付处理中...');
  await act(() => jest.advanceTimersByTimeAsync(1500));
  screen.getByText('支付处理中...');
  expect(unseen()).toHaveLength(1);
});

test('does not say that a deposit is unpaid if the payment succeeds while the driver is cancelling it', async () => {
  jest.useFakeTimers();
  let state = unpaid;
  open({ [paths.cashier.queryPayState]: () => ({ data: state }) }).unmount();
  const { toasts, navigations } = renderPage(FactoringCashier, {
    payParam,
    routerForm: 'DriverSourceMain',
    initialViewName: 'PaySuccess',
  });
  fireEvent.click(await screen.findByText('查看订单'));
  await screen.findByText(/货源订金/);
  state = { code: 'SUCCESS', name: '支付成功' };
  await screen.findByText('支付成功');
  fireEvent.click(screen.getByText('放弃支付'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  expect(toasts).toEqual([afterAll]);
});

test('does not say that a deposit is unpaid if the driver cancels while an earlier attempt may still succeed', async () => {
  jest.useFakeTimers();
  const { toasts, navigations } = open(
    { [payment]: new Error('Network Error'), [paths.cashier.queryPayState]: { data: unpaid } },
    'DriverSourceMain',
  );
  await press();
  await type('123456');
  fireEvent.click(await screen.findByText('查看结果'));
  fireEvent.click(await screen.findByText('继续支付'));
  fireEvent.click(await screen.findByText('确认未扣款'));
  await screen.findByText('微信支付');
  fireEvent.click(screen.getByLabelText('返回'));
  fireEvent.click(await screen.findByText('放弃支付'));
  await waitFor(() => expect(navigations).toHaveLength(1));
  expect(toasts).toEqual([afterAll]);
  expect(unseen()).toHaveLength(1);
});

test('looks up a payment again on the next launch if the platform was too busy to return its state', async () => {
  jest.useFakeTimers();
  const mine = { subject: 'YD7', time: Date.now(), cashier: { payParam } };
  await keep([mine]);
  open({ [paths.cashier.queryPayState]: { success: false, msg: '系统繁忙' } }).unmount();
  renderPage(FactoringCashier, { payParam, initialViewName: 'PaySuccess' });
  await screen.findByText('系统繁忙');
  fireEvent.click(screen.getByText('查看订单'));
  expect(unseen()).toEqual([mine]);
});

test('lets a company leave the payment page that the app opened at startup', async () => {
  jest.useFakeTimers();
  open({ [paths.cashier.queryPayState]: { data: unpaid } }).unmount();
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
  const mine = { subject: 'YD7', time: Date.now(), cashier: { payParam } };
  await keep([mine]);
  open({ [paths.cashier.queryPayState]: { success: false, code: 401, msg: '未登录' } }).unmount();
  renderPage(FactoringCashier, { payParam, initialViewName: 'PaySuccess' });
  fireEvent.click(await screen.findByText('查看订单'));
  expect(unseen()).toEqual([mine]);
});

test.each([
  ['a payment gets no reply', new Error('Network Error')],
  ['the reply to a payment is a login page', '<html></html>'],
])('if %s, the user can pay again after checking the result', async (_, lost) => {
  jest.useFakeTimers();
  const outcomes = [lost, { data: {} }];
  const { payments } = open({
    [payment]: () => outcomes.shift()!,
    [paths.cashier.queryPayState]: () => ({ data: outcomes.length ? unpaid : { name: '支付成功' } }),
  });
  await press();
  await type('123456');
  fireEvent.click(await screen.findByText('查看结果'));
  await screen.findByText('待支付');
  fireEvent.click(screen.getByText('继续支付'));
  fireEvent.click(await screen.findByText('确认未扣款'));
  await press();
  await type('123456');
  await screen.findByText('支付成功');
  expect(screen.queryByText('继续支付')).toBeNull();
  expect(payments()).toHaveLength(2);
});

const expired = { success: false, code: 401, msg: '未登录' };
test.each([
  ['the platform rejects the payment', 'T1', true, expired],
  ['a gateway rejects the payment with an HTTP status', 'T1', true, 401],
  // The other user must not see anything about the payment.
  ['another user has logged in before the reply arrives', 'T3', false, expired],
])(
  'if the session expires during a payment, the payer sees the result after their next login (%s)',
  async (_, now, isTold, refusal) => {
    AsyncStorage.setItem(cache.USER_INFO, { userId: 'U1' });
    let answer = (_: object | number) => {};
    const { navigations, payments } = open({
      [payment]: () => new Promise<object | number>((resolve) => (answer = resolve)),
    });
    await press();
    await type('123456');
    await waitFor(() => expect(payments()).toHaveLength(1));
    AsyncStorage.setItem(cache.TOKEN_ID, now);
    await act(async () => answer(refusal));
    expect(screen.queryByText('支付异常')).toBeNull();
    expect(screen.queryByText('您的账号信息已失效，请登录') !== null).toBe(isTold);
    if (isTold) fireEvent.click(screen.getByText('确定'));
    expect(navigations).toEqual(isTold ? [['reset', { routeName: 'LoginView', routerFrom: 'Error' }]] : []);

    const found = { payParam: { businessOrderNo: 'YD7' }, initialViewName: 'PaySuccess' };
    for (const [userId, moves] of [
      ['U2', []],
      ['U1', [found]],
    ] as const) {
      mockPlatform({
        [paths.user.getUserInfo]: { data: { userId } },
        [paths.passport.listModSysByUserId]: { success: false, msg: '' },
        [`${paths.message.getMessageGroup}${userId}`]: {},
        [paths.user.listTodoGroup]: {},
        [paths.basicdata.getKeysByCode]: {},
      });
      navigations.length = 0;
      await act(() => finishLogin('T2'));
      expect(
        navigations.flatMap(([, move]) =>
          (move as { routeName: string }).routeName === 'FactoringCashier' ? move : [],
        ),
      ).toMatchObject(moves);
    }
  },
);

const tell = (answer: { type: string; errCode: number }) => act(() => sendHostEvent('WeChat_Resp', answer));

test('handles WeChat being unavailable, then a failed payment, then a successful one', async () => {
  const { payments } = open();
  fireEvent.click(await screen.findByText('微信支付'));
  await press();
  fireEvent.click(await screen.findByText('确定'));

  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  await press();
  await waitFor(() => expect(pay).toHaveBeenCalledWith('prepared'));
  // Events of other types are ignored.
  tell({ type: 'SendAuth.Resp', errCode: 0 });
  expect(screen.queryByText('支付结果')).toBeNull();
  tell({ type: 'PayReq.Resp', errCode: -2 });
  fireEvent.click(await screen.findByText('取消'));

  await press();
  await waitFor(() => expect(pay).toHaveBeenCalledTimes(2));
  tell({ type: 'PayReq.Resp', errCode: 0 });
  await screen.findByText('支付成功');
  expect(payments()).toHaveLength(3);
});

test('handles Alipay being unavailable, then a successful payment', async () => {
  const alipay = { paymentBrandCode: 'ZFB', paymentBrandName: '支付宝支付' };
  const { payments } = open({ [paths.cashier.pullCashierV2List]: { data: [alipay] } });
  await press();
  await screen.findByText('暂不支持微信支付宝支付');
  expect(unseen()).toEqual([]);
  fireEvent.click(screen.getByText('取消'));

  const aliPay = jest.fn();
  mockHost({ PayModule: { aliPay } });
  await press();
  await waitFor(() => expect(aliPay).toHaveBeenCalledWith('prepared'));
  act(() => sendHostEvent('PAY_RESULT', 'success'));
  await screen.findByText('支付成功');
  expect(payments()).toHaveLength(2);
});

test('offers to check the result before paying again if the user returns from WeChat without a reply', async () => {
  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  const { payments } = open();
  fireEvent.click(await screen.findByText('微信支付'));
  await press();
  await waitFor(() => expect(pay).toHaveBeenCalled());
  document.dispatchEvent(new Event('visibilitychange'));
  fireEvent.click(await screen.findByText('查看结果'));
  await screen.findByText('支付成功');
  expect(payments()).toHaveLength(1);
});

test('does not open WeChat for a second attempt if WeChat reports late that the first one succeeded', async () => {
  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  let answer = (_: object) => {};
  const { payments } = open({ [payment]: () => new Promise<object>((resolve) => (answer = resolve)) });
  fireEvent.click(await screen.findByText('微信支付'));
  await press();
  await waitFor(() => expect(payments()).toHaveLength(1));
  await act(async () => answer({ data: { resultData: 'first' } }));
  document.dispatchEvent(new Event('visibilitychange'));
  fireEvent.click(await screen.findByText('继续支付'));
  await press();
  await waitFor(() => expect(payments()).toHaveLength(2));
  tell({ type: 'PayReq.Resp', errCode: 0 });
  await act(async () => answer({ data: { resultData: 'second' } }));
  await screen.findByText('支付成功');
  expect(pay.mock.calls).toEqual([['first']]);
});

test.each([
  ['the user leaves before WeChat has replied', undefined, 1],
  ['the user has cancelled the payment in WeChat', -2, 0],
])('looks up a payment on the next launch only if it may have succeeded: %s', async (_, errCode, kept) => {
  const pay = jest.fn(async () => {});
  mockHost({ wechat: { isWXAppInstalled: async () => true, pay } });
  open();
  fireEvent.click(await screen.findByText('微信支付'));
  await press();
  await waitFor(() => expect(pay).toHaveBeenCalled());
  if (errCode) {
    tell({ type: 'PayReq.Resp', errCode });
    fireEvent.click(await screen.findByText('取消'));
  }
  fireEvent.click(screen.getByLabelText('返回'));
  expect(unseen()).toHaveLength(kept);
});

test.each([
  [{ data: false }, '您还没设置密码暂不能进行相关操作'],
  [{ success: false, code: 500, msg: '暂无密码' }, '暂无密码'],
])('asks a payer without a password to set one (reply: %j)', async (told, reason) => {
  let answer: object = new Error('Network Error');
  const { payments } = open({ [paths.cashier.isPayPwd]: () => answer });
  // Without a reply, the app can't tell whether the payer already has a password, so it must not offer to set one.
  await press();
  await screen.findByText('请求异常');
  expect(screen.queryByText('设置交易密码')).toBeNull();
  fireEvent.click(screen.getByText('确认'));
  answer = told;
  await press();
  await screen.findByText(reason);
  fireEvent.click(screen.getByText('设置交易密码'));
  await screen.findByText('输入新交易密码');
  expect(payments()).toEqual([]);
});

const back = ['back', { key: 'shown' }];
test.each([
  ['MonthScreen', [back]],
  ['RequestedPayList', [['goToNext', { routeName: 'FactoringRequestedPayList' }]]],
  ['DriverSourceMain', [back]],
] as const)(
  'goes to the right page when the user leaves a payment page that was opened from %s',
  async (routerForm, moves) => {
    const { navigations } = open({}, routerForm);
    await screen.findByText('微信支付');
    fireEvent.click(screen.getByLabelText('返回'));
    if (routerForm === 'DriverSourceMain') {
      expect(navigations).toEqual([]);
      fireEvent.click(await screen.findByText('放弃支付'));
    }
    await waitFor(() => expect(navigations).toEqual(moves));
  },
);
