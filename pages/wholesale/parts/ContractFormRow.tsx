/*
 * Renders a controlled text field: the text comes from value and each edit goes to onChange, so
 * the caller must store the text and pass it back.
 */
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';

export type ContractFormRowProps = {
  /**
   * Also the field's accessibility label, by which tests find it. Entries with the same fields
   * therefore share labels.
   */
  title: string;
  /**
   * Only draws the star. Whoever submits the form has to check for missing text.
   */
  required?: boolean;
  value: string;
  onChange: (text: string) => unknown;
  keyboardType?: KeyboardTypeOptions;
  /** Shown after the text. */
  unit?: string;
};

/** A text field with its title above it, which leaves room for the long text in contracts. */
export const ContractFormRow = ({ title, required, value, onChange, keyboardType, unit }: ContractFormRowProps) => (
  <View style={styles.row}>
    <Text style={styles.text}>
      {title}
      {required ? <Text style={styles.star}> *</Text> : null}
    </Text>
    <View style={styles.inputRow}>
      <TextInput
        accessibilityLabel={title}
        placeholder="请输入"
        keyboardType={keyboardType}
        value={value}
        onChangeText={onChange}
        style={styles.input}
      />
      {unit ? <Text style={styles.text}>{unit}</Text> : null}
    </View>
  </View>
);

/**
 * minWidth: 0 lets the input shrink, so a unit still fits beside it.
 */
const styles = StyleSheet.create({
  row: {
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  star: { color: Colors.danger4 },
  inputRow: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0, height: px2dp(84), fontSize: px2dp(32), color: Colors.text6 },
});
