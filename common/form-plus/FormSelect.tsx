import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useLatest } from '@/app/host';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';
import { RowValue } from '../rows/Row';

type FormSelectProps = {
  value?: string;
  placeholder?: string;
  disabled?: boolean;
  onClick?: () => unknown;
  /** Reports the value to the form. Set by `Form.Item`. */
  onChangeRule: (value: string) => void;
};

/**
 * For a `Form.Item` that opens a picker: shows the selected value and reports it to the form. Outside a `Form.Item`,
 * pages use the `FormSelect` in common/forms.
 */
export function FormSelect({
  value = '',
  placeholder = '请选择',
  disabled = false,
  onClick,
  onChangeRule,
}: FormSelectProps) {
  const onChangeRuleRef = useLatest(onChangeRule);
  useEffect(() => onChangeRuleRef.current(value), [value, onChangeRuleRef]);

  return (
    <Touchable accessibilityRole="button" disabled={disabled} dismissesKeyboard onPress={onClick} style={styles.row}>
      <RowValue value={value} placeholder={placeholder} style={styles.text} />
      <Picture name="icon_right" size={14} style={styles.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 50, flexDirection: 'row', alignItems: 'center', backgroundColor: '#fff' },
  text: { flex: 1, fontSize: 14, color: '#343332', textAlign: 'left' },
  icon: { marginLeft: 6 },
});
