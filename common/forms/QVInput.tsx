import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { TextInput } from '../base/TextInput';
import { Touchable } from '../base/Touchable';

type IconName = Extract<PictureName, `${'qvor' | 'base'}-icon-${string}`> | '';

type QVInputProps = Omit<TextInputProps, 'style'> & {
  /** "password" hides the text and adds a button to show it. */
  type?: string;
  /** "surround", "bottom" or "none" */
  border?: string;
  clearable?: boolean;
  prefix?: ReactNode;
  suffix?: ReactNode;
  prefixIcon?: IconName;
  suffixIcon?: IconName;
  /** In design pixels. */
  prefixIconSize?: number;
  suffixIconSize?: number;
  prefixIconColor?: string;
  suffixIconColor?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Reports the text to the form row. Called before `onChangeText`. */
  onChangeRule?: (text: string) => void;
};

const borders: Record<string, ViewStyle | undefined> = {
  surround: { borderWidth: 1 },
  bottom: { borderBottomWidth: 1, borderRadius: 0 },
};

/**
 * A text field with room for icons, a button that clears the field, and a button that shows a password. It stores the
 * typed text itself.
 */
export function QVInput({ value, defaultValue, type = 'text', border = 'surround', ...props }: QVInputProps) {
  const { clearable, prefix, suffix, prefixIcon, suffixIcon, style, inputStyle, onChangeRule, ...others } = props;
  const { prefixIconSize = 28, suffixIconSize = 28, prefixIconColor = '#606266', ...more } = others;
  const { suffixIconColor = '#606266', secureTextEntry, onChangeText, ...field } = more;
  const [text, setText] = useState(value ?? defaultValue ?? '');
  const [isPassword] = useState(type === 'password');
  const [isHidden, setIsHidden] = useState(secureTextEntry || isPassword);

  function change(typed: string) {
    setText(typed);
    onChangeRule?.(typed);
    onChangeText?.(typed);
  }

  return (
    <View style={[styles.box, borders[border], style]}>
      {prefix}
      {prefixIcon ? (
        <Picture name={prefixIcon} size={px2dp(prefixIconSize)} color={prefixIconColor} style={styles.before} />
      ) : null}
      <TextInput
        placeholder="请输入"
        placeholderTextColor="#C0C4CC"
        {...field}
        clearButtonMode="never"
        secureTextEntry={isHidden}
        value={text}
        onChangeText={change}
        style={[styles.field, inputStyle]}
      />
      {isPassword ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={isHidden ? '显示密码' : '隐藏密码'}
          onPress={() => setIsHidden(!isHidden)}
          style={styles.key}
        >
          <Picture
            name={isHidden ? 'base-icon-eye-off' : 'base-icon-eye'}
            size={px2dp(suffixIconSize)}
            color={suffixIconColor}
          />
        </Touchable>
      ) : null}
      {suffixIcon ? (
        <Picture name={suffixIcon} size={px2dp(suffixIconSize)} color={suffixIconColor} style={styles.after} />
      ) : null}
      {clearable && text ? (
        <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={() => change('')} style={styles.key}>
          <Picture name="base-icon-x-fill" size={18} color="#C0C4CC" />
        </Touchable>
      ) : null}
      {suffix}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    paddingVertical: 6,
    borderRadius: 4,
    borderColor: '#E6E6E6',
  },
  before: { marginRight: 4 },
  after: { marginLeft: 4 },
  field: { flex: 1, minWidth: 0, height: '100%', minHeight: 24, padding: 0, fontSize: 16 },
  // Larger than the icon, so that it is easy to tap. The negative margin keeps it from making the box taller.
  key: { minWidth: 36, height: 44, marginVertical: -10, alignItems: 'center', justifyContent: 'center' },
});
