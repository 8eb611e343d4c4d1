import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { parsePercentage } from '../contract';

/** Shows how much of a contract is completed. The bar fills from the bottom. */
export const ContractProgressBar = ({ percent, color }: { percent?: string; color: string }) => (
  <View style={styles.track}>
    <View testID="progress" style={{ height: `${parsePercentage(percent)}%`, backgroundColor: color }} />
  </View>
);

const styles = StyleSheet.create({
  track: {
    width: px2dp(10),
    height: px2dp(72),
    justifyContent: 'flex-end',
    borderRadius: px2dp(5),
    overflow: 'hidden',
    backgroundColor: Colors.fill2,
  },
});
