import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { LoadFailed } from '../loading/LoadFailed';
import { Loading } from '../loading/Loading';
import { RetryButton } from '../loading/RetryButton';

type MenusGateProps = {
  /** Takes up little space while the menus are missing, for home pages that can be used without them. */
  compact?: boolean;
  children: ReactNode;
};

/**
 * Shows content that depends on the menus, or an error message if they fail to load. Without the message, users would
 * think that they have no access to these functions.
 */
export const MenusGate = observer(function MenusGate({ compact, children }: MenusGateProps) {
  const { menusLoadState, menusRefusalReason, reloadMenusAndEnterprise } = useStore().authorityStore;
  if (!menusLoadState) return children;
  if (menusLoadState === 'loading')
    return <Loading text="正在加载中..." style={compact ? styles.compact : styles.loading} />;
  if (!compact) return <LoadFailed reason={menusRefusalReason} onRetry={reloadMenusAndEnterprise} />;
  return (
    <View style={[styles.compact, styles.row]}>
      <Text style={styles.text}>功能加载失败</Text>
      <RetryButton onRetry={reloadMenusAndEnterprise} />
    </View>
  );
});

const styles = StyleSheet.create({
  loading: { paddingVertical: px2dp(200) },
  compact: { paddingVertical: px2dp(40) },
  row: { flexDirection: 'row', justifyContent: 'center', gap: px2dp(16) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
});
