/*
 * Arranges four totals in two rows of tiles.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';

import type { VehicleStatisticsTotals } from '../apiTypes';

import { AmountText } from './AmountText';
import { statTextStyle, StatTiles } from './StatTiles';

/** The totals of all vehicles that match the filter. Totals that have not loaded are shown as "--", not as 0. */
export function VehStatisticsTotal({ data }: { data?: VehicleStatisticsTotals }) {
  // Tests whether the data as a whole is there, not the single amount. Before loading it returns a
  // plain string, which StatTiles styles itself; an element must bring its own style.
  const renderAmount = (value?: Amount) => (data ? <AmountText value={value} style={statTextStyle} /> : '--');
  return (
    <View style={styles.totals}>
      <StatTiles
        isOutsideCard
        tiles={[
          ['车辆总计(辆)', data ? data.carNumTotal : '--'],
          ['总收入(元)', renderAmount(data?.incomeTotal)],
        ]}
      />
      <StatTiles
        isOutsideCard
        tiles={[
          ['总成本(元)', renderAmount(data?.expenditureTotal)],
          ['毛利润(元)', renderAmount(data?.grossProfitTotal)],
        ]}
      />
    </View>
  );
}

/**
 * The negative margin cancels the top margin of 16 that StatTiles gives the first row. If one
 * changes, the other must follow.
 */
const styles = StyleSheet.create({ totals: { marginTop: -px2dp(16), paddingHorizontal: px2dp(24) } });
