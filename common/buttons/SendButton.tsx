import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { resendDelaySeconds } from './smsCode';
import { useCountdown } from './useCountdown';

type SendButtonProps = {
  text?: string;
  /** Length of the countdown in seconds. */
  time?: number;
  onClick?: () => unknown;
  /** Called before `onClick`. The tap is cancelled only if this returns `false`, not for other falsy values. */
  clickValid?: () => unknown;
  /** Whether to stop the countdown if the promise returned by `onClick` is rejected. */
  resetWhenError?: boolean;
  callback?: () => void;
  disabled?: boolean;
  btnStyle?: StyleProp<ViewStyle>;
  btnTextStyle?: StyleProp<TextStyle>;
  disableBdColor?: StyleProp<ViewStyle>;
};

/** The text button next to an SMS code field. After a tap it counts down until the user can request another code. */
export function SendButton({
  text = '获取验证码',
  time = resendDelaySeconds,
  resetWhenError,
  disabled,
  ...props
}: SendButtonProps) {
  const { isCounting, remainingSeconds, start, stop } = useCountdown(props.callback);

  async function send() {
    if (props.clickValid?.() === false) return;
    start(time);
    try {
      await props.onClick?.();
    } catch {
      // `onClick` has already reported the failure. The button only decides whether it can be tapped again.
      if (resetWhenError) stop();
    }
  }

  return (
    <Touchable
      accessibilityRole="button"
      disabled={disabled || isCounting}
      hitSlop={8}
      onPress={send}
      style={[styles.button, props.btnStyle, disabled && styles.dimmed, isCounting && props.disableBdColor]}
    >
      <Text style={[styles.text, props.btnTextStyle]}>
        {isCounting && !disabled ? `${remainingSeconds}秒后重发` : text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { marginLeft: 10, paddingHorizontal: 8, paddingVertical: 5 },
  dimmed: { opacity: 0.8 },
  text: { fontSize: 14, color: Colors.primary4 },
});
