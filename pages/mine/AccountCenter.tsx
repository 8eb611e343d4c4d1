import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { isDriver, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, openPlatformPage, requestWechatCode, usePageUrl, useServerData } from '@/common';

import { MobileBindRow } from './parts/MobileBindRow';

const { ListItem } = bizComponents;
const showError = (text: string) => showMessageBox({ title: '提示', text, okText: '确定' });

/** Returns whether a WeChat account is linked to the user's mobile number, and a function that links or unlinks one. */
function useWechatBinding(mobile = '') {
  // `useServerData` reloads this after each change, even after one that got no reply.
  const { data, failed, reload } = useServerData(
    async (request: { mobile: string }) => {
      const reply = await api.user.chekeWxBymobile(request);
      // A refusal counts as "not linked". If something is wrong, the user finds out when linking an account.
      return reply.success || reply.isLost ? reply : createSuccessReply(false);
    },
    { mobile },
  );
  const isLinked = data === true;

  async function unlink() {
    const reply = await api.user.unbindWeChat();
    if (reply.success) tip('已取消微信绑定');
    else tip(reply.isLost ? reply.msg : '取消微信绑定失败');
  }
  async function link() {
    const code = await requestWechatCode();
    if (!code) return;
    const accountReply = await api.user.getUnionID({ code });
    if (accountReply.isLost) return showError(accountReply.msg);
    // The platform expects the code itself as `unionId` here, and accepts it once `getUnionID` has been called with it.
    const reply = await api.user.bindWeixin({ unionId: code });
    if (!reply.success) return showError(reply.msg);
    tip('绑定成功');
  }
  const confirmUnlink = () =>
    showMessageBox({
      title: '温馨提示',
      text: '确定要取消微信绑定吗？',
      okText: '确定',
      cancelText: '取消',
      okFn: unlink,
    });
  // If no reply arrived, an account may already be linked, so the row offers to load the state again instead of linking
  // one.
  if (failed && data === undefined) return { stateText: '加载失败，点击重试', onPress: reload };
  return isLinked ? { stateText: '已绑定', onPress: confirmUnlink } : { stateText: '未绑定', onPress: link };
}

/** Lists the settings for the user's login and identity. */
export const AccountCenter = observer(function AccountCenter() {
  const { userStore } = useStore();
  const { userBaseInfo, isRealName, role } = userStore;
  const wechatBinding = useWechatBinding(userBaseInfo.wholeMobile);
  const passwordPageUrl = usePageUrl('reset_pwd_h5');
  const accountCancelPageUrl = usePageUrl('userCancel');
  useEffect(() => {
    userStore.getDriverCertInfo();
  }, [userStore]);

  async function openFaceInput() {
    if (!userStore.driverCert.state) await userStore.loadCertification();
    const { state } = userStore.driverCert;
    if (state === 'certified') goTo('FaceInput');
    else tip(state ? '请先进行司机认证' : '认证信息加载失败');
  }
  return (
    <View style={styles.page}>
      <View style={styles.spacer} />
      <MobileBindRow userInfo={userBaseInfo} onClick={() => goTo('ChangePhoneConform', { user: userBaseInfo })} />
      <View style={styles.spacer} />
      <ListItem
        title="修改登录密码"
        onClick={() => openPlatformPage(passwordPageUrl, { mobile: userBaseInfo.wholeMobile })}
      />
      <ListItem
        title="实名认证"
        extra={isRealName ? '已认证' : '未认证'}
        onClick={() => goTo(isRealName ? 'AuthDetail' : 'IdCardCertif')}
      />
      <ListItem title="微信账户关联" extra={wechatBinding.stateText} onClick={wechatBinding.onPress} />
      <ListItem
        title="注销账户"
        onClick={() => openPlatformPage(accountCancelPageUrl)}
        rightBoxStyle={!isDriver(role) && styles.lastRow}
      />
      {isDriver(role) && <ListItem title="人脸信息录入" onClick={openFaceInput} rightBoxStyle={styles.lastRow} />}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  spacer: { height: px2dp(24) },
  lastRow: { borderBottomWidth: 0 },
});
