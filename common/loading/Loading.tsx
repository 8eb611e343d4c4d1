import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { guardTapsAfterNewContent } from '@/app/host';
import { screenHeight, screenWidth } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';

import { RotatingView } from './RotatingView';

/** The spinner without any text. */
export const Spinner = ({ size = screenWidth * 0.06, color }: { size?: number; color?: string }) => (
  <RotatingView>
    <Picture name="loading" size={size} color={color} />
  </RotatingView>
);

type LoadingProps = {
  /** Covers the whole screen. Only the value at the first render has an effect. */
  full?: boolean;
  text?: string;
  textSty?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The app's loading indicator: a spinner with text below it, in the middle of its parent. */
export function Loading({ full, text, textSty, style }: LoadingProps) {
  const [coversScreen] = useState(full);
  useEffect(() => guardTapsAfterNewContent, []);
  return (
    <View accessibilityRole="progressbar" style={coversScreen ? styles.cover : styles.fill}>
      <View style={[styles.column, style]}>
        <Spinner />
        {text ? <Text style={[styles.text, textSty]}>{text}</Text> : null}
      </View>
    </View>
  );
}

const centeredStyle = { alignItems: 'center', justifyContent: 'center' } as const;
const styles = StyleSheet.create({
  // `flexGrow` instead of `flex`, so that the indicator does not collapse in a parent without a height.
  fill: { flexGrow: 1, ...centeredStyle },
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: screenWidth,
    height: screenHeight,
    zIndex: 9,
    ...centeredStyle,
  },
  column: centeredStyle,
  text: { marginTop: 10, fontSize: 12, textAlign: 'center' },
});
