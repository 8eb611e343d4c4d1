import { api } from '@/app/api';
import { goBack, goTo, messageBox, type ScreenProps, sendEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { ScannerPage } from '@/common/scanner/ScannerPage';
import { writeOffs } from '@/common/scanner/writeOffs';

import { type AppCode, readAppCode } from './parts/appCodes';

async function joinAsDriver(enterpriseId: string) {
  const reply = await api.user.registerEnterpriseUser({ enterpriseId });
  if (!reply.success) return messageBox({ title: '提示', text: reply.msg, okText: '确定', isClickBg: false });
  messageBox({
    title: '温馨提醒',
    text: '成功加入该企业，点击返回首页',
    okText: '确定',
    isClickBg: false,
    okFn: () => store.userStore.goToRoleApp({ role: 'qyyh', modCode: 'servicedesk', choose: true }),
  });
}

function follow(code: AppCode) {
  if (code.action === 'login') return goTo('PcLoginConfirm', { qrCodeString: code.code });
  const { enterpriseId, entName, memberType } = code;
  if (memberType !== 1) return goTo('JoinSubmit', { item: { enterpriseId, entName } });
  messageBox({
    title: '加入企业',
    text: `确定以司机身份加入${entName}？`,
    okText: '加入',
    cancelText: '取消',
    okFn: () => joinAsDriver(enterpriseId),
  });
}

/** The app's scanner: a code of the app or an address is followed, any other text goes to whoever asked for it. */
export function QRCodeScanCAV({ route }: ScreenProps<'QRCodeScanCAV'>) {
  const { oilWriteOffData, verificationRecordId } = route.params;

  function act(text: string) {
    goBack();
    if (oilWriteOffData) return writeOffs.oil(text, oilWriteOffData);
    if (verificationRecordId) return writeOffs.repair(text, verificationRecordId);
    const code = readAppCode(text);
    if (code) follow(code);
    else if (/^https?:\/\//i.test(text)) goTo('H5Page', { url: text, isShowHeader: true });
    else sendEvent('getScanContent', text);
  }
  return <ScannerPage onScan={act} />;
}
