/*
 * Renders the route line part of a card from a `Road` record and two place texts. The start and
 * end come in as props instead of being read from `line`, so the caller decides how much of each
 * address appears. A missing direction or place leaves blank text, while a missing number becomes
 * "--".
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import type { Road } from '@/business/freight';
import { Text } from '@/common';

import { cardStyles } from './cardStyles';

/**
 * The dot has a top margin instead of being centred in the row, so it stays beside the first text
 * line when a long address wraps.
 */
const Place = ({ color, children }: { color: string; children?: string }) => (
  <View style={styles.place}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={[cardStyles.text, styles.address]}>{children}</Text>
  </View>
);

/**
 * `??` replaces only null and undefined, so a distance of 0 is shown as 0 and not as "--".
 */
const LabeledNumber = ({ label, value }: { label: string; value?: Amount }) => (
  <View style={styles.labeledNumber}>
    <Text style={styles.value}>{value ?? '--'}</Text>
    <Text style={cardStyles.note}>{label}</Text>
  </View>
);

type LineSummaryProps = { line: Road; from?: string; to?: string };

/** The direction, start, end, distance and fuel consumption of a route line. */
export const LineSummary = ({ line, from, to }: LineSummaryProps) => (
  <>
    <Text style={[cardStyles.text, styles.direction]}>{`所属方向：${line.directionName ?? ''}`}</Text>
    <Place color={Colors.success4}>{from}</Place>
    <Place color={Colors.warning4}>{to}</Place>
    <View style={styles.numbers}>
      <LabeledNumber label="标准里程(km)" value={line.mileage} />
      <View style={styles.divider} />
      <LabeledNumber label="标准油耗(L/百公里)" value={line.oilConsumption} />
    </View>
  </>
);

/**
 * `flex: 1` on `labeledNumber` gives both numbers the same width, which keeps the divider in the
 * middle.
 */
const styles = StyleSheet.create({
  direction: { marginTop: px2dp(16) },
  place: { flexDirection: 'row', marginTop: px2dp(16) },
  dot: { width: px2dp(16), height: px2dp(16), marginTop: px2dp(12), marginRight: px2dp(16), borderRadius: px2dp(8) },
  address: { flex: 1 },
  numbers: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(24),
    paddingVertical: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  labeledNumber: { flex: 1, alignItems: 'center' },
  value: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(56), backgroundColor: Colors.border2 },
});
