/*
 * Shows the total of a cost summary in a banner and, below it, a ring chart beside a legend. Chart
 * and legend are built from the same `costTypeAmounts` and take their colours from `costColorOf`,
 * so a type looks the same in both. The chart computes its segments from the amounts, while the
 * legend prints the `proportion` it is given. Without any shares, only the banner remains.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Chart } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';
import { formatSum } from '@/business/loan';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { CostShare, CostSummary } from '../apiTypes';
import { costColorOf } from '../costs';

/**
 * Builds the chart's option object. The two radii leave a hole in the middle, which makes the pie
 * a ring. Labels are off because the legend names the types.
 */
function createChartOption(shares: readonly CostShare[]) {
  return {
    tooltip: { show: true },
    series: [
      {
        type: 'pie',
        radius: ['44%', '74%'],
        center: ['50%', '50%'],
        label: { show: false },
        labelLine: { show: false },
        itemStyle: { borderColor: '#fff', borderWidth: 1 },
        data: shares.map(({ costType, typeAllAmount }) => {
          const color = costColorOf(costType);
          // Amounts may be text or missing: "12.50" becomes 12.5, while undefined gives NaN and so
          // 0.
          const value = Number(typeAllAmount) || 0;
          // Types whose amount is below 1 are grey: 0.4 is truncated to 0, while 12.5 gives 12 and
          // keeps its colour. The colour under `emphasis` is set in either case, so a highlighted
          // segment shows the type's own colour.
          return {
            name: costType,
            value,
            emphasis: { itemStyle: { color } },
            itemStyle: { color: Math.trunc(value) ? color : '#EBEBEB' },
          };
        }),
      },
    ],
  };
}

/** Shows the total of all payments and the share of each cost type. */
export function CostTypeStatistics({ summary }: { summary?: CostSummary }) {
  // The list is empty both before loading and when there are no costs, so the panel is hidden in
  // both cases. `costType` serves as the key of the legend rows and must therefore be unique
  // within the list.
  const shares = summary?.costTypeAmounts ?? [];
  return (
    <View>
      <LinearGradient colors={['#517AFD', '#61A6FE']} start={[0, 0]} end={[1, 0]} style={styles.banner}>
        <View style={styles.sum}>
          <Text style={styles.caption}>总计(元)</Text>
          <Text style={styles.total}>{formatSum(summary !== undefined, summary?.allAmount)}</Text>
        </View>
        <Picture name="statisticsChartBackgroundImage" width={px2dp(186)} height={px2dp(248)} />
      </LinearGradient>
      {shares.length > 0 && (
        <View style={styles.panel}>
          <View style={styles.column}>
            <Chart option={createChartOption(shares)} height={px2dp(320)} />
          </View>
          <View style={[styles.column, styles.legend]}>
            {shares.map(({ costType, proportion }) => (
              <View key={costType} style={styles.row}>
                <View style={[styles.bar, { backgroundColor: costColorOf(costType) }]} />
                <Text style={styles.name}>{costType}</Text>
                <Text style={styles.share}>{proportion || '0%'}</Text>
              </View>
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * Chart and legend each take half of the panel through `column`. In a legend row, the name takes
 * the free width, so the percentages line up on the right.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', paddingLeft: px2dp(32) },
  sum: { flex: 1, gap: px2dp(8) },
  caption: { fontSize: px2dp(28), color: Colors.text1 },
  total: { fontSize: px2dp(60), fontWeight: 'bold', color: Colors.text1 },
  panel: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.fill1 },
  column: { flex: 1 },
  legend: { gap: px2dp(24), paddingRight: px2dp(40) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  bar: { width: px2dp(8), height: px2dp(24), borderRadius: px2dp(4) },
  name: { flex: 1, fontSize: px2dp(28) },
  share: { fontSize: px2dp(28), fontWeight: 'bold' },
});
