import { Chart } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';

const colors = [Colors.primary4, '#10B809', '#FF8916'];

type StackedBarChartProps = {
  /** The periods, shown below the bars. */
  xAxisData: readonly string[];
  /** Up to three series, stacked on top of each other. Their names appear in the legend. */
  series: readonly { name?: string; data: readonly number[] }[];
};

/** A bar chart with the counts for each period. */
export const StackedBarChart = ({ xAxisData, series }: StackedBarChartProps) => (
  <Chart
    height={px2dp(440)}
    option={{
      tooltip: {},
      legend: { data: series.flatMap(({ name }) => name ?? []), left: '15%', top: '4%' },
      xAxis: { data: xAxisData, axisLine: { onZero: true }, splitLine: { show: false }, splitArea: { show: false } },
      yAxis: { minInterval: 1, splitLine: { lineStyle: { type: 'dotted' } } },
      grid: { top: 32, right: 12, bottom: 12, left: 12, containLabel: true },
      series: series.map(({ name, data }, index) => ({
        type: 'bar',
        stack: 'one',
        barMaxWidth: 28,
        name,
        data,
        itemStyle: { color: colors[index] },
        emphasis: { itemStyle: { shadowBlur: 10, shadowColor: 'rgba(0,0,0,0.3)' } },
      })),
    }}
  />
);
