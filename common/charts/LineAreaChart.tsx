import { View } from 'react-native';

import { Chart } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';

type LineAreaChartProps = {
  xAxisData?: readonly string[];
  data?: readonly number[];
  /** Must have the form "#RRGGBB", because two digits for the opacity are appended. */
  color?: string;
};

/** Returns the chart's options. The chart shows about five labels, no matter how many values there are. */
const createChartOption = ({ xAxisData = [], data = [], color = Colors.primary4 }: LineAreaChartProps) => ({
  tooltip: { trigger: 'axis' },
  xAxis: {
    type: 'category',
    boundaryGap: false,
    data: xAxisData,
    axisLabel: { rotate: 0, interval: Math.floor(data.length / 5) },
  },
  yAxis: { type: 'value', splitLine: { lineStyle: { type: 'dotted' } } },
  grid: { top: 48, right: 32, bottom: 12, left: 12, containLabel: true },
  series: [
    {
      type: 'line',
      data,
      itemStyle: { color },
      lineStyle: { color },
      areaStyle: {
        color: {
          type: 'linear',
          x: 0,
          y: 0,
          x2: 0,
          y2: 1,
          colorStops: [
            { offset: 0, color: `${color}33` },
            { offset: 1, color: `${color}05` },
          ],
        },
      },
    },
  ],
});

/** Shows values over days or months as a line with a shaded area. */
export const LineAreaChart = (props: LineAreaChartProps) => (
  <View style={{ height: '100%' }}>
    <Chart option={createChartOption(props)} height={px2dp(430)} />
  </View>
);
