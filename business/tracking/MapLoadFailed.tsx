import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { RetryButton, Text } from '@/common';
import { maxReasonLines } from '@/common/loading/LoadFailed';

type MapLoadFailedProps = {
  onRetry: () => Promise<unknown>;
  /** The reason, if the platform gave one. */
  reason?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shown on a map whose data failed to load, with a button to try again. */
export const MapLoadFailed = ({ onRetry, reason, style }: MapLoadFailedProps) => (
  <View style={[styles.row, style]}>
    <Text numberOfLines={maxReasonLines} style={styles.text}>
      {reason || '加载失败，请检查网络'}
    </Text>
    <RetryButton onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: px2dp(16),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  text: { flexShrink: 1, minWidth: 0, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
