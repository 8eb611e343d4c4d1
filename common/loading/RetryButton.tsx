import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { type Action, useGuardedPress } from '../buttons/useGuardedPress';

/** A retry button in place of a single value that failed to load, for pages that can be used without it. */
export function RetryButton({ onRetry }: { onRetry: Action }) {
  const { busy, press } = useGuardedPress(onRetry);
  return (
    <Touchable accessibilityRole="button" disabled={busy} hitSlop={12} onPress={() => void press()}>
      <Text style={styles.text}>重新加载</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.primary4 },
});
