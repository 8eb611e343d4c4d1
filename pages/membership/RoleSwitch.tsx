import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goBack, goTo, messageBox, messageBoxBig, tip } from '@/app/navigation';
import { type RoleType, roleTypes, store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { BackImageOn, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture } from '@/images';

import { type Choice, ChoicePage } from './parts/ChoicePage';

const cards: { type: RoleType; words: string; text: string; icon: Choice['icon'] }[] = [
  { type: 'driver', words: '我是司机', text: '承接运单、便捷加油等服务', icon: imageAssets.avatarDriver },
  { type: 'car_owner', words: '我是车主', text: '车辆管理、收益查询等服务', icon: imageAssets.avatarCarOwner },
  {
    type: 'supply_platform',
    words: '货源大厅',
    text: '发布/承运货源订单等服务',
    icon: imageAssets.avatarSupplySharing,
  },
  {
    type: 'car_manager',
    words: '我是车队管理员',
    text: '查看/维护基础资料、监管运输等服务',
    icon: imageAssets.avatarCarManager,
  },
  { type: 'salesman', words: '我是业务员', text: '客户管理、合同签订等服务', icon: imageAssets.avatarSlice },
  { type: 'dispatch', words: '我是调度员', text: '调度车辆、审核运单等服务', icon: imageAssets.avatarDispatcher },
];

type Certification = { validateCode: string; state: number };
const isMissing = ({ validateCode, state }: Certification) =>
  validateCode === 'REAL_NAME_AUTHENTICATION' && state === 2;

/**
 * Opens the home page of a role type. If it isn't clear which company the user acts for, they first choose one, and
 * keep the previous role until then.
 */
async function open(type: RoleType) {
  const { userStore } = store;
  const { loadEnterprises, worksWithoutEnterprise } = roleTypes[type];
  const reply = await loadEnterprises?.('');
  if (reply && !reply.success) return tip(reply.msg);
  const known = reply?.data ?? [];
  if (known.length > 1 || (!worksWithoutEnterprise && !known.length)) return goTo('ChargeCompany', { role: type });
  if (loadEnterprises) userStore.updateEnterprise(known[0], type);
  await userStore.goToRoleApp({ role: type });
}

async function choose(type: RoleType) {
  const reply = await api.user.getUserAuthInBusiness<Certification[]>();
  // If no reply arrived, logging in again would not help.
  if (!reply.success) return reply.code ? goTo('LoginView') : tip(reply.msg);
  if (!reply.data?.some(isMissing)) return open(type);
  messageBoxBig({
    text: '您还未完成实名认证,请前往认证!',
    okText: '去认证',
    cancelText: '取消',
    imgSource: imageAssets.empty13,
    okFn: () => goTo('IdCardCertif'),
  });
}

const askLogout = () =>
  messageBox({
    text: '确定要退出当前账号吗？',
    okText: '确定',
    cancelText: '取消',
    okFn: () => store.userStore.loginout(),
  });

const leaveBy = (move: () => void) => () => {
  store.userStore.restoreStoredRole();
  move();
};
const leave = leaveBy(goBack);

/** Lets the user choose the role to work in. */
export function RoleSwitch() {
  const canLeave = useContext(NavigationContext)?.canGoBack();
  useBackKey(() => canLeave && leave());
  return (
    <ChoicePage
      look="panels"
      top={
        <View style={styles.strip}>
          {canLeave ? <BackImageOn onClick={leave} /> : null}
          <Touchable onPress={askLogout} style={styles.logout}>
            <Picture source={iconAssets.iconLogoutBlack} size={18} />
            <Text style={styles.text}>退出</Text>
          </Touchable>
        </View>
      }
      heading="请选择您的身份"
      text="选择后能为您提供相应的服务"
      choices={cards.map(({ type, words, text, icon }) => ({
        words: [words],
        text,
        icon,
        onChoose: () => choose(type),
      }))}
      onOthers={leaveBy(() => goTo('JoinSelectEntry'))}
    />
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row' },
  logout: { height: 44, marginLeft: 'auto', paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: 15, color: Colors.text4 },
});
