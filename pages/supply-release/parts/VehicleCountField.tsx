/*
 * Renders a number input that its parent controls: the text comes in as `value`, and each edit
 * goes back through `onChange` with everything but digits removed. The red border and the message
 * below it are derived from the props on each render.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '@/app/theme';
import { BoxInput, Text } from '@/common';
import { SelectFieldRow } from '@/common/forms/SelectField';

type VehicleCountFieldProps = {
  accessibilityLabel: string;
  value: string;
  onChange: (count: string) => unknown;
  /** Whether to show a message if the number is missing. */
  showsError?: boolean;
};

/** The field for the number of vehicles that a carrier may provide. */
export function VehicleCountField({ accessibilityLabel, value, onChange, showsError }: VehicleCountFieldProps) {
  // Empty text and "0" both convert to 0 and count as missing. Nothing is marked until the parent
  // sets `showsError`.
  const isMissing = Boolean(showsError) && !Number(value);
  return (
    <>
      <BoxInput
        label={
          <>
            <Text style={styles.star}>*</Text>具体车数
          </>
        }
        unit="辆"
        accessibilityLabel={accessibilityLabel}
        value={value}
        onChangeText={(text) => onChange(text.replace(/\D/g, ''))}
        keyboardType="number-pad"
        placeholder="输入车数"
        style={isMissing && styles.missing}
      />
      {isMissing ? <SelectFieldRow errText="请输入车辆数" /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  star: { color: Colors.danger4 },
  missing: { borderWidth: 1, borderColor: Colors.danger4 },
});
