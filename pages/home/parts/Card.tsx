/*
 * Puts the caller's `style` after the default one, so a section can add padding or override a
 * default. Children are clipped to the rounded corners.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

/** A white box for one section of a home page. */
export const Card = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: px2dp(24),
    marginBottom: px2dp(24),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
});
