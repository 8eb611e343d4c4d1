import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { QVTag, Text } from '@/common';

import type { Trip } from '../trips';

import { statTextStyle, StatTiles } from './StatTiles';

/** Returns whether a trip used less fuel than its standard consumption, and the difference without its sign. */
export function parseDifference(value?: Amount) {
  if ((value ?? '') === '') return undefined;
  return { isLess: Number(value) < 0, amount: String(value).replace('-', '') };
}

function Difference({ value }: { value?: Amount }) {
  const difference = parseDifference(value);
  if (!difference) return <Text style={statTextStyle}>--</Text>;
  return (
    <View style={styles.row}>
      {difference.isLess ? <QVTag name="省" type="blue" /> : <QVTag name="超" type="yellow" color={Colors.warning4} />}
      <Text style={statTextStyle}>{difference.amount}</Text>
    </View>
  );
}

/** Shows how much fuel a trip used, how much it should have used, and the difference. */
export const FuelStats = ({ item }: { item: Trip }) => (
  <StatTiles
    tiles={[
      ['实际油耗', item.oilConsumption || '--'],
      ['油耗标准', item.standardOilConsumption || '--'],
      ['油耗差值', <Difference key="difference" value={item.oilConsumptionDiffer} />],
    ]}
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
});
