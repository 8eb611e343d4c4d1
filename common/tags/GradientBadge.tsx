/*
 * Draws a short text centred on a rounded square with a gradient, and lets the caller replace the
 * text, the colours and the box style.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';

import { Text } from '../base/Text';

type GradientBadgeProps = { tips?: string; colors?: readonly [string, string]; style?: StyleProp<ViewStyle> };

/** A character on a small coloured square. */
export const GradientBadge = ({ tips = '装', colors = ['#7EE35E', '#2CBD26'], style }: GradientBadgeProps) => (
  <LinearGradient colors={colors} style={[styles.square, style]}>
    <Text style={styles.text}>{tips}</Text>
  </LinearGradient>
);

/**
 * The square has a fixed size and does not grow with `tips`: at a font size of 22, its 32 design
 * pixels have room for one Chinese character.
 */
const styles = StyleSheet.create({
  square: {
    width: px2dp(32),
    height: px2dp(32),
    borderRadius: px2dp(6),
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: px2dp(22), fontWeight: 'bold', color: '#fff' },
});
