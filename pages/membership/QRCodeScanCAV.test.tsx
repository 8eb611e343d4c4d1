/*
 * Drives the scanner page through the host's scan event and checks what the user gets to see. The
 * platform is mocked, so the tests compare the pages opened, the messages shown and the requests
 * sent. They cover login codes, links and invitations, including an invitation whose request gets
 * no reply.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';

import { config } from '@/app/config';
import { sendHostEvent } from '@/app/host';
import { store } from '@/app/stores';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { createJoinCode } from './parts/appQrCodes';
import { QRCodeScanCAV } from './QRCodeScanCAV';

/**
 * `act` lets React apply the updates that follow from the scan before the test goes on.
 */
const scan = (text: string) => act(async () => sendHostEvent('onScanFinishBlock', text));
const platformUrl = 'https://platform.example/report?id=1';
/**
 * Keeps the parameters of forward navigations only. The scanner also goes back after each scan,
 * and that must not count as an opened page.
 */
const getOpenedPages = (navigations: ReturnType<typeof renderPage>['navigations']) =>
  navigations.flatMap(([action, params]) => (action === 'goToNext' ? [params] : []));
// The links in the tests are on this host or deliberately on another one. `void` keeps the hook
// from returning the assigned string.
beforeEach(() => void (config.host = 'https://platform.example/'));

// The role matters for links only: the same address opens `H5Page` for 'qyyg' and `DriverScanH5`
// for 'qyyh'.
test.each([
  ['a computer’s login code', '', 'qvor://login?code=C1', { routeName: 'PcLoginConfirm', qrCodeString: 'C1' }],
  [
    'a code that only the platform can read',
    '',
    'PC_7f3a==',
    { routeName: 'PcLoginConfirm', qrCodeString: 'PC_7f3a==' },
  ],
  ['a link to the platform', 'qyyg', platformUrl, { routeName: 'H5Page', url: platformUrl, isShowHeader: true }],
  [
    'a link to the platform, as a driver',
    'qyyh',
    platformUrl,
    { routeName: 'DriverScanH5', qrCodeString: platformUrl },
  ],
])('opens the right page after scanning %s', async (_, role, text, expectedPage) => {
  mockPlatform();
  store.userStore.setRole(role);
  const { navigations } = renderPage(QRCodeScanCAV);
  await scan(text);
  expect(getOpenedPages(navigations)).toEqual([expectedPage]);
});

// The first address merely begins like the platform's, but its host ends in 'evil.example'. In the
// second, '%66' is an encoded 'f', so the path contains 'filereso-api' only after decoding.
test.each([
  ['a page on another site', 'https://platform.example.evil.example/a?b=1'],
  ['a file that somebody has uploaded to the platform', 'https://platform.example/%66ilereso-api/api/v1/file?id=7'],
])(
  'if the QR code links to %s, shows the full address and offers to open it in the browser, not in the app',
  async (_, url) => {
    // The reset removes calls from the previous case, which would break the check that nothing has
    // opened yet. The mock must return a promise, because the page calls `catch` on the result.
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
    const { navigations } = renderPage(QRCodeScanCAV);
    await scan(url);
    expect(getOpenedPages(navigations)).toEqual([]);
    screen.getByText(url);
    expect(openURL).not.toHaveBeenCalled();
    fireEvent.click(screen.getByText('用浏览器打开'));
    expect(openURL).toHaveBeenCalledWith(url);
  },
);

const joinRequestPath = paths.user.registerEnterpriseUser;

test('a driver joins a company after confirming the name that the platform has for it', async () => {
  // The platform's name is longer than the one in the code, so the dialog's text shows which of
  // them was used. The other company comes first in the reply, so taking the first row would fail.
  const enterprise = { enterpriseId: 'E1', enterpriseName: '顺达物流有限公司' };
  const { requests } = mockPlatform({
    [paths.user.listEnterpriseByNameOnUser]: { data: [{ enterpriseId: 'E2' }, enterprise] },
    [joinRequestPath]: { data: null },
  });
  renderPage(QRCodeScanCAV);
  await scan(createJoinCode('E1', '顺达物流', 1));
  await screen.findByText('确定以司机身份加入顺达物流有限公司？');
  // Before the user confirms, the lookup is the only request. The join request must not be sent
  // yet.
  expect(requests).toEqual([[paths.user.listEnterpriseByNameOnUser, { entName: '顺达物流' }]]);
  fireEvent.click(screen.getByText('加入'));
  await screen.findByText('成功加入该企业，点击返回首页');
  expect(requests.slice(1)).toEqual([[joinRequestPath, { enterpriseId: 'E1' }]]);
});

// The error leaves it open whether the platform has handled the request. The mocked replies then
// report the driver as a member, and the test expects that company in the store.
test('if the request to join a company gets no reply, checks whether the driver has joined it', async () => {
  const enterprise = { enterpriseId: 'E1', entName: '顺达物流' };
  mockPlatform({
    ...driverSessionReplies,
    [paths.passport.listModSysByUserId]: { data: { type: 'qyyh', platform: 'servicedesk' } },
    [paths.user.listEnterpriseByNameOnUser]: { data: [enterprise] },
    [joinRequestPath]: new Error('Network Error'),
    [paths.fleet.checkApply]: { data: { state: 2, enterpriseName: '顺达物流' } },
    [paths.user.listDispatchEnterprise]: { data: [enterprise] },
  });
  store.userStore.setTokenId('T1');
  store.userStore.setRole('qyyh');
  renderPage(QRCodeScanCAV);
  await scan(createJoinCode('E1', '顺达物流', 1));
  fireEvent.click(await screen.findByText('加入'));
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(store.userStore.enterpriseName).toBe('顺达物流'));
});

// Runs for drivers (1) and staff (2). Each type has its own lookup request, so both are mocked.
test.each([1, 2])(
  'does not join a company if the name and the id in the code belong to different companies',
  async (memberType) => {
    const enterprisesReply = { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] };
    mockPlatform({
      [paths.user.listEnterpriseByNameOnUser]: enterprisesReply,
      [paths.user.listEnterpriseByName]: enterprisesReply,
    });
    const { toasts, navigations } = renderPage(QRCodeScanCAV);
    // The name matches a company, but its id is 'E1', not 'E9'. A match by name alone isn't
    // enough.
    await scan(createJoinCode('E9', '顺达物流', memberType));
    // Waits for the message first, so that the next check runs after the lookup has finished.
    await waitFor(() => expect(toasts).toContain('没有找到该企业，请向企业索取新的二维码'));
    expect(getOpenedPages(navigations)).toEqual([]);
  },
);
