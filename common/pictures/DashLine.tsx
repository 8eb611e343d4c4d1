/*
 * Draws a separator as a run of small views, the same number in both directions. Horizontal dashes
 * share the row's width, while vertical dots have a fixed size, so their number sets the length.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp, screenWidth, splitLineColorLightGray } from '@/app/theme';

type DashLineProps = {
  style?: StyleProp<ViewStyle>;
  styleItem?: StyleProp<ViewStyle>;
  /** Draws a vertical line instead of a horizontal one. */
  columnFlag?: boolean;
};

/**
 * Counted once, when the module loads: a width of 392 gives 40 dashes.
 */
const dashes = Array.from({ length: Math.ceil(screenWidth / 10) }, (_, index) => index);

/** A dashed separator. */
export const DashLine = ({ style, styleItem, columnFlag = false }: DashLineProps) => (
  <View style={[columnFlag ? styles.column : styles.row, style]}>
    {dashes.map((index) => (
      <View key={index} style={[columnFlag ? styles.dot : styles.dash, styleItem]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dash: {
    flex: 1,
    height: px2dp(1),
    minWidth: px2dp(2),
    marginRight: px2dp(2),
    backgroundColor: splitLineColorLightGray,
  },
  column: { width: px2dp(32), alignItems: 'center' },
  dot: { width: px2dp(2), height: px2dp(2), marginBottom: px2dp(1), backgroundColor: '#999896' },
});
