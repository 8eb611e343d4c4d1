/*
 * Shows an edit button whose press runs through `useGuardedPress`.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { type Action, useGuardedPress } from '@/common/buttons/useGuardedPress';
import { Picture } from '@/images';

/** At the right of a record's header: opens it on its form. */
export function EditKey({ onPress }: { onPress: Action }) {
  // The button has to use `press`: passing `onPress` directly would bypass the guard.
  const { press } = useGuardedPress(onPress);
  return (
    <Touchable accessibilityRole="button" hitSlop={8} onPress={press} style={styles.key}>
      <Picture name="iconEditBlack" size={px2dp(28)} />
      <Text style={styles.text}>编辑</Text>
    </Touchable>
  );
}

/**
 * The full height and the padding enlarge the touch area beyond the small icon and text, and
 * `hitSlop` extends it further.
 */
const styles = StyleSheet.create({
  key: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(8), paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(28), color: Colors.text5 },
});
