/*
 * Shows one card per role and takes the user from a tap to the right page. A tap first checks the
 * real-name certification, then loads the companies for that role, and ends at the role's home
 * page, at the choice of a company, at the login page or at a message. The role and the company
 * live in `store.userStore`, and the role is switched only in the last step, so a selection that
 * stops early leaves the previous one in place. Leaving without a choice writes the current role
 * and company to storage first.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { UserCertification } from '@/app/api/apiTypes';
import { useBackKey } from '@/app/host';
import { goBack, goTo, showBigMessageBox, showMessageBox, tip } from '@/app/navigation';
import { type RoleType, roleTypes, store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { BackImageOn, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture } from '@/images';

import { type Option, OptionsPage } from './parts/OptionsPage';

/**
 * The cards appear in this order. `type` is also the key into `roleTypes`, which decides how a tap
 * on the card continues.
 */
const roleCards: { type: RoleType; title: string; text: string; icon: Option['icon'] }[] = [
  { type: 'driver', title: '我是司机', text: '承接运单、便捷加油等服务', icon: imageAssets.avatarDriver },
  { type: 'car_owner', title: '我是车主', text: '车辆管理、收益查询等服务', icon: imageAssets.avatarCarOwner },
  {
    type: 'supply_platform',
    title: '货源大厅',
    text: '发布/承运货源订单等服务',
    icon: imageAssets.avatarSupplySharing,
  },
  {
    type: 'car_manager',
    title: '我是车队管理员',
    text: '查看/维护基础资料、监管运输等服务',
    icon: imageAssets.avatarCarManager,
  },
  { type: 'salesman', title: '我是业务员', text: '客户管理、合同签订等服务', icon: imageAssets.avatarSlice },
  { type: 'dispatch', title: '我是调度员', text: '调度车辆、审核运单等服务', icon: imageAssets.avatarDispatcher },
];

/**
 * Only state 2 counts as unverified. A list without this entry, or with state 1, lets the user go
 * on.
 */
const isRealNameUnverified = ({ validateCode, state }: UserCertification) =>
  validateCode === 'REAL_NAME_AUTHENTICATION' && state === 2;

/**
 * Opens the home page of a role type. If it isn't clear which company the user acts for, they first choose one, and
 * keep the previous role until then.
 */
async function openHomeOrCompanySelection(type: RoleType) {
  const { userStore } = store;
  const { loadEnterprises, worksWithoutEnterprise } = roleTypes[type];
  // Role types without a loader give no reply here, which counts as an empty list below and not as
  // a failure.
  const reply = await loadEnterprises?.('');
  if (reply && !reply.success) return tip(reply.msg);
  const enterprises = reply?.data ?? [];
  // Two companies lead to the choice for every role. None leads there only if the role can't work
  // without a company, and exactly one is taken without asking.
  if (enterprises.length > 1 || (!worksWithoutEnterprise && !enterprises.length))
    return goTo('ChargeCompany', { role: type });
  // With an empty list, `enterprises[0]` is undefined, and the store decides what that means for
  // this role type. Roles without a loader leave the company as it is. This runs before the home
  // page opens, so that the page starts with the updated company.
  if (loadEnterprises) userStore.updateEnterprise(enterprises[0], type);
  await userStore.goToRoleApp({ role: type });
}

async function selectRole(type: RoleType) {
  const reply = await api.user.getUserAuthInBusiness();
  // If no reply arrived, logging in again would not help.
  if (!reply.success) return reply.isLost ? tip(reply.msg) : goTo('LoginView');
  // A reply without data also passes, because the optional call then gives undefined.
  if (!reply.data?.some(isRealNameUnverified)) return openHomeOrCompanySelection(type);
  showBigMessageBox({
    text: '您还未完成实名认证,请前往认证!',
    okText: '去认证',
    cancelText: '取消',
    imgSource: imageAssets.empty13,
    // The selection ends here and is not resumed: after the certification, the user has to tap a
    // card again.
    okFn: () => goTo('IdCardCertif'),
  });
}

const confirmLogout = () =>
  showMessageBox({
    text: '确定要退出当前账号吗？',
    okText: '确定',
    cancelText: '取消',
    okFn: () => store.userStore.loginout(),
  });

/**
 * Wraps a navigation in a handler that saves the current role and company first. This restores
 * them in storage if they were lost there while the store still had them.
 */
const persistCurrentRoleThen = (navigate: () => void) => () => {
  store.userStore.persistRoleAndEnterprise();
  navigate();
};
const handleBack = persistCurrentRoleThen(goBack);

/** Lets the user choose the role to work in. */
export function RoleSwitch() {
  // Outside a navigator the context is undefined, and so is `canGoBack`: the page then has no back
  // button and ignores the back key.
  const canGoBack = useContext(NavigationContext)?.canGoBack();
  useBackKey(() => canGoBack && handleBack());
  return (
    <OptionsPage
      variant="panels"
      topContent={
        <View style={styles.header}>
          {canGoBack ? <BackImageOn onClick={handleBack} /> : null}
          <Touchable onPress={confirmLogout} style={styles.logoutButton}>
            <Picture source={iconAssets.iconLogoutBlack} size={18} />
            <Text style={styles.text}>退出</Text>
          </Touchable>
        </View>
      }
      heading="请选择您的身份"
      text="选择后能为您提供相应的服务"
      options={roleCards.map(({ type, title, text, icon }) => ({
        titleParts: [title],
        text,
        icon,
        // Returns the promise of `selectRole`, so the caller can follow the selection to its end.
        onSelect: () => selectRole(type),
      }))}
      onOtherIdentitiesPress={persistCurrentRoleThen(() => goTo('JoinSelectEntry'))}
    />
  );
}

/**
 * The automatic left margin pushes the logout button to the right edge, even when there is no back
 * button beside it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row' },
  logoutButton: {
    height: 44,
    marginLeft: 'auto',
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  text: { fontSize: 15, color: Colors.text4 },
});
