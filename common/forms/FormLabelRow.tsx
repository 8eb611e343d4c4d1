/*
 * Places a label beside content that is either text or a ready-made element. Strings are wrapped
 * in `Text`, because React Native can't render a bare string inside a `View`. `textStyle`
 * therefore affects only strings, and an element brings its own style.
 */
import type { ReactNode } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { screenWidth } from '@/app/theme';

import { Text } from '../base/Text';

type FormLabelRowProps = {
  labelName: string;
  placeholder?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A form row with a label on the left, and longer text or an element on the right. */
export const FormLabelRow = ({ labelName, placeholder, textStyle, style }: FormLabelRowProps) => (
  <View style={[styles.row, style]}>
    <Text style={styles.label}>{labelName}</Text>
    <View style={styles.right}>
      {typeof placeholder === 'string' ? <Text style={[styles.text, textStyle]}>{placeholder}</Text> : placeholder}
    </View>
  </View>
);

/**
 * The text wraps at 60% of the screen width, for example at 225 on a screen 375 wide. The label
 * stays level with the first line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: 14,
    paddingVertical: 16,
    backgroundColor: '#fff',
    borderBottomWidth: 1 / PixelRatio.get(),
    borderBottomColor: '#F0EFEF',
  },
  label: { fontSize: 14, color: '#343332' },
  right: { flex: 1, marginLeft: 20, alignItems: 'flex-end' },
  text: { maxWidth: screenWidth * 0.6, fontSize: 14, color: '#999999', textAlign: 'right' },
});
