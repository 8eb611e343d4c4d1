import type { ReactNode } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';

import { Text } from '../base/Text';

export type RowProps = {
  label?: ReactNode;
  /** Style that sets the width of the label. */
  labelWidth?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /** Shows a red asterisk before the label. */
  required?: boolean;
  starColor?: string;
  /** The value. It fills the space between the label and the element on the right. */
  children?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** One row of a form or a record: a label, the value, and an element on the right. */
export const Row = ({ label, required, starColor = '#ff1f4e', children, right, ...props }: RowProps) => (
  <View style={[styles.row, props.style]}>
    <Text style={[styles.label, props.labelWidth ?? styles.labelWidth, props.labelStyle]}>
      {required ? <Text style={{ color: starColor }}>*</Text> : null}
      {label}
    </Text>
    <View style={styles.content}>{children}</View>
    {right}
  </View>
);

type RowValueProps = { value?: ReactNode; placeholder?: ReactNode; style?: StyleProp<TextStyle> };

const isEmpty = (value: ReactNode) => value === undefined || value === null || value === '';

/** The selected value of a row, or the placeholder in light grey. */
export const RowValue = ({ value, placeholder, style }: RowValueProps) => (
  <Text numberOfLines={2} style={[styles.value, style, isEmpty(value) && styles.placeholder]}>
    {isEmpty(value) ? placeholder : value}
  </Text>
);

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#fff',
    borderBottomWidth: 1 / PixelRatio.get(),
    borderBottomColor: '#ebebeb',
  },
  labelWidth: { width: px2dp(160) },
  label: { fontSize: px2dp(30), lineHeight: px2dp(42), color: '#333' },
  content: { flex: 1, overflow: 'hidden' },
  value: { fontSize: px2dp(30), lineHeight: px2dp(42), color: '#343332', textAlign: 'right' },
  placeholder: { color: '#CDCBC8' },
});
