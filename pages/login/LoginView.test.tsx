import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { driverHome, paths, platform, show } from '@/test';

import { LoginView } from './LoginView';

const article = { code: 'privacy_policy', title: '隐私政策', content: '<p>…</p>', versionNum: '1.0' };

const answers = (login: object) =>
  platform({
    ...driverHome,
    [paths.file.getContentInfoListByCode]: { data: [article, null] },
    [paths.user.getOperation]: { data: [] },
    [paths.user.getConfigValue]: { data: { keys: 'https://platform/forgot' } },
    [paths.user.smsLogin]: login,
    [paths.user.addUserDeal]: { data: null },
  });

const type = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('asks for consent after the fourth digit of the SMS code, and then logs the user in', async () => {
  const { asked } = answers({ data: 'token' });
  const { went } = show(LoginView);
  await screen.findByText('《隐私政策》');

  type('输入手机号', '13800000001');
  type('输入验证码', '1234');
  expect(asked.map(([path]) => path)).not.toContain(paths.user.smsLogin);

  fireEvent.click(await screen.findByText('同意'));
  await waitFor(() => expect(went.at(-1)).toMatchObject(['reset', { routeName: 'CommonPersonTab' }]));
  expect(store.userStore.tokenId).toBe('token');
  expect(asked.find(([path]) => path === paths.user.smsLogin)?.[1]).toMatchObject({
    mobile: '13800000001',
    code: '1234',
  });
  expect(asked.find(([path]) => path === paths.user.addUserDeal)?.[1]).toMatchObject([{ dealCode: 'privacy_policy' }]);
});

test('does not log in without consent; shows why a code is refused, and lets the user enter it again', async () => {
  const { asked } = answers({ success: false, msg: '验证码错误' });
  show(LoginView);
  type('输入手机号', '13800000001');
  type('输入验证码', '9999');

  fireEvent.click(await screen.findByText('不同意'));
  expect(screen.queryByText('隐私保护说明')).toBeNull();
  expect(asked.filter(([path]) => path.endsWith('smsLogin'))).toEqual([]);

  fireEvent.click(screen.getByText('登录'));
  fireEvent.click(await screen.findByText('同意'));
  await screen.findByText('验证码错误');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(screen.getByText('登录')).toBeTruthy());
  expect(store.userStore.tokenId).toBe('');
});

test('if the agreements failed to load, loads them again when the dialog asks the user for consent', async () => {
  let isDead = true;
  platform({
    [paths.file.getContentInfoListByCode]: () => (isDead ? new Error('lost') : { data: [article] }),
    [paths.user.getOperation]: { data: [] },
    [paths.user.getConfigValue]: { data: { keys: 'https://platform/forgot' } },
  });
  show(LoginView);
  type('输入手机号', '13800000001');
  await waitFor(() => expect(store.basicStore.replies.lacks('agreements')).toBe('failed'));
  isDead = false;
  type('输入验证码', '1234');
  await screen.findByText('隐私保护说明');
  // The short timeout shows that the dialog does not wait for the app's automatic retry.
  expect(await screen.findAllByText('《隐私政策》', {}, { timeout: 1000 })).toHaveLength(2);
});

test('sends a code only to a valid mobile number', async () => {
  const { asked } = answers({ data: 'token' });
  const { tips } = show(LoginView);
  type('输入手机号', '138');
  fireEvent.click(screen.getByText('获取验证码'));
  expect(tips).toEqual(['请输入正确的手机号']);
  expect(asked.filter(([path]) => path.endsWith('requireSmsCode'))).toEqual([]);
  await waitFor(() => expect(asked.filter(([path]) => path.endsWith('getOperation'))).toHaveLength(1));
});
