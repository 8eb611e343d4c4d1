import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable, useGuardedPress } from '@/common';

type CashierButtonProps = {
  label: string;
  /** Shown while `onPress` is running. */
  loadingLabel?: string;
  disabled?: boolean;
  /** The button is busy, and ignores taps, until the promise has settled. */
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

export function CashierButton({ label, loadingLabel, disabled, onPress, style, labelStyle }: CashierButtonProps) {
  const { busy, press } = useGuardedPress(onPress, disabled);
  return (
    <Touchable
      accessibilityRole="button"
      aria-busy={busy}
      disabled={disabled}
      // `Touchable` must not await the promise: that would lock the page, including the dialogs that a payment opens.
      onPress={() => void press()}
      style={[styles.button, (disabled || busy) && styles.dimmedButton, style]}
    >
      <Text style={[styles.label, labelStyle]}>{(busy && loadingLabel) || label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: px2dp(92),
    marginHorizontal: px2dp(32),
    borderRadius: px2dp(46),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primary4,
  },
  dimmedButton: { opacity: 0.5 },
  label: { fontSize: px2dp(32), fontWeight: '500', color: '#FFF' },
});
