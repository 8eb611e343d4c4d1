/*
 * Shows a card with the total number of vehicles beside the counts of three kinds. It displays the
 * numbers as they are given: the total is not computed from the kinds, so nothing here makes them
 * add up.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

/**
 * A missing count leaves its place blank, while 0 is shown as 0, because `??` replaces only null
 * and undefined. With `zy` 12 and `jm` missing, the lines read '自营车：12辆' and '加盟车：辆'.
 */
export type VehicleCounts = { total?: number; zy?: number; jm?: number; jd?: number };

/** The number of vehicles, in total and of each kind. `carCooperationTypeId` in cars.ts explains the kinds. */
export const TransportCapacitySummary = ({ data: { total, zy, jm, jd } }: { data: VehicleCounts }) => (
  <View style={styles.card}>
    <View style={styles.total}>
      <Text style={styles.number}>{total ?? ''}</Text>
      <Text style={styles.caption}>总数(辆)</Text>
    </View>
    <View style={styles.kinds}>
      {[
        { name: '自营车', count: zy, color: Colors.success4 },
        { name: '加盟车', count: jm, color: Colors.border2 },
        { name: '建档车', count: jd, color: Colors.border2 },
      ].map(({ name, count, color }) => (
        <View key={name} style={styles.kind}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={styles.text}>{`${name}：${count ?? ''}辆`}</Text>
        </View>
      ))}
    </View>
    <Picture name="iconTrend" size={px2dp(72)} />
  </View>
);

/**
 * `listCard` is spread first, so the values after it win. The radius of `dot` is half its side,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  card: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(32), padding: px2dp(24) },
  total: {
    width: px2dp(180),
    alignItems: 'center',
    paddingVertical: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  number: { fontSize: px2dp(48), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
  caption: { fontSize: px2dp(24), color: Colors.text3 },
  kinds: { flex: 1, gap: px2dp(8) },
  kind: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  dot: { width: px2dp(12), height: px2dp(12), borderRadius: px2dp(6) },
  text: { fontSize: px2dp(28), color: Colors.text5 },
});
