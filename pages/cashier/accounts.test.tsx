/*
 * Plays whole user journeys through the cashier against a mocked platform: unlinking a card,
 * checking and changing the password, linking a first card, and applying for online payment.
 * `openCashier` sets a session token, installs the replies and renders the view that a test starts
 * from. `typeInto` and `tap` then act as the user and wait for each element to appear, so the
 * order of the steps is itself part of the test. Most journeys end by comparing the requests
 * recorded by the mock with the exact list expected.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { md5 } from 'js-md5';

import { AsyncStorage, cache } from '@/app/storage';
import { mockPlatform, paths, renderPage } from '@/test';

import { FactoringCashier } from './FactoringCashier';

const card = { cardNo: '62284567', bankName: '滇农银行', channelTypes: [{ channelType: { code: 'QUICK' } }] };

/**
 * `replies` is spread after the default for `isPayPwd`, so a test can override it, as the one for
 * a user without a password does.
 */
function openCashier(initialViewName: string, replies: Parameters<typeof mockPlatform>[0], payParam = {}) {
  AsyncStorage.setItem(cache.TOKEN_ID, 'T1');
  const { requests } = mockPlatform({ [paths.cashier.isPayPwd]: { data: true }, ...replies });
  // Filters the requests when it is called, not when the cashier opens, so call it after the last
  // step of a journey.
  const fieldsSentTo = (path: string) =>
    requests.filter(([requestPath]) => requestPath === path).map(([, fields]) => fields);
  return { fieldsSentTo, ...renderPage(FactoringCashier, { payParam, initialViewName }) };
}
const typeInto = async (placeholder: string, value: string) =>
  fireEvent.change(await screen.findByPlaceholderText(placeholder), { target: { value } });
/**
 * Clicks the last match, because a text may occur more than once on the page. `findAllByText`
 * rejects if there is no match, so `at(-1)` is never undefined here. The async `act` lets state
 * updates that follow the click settle before the next step.
 */
async function tap(text: string) {
  const element = (await screen.findAllByText(text)).at(-1)!;
  await act(async () => void fireEvent.click(element));
}

test('unlinks a card if the password is right, and clears a wrong password so that the user can try again', async () => {
  // The list reply is a function that reads this variable on each request, so a reload after the
  // deletion gets the empty list.
  let cards = [card];
  const correctPasswordHash = md5('123456');
  const { fieldsSentTo } = openCashier('BankCardList', {
    [paths.cashier.listBankCard]: () => ({ data: cards }),
    [paths.cashier.deleteBankCard]({ md5Password }) {
      if (md5Password !== correctPasswordHash) return { success: false, msg: '密码不对' };
      cards = [];
      return {};
    },
  });
  fireEvent.click(await screen.findByLabelText('解绑滇农银行(4567)'));
  // Five digits are too few. The request list at the end starts with "111111", which proves that
  // this attempt was not sent.
  await typeInto('输入交易密码', '11111');
  await tap('下一步');
  await typeInto('输入交易密码', '111111');
  await tap('下一步');
  await screen.findByText('密码不对');
  await tap('重试');
  await waitFor(() => expect(screen.getByPlaceholderText<HTMLInputElement>('输入交易密码').value).toBe(''));
  await typeInto('输入交易密码', '123456');
  await tap('下一步');
  await screen.findByText('解绑成功');
  await tap('完成');
  await screen.findByText(/您还没有绑定银行卡/);
  // Compares the whole list, so an additional or a missing request fails the test as well. The
  // password must leave the app only as an MD5 hash.
  expect(fieldsSentTo(paths.cashier.deleteBankCard)).toEqual(
    ['111111', '123456'].map((digits) => ({ cardNo: '62284567', channelType: 'QUICK', md5Password: md5(digits) })),
  );
});

