/*
 * Shows two totals side by side, with labels chosen by `status`. Both come from one inner render
 * function and share the same `onClick`, so the handler cannot tell which one was tapped.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { OwnerStatistics } from '../apiTypes';
import { getStatisticsLabels, type StatisticsKind } from '../statistics';

/**
 * `totals` may be left out, for example before the statistics have loaded; both values then show
 * `--`.
 */
type StatisticsTotalsProps = { status: StatisticsKind; totals?: OwnerStatistics; onClick: () => unknown };

/** The total vehicle count and tonnage. Tapping either opens the waybills. */
export function StatisticsTotals({ status, totals, onClick }: StatisticsTotalsProps) {
  const labels = getStatisticsLabels(status);
  // `||` replaces 0 as well as null and undefined, so a total of 0 also reads `--`, while 12 reads
  // 12.
  const renderTotal = (label: string, value?: number | null) => (
    <Touchable accessibilityRole="button" onPress={onClick} style={styles.total}>
      <View style={styles.labelRow}>
        <Text style={styles.label}>{label}</Text>
        <Picture name="iconRightGray02" size={px2dp(22)} />
      </View>
      <Text style={styles.value}>{value || '--'}</Text>
    </Touchable>
  );
  return (
    <View style={styles.totals}>
      {renderTotal(labels.tripsLabel, totals?.totalTrip)}
      {renderTotal(labels.weightLabel, totals?.totalWeight)}
    </View>
  );
}

const styles = StyleSheet.create({
  totals: { flexDirection: 'row', gap: px2dp(20) },
  total: { flex: 1, paddingVertical: px2dp(12) },
  labelRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  label: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  value: { fontSize: px2dp(44), lineHeight: px2dp(62), fontWeight: 'bold', color: Colors.text6 },
});
