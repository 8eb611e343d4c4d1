import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';

/** The label, the value, and the placeholder for a missing value. */
export type LabelRow = readonly [label: string, value?: ReactNode, placeholder?: string];

type LabelRowsProps = {
  /** Falsy rows are left out. */
  rows: readonly (LabelRow | false | null | undefined)[];
  /** The placeholder for missing values in rows without a placeholder of their own. */
  placeholder?: string;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

const isMissing = (value: ReactNode) => value === undefined || value === null || value === '' || value === false;

/** Shows the fields of a record, one per row. */
export const LabelRows = ({ rows, placeholder = '-', ...look }: LabelRowsProps) => (
  <View style={look.style}>
    {rows.map((row, position) => {
      if (!row) return null;
      const [label, value, ownMissing = placeholder] = row;
      const shown = isMissing(value) ? ownMissing : value;
      return (
        <View key={`${label}-${position}`} style={[styles.row, look.rowStyle]}>
          <Text style={[styles.label, look.labelStyle]}>{label}</Text>
          {typeof shown === 'object' ? (
            <View style={styles.element}>{shown}</View>
          ) : (
            <Text selectable style={[styles.value, look.valueStyle]}>
              {shown}
            </Text>
          )}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: px2dp(16) },
  label: { maxWidth: '60%', marginRight: px2dp(32), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  value: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'right' },
  element: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
});
