import { useState } from 'react';
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { BoxInput, Text } from '@/common';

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
      <BoxInput
        label={label}
        unit={unit}
        value={text}
        onChangeText={(newText) => onChange(clean(newText))}
        onFocus={() => setFocused(true)}
        onBlur={handleBlur}
        keyboardType={keyboardType}
        placeholder={props.placeholder}
        maxLength={props.maxLength}
        accessibilityLabel={accessibilityLabel}
        style={[styles.box, isFocused && styles.focused]}
      />
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: px2dp(4), borderColor: Colors.fill4 },
  focused: { borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  hint: { marginTop: px2dp(8), fontSize: px2dp(22), color: Colors.text3, textAlign: 'center' },
});
