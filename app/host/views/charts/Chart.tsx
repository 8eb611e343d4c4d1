import { View } from 'react-native';

import type { ChartProps } from '../types';
import { usePage } from '../usePage';

import ChartPage from './ChartPage';

/** Draws a chart from its description. */
export function Chart({ option, height, style }: ChartProps) {
  // Without this a finger on a chart could not scroll what the chart stands in.
  const page = usePage({ nestedScrollEnabled: false });
  return (
    <View style={[{ height }, style]}>
      <ChartPage
        key={page.key}
        dom={page.dom}
        description={page.isOpen ? JSON.stringify(option) : undefined}
        onOpen={page.onOpen}
      />
    </View>
  );
}
