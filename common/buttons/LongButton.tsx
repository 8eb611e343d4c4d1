/*
 * Provides two wide buttons that share their box and the guard from `useGuardedPress`, which
 * supplies both the tap handler and the busy state. The main one also enforces a minimum time
 * between taps, while the white one hands its taps directly to the guard.
 */
import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { type Action, useGuardedPress } from './useGuardedPress';

type LongSimpleButtonProps = { text?: string; onClick?: Action; disabled?: boolean; processing?: boolean };

type LongButtonProps = LongSimpleButtonProps & {
  boxStyle?: StyleProp<ViewStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  btnTextStyle?: StyleProp<TextStyle>;
};

const minTapIntervalMs = 600;

/** The full-width main button of a page. */
export function LongButton({
  text = '确定',
  onClick,
  disabled = false,
  processing = false,
  ...styleProps
}: LongButtonProps) {
  const { busy, press } = useGuardedPress(onClick, disabled);
  // Starts at minus infinity so that the first tap always passes. A ref is enough, because the
  // time is not displayed.
  const lastTapTimeRef = useRef(-Infinity);

  function handlePress() {
    // The phone's clock may have been set back. Without `Math.abs`, taps would then be ignored until it has caught up.
    if (Math.abs(Date.now() - lastTapTimeRef.current) < minTapIntervalMs) return;
    // Ignored taps don't reach this line, so they don't extend the wait: of taps at 0, 500 and 700
    // ms, the second is ignored and the third runs.
    lastTapTimeRef.current = Date.now();
    // The result is returned because `Touchable` keeps the page locked until a returned promise
    // settles.
    return press();
  }

  // `processing` affects the look alone; `disabled` is what `Touchable` receives. The dimmed style
  // comes last in the list, so `btnStyle` can't override its opacity.
  const isDimmed = disabled || processing || busy;
  return (
    <View style={[styles.box, styleProps.boxStyle]}>
      <Touchable
        accessibilityRole="button"
        disabled={disabled}
        onPress={handlePress}
        style={[styles.button, styles.primary, styleProps.btnStyle, isDimmed && styles.dimmed]}
      >
        <Text style={[styles.text, styleProps.btnTextStyle]}>{text}</Text>
      </Touchable>
    </View>
  );
}

/** A white variant of `LongButton`, for the secondary action. */
export function LongSimpleButton({
  text = '确定',
  onClick,
  disabled = false,
  processing = false,
}: LongSimpleButtonProps) {
  const { busy, press } = useGuardedPress(onClick, disabled);
  const isDimmed = disabled || processing || busy;
  return (
    <View style={styles.box}>
      <Touchable
        accessibilityRole="button"
        disabled={disabled}
        onPress={press}
        style={[styles.button, styles.simple, isDimmed && styles.dimmed]}
      >
        <Text style={styles.simpleText}>{text}</Text>
      </Touchable>
    </View>
  );
}

/**
 * `simple` is applied after `button`, so its height of 44 replaces the 45.
 */
const styles = StyleSheet.create({
  box: { width: px2dp(640), height: px2dp(96), overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  button: { width: '100%', height: 45, alignItems: 'center', justifyContent: 'center' },
  primary: { backgroundColor: Colors.primary4 },
  simple: { height: 44, backgroundColor: '#fff', borderWidth: 1, borderColor: '#ebebeb' },
  dimmed: { opacity: 0.8 },
  text: { fontSize: 16, color: Colors.text1 },
  simpleText: { fontSize: 16, color: '#333' },
});
