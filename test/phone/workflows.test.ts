import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import QRCode from 'react-native-qrcode-svg';

import { endpoints } from '@/app/api/tables';
import PdfViewerPage from '@/app/host/views/documents/PdfViewerPage';
import { cache } from '@/app/storage';

import { createSession } from '../browser/session';

import { openApp, tap } from './app';
import { takePicture as mockTakePicture } from './modules';

/** Nothing is rendered here that could be captured, so a capture returns the phone's sample picture. */
jest.mock('react-native-view-shot', () => ({ captureRef: async () => (await mockTakePicture()).uri }));

test('a driver reports loading, with a photo from the photo library', async () => {
  await openApp('driver');
  expect(screen.queryByText('卸货报备')).toBeNull();
  await tap('装货报备');
  fireEvent.changeText(await screen.findByLabelText('毛重'), '48.62');
  fireEvent.changeText(screen.getByLabelText('皮重'), '16.6');
  await tap('添加图片');
  await tap('本地相册');
  await screen.findByText('删除');
  await tap('提交');
  // The success toast may already be gone, so wait for the next report's button.
  await screen.findByText('卸货报备');
});

/** Charges a fuel purchase to the pay code on the driver's phone, as a station does after scanning it. */
async function chargePayCode(sandboxUrl: string, qccode: string) {
  const session = await createSession(sandboxUrl, 'station');
  const [method, path] = endpoints.oil.driverVerification.split(' ');
  const headers = { 'Content-Type': 'application/json', 'X-Auth-Token': String(session[cache.TOKEN_ID]) };
  const reply = await fetch(`${sandboxUrl}/${path}`, {
    method,
    headers,
    body: JSON.stringify({ qccode, tcc: '8101' }),
  });
  expect(await reply.json()).toMatchObject({ success: true });
}

test('a driver shows a pay code and confirms what the station has charged to it', async () => {
  const sandboxUrl = await openApp('driver');
  await tap('便捷加油');
  await tap('中石油电子油卡');
  await screen.findByText('¥3260.50');
  await chargePayCode(sandboxUrl, screen.UNSAFE_getByType(QRCode).props.value as string);
  await tap('确认付款');
  await screen.findByText('预计在15秒内支付成功，请耐心等候');
  await screen.findByText('费用上报');
  await tap('确定');
  await tap('中石油电子油卡');
  await screen.findByText('¥2674.90');
});

test('a vehicle owner fills in the contract for a truck, and signs it with a finger', async () => {
  await openApp('carOwner');
  await tap('我的');
  await tap('我的车辆');
  await tap('入驻企业', 0);
  await tap('签订合同');
  await tap('立即签署');
  fireEvent.changeText(await screen.findByLabelText('收款账号'), '6222020200112233');
  fireEvent.changeText(screen.getByLabelText('每月管理费'), '300');
  for (const date of ['合同开始日期', '合同结束日期']) {
    await tap(date);
    await tap('确定');
  }
  await tap('确定提交');

  // There is no web view here that could draw the contract, so the test reports it as rendered.
  const contractPage = await waitFor(() => screen.UNSAFE_getByType(PdfViewerPage));
  await act(async () => (contractPage.props as { onDrawn(): void }).onDrawn());
  await tap('同意并签署');
  fireEvent.changeText(await screen.findByPlaceholderText('验证码'), '1234');
  await tap('确定');
  await tap('我知道了');
  const signatureArea = await screen.findByLabelText('签名区');
  const touchAt = (locationX: number, locationY: number) => ({ nativeEvent: { locationX, locationY } });
  fireEvent(signatureArea, 'responderGrant', touchAt(60, 80));
  fireEvent(signatureArea, 'responderMove', touchAt(200, 260));
  await tap('确定');

  await screen.findByText('签署成功');
  await tap('返回');
  await tap('已签署', 0);
  await waitFor(() => expect(screen.queryByText('车辆加盟补充协议')).toBeNull());
  screen.getByText('车辆加盟合同（云AD5821）');
});
