import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';

import { Text } from '../base/Text';

type QVBadgeProps = {
  value?: number | string;
  /** If `value` reaches this number, the badge shows a plus, such as "99+". */
  max?: number;
  isDot?: boolean;
  show?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A red number or dot in the upper right corner of its parent. */
export function QVBadge({ value = '', max = 99, isDot = false, show = true, style, textStyle }: QVBadgeProps) {
  if (!show) return null;
  if (isDot) return <View accessibilityLabel="未读" style={[styles.badge, styles.dot, style]} />;
  return (
    <View style={[styles.badge, styles.pill, style]}>
      <Text style={[styles.count, textStyle]}>{Number(value) < max ? value : `${max}+`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: 0, right: 0, backgroundColor: '#FF4733' },
  dot: { width: px2dp(12), height: px2dp(12), borderRadius: px2dp(6) },
  pill: { minWidth: px2dp(30), paddingHorizontal: px2dp(10), borderRadius: 15, alignItems: 'center' },
  count: { fontSize: px2dp(20), lineHeight: px2dp(30), color: '#fff' },
});
