/*
 * Tests cancelling the account, changing the avatar and changing the nickname. Each test mocks the
 * platform's replies, operates the rendered page as a user would, and then checks the texts, the
 * requests, the navigations or the store.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { AccountCancelPhone } from './AccountCancelPhone';
import { ChangePhone } from './ChangePhone';
import { UserInfo } from './UserInfo';
import { UserNickName } from './UserNickName';

const notice = { title: '注销须知', content: '<p>…</p>', versionNum: '1.2', appCode: 'qvapp' };

// The last column lists the expected requests in order. Consent is recorded only if it is missing,
// and the cancellation comes last in both cases.
test.each([
  ['the user has already agreed to the notice', true, [paths.user.getUserDeal, paths.user.logoutUser]],
  [
    'the user has not agreed to the notice yet',
    false,
    [paths.user.getUserDeal, paths.user.addUserDeal, paths.user.logoutUser],
  ],
])('cancels the account and removes the whole session: %s', async (_, hasAgreed, expectedPaths) => {
  const { requests } = mockPlatform({
    [paths.user.getUserDeal]: { data: hasAgreed },
    [paths.user.addUserDeal]: { data: null },
    [paths.user.logoutUser]: { data: null },
  });
  store.userStore.setTokenId('token');
  store.userStore.setUserBaseInfo({ mobile: '138****0001', wholeMobile: '13800000001' });
  const { navigations } = renderPage(AccountCancelPhone, notice);
  fireEvent.change(screen.getByLabelText('验证码'), { target: { value: '1234' } });
  fireEvent.click(screen.getByText('验证'));
  await screen.findByText('注销成功');
  expect(requests.map(([path]) => path)).toEqual(expectedPaths);
  // The masked number is only for display, so the request must contain the whole one.
  expect(requests.at(-1)?.[1]).toEqual({ code: '1234', mobile: '13800000001' });

  // The session ends when the message is confirmed, so the navigation and the token are checked
  // after this click.
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(navigations).toEqual([['reset', { routeName: 'LoginView', routerFrom: 'Setting' }]]));
  expect(store.userStore.tokenId).toBe('');
});

test("a code that was just sent to another number does not delay the code for the account's own number", async () => {
  const { requests } = mockPlatform({
    [paths.user.changePhoneSMSCode]: { data: null },
    [paths.user.sendLogoutVerificationCode]: { data: null },
  });
  // Opening this page requests a code and starts a countdown for 13800000002. The page is then
  // removed, but the countdown may still be running.
  renderPage(ChangePhone, { newPhoneNumber: '13800000002' }).unmount();
  store.userStore.setUserBaseInfo({ mobile: '138****0001', wholeMobile: '13800000001' });
  renderPage(AccountCancelPhone, notice);
  // CodePage includes the number in the id of its countdown. With one countdown for all numbers,
  // the button would still be blocked here.
  fireEvent.click(screen.getByText('获取验证码'));
  await waitFor(() => expect(requests.at(-1)?.[1]).toEqual({ mobile: '13800000001' }));
});

test.each([paths.user.getUserDeal, paths.user.addUserDeal, paths.user.logoutUser])(
  'if the session has expired, cancelling the account only leads to the login page (request: %s)',
  async (path) => {
    const expiredSessionReply = { success: false, code: 401, msg: '登录已失效' };
    // `[path]` comes last, so it replaces the normal reply to the same request. The requests
    // before it succeed, and the session expires at a different step in each run.
    mockPlatform({
      [paths.user.getUserDeal]: { data: false },
      [paths.user.addUserDeal]: { data: null },
      [path]: expiredSessionReply,
    });
    const { toasts } = renderPage(AccountCancelPhone, notice);
    fireEvent.change(screen.getByLabelText('验证码'), { target: { value: '1234' } });
    fireEvent.click(screen.getByText('验证'));
    await screen.findByText('异常警告');
    // Lets pending updates finish. Otherwise, a toast that appears a moment later, or a dialog
    // that closes again, would go unnoticed.
    await act(async () => {});
    expect(screen.queryByText('异常警告')).toBeTruthy();
    expect(toasts).toEqual([]);
  },
);

// Each row holds the reply to the upload, the reply to the avatar update and the expected message.
// In the first two rows, the update is not reached.
test.each([
  ['the platform refuses the upload', { success: false }, { data: null }, '上传失败，请重试'],
  ['the upload is interrupted', new Error('Network Error'), { data: null }, '上传出错，请重试'],
  ["the uploaded picture can't be set as the avatar", { data: { localId: 'F1' } }, { success: false }, '头像保存失败'],
])('if %s, the page shows an error and keeps the old avatar', async (_, uploadReply, updateReply, text) => {
  // The mocked picker returns a picture at once, so clicking the row is enough to start the
  // upload.
  mockHost({ DataModule: { chooseImage: (onSelect) => onSelect('blob:a') }, filePart: () => new Blob() });
  mockPlatform({ [`${paths.files.upload}upload`]: uploadReply, [paths.user.updateHead]: updateReply });
  store.userStore.setUserBaseInfo({ avatarId: 'F0' });
  const { container } = renderPage(UserInfo);
  fireEvent.click(screen.getByText('头像'));
  await screen.findByText(text);
  // The progress message must disappear after a failure too.
  await waitFor(() => expect(screen.queryByText('正在上传中...')).toBeNull());
  expect(container.querySelector('img')?.src).toContain('F0');
});

// The rows cover an empty name, a name that is too short once trimmed, and both sides of the upper
// limit: 13 characters are refused and 12 are accepted.
test.each([
  ['', '请输入昵称'],
  [' 一 ', '昵称不能小于2位'],
  ['一'.repeat(13), '昵称不能大于12位'],
  ['一'.repeat(12), undefined],
])('checks the nickname %p before it is sent', async (nickName, errorMessage) => {
  const { requests } = mockPlatform({
    [paths.user.updateNickName]: { data: null },
    [paths.user.getUserInfo]: { data: { nickName } },
  });
  const { toasts, navigations } = renderPage(UserNickName);
  fireEvent.change(screen.getByPlaceholderText('请输入'), { target: { value: nickName } });
  fireEvent.click(screen.getByText('完成'));
  await waitFor(() =>
    expect([toasts, navigations]).toEqual(errorMessage ? [[errorMessage], []] : [[], [['back', undefined]]]),
  );
  // A valid name causes two requests, the update and the reload of the user's record. An invalid
  // one causes none.
  expect(requests).toHaveLength(errorMessage ? 0 : 2);
  expect(store.userStore.userBaseInfo.nickName).toBe(errorMessage ? undefined : nickName);
});

test('does not cancel the account if the platform refuses to record that the user has agreed to the notice', async () => {
  const { requests } = mockPlatform({
    [paths.user.getUserDeal]: { data: false },
    [paths.user.addUserDeal]: { success: false, msg: '系统繁忙' },
  });
  renderPage(AccountCancelPhone, notice);
  fireEvent.change(screen.getByLabelText('验证码'), { target: { value: '1234' } });
  fireEvent.click(screen.getByText('验证'));
  await screen.findByText('系统繁忙');
  // The two requests are the consent lookup and the refused attempt to record it. A third would be
  // the cancellation.
  expect(requests).toHaveLength(2);
});
