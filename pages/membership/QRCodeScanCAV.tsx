import { Linking } from 'react-native';

import { api } from '@/app/api';
import { hasPlatformOrigin } from '@/app/host/views';
import { goBack, goTo, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { isDriver, store } from '@/app/stores';
import { requestRepairPayment } from '@/business/scanner/requestRepairPayment';
import { ScannerPage } from '@/business/scanner/ScannerPage';
import { formatRefuel, writeOffRefuel } from '@/business/scanner/writeOffRefuel';
import { isWebUrl, withProgress } from '@/common';

import { type AppQrCode, parseAppQrCode } from './parts/appQrCodes';
import { joinAsDriver } from './parts/joinAsDriver';

type Invitation = Extract<AppQrCode, { action: 'join' }>;

/**
 * Lets the user accept an invitation. Anybody can create a code with any name in it, so this shows the name that the
 * platform has for the company's id.
 */
async function handleInvitation({ enterpriseId, entName, memberType }: Invitation) {
  const isDriverInvitation = memberType === 1;
  const sendRequest = isDriverInvitation ? api.user.listEnterpriseByNameOnUser : api.user.listEnterpriseByName;
  const reply = await withProgress('正在查询企业...', () => sendRequest({ entName }));
  if (!reply.success) return tip(reply.msg);
  const enterprise = reply.data?.find((other) => other.enterpriseId === enterpriseId);
  if (!enterprise) return tip('没有找到该企业，请向企业索取新的二维码');
  if (!isDriverInvitation) return goTo('JoinSubmit', { item: enterprise });
  showMessageBox({
    title: '加入企业',
    text: `确定以司机身份加入${enterprise.enterpriseName ?? enterprise.entName}？`,
    okText: '加入',
    cancelText: '取消',
    okFn: () => joinAsDriver(enterprise),
  });
}

/**
 * Uploaded files are also on the platform's servers, but anybody may have uploaded them, so they don't count as the
 * platform's own pages.
 */
const isUploadedFile = (url: string) =>
  new URL(url).pathname
    .replace(/%(..)/g, (_, code) => String.fromCharCode(parseInt(code, 16)))
    .includes('filereso-api');

/**
 * Opens the platform's own pages in the app. Any other page opens in the phone's browser, where it has no more access
 * than any other website.
 */
function openUrl(url: string) {
  if (!hasPlatformOrigin(url) || isUploadedFile(url)) {
    return showMessageBox({
      title: '即将离开本应用',
      text: url,
      okText: '用浏览器打开',
      cancelText: '取消',
      okFn: () => Linking.openURL(url).catch(() => tip('无法打开该网页')),
    });
  }
  if (isDriver(store.userStore.role)) goTo('DriverScanH5', { qrCodeString: url });
  else goTo('H5Page', { url, isShowHeader: true });
}

/**
 * The app's scanner. It handles the app's own codes and web addresses. If a station has opened it for a write-off, it
 * scans the driver's pay code instead.
 */
export function QRCodeScanCAV({ route }: ScreenProps<'QRCodeScanCAV'>) {
  const { oilWriteOffData, verificationRecordId } = route.params;

  function handleScan(text: string) {
    goBack();
    if (oilWriteOffData) return writeOffRefuel(text, oilWriteOffData);
    if (verificationRecordId) return requestRepairPayment(text, verificationRecordId);
    const code = parseAppQrCode(text);
    if (code?.action === 'login') return goTo('PcLoginConfirm', { qrCodeString: code.code });
    if (code) return handleInvitation(code);
    if (isWebUrl(text)) return openUrl(text);
    // Treat any other text as a login code. The login page of the platform's web console shows codes in a format that
    // only the platform can read.
    goTo('PcLoginConfirm', { qrCodeString: text });
  }
  return <ScannerPage onScan={handleScan} caption={oilWriteOffData && formatRefuel(oilWriteOffData)} />;
}
