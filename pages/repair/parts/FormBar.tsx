/*
 * Puts a cancel and a confirm button side by side. Cancelling goes back without calling
 * `onSubmit`.
 */
import { StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { WideButton } from '@/common';

/** The buttons below a form, to leave it or to save it. */
export function FormBar({ onSubmit }: { onSubmit: () => Promise<unknown> }) {
  // Nothing here navigates after `onSubmit`, so the form's own handler decides whether the page
  // closes.
  return (
    <View style={styles.bar}>
      <WideButton text="取消" variant="outlined" onClick={goBack} style={styles.button} />
      <WideButton text="确定" onClick={onSubmit} style={styles.button} />
    </View>
  );
}

/**
 * `flex: 1` on both buttons splits the width left by the padding and the gap equally.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: px2dp(24),
    paddingVertical: px2dp(20),
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: 'auto' },
});
