/*
 * Shows a spinner, or an icon of the caller's choice, above a loading text. The icon part is
 * exported separately for places that need no text or background.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Spinner, Text } from '@/common';

/**
 * Only a `null` or `undefined` icon falls back to the spinner.
 */
type CashierLoadingIconProps = { style?: StyleProp<ViewStyle>; loadingIcon?: ReactNode };

export const CashierLoadingIcon = ({ style, loadingIcon }: CashierLoadingIconProps) => (
  <View style={style}>{loadingIcon ?? <Spinner size={px2dp(60)} />}</View>
);

/**
 * The styles go to separate parts: `style` to the container, `loadingStyle` to the box around the
 * icon, and `loadingLabelStyle` to the text.
 */
type CashierLoadingProps = {
  loadingLabel?: string;
  style?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
  loadingLabelStyle?: StyleProp<TextStyle>;
  loadingIcon?: ReactNode;
};

/** A loading indicator that fills the space of its parent. */
export const CashierLoading = ({ loadingLabel = '加载中...', ...appearance }: CashierLoadingProps) => (
  <View accessibilityRole="progressbar" style={[styles.container, appearance.style]}>
    <CashierLoadingIcon style={appearance.loadingStyle} loadingIcon={appearance.loadingIcon} />
    <Text style={[styles.label, appearance.loadingLabelStyle]}>{loadingLabel}</Text>
  </View>
);

/**
 * `flex: 1` fills only the height that the parent has to give.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#E6E6E6' },
  label: { marginTop: px2dp(24), fontSize: px2dp(28), color: '#666' },
});
