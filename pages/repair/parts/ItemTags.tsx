/*
 * Renders repair items as wrapping tags that act as checkboxes, followed by a button that opens
 * the page for a new item. The selection belongs to the parent: a press only reports an id, and
 * the tag changes its look once the parent passes new `selectedIds`.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { RepairItem } from '../orders';

type ItemTagsProps = {
  items: readonly RepairItem[];
  /**
   * May hold ids that have no tag, for example of an item that the station has deleted. Such ids
   * are simply not shown.
   */
  selectedIds: readonly string[];
  /**
   * Called for selected and unselected tags alike, so the parent must work out whether to add or
   * remove the id.
   */
  onToggle: (id: string) => unknown;
};

/** Lets the user select an order's repair items from those that the station has defined. The last tag adds an item. */
export const ItemTags = ({ items, selectedIds, onToggle }: ItemTagsProps) => (
  <View style={styles.tags}>
    {items.map(({ repairPurposeId, purposeName }) => {
      const isSelected = selectedIds.includes(repairPurposeId);
      return (
        <Touchable
          key={repairPurposeId}
          accessibilityRole="checkbox"
          aria-checked={isSelected}
          onPress={() => onToggle(repairPurposeId)}
          style={[styles.tag, isSelected && styles.selectedTag]}
        >
          <Text style={[styles.text, isSelected && styles.selectedText]}>{purposeName}</Text>
        </Touchable>
      );
    })}
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="新增项目"
      onPress={() => goTo('PurposeAdd', { type: 'add' })}
      style={styles.tag}
    >
      <Picture name="iconAddBlue" size={px2dp(28)} />
    </Touchable>
  </View>
);

/**
 * Tags have a minimum height instead of a fixed one and are at most as wide as the row, so a long
 * name wraps and makes its tag taller.
 */
const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginTop: px2dp(20) },
  tag: {
    minWidth: px2dp(120),
    maxWidth: '100%',
    minHeight: px2dp(68),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: px2dp(28),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  selectedTag: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  selectedText: { color: Colors.primary4 },
});
