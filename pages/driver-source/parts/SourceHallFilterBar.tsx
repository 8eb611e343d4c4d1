/*
 * Renders a bar whose chips, count and open state come from its owner, and reports taps through
 * callbacks. As `chips` leaves out types of goods and `count` includes them, there are three
 * looks: chips, '已筛选货源' or '全部货源'. With one type of goods and nothing else, `chips` is [] and
 * `count` is 1, so the title says that the list is filtered and '清空' is still offered.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchBtn, Text, Touchable } from '@/common';
import { Picture } from '@/images';

type SourceHallFilterBarProps = {
  isOpen: boolean;
  /** Names of the applied filter values, except types of goods. */
  chips: string[];
  /** The number of applied filters, including types of goods. */
  count: number;
  /**
   * Gets no argument, so the owner of `isOpen` has to work out the new state.
   */
  toggle: () => void;
  /**
   * Gets the name on the chip, not its position. The index in the chip's key only keeps React keys
   * distinct if two chips have the same name.
   */
  deleteTag: (name: string) => void;
  reset: () => void;
};

/** The bar that opens the hall's filter and shows the applied values. Tapping a value removes it. */
export const SourceHallFilterBar = ({ isOpen, chips, count, toggle, deleteTag, reset }: SourceHallFilterBarProps) => (
  <View style={styles.bar}>
    {chips.length ? (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {chips.map((name, index) => (
          <Touchable
            key={`${name}-${index}`}
            accessibilityRole="button"
            accessibilityLabel={`取消${name}`}
            hitSlop={6}
            onPress={() => deleteTag(name)}
            style={styles.chip}
          >
            <Text style={styles.chipText}>{name}</Text>
            <Picture name="iconClose" size={px2dp(22)} color={Colors.primary4} />
          </Touchable>
        ))}
      </ScrollView>
    ) : (
      <Text style={styles.title}>{count ? '已筛选货源' : '全部货源'}</Text>
    )}
    {count ? (
      <Touchable accessibilityRole="button" hitSlop={8} onPress={reset}>
        <Text style={styles.clearText}>清空</Text>
      </Touchable>
    ) : null}
    <SearchBtn onSearch={toggle} visible={isOpen} filterNumber={count} isBtnIcon />
  </View>
);

/**
 * The title takes up the free width, which keeps '清空' and the search button at the right edge.
 */
const styles = StyleSheet.create({
  bar: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    paddingHorizontal: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  title: { flex: 1, fontSize: px2dp(28), color: Colors.text4 },
  chips: { alignItems: 'center', gap: px2dp(12) },
  chip: {
    height: px2dp(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(18),
    borderRadius: px2dp(26),
    backgroundColor: Colors.primary1,
  },
  chipText: { fontSize: px2dp(26), color: Colors.primary4 },
  clearText: { fontSize: px2dp(26), color: Colors.text3 },
});
