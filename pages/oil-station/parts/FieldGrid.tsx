/*
 * Lays out labelled values in a wrapping grid, in which the width of a cell decides how many fit
 * in a row.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * The label is also the React key, so it must be unique within a grid.
 */
export type Field = readonly [label: string, value: string | number, variant?: 'amount' | 'wide'];

/** The fields of a fuel purchase, two per row. A wide field takes up a whole row. */
export const FieldGrid = ({ fields }: { fields: readonly Field[] }) => (
  <View style={styles.grid}>
    {fields.map(([label, value, variant]) => (
      <Text key={label} numberOfLines={1} style={[styles.field, variant === 'wide' && styles.wide]}>
        {`${label}：`}
        <Text style={variant === 'amount' ? styles.amount : styles.value}>{value}</Text>
      </Text>
    ))}
  </View>
);

/**
 * Only `rowGap` is set: two cells of 50% fill a row, so a column gap would push the second one
 * down.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: px2dp(16) },
  field: { width: '50%', fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  wide: { width: '100%' },
  value: { color: Colors.text5 },
  amount: { fontSize: px2dp(32), fontWeight: '500', color: Colors.primary4 },
});
