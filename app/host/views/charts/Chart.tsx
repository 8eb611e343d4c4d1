import { View } from 'react-native';

import type { ChartProps } from '../types';
import { useDomPage } from '../useDomPage';

import ChartPage from './ChartPage';

/** Shows the chart that `option` describes. */
export function Chart({ option, height, style }: ChartProps) {
  // Otherwise the user could not scroll the page with a finger on the chart.
  const page = useDomPage({ nestedScrollEnabled: false });
  return (
    <View style={[{ height }, style]}>
      <ChartPage
        key={page.key}
        dom={page.dom}
        optionJson={page.isOpen ? JSON.stringify(option) : undefined}
        onOpen={page.onOpen}
      />
    </View>
  );
}
