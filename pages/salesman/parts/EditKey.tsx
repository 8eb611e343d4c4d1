/*
 * Renders an edit button with icon and label, and leaves what happens on a tap to its caller.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { type Action, useGuardedPress } from '@/common/buttons/useGuardedPress';
import { Picture } from '@/images';

/** Opens the form of the record that a page shows; stands in its header. */
export function EditKey({ onPress }: { onPress: Action }) {
  // Taps go through the hook's `press` and not straight to `onPress`, which would bypass its
  // guard.
  const { press } = useGuardedPress(onPress);
  return (
    <Touchable accessibilityRole="button" onPress={press} style={styles.key}>
      <Picture name="iconEditBlack" size={px2dp(30)} />
      <Text style={styles.text}>编辑</Text>
    </Touchable>
  );
}

/**
 * The full height makes the whole height of the parent tappable.
 */
const styles = StyleSheet.create({
  key: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(6), paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(28), color: Colors.text6 },
});
