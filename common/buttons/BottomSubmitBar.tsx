/*
 * Lays out a centred, enlarged `Submit` in a bar with a line above it. Taps, including those
 * during a running action, are handled by `Submit`; this component passes the handler on and sets
 * the look.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Submit, type SubmitProps } from './Submit';
import type { Action } from './useGuardedPress';

type BottomSubmitBarProps = Pick<SubmitProps, 'icon'> & {
  title: string;
  onSubmit: Action;
  disabled?: boolean;
  footStyle?: StyleProp<ViewStyle>;
};

/** The submit button at the bottom of a form. The form scrolls above it. */
export function BottomSubmitBar({ title, icon, onSubmit, disabled, footStyle }: BottomSubmitBarProps) {
  // `Submit` applies `boxStyle` after its own dimming, so a disabled button gets an opacity of 0.5
  // instead of 0.8. While an action runs, the 0.8 stays.
  return (
    <View style={[styles.bar, footStyle]}>
      <Submit
        text={title}
        icon={icon}
        onClick={onSubmit}
        disabled={disabled}
        boxStyle={[styles.button, disabled && styles.disabled]}
        btnTextStyle={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  button: { width: px2dp(638), height: px2dp(88), borderRadius: px2dp(44) },
  disabled: { opacity: 0.5 },
  text: { fontSize: px2dp(32) },
});
