/*
 * Draws rows as chips and keeps no selection of its own: `isSelected` is asked for each row on
 * every render, and a press hands the row to the parent. That leaves it to the parent whether one
 * or several chips can be selected at once.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

/**
 * `code` stands in for a missing `id` in the React key.
 */
type ChipItem = { id?: string | number; code?: string | number; name: string };
type ChipGroupProps<Item extends ChipItem> = {
  rows: readonly Item[];
  isSelected: (row: Item) => boolean;
  onClick: (row: Item) => unknown;
  /**
   * Applies to the whole group, not to single chips.
   */
  isDisabled?: boolean;
  /** Shown next to the name. */
  renderMark?: (row: Item) => ReactNode;
};

/** A group of selectable chips, three per row. */
export const ChipGroup = <Item extends ChipItem>({
  rows,
  isSelected,
  onClick,
  isDisabled,
  renderMark,
}: ChipGroupProps<Item>) => (
  <View style={styles.group}>
    {rows.map((row, index) => {
      const selected = isSelected(row);
      // The index keeps the keys unique when rows share an id: two rows with id 3 get '3 0' and '3
      // 1'.
      return (
        <Touchable
          key={`${row.id ?? row.code} ${index}`}
          accessibilityRole="checkbox"
          accessibilityLabel={row.name}
          aria-checked={selected}
          disabled={isDisabled}
          onPress={() => onClick(row)}
          style={[styles.chip, selected && styles.selected, isDisabled && styles.disabled]}
        >
          <Text style={[styles.text, selected && styles.selectedText]}>{row.name}</Text>
          {renderMark?.(row)}
        </Touchable>
      );
    })}
  </View>
);

/**
 * Three chips of 30% and two gaps of 5% fill exactly 100% of the width, so a wider chip or gap
 * would push the third one onto the next line.
 */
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
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  disabled: { opacity: 0.5 },
  text: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'center' },
  selectedText: { color: Colors.primary4 },
});
