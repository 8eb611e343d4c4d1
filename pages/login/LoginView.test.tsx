/*
 * Runs the login page against a mocked platform and checks which requests it sends, what it shows
 * and where it navigates. The tests type into the real fields and answer the consent dialog, so
 * they cover the whole path from input to stored token.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { LoginView } from './LoginView';

const article = { code: 'privacy_policy', title: '隐私政策', content: '<p>…</p>', versionNum: '1.0' };

/**
 * Mocks what the page loads when it opens and what a successful login needs; only the reply to the
 * SMS login differs between tests. The list of agreements contains a null, which must not end up
 * in the consent that is recorded.
 */
const mockLogin = (loginReply: object) =>
  mockPlatform({
    ...driverSessionReplies,
    [paths.file.getContentInfoListByCode]: { data: [article, null] },
    [paths.user.getOperation]: { data: [] },
    [paths.user.getConfigValue]: { data: { keys: 'https://platform/forgot' } },
    [paths.user.smsLogin]: loginReply,
    [paths.user.addUserDeal]: { data: null },
  });

const typeInto = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('asks for consent after the fourth digit of the SMS code, and then logs the user in', async () => {
  const { requests } = mockLogin({ data: 'token' });
  const { navigations } = renderPage(LoginView);
  // Wait for the agreements, because the consent recorded after the login is built from the loaded
  // list.
  await screen.findByText('《隐私政策》');

  typeInto('输入手机号', '13800000001');
  typeInto('输入验证码', '1234');
  // Typing the last digit has started the login, but nothing may be sent while the dialog is
  // waiting for an answer.
  expect(requests.map(([path]) => path)).not.toContain(paths.user.smsLogin);

  fireEvent.click(await screen.findByText('同意'));
  await waitFor(() => expect(navigations.at(-1)).toMatchObject(['reset', { routeName: 'CommonPersonTab' }]));
  expect(store.userStore.tokenId).toBe('token');
  expect(requests.find(([path]) => path === paths.user.smsLogin)?.[1]).toMatchObject({
    mobile: '13800000001',
    code: '1234',
  });
  // `toMatchObject` also compares the length of an array, so this fails if the null entry is
  // recorded as a second agreement.
  expect(requests.find(([path]) => path === paths.user.addUserDeal)?.[1]).toMatchObject([
    { dealCode: 'privacy_policy' },
  ]);
});

test('does not log in without consent; shows why a code is refused, and lets the user enter it again', async () => {
  const { requests } = mockLogin({ success: false, msg: '验证码错误' });
  renderPage(LoginView);
  typeInto('输入手机号', '13800000001');
  typeInto('输入验证码', '9999');

  fireEvent.click(await screen.findByText('不同意'));
  expect(screen.queryByText('隐私保护说明')).toBeNull();
  expect(requests.filter(([path]) => path.endsWith('smsLogin'))).toEqual([]);

  // Refusing has kept the typed number and code, so the button can ask for consent again without
  // new input.
  fireEvent.click(screen.getByText('登录'));
  fireEvent.click(await screen.findByText('同意'));
  await screen.findByText('验证码错误');
  fireEvent.click(screen.getByText('确定'));
  // The label changes while a login is running, so its return shows that the page accepts input
  // again.
  await waitFor(() => expect(screen.getByText('登录')).toBeTruthy());
  expect(store.userStore.tokenId).toBe('');
});

test('if the agreements failed to load, loads them again when the dialog asks the user for consent', async () => {
  let isOffline = true;
  mockPlatform({
    // A function, so that each request sees the current value of `isOffline`.
    [paths.file.getContentInfoListByCode]: () => (isOffline ? new Error('Network Error') : { data: [article] }),
    [paths.user.getOperation]: { data: [] },
    [paths.user.getConfigValue]: { data: { keys: 'https://platform/forgot' } },
  });
  renderPage(LoginView);
  typeInto('输入手机号', '13800000001');
  // The first load must have failed before the connection returns; otherwise the dialog would have
  // nothing to reload.
  await waitFor(() => expect(store.basicStore.requestTracker.loadStateOf('agreements')).toBe('failed'));
  isOffline = false;
  typeInto('输入验证码', '1234');
  // The dialog opens without waiting for the agreements. The two matches expected next are the
  // line on the page and the dialog's own list.
  await screen.findByText('隐私保护说明');
  // The short timeout shows that the dialog does not wait for the app's automatic retry.
  expect(await screen.findAllByText('《隐私政策》', {}, { timeout: 1000 })).toHaveLength(2);
});

test('sends a code only to a valid mobile number', async () => {
  const { requests } = mockLogin({ data: 'token' });
  const { toasts } = renderPage(LoginView);
  typeInto('输入手机号', '138');
  fireEvent.click(screen.getByText('获取验证码'));
  expect(toasts).toEqual(['请输入正确的手机号']);
  // The toast alone would not prove that the request was held back.
  expect(requests.filter(([path]) => path.endsWith('requireSmsCode'))).toEqual([]);
  await waitFor(() => expect(requests.filter(([path]) => path.endsWith('getOperation'))).toHaveLength(1));
});
