/*
 * Renders the user's own page from the shared stores: a header, a warning if the real name isn't
 * verified, and cards of rows that depend on the role and the wholesale flag. UserCenterTab and
 * DriverRows are observers and render again when the store values they read change, while the
 * other row components get what they need as props. HomeFrame receives `reload`, which refreshes
 * the menus and the enterprise before the user's details. Rows open pages either through
 * goToAndLogin of the authority store or directly through goTo.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { goTo } from '@/app/navigation';
import { type DriverCert, isDriver, isEnterprise, store, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { HomeFrame } from '@/business/home';
import { bizComponents, QVHeader, Text, Touchable } from '@/common';
import { iconAssets } from '@/images';

import { EnterpriseManageBlock } from './parts/EnterpriseManageBlock';
import { UserHeader } from './parts/UserHeader';

const { ListItem } = bizComponents;

/**
 * Refreshes the data behind the page in two stages. The second stage starts only after the menus
 * and the enterprise have been reloaded, and if that first stage fails, it doesn't start at all.
 */
async function reload() {
  const { userStore, authorityStore } = store;
  // A visitor has no token, so nothing is requested for them.
  if (!userStore.tokenId) return;
  await authorityStore.reloadMenusAndEnterprise();
  // The role is read after the first stage, so a role that changed during it decides which
  // certification request is made. The three requests run side by side. If one fails, `reload`
  // rejects at once, while the others still run to their end.
  await Promise.all([
    isDriver(userStore.role) ? userStore.loadCertification() : userStore.getDriverCertInfo(),
    userStore.getUserAuthInBusiness(),
    userStore.detailsEntInfo(),
  ]);
}

/**
 * Has no condition of its own. UserCenterTab shows it only if there is a nickname and isRealName
 * is not set, so it stays hidden as long as the nickname is empty.
 */
const RealNameWarning = () => (
  <View style={styles.warning}>
    <Text style={styles.warningText}>为保证功能正常使用，请先进行实名认证</Text>
    <Touchable accessibilityRole="button" onPress={() => goTo('IdCardCertif')} style={styles.warningButton}>
      <Text style={styles.warningButtonText}>实名认证</Text>
    </Touchable>
  </View>
);

/**
 * The text for each state of a driver's certification. `isHighlighted` is set if the application is under
 * review or was rejected.
 */
const certificationBadges: Record<NonNullable<DriverCert['state']>, { text: string; isHighlighted?: boolean }> = {
  certified: { text: '已认证' },
  inReview: { text: '审核中', isHighlighted: true },
  refused: { text: '已拒绝', isHighlighted: true },
  toApply: { text: '未认证' },
};

/**
 * Reads the certification itself, so a new state renders this card again without UserCenterTab
 * having to pass it down.
 */
const DriverRows = observer(function DriverRows() {
  const { driverCert, tokenId } = useStore().userStore;
  const { state } = driverCert;
  // Without a state there is no badge, and the row has neither extra text nor highlight. With
  // `refused`, the row shows 已拒绝 highlighted, and a tap opens DriverCerResult. Only `certified`
  // leads to DriverInfo.
  const certificationBadge = state && certificationBadges[state];
  return (
    <View style={styles.card}>
      <ListItem
        title="司机认证"
        icon={iconAssets.iconAlbumBlue}
        extra={certificationBadge?.text}
        extraStyle={certificationBadge?.isHighlighted && styles.highlightedText}
        // While the state is unknown, this opens the page that loads it.
        onClick={() => store.authorityStore.goToAndLogin(state === 'certified' ? 'DriverInfo' : 'DriverCerResult')}
      />
      <ListItem
        title="驾驶车辆"
        icon={iconAssets.iconDriveTruckBlue}
        onClick={() => goTo(tokenId ? 'DriverVehicleInfo' : 'LoginView')}
      />
      <ListItem
        title="银行卡"
        icon={iconAssets.iconBankCardBlue}
        onClick={() => (tokenId ? goTo('FactoringCashier', { initialViewName: 'BankCardList' }) : goTo('LoginView'))}
        rightBoxStyle={styles.lastRow}
      />
    </View>
  );
});

/**
 * Takes the place of GeneralRows for wholesale users, so they see neither the hotline nor the
 * settings row. The two cards are never shown together.
 */
