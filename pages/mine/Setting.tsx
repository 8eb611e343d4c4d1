/*
 * Leads to the pages for personal data, account security and the app itself, and logs the user out
 * after a confirmation. Account security is opened through `authorityStore.goToAndLogin`, unlike
 * the other two, which use plain `goTo`.
 */
import { StyleSheet, View } from 'react-native';

import { goTo, showMessageBox } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, Text, Touchable } from '@/common';

import { useAppVersion } from './parts/useAppVersion';

const { ListItem } = bizComponents;

/** Lists the settings pages, and lets the user log out. */
export function Setting() {
  // Rendering reads no user data from the stores, so the component is not an observer. It would
  // have to become one to show a value that can change.
  const { authorityStore, userStore } = useStore();
  const { version } = useAppVersion();

  // `loginout` is handed over as a bare function and runs only if the user confirms, so it must
  // work without being called on `userStore`.
  const confirmLogout = () =>
    showMessageBox({
      title: '提示',
      text: '确定要退出当前账号吗？',
      okText: '确定',
      cancelText: '取消',
      okFn: userStore.loginout,
    });

  return (
    <View style={styles.page}>
      <View style={styles.spacer} />
      <ListItem title="个人信息" onClick={() => goTo('UserInfo')} />
      <ListItem
        title="账号安全"
        onClick={() => authorityStore.goToAndLogin('AccountCenter')}
        rightBoxStyle={styles.lastRow}
      />
      <View style={styles.spacer} />
      <ListItem
        title="关于TarnvikAPP"
        extra={version}
        onClick={() => goTo('SettingAboutApp')}
        rightBoxStyle={styles.lastRow}
      />
      <Touchable accessibilityRole="button" onPress={confirmLogout} style={styles.logoutButton}>
        <Text style={styles.logoutText}>退出当前账号</Text>
      </Touchable>
    </View>
  );
}

/**
 * The automatic top margin of `logoutButton` takes up the free height of the page, which keeps the
 * button at the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  spacer: { height: px2dp(24) },
  lastRow: { borderBottomWidth: 0 },
  logoutButton: { marginTop: 'auto', alignItems: 'center', paddingVertical: px2dp(32), backgroundColor: Colors.fill1 },
  logoutText: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.danger4 },
});
