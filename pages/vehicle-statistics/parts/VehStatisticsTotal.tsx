import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';

import type { Amount } from '../trips';

import { AmountText } from './AmountText';
import { figure, FigureTiles } from './FigureTiles';

export type StatisticsTotals = {
  carNumTotal?: Amount;
  incomeTotal?: Amount;
  expenditureTotal?: Amount;
  grossProfitTotal?: Amount;
};

/** All vehicles of the filter together. */
export const VehStatisticsTotal = ({ data }: { data: StatisticsTotals }) => (
  <View style={styles.block}>
    <FigureTiles
      isOnPage
      tiles={[
        ['车辆总计(辆)', data.carNumTotal],
        ['总收入(元)', <AmountText key="income" value={data.incomeTotal} style={figure} />],
      ]}
    />
    <FigureTiles
      isOnPage
      tiles={[
        ['总成本(元)', <AmountText key="cost" value={data.expenditureTotal} style={figure} />],
        ['毛利润(元)', <AmountText key="profit" value={data.grossProfitTotal} style={figure} />],
      ]}
    />
  </View>
);

const styles = StyleSheet.create({ block: { marginTop: -px2dp(16), paddingHorizontal: px2dp(24) } });
