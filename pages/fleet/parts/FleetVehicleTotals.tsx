/*
 * Draws a summary card of vehicle counts: the total on the left and, beside it, a line with a
 * coloured dot for each kind. The numbers are shown as they come in `data`; the total is not added
 * up from the others.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

export type FleetTotals = { total?: number; self?: number; out?: number; tmp?: number };

/**
 * `??` replaces just null and undefined, so a count of 0 appears as 0 and a missing one as `--`.
 */
const renderCount = (color: string, label: string, count?: number) => (
  <View style={styles.countRow}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={styles.text}>{label}</Text>
    <Text style={styles.count}>{count ?? '--'}</Text>
    <Text style={styles.text}>辆</Text>
  </View>
);

/**
 * The number of vehicles in the list: in total, the company's own, and franchised. `showsTemporaryVehicleCount` also
 * shows the number of temporary vehicles.
 */
export const FleetVehicleTotals = ({
  data,
  showsTemporaryVehicleCount,
}: {
  data: FleetTotals;
  /**
   * Decides whether the line appears at all; with the flag set and no `tmp`, the line is there
   * with `--`.
   */
  showsTemporaryVehicleCount?: boolean;
}) => (
  <View style={styles.box}>
    <View style={styles.totalColumn}>
      <Text style={styles.total}>{data.total ?? '--'}</Text>
      <Text style={styles.text}>总数(辆)</Text>
    </View>
    <View style={styles.counts}>
      {renderCount(Colors.primary4, '自营车：', data.self)}
      {renderCount(Colors.warning4, '加盟车：', data.out)}
      {showsTemporaryVehicleCount ? renderCount(Colors.text3, '临时车：', data.tmp) : null}
    </View>
    <Picture name="iconTrend" size={px2dp(72)} />
  </View>
);

/**
 * `listCard` is spread first so that the entries after it win. The dot's radius of 6 is half its
 * size of 12, which makes it round.
 */
const styles = StyleSheet.create({
  box: {
    ...listCard,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
  },
  totalColumn: { width: px2dp(180), alignItems: 'center' },
  total: { minHeight: px2dp(60), fontSize: px2dp(48), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
  counts: { flex: 1, gap: px2dp(8), paddingLeft: px2dp(40) },
  countRow: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: px2dp(12), height: px2dp(12), marginRight: px2dp(12), borderRadius: px2dp(6) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  count: { minWidth: px2dp(24), fontSize: px2dp(30), lineHeight: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
});
