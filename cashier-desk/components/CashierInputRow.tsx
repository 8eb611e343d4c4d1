/*
 * Puts a fixed-width label, a text input and an optional element at the right into one row. The
 * text belongs to the parent, which gets each edit through `onChange` and passes it back as
 * `value`.
 */
import type { ReactNode } from 'react';
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';

type CashierInputRowProps = {
  title: string;
  /**
   * A missing value reaches the input as an empty string.
   */
  value?: string;
  placeholder?: string;
  /** Whether the row is read-only. */
  disabled?: boolean;
  /**
   * This, `placeholder` and `maxLength` go to the input unchanged through the rest props.
   */
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  onChange?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  right?: ReactNode;
};

/** One row of a form, with its label. */
export const CashierInputRow = ({
  title,
  value = '',
  disabled,
  onChange,
  style,
  right,
  ...input
}: CashierInputRowProps) => (
  <View style={[styles.row, style]}>
    <Text style={styles.title}>{title}</Text>
    <TextInput
      {...input}
      aria-label={title}
      value={value}
      editable={!disabled}
      onChangeText={onChange}
      style={styles.input}
    />
    {right}
  </View>
);

/**
 * `flex: 1` with `minWidth: 0` lets the input shrink to make room for `right`.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#E5E5E5',
  },
  title: { width: px2dp(200), fontSize: px2dp(30), color: '#444' },
  input: { flex: 1, minWidth: 0, height: px2dp(80), fontSize: px2dp(30), color: '#111' },
});
