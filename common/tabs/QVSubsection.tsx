/*
 * Draws a row of equal segments with an indicator that slides behind the text of the selected one.
 * The selection lives in useSlidingTabs: segments report their measured layout and their taps to
 * it, and it returns the selected index, the animated offset and the selected segment's layout.
 * The mode changes only the look, not how selecting works.
 */
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { defaultTabs, type SlidingTabsProps, type TabItem, useSlidingTabs } from './useSlidingTabs';

type QVSubsectionProps<Item extends TabItem> = SlidingTabsProps<Item> & {
  /** "button" shows a white button on a grey track. Any other value shows a frame with one filled segment. */
  mode?: string;
  buttonColor?: string;
  subsectionColor?: string;
  /** In points. */
  buttonHeight?: number;
  activeStyle?: StyleProp<TextStyle>;
  inactiveStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
};

/** A choice between a few segments of equal width, such as "日" and "月". */
export function QVSubsection<Item extends TabItem = TabItem>({ mode = 'button', ...props }: QVSubsectionProps<Item>) {
  // Without a list, the handlers receive the single default tab, which has only a name. An empty
  // list stays empty and draws no indicator.
  const { list = defaultTabs as readonly Item[], buttonColor = '#fff', subsectionColor = Colors.primary4 } = props;
  // The indicator is as wide as the selected segment and starts at `left: 0`, so the segment's own
  // x is the offset it needs.
  const { selectedIndex, offset, selectedLayout, createLayoutHandler, pressTab } = useSlidingTabs(props, ({ x }) => x);
  const isButton = mode === 'button';
  // Flattened because the line height, which the caller's style may replace, is read from it
  // below.
  const inactiveStyle = StyleSheet.flatten([styles.text, props.inactiveStyle]);
  // The text's line height determines the height of the row. If it is missing or 0, the default of
  // 80 design pixels applies.
  const rowHeight = Number(inactiveStyle.lineHeight) || px2dp(80);
  // With the default heights of 80 and 70 design pixels, the button is centred with a gap of 5
  // above and below. In a frame, the indicator fills the row.
  const indicatorHeight = isButton ? (props.buttonHeight ?? px2dp(70)) : rowHeight;

  // The indicator comes before the segments so that their text is painted over it. Until the
  // selected segment has been measured, the indicator takes an equal share of the row, such as 50%
  // for two segments.
  return (
    <View
      accessibilityRole="tablist"
      style={[isButton ? styles.track : [styles.frame, { borderColor: subsectionColor }], props.style]}
    >
      <View style={styles.row}>
        {list.length > 0 ? (
          <Animated.View
            style={{
              position: 'absolute',
              top: (rowHeight - indicatorHeight) / 2,
              left: 0,
              width: selectedLayout?.width ?? `${100 / list.length}%`,
              height: indicatorHeight,
              borderRadius: isButton ? 8 : 0,
              backgroundColor: isButton ? buttonColor : subsectionColor,
              transform: [{ translateX: offset }],
            }}
          />
        ) : null}
        {list.map((item, index) => (
          <Touchable
            key={index}
            accessibilityRole="tab"
            aria-selected={index === selectedIndex}
            aria-disabled={item.disabled}
            activeOpacity={1}
            onLayout={createLayoutHandler(index)}
            onPress={() => pressTab(item, index)}
            style={[
              styles.segment,
              !isButton && index > 0 && { borderLeftWidth: 1, borderLeftColor: subsectionColor },
              props.itemStyle,
            ]}
          >
            <Text
              numberOfLines={1}
              style={[
                inactiveStyle,
                index === selectedIndex && [styles.active, props.activeStyle, !isButton && styles.selectedSegmentText],
                item.disabled && styles.disabled,
              ]}
            >
              {item.name}
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` in `frame` clips the square corners of the filled segment to the rounded
 * border.
 */
const styles = StyleSheet.create({
  track: { paddingHorizontal: 4, borderRadius: 8, backgroundColor: '#F5F5F5' },
  frame: { borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  segment: { flex: 1, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: px2dp(28), lineHeight: px2dp(80), color: '#444' },
  active: { fontWeight: 'bold', color: '#000' },
  selectedSegmentText: { color: '#fff' },
  disabled: { color: '#c8c9cc' },
});
