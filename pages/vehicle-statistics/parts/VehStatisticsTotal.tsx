import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';

import { AmountText } from './AmountText';
import { figure, FigureTiles } from './FigureTiles';

export type StatisticsTotals = {
  carNumTotal?: Amount;
  incomeTotal?: Amount;
  expenditureTotal?: Amount;
  grossProfitTotal?: Amount;
};

/** The totals of all vehicles that match the filter. Totals that have not loaded are shown as "--", not as 0. */
export function VehStatisticsTotal({ data }: { data?: StatisticsTotals }) {
  const amount = (value?: Amount) => (data ? <AmountText value={value} style={figure} /> : '--');
  return (
    <View style={styles.block}>
      <FigureTiles
        isOnPage
        tiles={[
          ['车辆总计(辆)', data ? data.carNumTotal : '--'],
          ['总收入(元)', amount(data?.incomeTotal)],
        ]}
      />
      <FigureTiles
        isOnPage
        tiles={[
          ['总成本(元)', amount(data?.expenditureTotal)],
          ['毛利润(元)', amount(data?.grossProfitTotal)],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginTop: -px2dp(16), paddingHorizontal: px2dp(24) } });
