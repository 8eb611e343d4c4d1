/*
 * Checks how a phone confirms or cancels a login on a computer after scanning its code. The mocked
 * platform fails or refuses at chosen points, and the tests check that the user can still go on.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { PcLoginConfirm } from './PcLoginConfirm';

test('if the platform refuses a login on a computer, the user can confirm it again', async () => {
  let confirmReply: object = { success: false, msg: '请重试' };
  // The first request, which reports the scan, gets no reply. The code may still be valid.
  const scanReplies = [new Error('timeout'), { data: null }];
  const { requests } = mockPlatform({
    ...driverSessionReplies,
    // Each scan report takes the next reply from the list: first the error, then a success.
    [paths.passport.appScanEnterpriseCode]: () => scanReplies.shift()!,
    // A function, so that the reply assigned later in the test applies to the second confirmation.
    [paths.passport.confirmEnterpriseLogin]: () => confirmReply,
  });
  const getConfirmRequests = () => requests.filter(([path]) => path.endsWith('confirmEnterpriseLogin'));
  store.userStore.setTokenId('token');
  const { toasts, navigations } = renderPage(PcLoginConfirm, { qrCodeString: 'C1' });

  // A quick second tap sends nothing.
  fireEvent.click(screen.getByText('确认登录'));
  fireEvent.click(screen.getByText('确认登录'));
  await waitFor(() => expect(toasts).toContain('请重试'));
  // Exactly one request, although the button was tapped twice.
  expect(getConfirmRequests()).toEqual([[paths.passport.confirmEnterpriseLogin, { code: 'C1' }]]);

  confirmReply = { data: null };
  // The button is disabled while a confirmation is running, so a tap before this point could be
  // ignored.
  await waitFor(() =>
    expect(screen.getByRole('button', { name: '确认登录' }).getAttribute('aria-disabled')).toBeNull(),
  );
  fireEvent.click(screen.getByText('确认登录'));
  await waitFor(() => expect(navigations).toMatchObject([['reset', { routeName: 'CommonPersonTab' }]]));
  expect(getConfirmRequests()).toHaveLength(2);
});

test('opens the home page if the user cancels the login, even if the platform refuses the cancellation', async () => {
  mockPlatform({
    [paths.passport.appScanEnterpriseCode]: { data: null },
    [paths.passport.cancelEnterpriseLogin]: { success: false, msg: '二维码已失效' },
  });
  const { navigations } = renderPage(PcLoginConfirm, { qrCodeString: 'C1' });
  fireEvent.click(screen.getByText('取消'));
  // Checked right after the tap, without waiting: the page must not depend on the reply to the
  // cancellation.
  expect(navigations).toEqual([['home', { tabs: [] }]]);
});
