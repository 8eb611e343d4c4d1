/*
 * Turns a report into two captioned columns, the actual value in the danger colour on the left and
 * the standard on the right. Which values and captions apply is decided by comparisonOf; this
 * block only lays them out.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { Text } from '@/common';

import { comparisonOf } from './exceptions';

/**
 * The style is merged after the block's own, so a caller can set outer margins and also override
 * the defaults.
 */
type ExceptionCompareBlockProps = { report: ExceptionReport; style?: StyleProp<ViewStyle> };

/** Shows the measured value next to the required one. Exceptions that a driver has reported have neither. */
export function ExceptionCompareBlock({ report, style }: ExceptionCompareBlockProps) {
  // With no comparison the component renders nothing at all, including the caller's margins, so
  // callers can place it without testing the report first.
  const comparison = comparisonOf(report);
  if (!comparison) return null;
  const { actual, standard } = comparison;
  return (
    <View style={[styles.block, style]}>
      <View style={styles.column}>
        <Text style={styles.caption}>{actual.caption}</Text>
        <Text style={[styles.value, styles.actual]}>{actual.value}</Text>
      </View>
      <View style={styles.divider} />
      <View style={styles.column}>
        <Text style={styles.caption}>{standard.caption}</Text>
        <Text style={styles.value}>{standard.value}</Text>
      </View>
    </View>
  );
}

/**
 * Both columns have flex 1 and therefore equal widths, which keeps the divider in the middle
 * however long the values are.
 */
const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  column: { flex: 1, paddingHorizontal: px2dp(20) },
  divider: { width: StyleSheet.hairlineWidth, alignSelf: 'stretch', backgroundColor: Colors.border2 },
  caption: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
  value: { marginTop: px2dp(6), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  actual: { color: Colors.danger4 },
});
