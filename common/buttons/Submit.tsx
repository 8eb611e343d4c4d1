import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';
import { Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { type Action, useGuardedPress } from './useGuardedPress';

export type SubmitProps = {
  text?: string;
  onClick?: Action;
  disabled?: boolean;
  /** Taps within this many milliseconds of the previous tap are ignored. */
  debounceTime?: number;
  icon?: PictureSource;
  iconStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  btnTextStyle?: StyleProp<TextStyle>;
};

/** A compact button, for example to confirm or save. Also used in dialogs and rows. */
export function Submit({ text, onClick, disabled, debounceTime = 0, icon, ...styleProps }: SubmitProps) {
  const { busy, press } = useGuardedPress(onClick, disabled);
  const lastTapTimeRef = useRef(-Infinity);

  function handlePress() {
    // The phone's clock may have been set back. Without `Math.abs`, a tap would then be ignored.
    const isRepeatedTap = Math.abs(Date.now() - lastTapTimeRef.current) < debounceTime;
    lastTapTimeRef.current = Date.now();
    return isRepeatedTap ? undefined : press();
  }

  return (
    <View style={[styles.box, (disabled || busy) && styles.dimmed, styleProps.boxStyle]}>
      <Touchable
        accessibilityRole="button"
        disabled={disabled}
        onPress={handlePress}
        style={[styles.button, styleProps.btnStyle]}
      >
        {icon ? <Picture source={icon} width={24} height={24} style={[styles.icon, styleProps.iconStyle]} /> : null}
        <Text style={[styles.text, styleProps.btnTextStyle]}>{text}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 94,
    height: 48,
    backgroundColor: Colors.primary4,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  button: { width: '100%', height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.8 },
  icon: { marginRight: 4 },
  text: { fontSize: 14, color: Colors.text1, textAlign: 'center' },
});
