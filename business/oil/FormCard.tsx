/*
 * Provides the building blocks of a form: a titled card and a large amount field to put inside it.
 * Both are controlled by their parent and keep no state. The field passes its text on as typed, so
 * any cleaning or range check belongs in the parent's `onChange`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

/**
 * The star, title and note are nested in one `Text`, so a long heading wraps as a single
 * paragraph.
 */
type FormCardProps = { title: string; required?: boolean; note?: string; children: ReactNode };

/** A section of a form, with a title. */
export const FormCard = ({ title, required, note, children }: FormCardProps) => (
  <View style={styles.card}>
    <Text style={styles.title}>
      {required ? <Text style={styles.star}>* </Text> : null}
      {title}
      {note ? <Text style={styles.note}>{` ${note}`}</Text> : null}
    </Text>
    {children}
  </View>
);

type AmountFieldProps = {
  /**
   * Not drawn beside the field: it is what a screen reader announces, and it names the clear
   * button too.
   */
  label: string;
  value: string;
  /**
   * Also called with an empty string when the clear button is pressed.
   */
  onChange: (text: string) => unknown;
  placeholder?: string;
  /**
   * Counts characters, including the decimal point: the default of 8 admits "12345.67".
   */
  maxLength?: number;
  /** Whether to add a button that clears the field. If two fields share a line, there is no room for this button. */
  clearable?: boolean;
};

/** An input field for an amount, in large type. */
export const AmountField = ({ label, value, onChange, placeholder, maxLength = 8, clearable }: AmountFieldProps) => (
  <View style={styles.amount}>
    <TextInput
      accessibilityLabel={label}
      keyboardType="decimal-pad"
      maxLength={maxLength}
      placeholder={placeholder}
      value={value}
      onChangeText={onChange}
      style={styles.input}
    />
    {clearable && value ? <ClearButton label={`清除${label}`} onClear={() => onChange('')} /> : null}
    <Text style={styles.unit}>元</Text>
  </View>
);

/**
 * `minWidth: 0` lets the input shrink below its natural width, so that the unit stays visible when
 * two fields share a line.
 */
const styles = StyleSheet.create({
  card: { padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  star: { color: Colors.danger4 },
  note: { fontSize: px2dp(26), fontWeight: 'normal', color: Colors.text3 },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  input: { flex: 1, minWidth: 0, height: px2dp(110), fontSize: px2dp(52), fontWeight: 'bold', color: Colors.text6 },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(30), color: Colors.text5 },
});