test('does not blame the password if unlinking a card gets no reply', async () => {
  let cards = [card];
  openCashier('BankCardList', {
    [paths.cashier.listBankCard]: () => ({ data: cards }),
    [paths.cashier.deleteBankCard]() {
      // The card goes before the error is returned: the platform has done the work, and only its
      // reply is lost.
      cards = [];
      return new Error('timeout');
    },
  });
  fireEvent.click(await screen.findByLabelText('解绑滇农银行(4567)'));
  await typeInto('输入交易密码', '123456');
  await tap('下一步');
  await screen.findByText(/可能已经办理成功/);
  // `queryByText` returns null if there is no match, whereas `getByText` would throw.
  expect(screen.queryByText('密码校验错误')).toBeNull();
  await tap('重试');
  fireEvent.click(screen.getAllByRole('button', { name: '返回' }).at(-1)!);
  // The card was unlinked after all.
  await screen.findByText(/您还没有绑定银行卡/);
});

// A wrong password can come as `success: true` with `data: false`. In the first row the message
// speaks of success, so a general error text must replace it; in the other rows the platform's own
// message is shown.
test.each([
  [{ success: true, msg: '操作成功', data: false }, '密码校验错误'],
  [{ success: true, msg: '密码错误，还可输入2次', data: false }, '密码错误，还可输入2次'],
  [{ success: false, msg: '密码已锁定' }, '密码已锁定'],
])('if the current password is wrong, an error message appears (reply: %j)', async (reply, text) => {
  openCashier('CheckOriginalPassword', { [paths.cashier.checkPayPwd]: reply });
  await typeInto('请输入密码', '111111');
  await tap('下一步');
  await screen.findByText('重试');
  // Exactly one match is allowed, so showing the same error in two places at once would fail.
  expect(screen.getAllByText(text)).toHaveLength(1);
  expect(screen.queryByText('操作成功')).toBeNull();
});

test('if the platform refuses the new password, the user can go back and try again without retyping the current password', async () => {
  // The mock returns the current value on each request, so assigning `{}` later makes the second
  // attempt succeed.
  let reply: object = { success: false, msg: '服务繁忙' };
  const { fieldsSentTo, navigations } = openCashier('CheckOriginalPassword', {
    [paths.cashier.checkPayPwd]: { data: true },
    [paths.cashier.updateUserPayPwdV2]: () => reply,
  });
  async function changePassword() {
    await tap('下一步');
    // Characters that are not digits must be dropped: "6a5b4c3元21" becomes "654321", the value
    // whose hash is expected below.
    await typeInto('请输入新密码', '6a5b4c3元21');
    // Differs from the new password in the last digit, so the first tap on the confirm button must
    // send nothing. With two rounds and two taps in each, just two requests are expected.
    await typeInto('请再次确认新密码', '654320');
    await tap('确定');
    await typeInto('请再次确认新密码', '654321');
    await tap('确定');
  }
  await typeInto('请输入密码', '123456');
  await changePassword();
  await tap('返回');
  // Waits until the form for the new password has gone; otherwise the second round could act on
  // the old one.
  await waitFor(() => expect(screen.queryByPlaceholderText('请输入新密码')).toBeNull());
  reply = {};
  await changePassword();
  await screen.findByText('设置成功');
  await tap('完成');
  await waitFor(() => expect(navigations).toEqual([['back', { key: 'shown' }]]));
  const body = { newPayPwd: md5('654321'), oldPayPwd: md5('123456'), sourceClient: 'qvapp' };
  // Both bodies carry the same `oldPayPwd`, although the current password was typed only once.
  expect(fieldsSentTo(paths.cashier.updateUserPayPwdV2)).toEqual([body, body]);
});

