/*
 * Places two `Submit` buttons side by side, cancel on the left and a wider confirm on the right.
 * Each passes its handler straight to `Submit`, and the bar itself holds no state.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Submit } from '@/common/buttons/Submit';
import type { Action } from '@/common/buttons/useGuardedPress';

type ConfirmBarProps = { onCancel: Action; onConfirm: Action };

/** The cancel and submit buttons at the bottom of a form. A second tap does not send the form twice. */
export function ConfirmBar({ onCancel, onConfirm }: ConfirmBarProps) {
  return (
    <View style={styles.bar}>
      <Submit
        text="取消"
        onClick={onCancel}
        boxStyle={[styles.button, styles.cancelButton]}
        btnTextStyle={[styles.text, styles.cancelText]}
      />
      <Submit
        text="确定"
        onClick={onConfirm}
        boxStyle={[styles.button, styles.confirmButton]}
        btnTextStyle={styles.text}
      />
    </View>
  );
}

/**
 * Later entries in a style array win, so confirm's `flex: 2` replaces the shared `flex: 1`: after
 * padding and gap, confirm gets two thirds of the width and cancel one third. `width: undefined`
 * cancels any width set earlier, leaving the sizing to flex.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: undefined, height: px2dp(88), borderRadius: px2dp(44) },
  confirmButton: { flex: 2 },
  cancelButton: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(32) },
  cancelText: { color: Colors.primary4 },
});
