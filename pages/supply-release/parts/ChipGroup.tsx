import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

type Row = { id?: string | number; code?: string | number; name: string };
type ChipGroupProps<One extends Row> = {
  rows: readonly One[];
  isChosen: (row: One) => boolean;
  onClick: (row: One) => unknown;
  isDisabled?: boolean;
  /** Shown next to the name. */
  mark?: (row: One) => ReactNode;
};

/** A group of selectable chips, three per row. */
export const ChipGroup = <One extends Row>({ rows, isChosen, onClick, isDisabled, mark }: ChipGroupProps<One>) => (
  <View style={styles.group}>
    {rows.map((row, index) => {
      const on = isChosen(row);
      return (
        <Touchable
          key={`${row.id ?? row.code} ${index}`}
          accessibilityRole="checkbox"
          accessibilityLabel={row.name}
          aria-checked={on}
          disabled={isDisabled}
          onPress={() => onClick(row)}
          style={[styles.chip, on && styles.on, isDisabled && styles.disabled]}
        >
          <Text style={[styles.text, on && styles.onText]}>{row.name}</Text>
          {mark?.(row)}
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '5%', rowGap: px2dp(20) },
  chip: {
    width: '30%',
    minHeight: px2dp(68),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: px2dp(8),
    borderRadius: px2dp(8),
    borderWidth: 1,
    borderColor: Colors.fill4,
    backgroundColor: Colors.fill4,
  },
  on: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  disabled: { opacity: 0.5 },
  text: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'center' },
  onText: { color: Colors.primary4 },
});
