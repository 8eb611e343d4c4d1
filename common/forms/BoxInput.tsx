import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { TextInput } from '../base/TextInput';

type BoxInputProps = Omit<TextInputProps, 'style'> & {
  /** Shown in the box, before the text, which is then aligned to the right. */
  label?: ReactNode;
  /** Shown in the box, after the text. */
  unit?: string;
  /** An element at the right end of the box, such as a button. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  inputStyle?: TextInputProps['style'];
};

/** A text field in a grey box, for dialogs and for numbers. */
export const BoxInput = ({ label, unit, right, style, inputStyle, ...inputProps }: BoxInputProps) => (
  // If possible, the padding belongs to the text field, so that a tap near the edge of the box also focuses it.
  <View style={[styles.box, label ? styles.paddedStart : null, unit || right ? styles.paddedEnd : null, style]}>
    {label ? <Text style={styles.label}>{label}</Text> : null}
    <TextInput
      placeholderTextColor={Colors.text3}
      {...inputProps}
      style={[
        styles.input,
        label ? styles.alignedRight : styles.paddedStart,
        unit || right ? null : styles.paddedEnd,
        inputStyle,
      ]}
    />
    {unit ? <Text style={styles.unit}>{unit}</Text> : null}
    {right}
  </View>
);

const styles = StyleSheet.create({
  box: {
    height: px2dp(92),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  label: { fontSize: px2dp(28), color: Colors.text5 },
  input: { flex: 1, height: '100%', fontSize: px2dp(32), color: Colors.text6 },
  alignedRight: { textAlign: 'right' },
  paddedStart: { paddingLeft: px2dp(20) },
  paddedEnd: { paddingRight: px2dp(20) },
  unit: { fontSize: px2dp(26), color: Colors.text4 },
});
