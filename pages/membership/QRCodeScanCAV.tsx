import { Linking } from 'react-native';

import { api } from '@/app/api';
import { isPlatformPage } from '@/app/host/views';
import { goBack, goTo, messageBox, type ScreenProps, tip } from '@/app/navigation';
import { isDriver, store } from '@/app/stores';
import type { Enterprise } from '@/business/enterprise/EnterpriseRow';
import { ScannerPage } from '@/business/scanner/ScannerPage';
import { scanOrder } from '@/business/scanner/scanOrder';
import { writeOffRefuel } from '@/business/scanner/writeOffRefuel';
import { isWebAddress, withProgress } from '@/common';

import { type AppCode, readAppCode } from './parts/appCodes';
import { joinAsDriver } from './parts/joinAsDriver';

type Invitation = Extract<AppCode, { action: 'join' }>;

/** Anybody can write a code, with any name in it: whom it invites to is what the platform says of its id. */
async function accept({ enterpriseId, entName, memberType }: Invitation) {
  const asDriver = memberType === 1;
  const find = asDriver ? api.user.listEnterpriseByNameOnUser : api.user.listEnterpriseByName;
  const reply = await withProgress('正在查询企业...', () => find<Enterprise[] | null>({ entName }));
  if (!reply.success) return tip(reply.msg);
  const item = reply.data?.find((enterprise) => enterprise.enterpriseId === enterpriseId);
  if (!item) return tip('没有找到该企业，请向企业索取新的二维码');
  if (!asDriver) return goTo('JoinSubmit', { item });
  messageBox({
    title: '加入企业',
    text: `确定以司机身份加入${item.enterpriseName ?? item.entName}？`,
    okText: '加入',
    cancelText: '取消',
    okFn: () => joinAsDriver(item),
  });
}

/** Files that anybody may have uploaded lie at the platform as well, but are no pages of its own. */
const isUploaded = (address: string) =>
  new URL(address).pathname
    .replace(/%(..)/g, (_, code) => String.fromCharCode(parseInt(code, 16)))
    .includes('filereso-api');

/** Pages of the platform open in the app; any other may do no more than in the phone's browser. */
function visit(address: string) {
  if (!isPlatformPage(address) || isUploaded(address)) {
    return messageBox({
      title: '即将离开本应用',
      text: address,
      okText: '用浏览器打开',
      cancelText: '取消',
      okFn: () => Linking.openURL(address).catch(() => tip('无法打开该网页')),
    });
  }
  if (isDriver(store.userStore.role)) goTo('DriverScanH5', { qrCodeString: address });
  else goTo('H5Page', { url: address, isShowHeader: true });
}

/** The app's scanner: it follows codes of the app and web addresses, and writes off what a station has opened it for. */
export function QRCodeScanCAV({ route }: ScreenProps<'QRCodeScanCAV'>) {
  const { oilWriteOffData, verificationRecordId } = route.params;

  function act(text: string) {
    goBack();
    if (oilWriteOffData) return writeOffRefuel(text, oilWriteOffData);
    if (verificationRecordId) return scanOrder(text, verificationRecordId);
    const code = readAppCode(text);
    if (code?.action === 'login') return goTo('PcLoginConfirm', { qrCodeString: code.code });
    if (code) return accept(code);
    if (isWebAddress(text)) return visit(text);
    // The console's login page has codes of the platform's own form, and only the platform knows them.
    goTo('PcLoginConfirm', { qrCodeString: text });
  }
  return <ScannerPage onScan={act} />;
}
