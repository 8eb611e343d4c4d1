/*
 * Draws tabs in a horizontal ScrollView, with a line under the selected one. Layouts and taps go
 * to useSlidingTabs, which stores the selection and animates the line's offset. When the selected
 * tab or its measured layout changes, an effect here also scrolls the row, but only if it is
 * scrollable. A parent can change the selection through the ref, which takes the same path except
 * that no handler runs.
 */
import { type Ref, useEffect, useRef } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { useHandle } from '@/app/host';
import { Colors, mainBgColorWhite, px2dp, screenWidth } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { defaultTabs, type SlidingTabsProps, type TabItem, useSlidingTabs } from './useSlidingTabs';

export type QVTabsHandle = {
  /** Selects a tab without calling a handler. */
  scrollTo(index: number): void;
};

type QVTabsProps<Item extends TabItem> = SlidingTabsProps<Item> & {
  ref?: Ref<QVTabsHandle>;
  /** Whether each tab is as wide as its text, in a row that scrolls. Otherwise, the tabs share the width. */
  scrollable?: boolean;
  lineColor?: string;
  /** Width and height of the line in design pixels. */
  lineWidth?: number;
  lineHeight?: number;
  activeStyle?: StyleProp<TextStyle>;
  inactiveStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
};

/**
 * Tabs with a line that slides to the selected one. A scrollable row moves the selected tab to the middle of the
 * window, if possible.
 */
export function QVTabs<Item extends TabItem = TabItem>({ scrollable = false, ...props }: QVTabsProps<Item>) {
  // An omitted list gives one default tab, whereas an empty list gives neither tabs nor a line.
  const { list = defaultTabs as readonly Item[], lineColor = Colors.primary4, lineWidth = 40, lineHeight = 6 } = props;
  const scrollViewRef = useRef<ScrollView>(null);
  // Centres the line under its tab. If 40 design pixels are 20 points, a tab at x = 100 with a
  // width of 80 puts the line at 100 + (80 - 20) / 2 = 130.
  const { selectedIndex, select, offset, selectedLayout, createLayoutHandler, pressTab } = useSlidingTabs(
    props,
    ({ x, width }) => x + (width - px2dp(lineWidth)) / 2,
  );
  // This sets the index directly, without the check for disabled tabs in `pressTab`. For an index
  // without a tab, no tab is highlighted and the line stays where it is.
  useHandle(props.ref, { scrollTo: select });

  // In a window 375 wide, a tab at x = 300 with a width of 75 gives 300 - 150 = 150. The first tab
  // gives a negative number, which the effect raises to 0. The value is undefined until the
  // selected tab has been measured.
  const centeredScrollX = selectedLayout && selectedLayout.x - (screenWidth - selectedLayout.width) / 2;
  useEffect(() => {
    // Compared with undefined because 0 is a valid position: it scrolls back to the start.
    if (scrollable && centeredScrollX !== undefined)
      scrollViewRef.current?.scrollTo({ x: Math.max(0, centeredScrollX), animated: true });
  }, [scrollable, centeredScrollX]);

  // Tabs of equal width use the same ScrollView with scrolling turned off. Their content needs the
  // full width, because otherwise `flex: 1` would have no fixed width to divide.
  return (
    <ScrollView
      ref={scrollViewRef}
      horizontal
      scrollEnabled={scrollable}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      accessibilityRole="tablist"
      style={[styles.bar, props.style]}
      contentContainerStyle={[styles.row, !scrollable && styles.fullWidth]}
    >
      {list.map((item, index) => (
        <Touchable
          key={index}
          accessibilityRole="tab"
          aria-selected={index === selectedIndex}
          aria-disabled={item.disabled}
          activeOpacity={1}
          onLayout={createLayoutHandler(index)}
          onPress={() => pressTab(item, index)}
          style={[styles.tab, !scrollable && styles.equalWidth, props.itemStyle]}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.text,
              props.inactiveStyle,
              index === selectedIndex && [styles.active, props.activeStyle],
              item.disabled && styles.disabled,
            ]}
          >
            {item.name}
          </Text>
        </Touchable>
      ))}
      {list.length > 0 ? (
        <Animated.View
          style={{
            position: 'absolute',
            bottom: 0,
            left: 0,
            width: px2dp(lineWidth),
            height: px2dp(lineHeight),
            borderRadius: px2dp(lineHeight) / 2,
            backgroundColor: lineColor,
            transform: [{ translateX: offset }],
          }}
        />
      ) : null}
    </ScrollView>
  );
}

/**
 * A ScrollView grows and shrinks by default. `bar` turns both off, so that the row keeps the
 * height of its tabs in a column.
 */
const styles = StyleSheet.create({
  bar: { width: '100%', flexGrow: 0, flexShrink: 0, backgroundColor: mainBgColorWhite },
  row: { flexDirection: 'row' },
  fullWidth: { width: '100%' },
  equalWidth: { flex: 1, paddingHorizontal: 4 },
  tab: { paddingHorizontal: px2dp(30), alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: px2dp(28), lineHeight: px2dp(80), color: '#666666' },
  active: { color: Colors.primary4 },
  disabled: { color: '#c8c9cc' },
});
