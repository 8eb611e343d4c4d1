import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goHome, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, QVHeader, Text, Touchable, WideButton } from '@/common';
import { iconAssets, Picture } from '@/images';

/**
 * Reports to the platform that the code was scanned. If it refuses the code, shows the reason and opens the home page.
 * If no reply arrives, the code may still be valid.
 */
async function reportScan(code: string) {
  const reply = await api.passport.appScanEnterpriseCode({ code });
  if (!reply.success && !reply.isLost) {
    showMessageBox({ title: '提示', text: reply.msg, okText: '确定', isClickBg: false, okFn: () => goHome() });
  }
  return reply;
}

/** After a scan, lets the user confirm or cancel the login on a computer. */
export function PcLoginConfirm({ route }: ScreenProps<'PcLoginConfirm'>) {
  const code = route.params.qrCodeString;
  const scanRequestRef = useRef<ReturnType<typeof reportScan>>(undefined);

  useEffect(() => {
    scanRequestRef.current = reportScan(code);
  }, [code]);

  async function confirm() {
    let scanReply = await scanRequestRef.current;
    if (scanReply?.isLost) scanReply = await (scanRequestRef.current = reportScan(code));
    // If the code was refused, the user has already seen the reason.
    if (!scanReply?.success) return !scanReply || scanReply.isLost ? tip(scanReply?.msg) : undefined;
    const reply = await api.passport.confirmEnterpriseLogin({ code });
    if (!reply.success) return tip(reply.isLost ? '网络异常，电脑端可能已经登录，请查看电脑' : reply.msg);
    await store.userStore.goToRoleApp();
    await store.userStore.getUserAuthInBusiness();
  }

  /** A computer can't log in without the user's confirmation, so this doesn't wait for the platform's reply. */
  function cancel() {
    void api.passport.cancelEnterpriseLogin({ code });
    goHome();
  }
  useBackKey(cancel);

  return (
    <View style={styles.page}>
      <QVHeader title="扫码登录" renderLeft={() => <BackImageOn onClick={cancel} />} />
      <View style={styles.content}>
        <Picture source={iconAssets.loginScanPc} width={px2dp(320)} height={px2dp(240)} />
        <Text style={styles.heading}>正在尝试电脑端登录</Text>
        <Text style={styles.text}>为确保账号安全，请确认是您本人操作</Text>
      </View>
      <View style={styles.bottom}>
        <WideButton text="确认登录" onClick={confirm} />
        <Touchable onPress={cancel} style={styles.cancelButton}>
          <Text style={styles.cancelText}>取消</Text>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { flex: 1, alignItems: 'center', paddingTop: 96 },
  heading: { marginTop: 32, fontSize: 20, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 12, fontSize: 14, color: Colors.text3 },
  bottom: { paddingHorizontal: 32, paddingBottom: 32 },
  cancelButton: { height: 48, alignItems: 'center', justifyContent: 'center', marginTop: 8 },
  cancelText: { fontSize: 16, color: Colors.text4 },
});