const WholesaleRows = ({ openPage }: { openPage: (route: string) => void }) => (
  <View style={styles.card}>
    <ListItem title="常用地址" icon={iconAssets.iconMyPosition} onClick={() => openPage('WholesaleAddressList')} />
    <ListItem title="我的车辆" icon={iconAssets.iconMyCar} onClick={() => openPage('WholesaleMyCarList')} />
    <ListItem
      title="我的合同"
      icon={iconAssets.iconMyContract}
      onClick={() => openPage('WholesaleContractList')}
      rightBoxStyle={styles.lastRow}
    />
  </View>
);

/** Opens the form in the app if the build settings don't specify a web page for feedback. */
function openFeedback() {
  // The check is for truthiness, so an empty address counts as not specified and also leads to
  // UserFeedback.
  const url = config.tecentTuXiaoChao;
  if (url) goTo('H5Page', { url, title: '帮助与反馈' });
  else goTo('UserFeedback');
}

/**
 * The hotline and feedback rows don't use openPage, so they work without going through
 * goToAndLogin. The number shown is the same string that is dialled.
 */
const GeneralRows = ({ openPage, serviceNum }: { openPage: (route: string) => void; serviceNum: string }) => (
  <View style={styles.card}>
    <ListItem
      title="拍摄记录"
      icon={iconAssets.iconCameraRecordsBlue}
      onClick={() => openPage('WatermarkCameraHistoryRecords')}
    />
    <ListItem
      title="客服热线"
      icon={iconAssets.iconServiceBlue}
      extra={serviceNum}
      onClick={() => _.callPhone(serviceNum)}
    />
    <ListItem title="帮助与反馈" icon={iconAssets.iconAdviseBlue} onClick={openFeedback} />
    <ListItem
      title="设置"
      icon={iconAssets.iconSetting}
      onClick={() => openPage('Setting')}
      rightBoxStyle={styles.lastRow}
    />
  </View>
);

/** The user's own page, which is the last tab of every home page. */
export const UserCenterTab = observer(function UserCenterTab() {
  // The stores must be read during rendering, because that is how the observer learns which
  // changes concern it. serviceNum is also read in this component, since GeneralRows is not an
  // observer and would not notice a change. goToAndLogin is passed on as a bare function, so it
  // must not rely on being called as a method of the store.
  const { userStore, authorityStore, basicStore } = useStore();
  // The conditions below are independent of each other: a driver with isWholesale set gets
  // DriverRows followed by WholesaleRows. The enterprise block needs a company role, a token and
  // an enterprise id together. The conditions that test strings end in `: null`, because React
  // Native can't render an empty string outside a Text.
  const { tokenId, userBaseInfo, enterpriseInfo, role, isRealName, isWholesale } = userStore;
  return (
    <HomeFrame
      onReload={reload}
      picture="commonUserHeaderBg"
      pictureHeight={400}
      floatingHeader={<QVHeader title="我的" renderLeft={() => null} style={styles.transparentHeader} />}
    >
      <View style={styles.content}>
        <UserHeader />
        {userBaseInfo.nickName && !isRealName ? <RealNameWarning /> : null}
        {isEnterprise(role) && tokenId && enterpriseInfo.enterpriseId ? <EnterpriseManageBlock /> : null}
        {isDriver(role) && <DriverRows />}
        {isWholesale ? (
          <WholesaleRows openPage={authorityStore.goToAndLogin} />
        ) : (
          <GeneralRows openPage={authorityStore.goToAndLogin} serviceNum={basicStore.serviceNum} />
        )}
      </View>
    </HomeFrame>
  );
});

/**
 * `card` hides its overflow so that the rows are cut off at the rounded corners. `lastRow` removes
 * the line below the last row, where no other row follows.
 */
const styles = StyleSheet.create({
  transparentHeader: { backgroundColor: 'transparent' },
  content: { paddingHorizontal: px2dp(24), paddingBottom: px2dp(60) },
  card: { marginBottom: px2dp(24), borderRadius: px2dp(16), overflow: 'hidden' },
  lastRow: { borderBottomWidth: 0 },
  highlightedText: { color: Colors.warning4 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: px2dp(24),
    padding: px2dp(20),
    borderRadius: px2dp(16),
    backgroundColor: Colors.warning1,
  },
  warningText: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.warning5 },
  warningButton: {
    marginLeft: px2dp(16),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(10),
    borderRadius: px2dp(28),
    backgroundColor: Colors.warning4,
  },
  warningButtonText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text1 },
});
