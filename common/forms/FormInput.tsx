import { type ReactNode, useState } from 'react';
import {
  type KeyboardTypeOptions,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { iconAssets, Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { TextInput } from '../base/TextInput';
import { Touchable } from '../base/Touchable';
import { Row } from '../rows/Row';

type FieldValue = string | number | null;

type FormInputProps = {
  label?: ReactNode;
  /** Style that sets the width of the label. */
  labelWidth?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  required?: boolean;
  value?: FieldValue;
  /** Shown if there is no value, until the user types something. */
  defaultValue?: FieldValue;
  placeholder?: string;
  onChange?: (text: string) => unknown;
  onBlur?: TextInputProps['onBlur'];
  /** Shows the value as plain text. A tap on it calls `onClick`. */
  disabled?: boolean;
  onClick?: () => unknown;
  /** 0 aligns the text to the right. Any other value aligns it to the left. */
  inputType?: number;
  /** With "number" and "tel", pasted text is truncated to `maxLength`. */
  type?: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  multiline?: boolean;
  numberOfLines?: number;
  autoFocus?: boolean;
  textStyles?: StyleProp<TextStyle>;
  /** Shown after the text. */
  unit?: string;
  iconVisible?: boolean;
  icon?: PictureSource;
  renderRight?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
};

const isEmpty = (value?: FieldValue) => value === undefined || value === null || value === '';

/**
 * Returns the text to show. If the page passes `value` and `onChange`, this is `value`. Otherwise, this is what the
 * user has typed, until the page passes a new `value` or `defaultValue`.
 */
function useFieldText({ value, defaultValue, onChange }: FormInputProps) {
  const isControlled = value !== undefined && value !== null && Boolean(onChange);
  const propValue = isEmpty(value) ? defaultValue : value;
  const [fieldState, setFieldState] = useState<{ propValue?: FieldValue; isControlled: boolean; typedText?: string }>({
    propValue,
    isControlled,
  });
  if (fieldState.isControlled !== isControlled || (!isControlled && fieldState.propValue !== propValue)) {
    // If the page removes a value that the user has typed, the field becomes empty.
    const isCleared = fieldState.isControlled && fieldState.typedText !== undefined;
    setFieldState({
      propValue,
      isControlled,
      typedText: isControlled ? fieldState.typedText : isCleared ? '' : undefined,
    });
  }

  const usesValue = isControlled && (value !== '' || fieldState.typedText !== undefined);
  const text = usesValue ? String(value) : (fieldState.typedText ?? String(propValue ?? ''));
  return { text, setTypedText: (typedText: string) => setFieldState({ propValue, isControlled, typedText }) };
}

/** A form row with a label and a text field. */
export function FormInput(props: FormInputProps) {
  const { label = '', placeholder = '请输入', disabled = false, inputType = 0, type, maxLength = 10000 } = props;
  const { text: displayedText, setTypedText } = useFieldText(props);

  function handleChange(typedText: string) {
    const text = type === 'number' || type === 'tel' ? typedText.slice(0, maxLength) : typedText;
    setTypedText(text);
    props.onChange?.(text);
  }

  const renderIcon = () => <Picture source={props.icon ?? iconAssets.icon_edit_gray} size={12} style={styles.icon} />;
  return (
    <Row
      label={label}
      labelWidth={props.labelWidth}
      labelStyle={props.labelStyle}
      required={props.required}
      right={
        <>
          {props.unit ? <Text style={styles.unit}>{props.unit}</Text> : null}
          {props.iconVisible ? (props.renderRight?.() ?? renderIcon()) : null}
        </>
      }
      style={[styles.row, props.boxStyle, props.style]}
    >
      {disabled ? (
        <Touchable onPress={() => props.onClick?.()}>
          <Text numberOfLines={1} style={[styles.plain, props.textStyles]}>
            {displayedText}
          </Text>
        </Touchable>
      ) : (
        <TextInput
          accessibilityLabel={typeof label === 'string' ? label : undefined}
          value={displayedText}
          onChangeText={handleChange}
          onBlur={props.onBlur}
          placeholder={placeholder}
          maxLength={maxLength}
          keyboardType={props.keyboardType}
          multiline={props.multiline}
          numberOfLines={props.numberOfLines}
          autoFocus={props.autoFocus}
          style={[styles.input, inputType !== 0 && styles.left, props.textStyles]}
        />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(104) },
  // As tall as the row, so that a tap next to the text also focuses the field.
  input: {
    width: '100%',
    minHeight: px2dp(100),
    fontSize: px2dp(30),
    color: '#333',
    textAlign: 'right',
    // Browsers place Latin letters lower than the Chinese characters next to them, unless a line height is set.
    ...(Platform.OS === 'web' && { lineHeight: px2dp(42) }),
  },
  left: { textAlign: 'left' },
  plain: { marginLeft: 3, fontSize: px2dp(30), lineHeight: 50, color: '#999', textAlign: 'right' },
  unit: { marginLeft: px2dp(12), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4 },
  icon: { marginLeft: 4 },
});
