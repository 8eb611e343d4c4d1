/*
 * Lays out a title on the left and a right-aligned value, with an optional line below. Either side
 * can be plain text or the output of a render function.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';

type CashierInfoCellProps = {
  title?: string;
  label?: string;
  /** How the title and the value share the width. */
  titleSpan?: number;
  /**
   * The spans are flex weights. With `titleSpan` 1 and `labelSpan` 3, the value gets three
   * quarters of the row; by default each side gets half.
   */
  labelSpan?: number;
  bottomLine?: boolean;
  /**
   * Limits only the plain `label`, not what `renderValue` returns.
   */
  numberOfLines?: number;
  /**
   * Takes the place of `title`, which is then ignored together with `titleStyle`.
   */
  rendTitle?: () => ReactNode; // sic
  renderValue?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

/** A title and its value in one row. */
export const CashierInfoCell = ({ titleSpan = 1, labelSpan = 1, bottomLine, ...cell }: CashierInfoCellProps) => (
  <View style={[styles.row, bottomLine && styles.withBottomLine, cell.style]}>
    <View style={{ flex: titleSpan }}>
      {cell.rendTitle ? cell.rendTitle() : <Text style={[styles.title, cell.titleStyle]}>{cell.title}</Text>}
    </View>
    <View style={{ flex: labelSpan }}>
      {cell.renderValue ? (
        cell.renderValue()
      ) : (
        <Text numberOfLines={cell.numberOfLines} style={[styles.label, cell.labelStyle]}>
          {cell.label}
        </Text>
      )}
    </View>
  </View>
);

/**
 * `minHeight` rather than a fixed height lets a long value wrap and stretch the row.
 */
const styles = StyleSheet.create({
  row: { minHeight: px2dp(92), flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(20) },
  withBottomLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#E5E5E5' },
  title: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#888' },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: '#222', textAlign: 'right' },
});
