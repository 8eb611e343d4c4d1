/*
 * Provides one text field for several kinds of input, where a table keyed by the field's name
 * supplies length limit, keyboard and extra buttons. Typing and clearing take the same path: the
 * local copy is updated, then the parent is told. The parent can control the text through value,
 * or leave it to the field and only listen.
 */
import { useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInput as NativeTextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Colors, isAndroid } from '@/app/theme';
import { TextInput, Touchable } from '@/common';
import { smsCodeLength } from '@/common/buttons/smsCode';
import { iconAssets, Picture, type PictureSource } from '@/images';

type LoginInputProps<Name extends string> = {
  name: Name;
  placeholder?: string;
  placeholderTextColor?: string;
  leftIcon?: PictureSource;
  /**
   * If given, this is the text shown, and the parent must update it in onChange, or typing has no
   * visible effect.
   */
  value?: string;
  /**
   * Read only on the first render; later changes do not reach the field.
   */
  defaultValue?: string;
  editable?: boolean;
  onChange?: (name: Name, text: string) => void;
  /**
   * Called in addition to onChange, after it has reported the empty text.
   */
  onClear?: () => void;
  /** Called when the user submits with the keyboard. It should do the same as the button below the field. */
  onSubmit?: () => unknown;
  /**
   * Used only if the field's type sets no limit of its own: a mobile field stays at 11 even if 20
   * is passed, while confirmPassword takes the value given here.
   */
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  multiline?: boolean;
  basicStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

type FieldType = { maxLength?: number; isNumeric?: boolean; isClearable?: boolean; isPassword?: boolean };
/**
 * A name that is missing here gives a plain field, which follows the caller's maxLength and
 * keyboardType.
 */
const fieldTypes: Record<string, FieldType> = {
  mobile: { maxLength: 11, isNumeric: true, isClearable: true },
  code: { maxLength: smsCodeLength, isNumeric: true },
  password: { maxLength: 32, isPassword: true },
  confirmPassword: { isPassword: true },
  oldPassword: { isPassword: true },
};
const digitKeyboard = isAndroid ? 'numeric' : 'number-pad';

/**
 * An underlined text field for the login and password pages. `name` determines what the user can type, and which
 * buttons the field has.
 */
export function LoginInput<Name extends string>({
  name,
  leftIcon,
  onChange,
  onClear,
  ...props
}: LoginInputProps<Name>) {
  const { maxLength = props.maxLength, isNumeric, isClearable, isPassword } = fieldTypes[name] ?? {};
  const inputRef = useRef<NativeTextInput>(null);
  // Updated even when the parent controls the text, but then it is not shown.
  const [typedText, setTypedText] = useState(props.value ?? props.defaultValue ?? '');
  const [isPasswordHidden, setIsPasswordHidden] = useState(true);
  const text = props.value ?? typedText;

  // The parent gets the name with the text, so one handler can serve several fields.
  function handleChange(newText: string) {
    setTypedText(newText);
    onChange?.(name, newText);
    // A full numeric field gives up focus, which closes the keyboard: the 11th digit of a mobile
    // number does this, the 10th does not.
    if (isNumeric && newText.length === maxLength) inputRef.current?.blur();
  }
  // Goes through handleChange so that the local copy and the parent both become empty before
  // onClear runs.
  function clear() {
    handleChange('');
    onClear?.();
  }

  return (
    <View style={[styles.row, props.basicStyle]}>
      {leftIcon ? <Picture source={leftIcon} width={20} height={20} style={styles.icon} /> : null}
      <TextInput
        ref={inputRef}
        accessibilityLabel={props.placeholder}
        placeholder={props.placeholder}
        placeholderTextColor={props.placeholderTextColor ?? '#CDCCC9'}
        value={text}
        editable={props.editable ?? true}
        onChangeText={handleChange}
        onSubmitEditing={props.onSubmit}
        maxLength={maxLength}
        keyboardType={isNumeric ? digitKeyboard : props.keyboardType}
        multiline={props.multiline}
        secureTextEntry={isPassword && isPasswordHidden}
        autoCapitalize="none"
        style={[styles.field, props.inputStyle]}
      />
      {isClearable && text && props.editable !== false ? (
        <Touchable accessibilityLabel="清空" onPress={clear} style={styles.button}>
          <Picture source={iconAssets.iconClearGray} width={18} height={18} />
        </Touchable>
      ) : null}
      {isPassword ? (
        <Touchable
          accessibilityLabel={isPasswordHidden ? '显示密码' : '隐藏密码'}
          onPress={() => setIsPasswordHidden(!isPasswordHidden)}
          style={styles.button}
        >
          <Picture source={isPasswordHidden ? iconAssets.hidePwd : iconAssets.displayPwd} width={20} height={20} />
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#DDE1E8',
  },
  icon: { marginRight: 12 },
  field: { flex: 1, height: '100%', fontSize: 16, color: Colors.text6, minWidth: 0 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -12 },
});
