/*
 * Turns a list of tuples into lines with the label on the left and the value on the right. Each
 * row first gets its content, either the value or a placeholder, and the type of that content then
 * picks the wrapper: a plain View for elements, selectable text for strings and numbers. The style
 * props are applied after the built-in styles and thus override them.
 */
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
  /**
   * Applies to text values and placeholders only; a value passed as an element brings its own
   * style.
   */
  valueStyle?: StyleProp<TextStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * A plain falsy check would also replace 0, which is a real value and must be shown.
 */
const isMissing = (value: ReactNode) => value === undefined || value === null || value === '' || value === false;

/** Shows the fields of a record, one per row. */
export const LabelRows = ({ rows, placeholder = '-', ...styleProps }: LabelRowsProps) => (
  <View style={styleProps.style}>
    {rows.map((row, index) => {
      // A skipped row still counts in `index`, so the keys of the rows after it stay the same when
      // a conditional row comes or goes.
      if (!row) return null;
      // The row's own placeholder wins over the prop, which wins over "-". For example,
      // `['Weight', '', 'none']` shows "none", and `['Weight', '']` shows "-".
      const [label, value, rowPlaceholder = placeholder] = row;
      const content = isMissing(value) ? rowPlaceholder : value;
      // Null was replaced by a placeholder above, so the `typeof content === 'object'` test below
      // matches only renderable nodes such as elements and arrays. These must not be nested in the
      // value's Text.
      return (
        <View key={`${label}-${index}`} style={[styles.row, styleProps.rowStyle]}>
          <Text style={[styles.label, styleProps.labelStyle]}>{label}</Text>
          {typeof content === 'object' ? (
            <View style={styles.element}>{content}</View>
          ) : (
            <Text selectable style={[styles.value, styleProps.valueStyle]}>
              {content}
            </Text>
          )}
        </View>
      );
    })}
  </View>
);

/**
 * The label takes at most 60% of the width, and the value fills the rest, aligned to the right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: px2dp(16) },
  label: { maxWidth: '60%', marginRight: px2dp(32), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  value: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'right' },
  element: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
});
