import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost, type OnePassEvent } from '@/app/host';
import { driverHomeReplies, mockPlatform, paths, renderPage } from '@/test';

import { LoginView } from './LoginView';
import { WechatBindMobile } from './WechatBindMobile';

const operations = ['wechatLogin', 'onpassLogin'].map((code) => ({ code, state: 1 }));
const loginPage = {
  ...driverHomeReplies,
  [paths.file.getContentInfoListByCode]: { data: [] },
  [paths.user.getOperation]: { data: operations },
  [paths.user.getConfigValue]: { success: false },
};
const type = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('logs in with a token from the mobile operator', async () => {
  const heard: ((event: OnePassEvent) => void)[] = [];
  mockHost({
    onePass: { addListener: (_, listener) => (heard.push(listener), { remove: () => {} }), onePass: () => {} },
  });
  const { requests } = mockPlatform({ ...loginPage, [paths.user.mobileLogin]: { data: 'token' } });
  const { navigations } = renderPage(LoginView);
  const happens = (code: string, token?: string) => act(() => heard[0]({ code, token, msg: '' }));
  const complaints = () => screen.queryAllByText('请点击同意协议').length;
  fireEvent.click(await screen.findByText('一键登录'));
  fireEvent.click(await screen.findByText('同意'));

  // On the operator's page, the user taps the checkbox (700003) and the login button (700002).
  happens('700003');
  happens('700002');
  expect(complaints()).toBe(0);
  // The second tap on the checkbox unticks it.
  happens('700003');
  happens('700002');
  expect(complaints()).toBe(1);

  happens('600000', 'one-time');
  await waitFor(() => expect(navigations.at(-1)).toMatchObject(['reset', { routeName: 'CommonPersonTab' }]));
  expect(requests.find(([path]) => path === paths.user.mobileLogin)?.[1]).toMatchObject({ accessToken: 'one-time' });
});

test('after refusing consent for a WeChat login, the user can log in by SMS code', async () => {
  const { requests } = mockPlatform({ ...loginPage, [paths.user.smsLogin]: { success: false, msg: '验证码错误' } });
  renderPage(LoginView);
  fireEvent.click(await screen.findByText('微信登录'));
  fireEvent.click(await screen.findByText('不同意'));
  fireEvent.click(screen.getByRole('checkbox'));
  type('输入手机号', '13800000001');
  type('输入验证码', '1234');
  await screen.findByText('验证码错误');
  expect(requests.map(([path]) => path)).toContain(paths.user.smsLogin);
});

test('asks the user before sending a code to a number that is bound to another WeChat account', async () => {
  const { requests } = mockPlatform({
    [paths.user.chekeWxBymobile]: { data: true },
    [paths.user.requireSmsCode]: { data: null },
  });
  const codes = () => requests.filter(([path]) => path.endsWith('requireSmsCode')).length;
  renderPage(WechatBindMobile);
  type('手机号', '12800000001');
  fireEvent.click(screen.getByText('获取验证码'));
  fireEvent.click(await screen.findByText('确定'));
  expect(requests).toEqual([]);

  type('手机号', '13800000001');
  for (const [answer, sent] of [
    ['取消', 0],
    ['下一步', 1],
  ] as const) {
    fireEvent.click(screen.getByText('获取验证码'));
    fireEvent.click(await screen.findByText(answer));
    await waitFor(() => expect(codes()).toBe(sent));
  }

  // The user corrects a mistyped number.
  type('手机号', '13800000002');
  fireEvent.click(screen.getByText('获取验证码'));
  fireEvent.click(await screen.findByText('下一步'));
  await waitFor(() => expect(codes()).toBe(2));
});
