import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { danger3, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { FormSelect, type FormSelectProps } from './FormSelect';

type SelectFieldRowProps = { errText?: string; click?: () => unknown; style?: StyleProp<ViewStyle> };

/** A red message about a field that is not filled in. The caller places the message over the field. */
export function SelectFieldRow({ errText, click, style }: SelectFieldRowProps) {
  return (
    <Touchable accessibilityRole="alert" dismissesKeyboard onPress={() => click?.()} style={[styles.tip, style]}>
      <Picture name="iconWarningRed" size={px2dp(28)} style={styles.icon} />
      <Text style={styles.text}>{errText}</Text>
    </Touchable>
  );
}

type SelectFieldProps = Omit<FormSelectProps, 'selected'> & {
  /** Whether the value was missing when the form was validated. */
  isErr?: boolean;
  errText?: string;
  selected: NonNullable<FormSelectProps['selected']>;
};

/** A form row that opens a picker, and shows a message if a required selection is missing. */
export const SelectField = ({ isErr = false, errText, placeholder = '请选择', ...rowProps }: SelectFieldProps) => (
  <View>
    <FormSelect {...rowProps} placeholder={isErr ? '' : placeholder} />
    {isErr && !rowProps.selected.value ? (
      <SelectFieldRow errText={errText} click={rowProps.onPress} style={styles.overlay} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: px2dp(8) },
  text: { fontSize: px2dp(30), color: danger3 },
  overlay: { position: 'absolute', top: 0, bottom: 0, right: px2dp(80) },
});
