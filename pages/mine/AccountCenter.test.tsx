/*
 * Renders the account page against a mocked platform and a mocked host app, and checks what the
 * user sees, what is sent and where a tap leads. The first test takes one WeChat account through
 * linking and unlinking, with a refusal before each success. The second checks for which roles the
 * face row exists.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { AccountCenter } from './AccountCenter';

const pageReplies = {
  [paths.user.chekeWxBymobile]: { data: false },
  [paths.user.getConfigValue]: { success: false },
  [paths.supply.getDriverCer]: { data: { state: 0 } },
};

test('links a WeChat account with the authorisation code from WeChat', async () => {
  mockHost({ wechat: { isWXAppInstalled: () => true, sendAuthRequest: () => ({ code: 'C1' }) } });
  // The mocked replies read this variable and `isBound` at the time of each request, so changing
  // them between taps changes what the platform answers.
  let refusal: object | undefined = { success: false, msg: '授权已过期' };
  // Undefined until the first successful link, so the page first loads with a refused state
  // request and must still show "未绑定".
  let isBound: boolean | undefined;
  const { requests } = mockPlatform({
    ...pageReplies,
    [paths.user.getUnionID]: { data: 'U-77' },
    // A refusal counts as "not linked".
    [paths.user.chekeWxBymobile]: () => (isBound === undefined ? { success: false, msg: '' } : { data: isBound }),
    // `void` lets the reply record the new state while its `data` stays undefined. The page has to
    // load the state again to show the change.
    [paths.user.bindWeixin]: () => refusal ?? { data: void (isBound = true) },
    [paths.user.unbindWeChat]: () => refusal ?? { data: void (isBound = false) },
  });
  const { toasts } = renderPage(AccountCenter);
  await screen.findByText('未绑定');

  fireEvent.click(screen.getByText('微信账户关联'));
  await screen.findByText('授权已过期');
  fireEvent.click(screen.getByText('确定'));

  refusal = undefined;
  fireEvent.click(screen.getByText('微信账户关联'));
  await screen.findByText('已绑定');
  const sentFields = requests.filter(([path]) => path.endsWith('bindWeixin')).map(([, fields]) => fields);
  // Both attempts send the code "C1" as `unionId`, not the "U-77" that `getUnionID` returned.
  expect(sentFields).toEqual([{ unionId: 'C1' }, { unionId: 'C1' }]);

  refusal = { success: false, msg: '' };
  fireEvent.click(screen.getByText('微信账户关联'));
  fireEvent.click(await screen.findByText('确定'));
  // The refused link is absent from the toasts because it was shown in a message box; a refused
  // unlink is a toast.
  await waitFor(() => expect(toasts).toEqual(['绑定成功', '取消微信绑定失败']));
  refusal = undefined;
  fireEvent.click(screen.getByText('微信账户关联'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('未绑定');
  expect(toasts).toEqual(['绑定成功', '取消微信绑定失败', '已取消微信绑定']);
});

// A driver has the role "qyyh" or the older role type "driver".
test.each([
  ['driver', 0, '请先进行司机认证'],
  ['qyyh', 2, 'FaceInput'],
  ['qyyg', 2, undefined],
])('only drivers can register their face (role: %s)', async (role, state, expected) => {
  const { requests } = mockPlatform({ ...pageReplies, [paths.supply.getDriverCer]: { data: { state } } });
  store.userStore.setRole(role);
  const { toasts, navigations } = renderPage(AccountCenter);
  await waitFor(() => expect(store.userStore.driverCert.state).toBeDefined());
  // The count is the same for every role, since the certificate is requested even where the face
  // row is hidden.
  expect(requests).toHaveLength(4);

  const row = screen.queryByText('人脸信息录入');
  // `expected` has two uses: undefined means no row and no reaction, and a text is the toast or
  // the route that a tap must lead to.
  expect(Boolean(row)).toBe(Boolean(expected));
  if (row) fireEvent.click(row);
  await waitFor(() =>
    expect([...toasts, ...navigations.map(([, params]) => (params as { routeName: string }).routeName)]).toEqual(
      expected ? [expected] : [],
    ),
  );
});
