/*
 * Shows the owner's picture and nickname above rows that open the vehicles, the drivers, the
 * account page and the service hotline. The profile is requested from the server by this page,
 * while the hotline number comes from the shared store, which the observer wrapper watches. The
 * rows depend on neither the profile nor its loading, so they can be used at once.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { HomeFrame, ScrollingHeader } from '@/business/home';
import { fileUrlOf, Text, Touchable, useServerData } from '@/common';
import { iconAssets, Picture } from '@/images';

import { SettingRow } from './parts/SettingRow';
import { callPhone } from './people';

/** Shows the owner's profile, with links to their vehicles, drivers and account. */
export const CarOwnerUser = observer(function CarOwnerUser() {
  // The row shows this number and dials the same value, so the two cannot differ. If the store
  // changes it, the page renders again.
  const { serviceNum } = useStore().basicStore;
  // Only the data is used. While it loads, or if loading fails, the page shows the default avatar
  // and an empty name instead of an indicator or an error.
  const { data: user } = useServerData(api.user.getUserInfo);

  // This one element is used both as the floating header and inside the scrolling content, so a
  // change here affects both. The button contains just an icon, so screen readers depend on its
  // label.
  const header = (
    <View style={styles.header}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="设置"
        onPress={() => goTo('Setting')}
        style={styles.settingsButton}
      >
        <Picture name="iconSettingBlack" size={px2dp(46)} />
      </Touchable>
    </View>
  );
  // The last row of each group turns its segment off. A row added at the end of a group needs to
  // take over that setting.
  return (
    <HomeFrame picture="chezhu_head_bg" pictureHeight={312} floatingHeader={header}>
      <ScrollingHeader>{header}</ScrollingHeader>
      <View style={styles.person}>
        <Picture
          source={user?.avatarId ? { uri: fileUrlOf(user.avatarId, 270) } : iconAssets.avatarCarOwner}
          size={px2dp(135)}
          style={styles.avatar}
        />
        <Text numberOfLines={1} style={styles.name}>
          {user?.nickName}
        </Text>
      </View>
      <View style={styles.group}>
        <SettingRow
          title="我的车辆"
          icon={iconAssets.icon_history}
          onPress={() => goTo('CarOwnerTruckList', { routerFrom: 'CarOwnerUser' })}
        />
        <SettingRow
          title="我的司机"
          icon={iconAssets.iconDriverCoffee}
          onPress={() => goTo('MyDrive')}
          renderSegment={false}
        />
      </View>
      <View style={styles.group}>
        <SettingRow title="账号安全" icon={iconAssets.iconLockBlue} onPress={() => goTo('AccountCenter')} />
        <SettingRow
          title="客服热线"
          icon={iconAssets.iconServiceBlue}
          titleRight={serviceNum}
          onPress={() => callPhone(serviceNum)}
          renderSegment={false}
        />
      </View>
    </HomeFrame>
  );
});

/**
 * The avatar is 135 wide, so a radius of 68, just over half, makes it a circle, and the hidden
 * overflow clips the picture to it. The name takes the remaining width, which lets a long nickname
 * be cut off at one line instead of running off the screen.
 */
const styles = StyleSheet.create({
  header: { height: px2dp(88), flexDirection: 'row', justifyContent: 'flex-end' },
  settingsButton: { width: px2dp(110), alignItems: 'center', justifyContent: 'center' },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(28),
    height: px2dp(204),
    paddingHorizontal: px2dp(40),
    paddingBottom: px2dp(40),
  },
  avatar: { borderWidth: 2, borderColor: '#F5F5F5', borderRadius: px2dp(68), overflow: 'hidden' },
  name: { flex: 1, fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold', color: Colors.text6 },
  group: { marginTop: px2dp(20), backgroundColor: Colors.fill1 },
});
