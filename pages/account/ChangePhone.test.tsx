/*
 * Tests the two pages through which a user changes the mobile number: ChangePhoneNew, which checks
 * the number, and ChangePhone, which verifies it by SMS code. The replies are mocked for each
 * request path, and the tests compare the dialogs shown and the navigations recorded by
 * `renderPage`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ChangePhone } from './ChangePhone';
import { ChangePhoneNew } from './ChangePhoneNew';

const user = { mobile: '138****0001', wholeMobile: '13800000001' };

// Each row holds the reported state, the dialog button to press and whether the code page opens
// afterwards. State 0 opens it without a dialog, so there is no button to press.
test.each([
  [0, undefined, true],
  [1, '换绑', true],
  [2, '我知道了', false],
])('handles a new phone number for which the platform reports the state %d', async (data, buttonText, canContinue) => {
  mockPlatform({ [paths.user.changePhoneCheckPhone]: { data }, [paths.user.getUserInfo]: { data: user } });
  const { navigations } = renderPage(ChangePhoneNew, { user });
  fireEvent.change(screen.getByPlaceholderText('请输入手机号'), { target: { value: '13900000009' } });
  fireEvent.click(screen.getByText('下一步'));
  if (buttonText) fireEvent.click(await screen.findByText(buttonText));
  const nextNavigation = ['goToNext', { routeName: 'ChangePhone', user, newPhoneNumber: '13900000009' }];
  await waitFor(() => expect(navigations).toEqual(canContinue ? [nextNavigation] : []));
});

test("rejects the user's current number without a request, even if the number was changed a moment ago", async () => {
  mockPlatform({ [paths.user.getUserInfo]: { data: user } });
  renderPage(ChangePhoneNew, { user: { mobile: '137****0007', wholeMobile: '13700000007' } });
  // The route still carries the 137 number, while the mocked record has the 138 number. Waiting
  // for the latter makes sure that the entered number is compared with the reloaded one.
  await screen.findByText(/当前手机号：138\*{4}0001/);
  fireEvent.change(screen.getByPlaceholderText('请输入手机号'), { target: { value: user.wholeMobile } });
  fireEvent.click(screen.getByText('下一步'));
  await screen.findByText('与当前绑定手机号相同');
});

test.each([
  ['the platform refuses the logout', { data: null }],
  // The user's record already contains the new number.
  ['the request to change it gets no reply', new Error('Network Error')],
])('ends the session after the phone number has changed, even if %s', async (_, reply) => {
  mockPlatform({
    [paths.user.changePhoneSMSCode]: { data: null },
    // The wrong code 9999 is refused first. Only 1234 gets the reply from the table, so each run
    // covers a failed attempt followed by a new one.
    [paths.user.changePhoneChange]: ({ code, mobile }) =>
      code === '1234' && mobile === '13900000009' ? reply : { success: false, msg: '验证码错误' },
    [paths.user.getUserInfo]: { data: { wholeMobile: '13900000009' } },
    [paths.user.logout]: { success: false, msg: '系统繁忙' },
  });
  store.userStore.setTokenId('old');
  const { navigations } = renderPage(ChangePhone, { newPhoneNumber: '13900000009' });
  const enterCode = (value: string) => fireEvent.change(screen.getByLabelText('验证码'), { target: { value } });

  // The countdown runs although no button was pressed: this page requests its code when it opens.
  await screen.findByText(/s后重试/);
  enterCode('9999');
  fireEvent.click(screen.getByText('验证'));
  await screen.findByText('验证码错误');
  fireEvent.click(screen.getByText('确定'));
  const field = screen.getByLabelText<HTMLInputElement>('验证码');
  field.focus();
  // The whole code is selected, so the next digit replaces it.
  await waitFor(() => expect([field.selectionStart, field.selectionEnd]).toEqual([0, 4]));
  enterCode('1234');
  fireEvent.click(screen.getByText('验证'));

  await screen.findByText('更换成功！请重新登录');
  // `getByText` would throw if several elements matched, so the last matching button is taken.
  fireEvent.click(screen.getAllByText('确定').at(-1)!);
  await waitFor(() =>
    expect(navigations).toMatchObject([['reset', { routeName: 'LoginView', routerFrom: 'Setting' }]]),
  );
  // The token was set to 'old' above. It must be gone even though the mocked logout is refused.
  expect(store.userStore.tokenId).toBe('');
});
