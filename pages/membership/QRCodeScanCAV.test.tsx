import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { sendHostEvent } from '@/app/host';
import { platform, show } from '@/test';

import { joinCode } from './parts/appCodes';
import { QRCodeScanCAV } from './QRCodeScanCAV';

test.each([
  [
    'a computer’s login code',
    'qvor://login?code=C1',
    ['goToNext', { routeName: 'PcLoginConfirm', qrCodeString: 'C1' }],
  ],
  [
    'an address',
    'https://example.com/a',
    ['goToNext', { routeName: 'H5Page', url: 'https://example.com/a', isShowHeader: true }],
  ],
  [
    'an invitation for staff',
    joinCode('E1', '顺达物流', 2),
    ['goToNext', { routeName: 'JoinSubmit', item: { enterpriseId: 'E1', entName: '顺达物流' } }],
  ],
])('%s is followed', (_, text, move) => {
  platform();
  const { went } = show(QRCodeScanCAV);
  act(() => sendHostEvent('onScanFinishBlock', text));
  expect(went).toEqual([['back', undefined], move]);
});

test('a driver joins by the code after saying yes', async () => {
  const { asked } = platform({ 'user-app-api/api/v1/registerEnterpriseUser': { data: null } });
  show(QRCodeScanCAV);
  act(() => sendHostEvent('onScanFinishBlock', joinCode('E1', '顺达物流', 1)));
  expect(asked).toEqual([]);
  fireEvent.click(await screen.findByText('加入'));
  await waitFor(() => expect(asked).toEqual([['user-app-api/api/v1/registerEnterpriseUser', { enterpriseId: 'E1' }]]));
  await screen.findByText('成功加入该企业，点击返回首页');
});