test.each([
  ['the payment', 'Cashier'],
  ['a payment that the app has resumed at startup', 'PaySuccess'],
])('lets the user link their first card, set a password, and continue with %s', async (_, initialView) => {
  let passwordReply: object = { success: false, msg: '密码过于简单' };
  const quickPaymentMethod = { paymentBrandCode: 'QVKJZF', paymentBrandName: '快捷支付', channelTypeCode: 'QUICK' };
  const { fieldsSentTo } = openCashier(initialView, {
    [paths.cashier.queryPayState]: { data: { code: 'WAIT_PAY', name: '待支付' } },
    [paths.cashier.pullCashierV2List]: { data: [quickPaymentMethod] },
    [paths.cashier.isPayPwd]: { data: false },
    [`${paths.cashier.hasSign}QUICK`]: { data: 0 },
    [paths.cashier.queryCustInfoByUserId]: { data: { name: '李建国', idNo: '530' } },
    [paths.cashier.sendSignCode]: { data: 'N1' },
    [paths.cashier.confirmSign]: {},
    // The first password is refused and the second attempt accepted, once the test has changed
    // `passwordReply`.
    [paths.cashier.setNewPayPwd]: () => passwordReply,
  });
  // A resumed payment first shows its state, and the user must say that no money was taken before
  // choosing a method. The timeout of 3000 ms exceeds the library's default of 1000 ms.
  if (initialView === 'PaySuccess') {
    await screen.findByText('待支付', {}, { timeout: 3000 });
    await tap('继续支付');
    await tap('确认未扣款');
  }
  await tap('快捷支付');
  await tap('添加银行卡');
  await tap('确认无误，绑卡');
  await typeInto('请输入银行卡号', '6228480868001234567');
  await typeInto('请输入银行预留手机号', '13800000001');
  await tap('获取验证码');
  await screen.findByText(/秒后重发/);
  await typeInto('请输入验证码', '1234');
  await tap('同意签约');
  await typeInto('请输入新密码', '123456');
  await typeInto('请再次确认密码', '123456');
  await tap('确定');
  await screen.findByText('密码过于简单');
  passwordReply = {};
  // Dismisses the error and submits again without retyping, so both requests must carry the same
  // password.
  await tap('确认');
  await tap('确定');
  await tap('完成');
  await screen.findByText('收银台');
  // `toMatchObject` ignores further fields in the request, but the number of requests must still
  // be one.
  expect(fieldsSentTo(paths.cashier.sendSignCode)).toMatchObject([
    { channelTypeCode: 'QUICK', name: '李建国', mobile: '13800000001' },
  ]);
  expect(fieldsSentTo(paths.cashier.confirmSign)).toEqual([{ checkNo: 'N1', smsCode: '1234' }]);
  const passwordFields = { payPwd: md5('123456'), sourceClient: 'qvapp' };
  expect(fieldsSentTo(paths.cashier.setNewPayPwd)).toEqual([passwordFields, passwordFields]);
});

test('lets a company that cannot pay online yet apply for online payment on the payment page', async () => {
  const onlinePaymentMethod = { paymentBrandCode: 'ENTPAY', paymentBrandName: '企业网银支付' };
  openCashier('Cashier', { [paths.cashier.pullCashierV2List]: { data: [onlinePaymentMethod] } });
  await tap('首次使用？去申请开通');
  // `getByText` throws if the text is missing, so this line is the assertion.
  screen.getByText('申请须知');
});

test.each([
  ['it has a bank account', '6217', true],
  ['its bank account is missing', '', false],
])('a company can apply for online payment only if its data is complete: %s', async (_, cardNo, canApply) => {
  const replies = {
    [`${paths.cashier.queryEnterpriseInfo}E1`]: { data: { enterpriseId: 'E1', enterpriseName: '顺达物流', cardNo } },
    [paths.cashier.openPayApply]: {},
  };
  const { fieldsSentTo } = openCashier('EnterpriseInformation', replies, { buyerId: 'E1', buyerUserId: 'U1' });
  await screen.findByText('顺达物流');
  await tap('开通企业线上支付');
  // Finding an unticked box also proves that consent is not given in advance. The tap before it
  // must therefore send nothing: even the complete company expects one request after two taps.
  fireEvent.click(screen.getByRole('checkbox', { checked: false }));
  screen.getByRole('checkbox', { checked: true });
  await tap('开通企业线上支付');
  if (canApply) await screen.findAllByText('签约成功');
  else screen.getByText(/资料不全/);
  expect(fieldsSentTo(paths.cashier.openPayApply)).toEqual(canApply ? [{ buyerId: 'E1', buyerUserId: 'U1' }] : []);
});
