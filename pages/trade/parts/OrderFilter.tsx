/*
 * Renders a row of filter tabs and, separately, the option list for whichever filter is open.
 * Neither part keeps state: the parent holds the open index and the active option, passes them in,
 * and reacts to the callbacks. The parent also decides when the dropdown is mounted, because the
 * dropdown has no visibility prop.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type OrderOption, truncateTabText } from '../allianceOrders';

type OrderHeadTabsProps = {
  tabs: readonly OrderOption[];
  /**
   * Undefined means that all filters are closed. Index 0 is a valid open filter, so compare with
   * `===` and don't test for truthiness.
   */
  openFilterIndex?: number;
  /**
   * Tapping the open tab passes undefined, which closes it. With tab 1 open, tapping tab 1 gives
   * undefined and tapping tab 2 gives 2, so the parent switches filters in a single call.
   */
  onOpenFilterChange: (index?: number) => unknown;
};

/** The filters above the orders. Tapping a filter shows its options. */
export const OrderHeadTabs = ({ tabs, openFilterIndex, onOpenFilterChange }: OrderHeadTabsProps) => (
  <View style={styles.tabs}>
    {tabs.map(({ text }, index) => (
      <Touchable
        key={index}
        accessibilityRole="button"
        aria-expanded={openFilterIndex === index}
        onPress={() => onOpenFilterChange(openFilterIndex === index ? undefined : index)}
        style={[styles.tab, index > 0 && styles.dividedTab]}
      >
        <Text numberOfLines={1} style={[styles.tabText, openFilterIndex === index && styles.selectedText]}>
          {truncateTabText(text)}
        </Text>
        <Picture name={openFilterIndex === index ? 'iconUpGraySolid' : 'iconDownGraySolid'} />
      </Touchable>
    ))}
  </View>
);

type OrderOptionDropdownProps = {
  options: readonly OrderOption[];
  activeId: OrderOption['id'];
  /**
   * Selecting an option doesn't call `onClose`, so the parent has to close the dropdown here if it
   * should disappear. It is also called when the active option is tapped again.
   */
  onSelect: (option: OrderOption) => unknown;
  onClose: () => unknown;
};

/** The options of the open filter, on top of the list. */
export const OrderOptionDropdown = ({ options, activeId, onSelect, onClose }: OrderOptionDropdownProps) => (
  <View style={styles.overlay}>
    <ScrollView style={styles.options}>
      {options.length ? null : <Text style={styles.emptyText}>暂无数据</Text>}
      {options.map((option) => {
        // The comparison is strict, so `activeId` must have the same type as the option ids: the
        // string '1' does not match the number 1.
        const isSelected = option.id === activeId;
        return (
          <Touchable
            key={option.id}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(option)}
            style={styles.option}
          >
            <Text style={[styles.optionText, isSelected && styles.selectedText]}>{option.text}</Text>
            {isSelected ? <Picture name="iconTickCoffee" /> : null}
          </Touchable>
        );
      })}
    </ScrollView>
    <Touchable accessibilityLabel="关闭" activeOpacity={1} onPress={onClose} style={styles.backdrop} />
  </View>
);

/**
 * The overlay fills its parent, so the place where it is mounted decides what it covers. The
 * options grow with their content up to 85% of that height, and the backdrop takes the rest. At
 * least 15% therefore stays free for tapping to close, however long the list is.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', height: px2dp(88), backgroundColor: Colors.fill1 },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(8) },
  dividedTab: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: Colors.border1 },
  tabText: { fontSize: px2dp(28), color: Colors.text5 },
  selectedText: { color: Colors.primary4 },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  options: {
    flexGrow: 0,
    maxHeight: '85%',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  option: {
    minHeight: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
  },
  optionText: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  emptyText: { paddingVertical: px2dp(40), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  backdrop: { flex: 1 },
});
