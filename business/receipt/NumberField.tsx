import { useState } from 'react';
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { Text, TextInput } from '@/common';

import { toNonZeroText } from './weights';

type NumberFieldProps = {
  label?: string;
  /** The name for screen readers, if the field has no label. */
  accessibilityLabel?: string;
  value?: string | number | null;
  onChange: (text: string) => unknown;
  /** Cleans up the text each time the user types. */
  clean?: (text: string) => string;
  /** Set this for numbers that are not amounts, such as a container number. By default, leading zeros are removed. */
  keyboardType?: KeyboardTypeOptions;
  placeholder?: string;
  unit?: string;
  /** Shown below the field. */
  hint?: string;
  maxLength?: number;
  /** Whether zero is a valid number. Otherwise, a zero counts as an empty field. */
  allowsZero?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A field for a number that drivers read off a scale or the dashboard: in large type, with its unit. */
export function NumberField({
  label,
  accessibilityLabel = label,
  value,
  onChange,
  clean = cleanNumber,
  keyboardType = 'decimal-pad',
  unit,
  hint,
  ...props
}: NumberFieldProps) {
  const [isFocused, setFocused] = useState(false);
  const text = String(value ?? '');

  function handleBlur() {
    setFocused(false);
    if (!props.allowsZero && text && !toNonZeroText(text)) onChange('');
  }
  return (
    <View style={props.style}>
      <View style={[styles.box, isFocused && styles.focused]}>
        {label ? <Text style={styles.label}>{label}</Text> : null}
        <TextInput
          value={text}
          onChangeText={(newText) => onChange(clean(newText))}
          onFocus={() => setFocused(true)}
          onBlur={handleBlur}
          keyboardType={keyboardType}
          placeholder={props.placeholder}
          placeholderTextColor={Colors.text2}
          maxLength={props.maxLength}
          accessibilityLabel={accessibilityLabel}
          style={[styles.input, label ? styles.right : null]}
        />
        {unit ? <Text style={styles.unit}>{unit}</Text> : null}
      </View>
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: px2dp(92),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(12),
    borderWidth: px2dp(4),
    borderColor: Colors.fill3,
    backgroundColor: Colors.fill3,
  },
  focused: { borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  label: { fontSize: px2dp(28), color: Colors.text5 },
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: px2dp(32), color: Colors.text6 },
  right: { marginHorizontal: px2dp(12), textAlign: 'right' },
  unit: { fontSize: px2dp(26), color: Colors.text4 },
  hint: { marginTop: px2dp(8), fontSize: px2dp(22), color: Colors.text3, textAlign: 'center' },
});
