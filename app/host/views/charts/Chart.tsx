import type { EChartsCoreOption } from 'echarts/core';
import { StyleSheet, View } from 'react-native';

import type { ChartProps } from '../types';

import ChartPage from './ChartPage';

/** Draws a chart from its description. */
export const Chart = ({ option, height, style }: ChartProps) => (
  <View style={[{ height }, style]}>
    <ChartPage
      option={option as EChartsCoreOption}
      dom={{ style: styles.page, scrollEnabled: false, bounces: false, overScrollMode: 'never' }}
    />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
