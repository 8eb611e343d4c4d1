import { View } from 'react-native';

import { Chart } from '@/app/host/views';
import { px2dp } from '@/app/theme';

type RingChartProps = {
  /** The large text in the middle of the ring. */
  title?: string;
  subTitle?: string;
  data?: { name: string; value: number }[];
};

const createRingChart = (colors: readonly string[]) =>
  function RingChart({ title, subTitle = '', data = [] }: RingChartProps) {
    const option = {
      tooltip: { show: true },
      title: {
        text: title || '0',
        subtext: subTitle,
        top: '30%',
        left: 'center',
        textStyle: { fontSize: px2dp(72), fontWeight: 'bold', color: '#333333' },
        subtextStyle: { fontSize: px2dp(28), color: '#666666' },
      },
      series: [
        {
          type: 'pie',
          radius: ['65%', '85%'],
          center: ['50%', '48%'],
          label: { show: false },
          labelLine: { show: false },
          itemStyle: { borderColor: '#fff', borderWidth: px2dp(6) },
          data: data.map((slice, index) => {
            const color = colors[index];
            return color ? { ...slice, itemStyle: { color }, emphasis: { itemStyle: { color } } } : slice;
          }),
        },
      ],
    };
    return (
      <View pointerEvents="box-none">
        <Chart option={option} height={px2dp(400)} />
      </View>
    );
  };

/** A ring chart that shows the parts of a total, with the total in the middle. */
export const RingPieChart = createRingChart(['#5C96FE', '#5ECBA7', '#FFB805', '#FC7825', '#F0F0F0']);

/** Shows a share of a total, with the rest in grey. */
export const RingRatioChart = createRingChart(['#5C96FE', '#EFEFEF']);
