/*
 * Plays through quick logins on rendered pages, with the phone's host and the platform replaced by
 * mocks. The tests act as the user does, by visible texts, and then look at the recorded requests
 * and navigations. They cover the operator's events, a refused consent and the questions before a
 * code is sent to a number.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost, type OnePassEvent } from '@/app/host';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { LoginView } from './LoginView';
import { WechatBindMobile } from './WechatBindMobile';

/**
 * State 1 makes both quick login buttons appear.
 */
const operations = ['wechatLogin', 'onpassLogin'].map((code) => ({ code, state: 1 }));
const loginPageReplies = {
  ...driverSessionReplies,
  [paths.file.getContentInfoListByCode]: { data: [] },
  [paths.user.getOperation]: { data: operations },
  [paths.user.getConfigValue]: { success: false },
};
const typeInto = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('logs in with a token from the mobile operator', async () => {
  // Collects the listeners that the hook registers, so that the test can play the operator's
  // events.
  const listeners: ((event: OnePassEvent) => void)[] = [];
  mockHost({
    onePass: { addListener: (_, listener) => (listeners.push(listener), { remove: () => {} }), onePass: () => {} },
  });
  const { requests } = mockPlatform({ ...loginPageReplies, [paths.user.mobileLogin]: { data: 'token' } });
  const { navigations } = renderPage(LoginView);
  // The first listener is the one for successful events, because useOnePass subscribes to it
  // before the one for failures. Swapping the two there would break this test.
  const sendEvent = (code: string, token?: string) => act(() => listeners[0]({ code, token, msg: '' }));
  const countWarnings = () => screen.queryAllByText('请点击同意协议').length;
  fireEvent.click(await screen.findByText('一键登录'));
  fireEvent.click(await screen.findByText('同意'));

  // On the operator's page, the user taps the checkbox (700003) and the login button (700002).
  sendEvent('700003');
  // The box is ticked at this point, so no warning may appear.
  sendEvent('700002');
  expect(countWarnings()).toBe(0);
  // The second tap on the checkbox unticks it.
  sendEvent('700003');
  sendEvent('700002');
  expect(countWarnings()).toBe(1);

  // The token from the event must reach the platform unchanged as accessToken, and the login must
  // end on a reset to the start tab.
  sendEvent('600000', 'one-time');
  await waitFor(() => expect(navigations.at(-1)).toMatchObject(['reset', { routeName: 'CommonPersonTab' }]));
  expect(requests.find(([path]) => path === paths.user.mobileLogin)?.[1]).toMatchObject({ accessToken: 'one-time' });
});

// Guards against a refused WeChat login that stays pending: it would be continued as soon as the
// box is ticked and a login is asked for, and no SMS login would be sent.
test('after refusing consent for a WeChat login, the user can log in by SMS code', async () => {
  const { requests } = mockPlatform({
    ...loginPageReplies,
    [paths.user.smsLogin]: { success: false, msg: '验证码错误' },
  });
  renderPage(LoginView);
  fireEvent.click(await screen.findByText('微信登录'));
  fireEvent.click(await screen.findByText('不同意'));
  fireEvent.click(screen.getByRole('checkbox'));
  typeInto('输入手机号', '13800000001');
  // The fourth digit completes the code, and the login starts without a press on the button.
  typeInto('输入验证码', '1234');
  await screen.findByText('验证码错误');
  expect(requests.map(([path]) => path)).toContain(paths.user.smsLogin);
});

test('asks the user before sending a code to a number that is bound to another WeChat account', async () => {
  const { requests } = mockPlatform({
    [paths.user.chekeWxBymobile]: { data: true },
    [paths.user.requireSmsCode]: { data: null },
  });
  const countCodeRequests = () => requests.filter(([path]) => path.endsWith('requireSmsCode')).length;
  renderPage(WechatBindMobile);
  // This number is answered with a notice, and no request goes out, not even the one about WeChat.
  typeInto('手机号', '12800000001');
  fireEvent.click(screen.getByText('获取验证码'));
  fireEvent.click(await screen.findByText('确定'));
  expect(requests).toEqual([]);

  typeInto('手机号', '13800000001');
  // The counts are running totals: cancelling leaves 0, and going on makes it 1.
  for (const [buttonText, requestCount] of [
    ['取消', 0],
    ['下一步', 1],
  ] as const) {
    fireEvent.click(screen.getByText('获取验证码'));
    fireEvent.click(await screen.findByText(buttonText));
    await waitFor(() => expect(countCodeRequests()).toBe(requestCount));
  }

  // The user corrects a mistyped number.
  typeInto('手机号', '13800000002');
  // A code has already gone to the first number; the changed number must still get its own, so the
  // total rises to 2.
  fireEvent.click(screen.getByText('获取验证码'));
  fireEvent.click(await screen.findByText('下一步'));
  await waitFor(() => expect(countCodeRequests()).toBe(2));
});
