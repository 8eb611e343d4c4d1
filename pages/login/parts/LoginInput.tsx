import { useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInput as Field,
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
  value?: string;
  defaultValue?: string;
  editable?: boolean;
  onChange?: (name: Name, text: string) => void;
  onClear?: () => void;
  /** Called when the user submits with the keyboard. It should do the same as the button below the field. */
  onSubmit?: () => unknown;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  multiline?: boolean;
  basicStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

type Kind = { longest?: number; numeric?: boolean; clear?: boolean; secret?: boolean };
const kinds: Record<string, Kind> = {
  mobile: { longest: 11, numeric: true, clear: true },
  code: { longest: smsCodeLength, numeric: true },
  password: { longest: 32, secret: true },
  confirmPassword: { secret: true },
  oldPassword: { secret: true },
};
const digits = isAndroid ? 'numeric' : 'number-pad';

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
  const { longest = props.maxLength, numeric, clear, secret } = kinds[name] ?? {};
  const field = useRef<Field>(null);
  const [typed, setTyped] = useState(props.value ?? props.defaultValue ?? '');
  const [hidden, setHidden] = useState(true);
  const text = props.value ?? typed;

  function change(next: string) {
    setTyped(next);
    onChange?.(name, next);
    if (numeric && next.length === longest) field.current?.blur();
  }
  function empty() {
    change('');
    onClear?.();
  }

  return (
    <View style={[styles.row, props.basicStyle]}>
      {leftIcon ? <Picture source={leftIcon} width={20} height={20} style={styles.icon} /> : null}
      <TextInput
        ref={field}
        accessibilityLabel={props.placeholder}
        placeholder={props.placeholder}
        placeholderTextColor={props.placeholderTextColor ?? '#CDCCC9'}
        value={text}
        editable={props.editable ?? true}
        onChangeText={change}
        onSubmitEditing={props.onSubmit}
        maxLength={longest}
        keyboardType={numeric ? digits : props.keyboardType}
        multiline={props.multiline}
        secureTextEntry={secret && hidden}
        autoCapitalize="none"
        style={[styles.field, props.inputStyle]}
      />
      {clear && text && props.editable !== false ? (
        <Touchable accessibilityLabel="清空" onPress={empty} style={styles.button}>
          <Picture source={iconAssets.iconClearGray} width={18} height={18} />
        </Touchable>
      ) : null}
      {secret ? (
        <Touchable
          accessibilityLabel={hidden ? '显示密码' : '隐藏密码'}
          onPress={() => setHidden(!hidden)}
          style={styles.button}
        >
          <Picture source={hidden ? iconAssets.hidePwd : iconAssets.displayPwd} width={20} height={20} />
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
