/*
 * Submits the password form against a mocked platform and compares the resulting messages,
 * requests and page changes with the expected ones. The first group of cases stops at validation,
 * and the second follows a valid password through to the platform's reply.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { SetPassword } from './SetPassword';

/**
 * The page labels its button differently in its two modes, so the caller passes the text.
 */
function submitPasswords(password: string, repeatedPassword: string, buttonText: string) {
  fireEvent.change(screen.getByPlaceholderText('请输入密码'), { target: { value: password } });
  fireEvent.change(screen.getByPlaceholderText('再次确认密码'), { target: { value: repeatedPassword } });
  fireEvent.click(screen.getByText(buttonText));
}

// In the first row both fields break the format, but only one message is expected, because
// validation stops at the first error.
test.each([
  ['abc12', 'abc12', '密码格式输入不正确'],
  ['a'.repeat(17), 'abc123', '密码格式输入不正确'],
  ['abc123', 'abc 123', '确认密码输入格式不正确'],
  ['abc123', 'Abc123', '两次输入的密码不一致'],
])('rejects the new password "%s", repeated as "%s": %s', async (password, repeatedPassword, errorMessage) => {
  mockPlatform();
  const { toasts } = renderPage(SetPassword, { mobile: '13800000001' });
  submitPasswords(password, repeatedPassword, '完成并登录');
  await waitFor(() => expect(toasts).toEqual([errorMessage]));
});

// An `Error` as the reply means that no answer arrives.
test.each<[string, keyof typeof paths.user, object | Error, string[]]>([
  ['setPwd', 'updateLoginPwd', { data: null }, ['AccountCenter']],
  ['setPwd', 'updateLoginPwd', { success: false, msg: '与原密码相同' }, ['AccountCenter']],
  ['setPwd', 'updateLoginPwd', new Error('Network Error'), []],
  ['', 'rebuildPwd', { data: null }, ['LoginView']],
  ['', 'rebuildPwd', { success: false, msg: '请先验证手机号' }, []],
])(
  'after the user submits a new password, opens the right page, if any (routerFrom: %p)',
  async (routerFrom, method, reply, routeNames) => {
    const { requests } = mockPlatform({ [paths.user[method]]: reply });
    const { navigations, toasts } = renderPage(SetPassword, { mobile: '13800000001', routerFrom });
    submitPasswords('abc123', 'abc123', routerFrom ? '提交' : '完成并登录');
    // A success shows no message and some failures open no page, so this waits for either.
    await waitFor(() => expect([...navigations, ...toasts]).not.toEqual([]));
    expect(navigations).toEqual(routeNames.map((routeName) => ['goToNext', { routeName }]));
    // `toEqual` ignores `undefined` properties, so the own-account rows match a request without
    // `mobile`.
    expect(requests).toEqual([
      [paths.user[method], { mobile: routerFrom ? undefined : '13800000001', password: 'abc123' }],
    ]);
  },
);
