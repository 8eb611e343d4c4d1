import { type ReactNode, type Ref, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { useEffectOnce, useHandle } from '@/app/host';
import { px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { resendDelaySeconds } from '../buttons/smsCode';
import { useCountdown } from '../buttons/useCountdown';

/** The methods that a page can call on the button's ref. */
export type SendMsgCodeHandle = {
  /** Starts a countdown and then calls `send`. Does nothing if a countdown is running. */
  startCountDown(send?: () => unknown): void;
  /** Continues a countdown that began at the given time, in milliseconds. */
  startCountDownWithCount(startedAt: number): void;
  /** Stops the countdown, so that the button can be tapped again. */
  clearTime(): void;
};

type SendMsgCodeProps = {
  ref?: Ref<SendMsgCodeHandle>;
  /** Identifies the countdown, which continues even if the user leaves the page. */
  id?: string;
  count?: number;
  beginText?: string;
  endText?: string;
  /** Returns the button's label during the countdown. */
  changeWithCount?: (remainingSeconds: number) => ReactNode;
  pressAction?: () => unknown;
  end?: () => void;
  frameStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  disableStyle?: StyleProp<ViewStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  disableTextStyle?: StyleProp<TextStyle>;
};

/**
 * When the latest countdown began for each ID. Stored outside the component, because the countdown continues even if
 * the user opens another page in the meantime.
 */
const startedAtById = new Map<string, number>();

/** The button that requests an SMS code. The page checks the phone number, then calls `startCountDown`. */
export function SendMsgCode({
  id = 'id',
  count = resendDelaySeconds,
  beginText = '获取验证码',
  endText = '重新获取',
  changeWithCount = (remainingSeconds) => `${remainingSeconds}s后重试`,
  ...props
}: SendMsgCodeProps) {
  const [idleText, setIdleText] = useState(beginText);
  // A ref, because state only changes on the next render, and a quick second tap must not send a second code.
  const isLockedRef = useRef(false);
  const { isCounting, remainingSeconds, start, stop } = useCountdown(() => {
    isLockedRef.current = false;
    setIdleText(endText);
    props.end?.();
  });

  function runCountdown(startedAt: number) {
    isLockedRef.current = true;
    start(count, startedAt);
  }
  // Continue a countdown that is still running when the page opens.
  useEffectOnce(() => {
    const startedAt = startedAtById.get(id);
    if (startedAt !== undefined && Math.abs(Date.now() - startedAt) < count * 1000) runCountdown(startedAt);
  });

  useHandle(props.ref, {
    startCountDown(send) {
      if (isLockedRef.current) return;
      const now = Date.now();
      startedAtById.set(id, now);
      runCountdown(now);
      send?.();
    },
    startCountDownWithCount: runCountdown,
    clearTime() {
      isLockedRef.current = false;
      stop();
    },
  });

  // The countdown is shown once its first second has passed.
  const caption = isCounting && remainingSeconds < count ? changeWithCount(remainingSeconds) : idleText;
  return (
    <Touchable
      accessibilityRole="button"
      disabled={isCounting}
      onPress={() => props.pressAction?.()}
      style={[
        styles.button,
        isCounting && styles.counting,
        props.frameStyle,
        isCounting ? props.disableStyle : props.activeStyle,
      ]}
    >
      <Text
        style={[
          styles.text,
          isCounting && styles.countingText,
          isCounting ? props.disableTextStyle : props.activeTextStyle,
        ]}
      >
        {caption}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: px2dp(96),
    paddingLeft: px2dp(16),
    paddingRight: px2dp(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: px2dp(1),
    borderRadius: 3,
    borderColor: '#F2F4F7',
    backgroundColor: '#fff',
  },
  counting: { backgroundColor: '#F2F4F7' },
  text: { fontSize: px2dp(28), color: '#248BFF', textAlign: 'center' },
  countingText: { color: '#919599' },
});
