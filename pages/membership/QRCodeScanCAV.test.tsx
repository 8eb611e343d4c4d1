import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';

import { config } from '@/app/config';
import { sendHostEvent } from '@/app/host';
import { store } from '@/app/stores';
import { driverHomeReplies, mockPlatform, paths, renderPage } from '@/test';

import { joinCode } from './parts/appCodes';
import { QRCodeScanCAV } from './QRCodeScanCAV';

const scan = (text: string) => act(async () => sendHostEvent('onScanFinishBlock', text));
const page = 'https://platform.example/report?id=1';
const opened = (went: ReturnType<typeof renderPage>['navigations']) =>
  went.flatMap(([move, to]) => (move === 'goToNext' ? [to] : []));
beforeEach(() => void (config.host = 'https://platform.example/'));

test.each([
  ['a computer’s login code', '', 'qvor://login?code=C1', { routeName: 'PcLoginConfirm', qrCodeString: 'C1' }],
  [
    'a code that only the platform can read',
    '',
    'PC_7f3a==',
    { routeName: 'PcLoginConfirm', qrCodeString: 'PC_7f3a==' },
  ],
  ['a link to the platform', 'qyyg', page, { routeName: 'H5Page', url: page, isShowHeader: true }],
  ['a link to the platform, as a driver', 'qyyh', page, { routeName: 'DriverScanH5', qrCodeString: page }],
])('opens the right page after scanning %s', async (_, role, text, move) => {
  mockPlatform();
  store.userStore.setRole(role);
  const { navigations } = renderPage(QRCodeScanCAV);
  await scan(text);
  expect(opened(navigations)).toEqual([move]);
});

test.each([
  ['a page on another site', 'https://platform.example.evil.example/a?b=1'],
  ['a file that somebody has uploaded to the platform', 'https://platform.example/%66ilereso-api/api/v1/file?id=7'],
])(
  'if the QR code links to %s, shows the full address and offers to open it in the browser, not in the app',
  async (_, address) => {
    const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
    const { navigations } = renderPage(QRCodeScanCAV);
    await scan(address);
    expect(opened(navigations)).toEqual([]);
    screen.getByText(address);
    expect(open).not.toHaveBeenCalled();
    fireEvent.click(screen.getByText('用浏览器打开'));
    expect(open).toHaveBeenCalledWith(address);
  },
);

const join = paths.user.registerEnterpriseUser;

test('a driver joins a company after confirming the name that the platform has for it', async () => {
  const row = { enterpriseId: 'E1', enterpriseName: '顺达物流有限公司' };
  const { requests } = mockPlatform({
    [paths.user.listEnterpriseByNameOnUser]: { data: [{ enterpriseId: 'E2' }, row] },
    [join]: { data: null },
  });
  renderPage(QRCodeScanCAV);
  await scan(joinCode('E1', '顺达物流', 1));
  await screen.findByText('确定以司机身份加入顺达物流有限公司？');
  expect(requests).toEqual([[paths.user.listEnterpriseByNameOnUser, { entName: '顺达物流' }]]);
  fireEvent.click(screen.getByText('加入'));
  await screen.findByText('成功加入该企业，点击返回首页');
  expect(requests.slice(1)).toEqual([[join, { enterpriseId: 'E1' }]]);
});

test('if the request to join a company gets no reply, checks whether the driver has joined it', async () => {
  const row = { enterpriseId: 'E1', entName: '顺达物流' };
  mockPlatform({
    ...driverHomeReplies,
    [paths.passport.listModSysByUserId]: { data: { type: 'qyyh', platform: 'servicedesk' } },
    [paths.user.listEnterpriseByNameOnUser]: { data: [row] },
    [join]: new Error('Network Error'),
    [paths.fleet.checkApply]: { data: { state: 2, enterpriseName: '顺达物流' } },
    [paths.user.listDispatchEnterprise]: { data: [row] },
  });
  store.userStore.setTokenId('T1');
  store.userStore.setRole('qyyh');
  renderPage(QRCodeScanCAV);
  await scan(joinCode('E1', '顺达物流', 1));
  fireEvent.click(await screen.findByText('加入'));
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(store.userStore.enterpriseName).toBe('顺达物流'));
});

test.each([1, 2])(
  'does not join a company if the name and the id in the code belong to different companies',
  async (memberType) => {
    const known = { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] };
    mockPlatform({ [paths.user.listEnterpriseByNameOnUser]: known, [paths.user.listEnterpriseByName]: known });
    const { toasts, navigations } = renderPage(QRCodeScanCAV);
    await scan(joinCode('E9', '顺达物流', memberType));
    await waitFor(() => expect(toasts).toContain('没有找到该企业，请向企业索取新的二维码'));
    expect(opened(navigations)).toEqual([]);
  },
);
