/*
 * Wraps a text input with optional icons and buttons, and keeps the text and its visibility in
 * local state. Typing and the clear button both go through `handleChange`, which updates the state
 * and then tells the form row and the page. Inside a `Form.Item`, the row supplies `onChangeRule`,
 * so the page doesn't set it there.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { TextInput } from '../base/TextInput';
import { Touchable } from '../base/Touchable';

/**
 * Limits icons to picture names that start with 'qvor-icon-' or 'base-icon-'. An empty string
 * shows no icon, just like leaving the prop out.
 */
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
  /**
   * The suffix size and colour also apply to the button that shows the password, but not to the
   * clear button, whose icon is fixed.
   */
  suffixIconSize?: number;
  prefixIconColor?: string;
  suffixIconColor?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Reports the text to the form row. Called before `onChangeText`. */
  onChangeRule?: (text: string) => void;
};

/**
 * Any other name, such as "none", finds no entry and adds no border width, so the colour set in
 * `box` stays invisible.
 */
const borders: Record<string, ViewStyle | undefined> = {
  surround: { borderWidth: 1 },
  bottom: { borderBottomWidth: 1, borderRadius: 0 },
};

/**
 * A text field with room for icons, a button that clears the field, and a button that shows a password. It stores the
 * typed text itself.
 */
export function QVInput({ value, defaultValue, type = 'text', border = 'surround', ...props }: QVInputProps) {
  // These three steps take out everything that is not meant for the text input. What is left in
  // `inputProps` is spread onto it, where it can replace the default placeholder but not
  // `clearButtonMode`, `value` or the other props set after the spread.
  const { clearable, prefix, suffix, prefixIcon, suffixIcon, style, inputStyle, onChangeRule, ...otherProps } = props;
  const { prefixIconSize = 28, suffixIconSize = 28, prefixIconColor = '#606266', ...remainingProps } = otherProps;
  const { suffixIconColor = '#606266', secureTextEntry, onChangeText, ...inputProps } = remainingProps;
  // `value` and `defaultValue` are read on the first render only, and `value` wins. To show a
  // different text later, the page has to mount the field again, for example with a new `key`.
  const [text, setText] = useState(value ?? defaultValue ?? '');
  // Fixed at the first render, so a later change of `type` neither adds nor removes the show
  // button.
  const [isPassword] = useState(type === 'password');
  // With `secureTextEntry` but another `type`, the text starts hidden and stays so, since there is
  // no button to show it.
  const [isHidden, setIsHidden] = useState(secureTextEntry || isPassword);

  // Clearing calls this with '', so the form row validates an emptied field just as it does typed
  // text.
  function handleChange(newText: string) {
    setText(newText);
    onChangeRule?.(newText);
    onChangeText?.(newText);
  }

  return (
    <View style={[styles.box, borders[border], style]}>
      {prefix}
      {prefixIcon ? (
        <Picture name={prefixIcon} size={px2dp(prefixIconSize)} color={prefixIconColor} style={styles.iconBefore} />
      ) : null}
      <TextInput
        placeholder="请输入"
        placeholderTextColor="#C0C4CC"
        {...inputProps}
        clearButtonMode="never"
        secureTextEntry={isHidden}
        value={text}
        onChangeText={handleChange}
        style={[styles.input, inputStyle]}
      />
      {isPassword ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={isHidden ? '显示密码' : '隐藏密码'}
          onPress={() => setIsHidden(!isHidden)}
          style={styles.iconButton}
        >
          <Picture
            name={isHidden ? 'base-icon-eye-off' : 'base-icon-eye'}
            size={px2dp(suffixIconSize)}
            color={suffixIconColor}
          />
        </Touchable>
      ) : null}
      {suffixIcon ? (
        <Picture name={suffixIcon} size={px2dp(suffixIconSize)} color={suffixIconColor} style={styles.iconAfter} />
      ) : null}
      {clearable && text ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="清空"
          onPress={() => handleChange('')}
          style={styles.iconButton}
        >
          <Picture name="base-icon-x-fill" size={18} color="#C0C4CC" />
        </Touchable>
      ) : null}
      {suffix}
    </View>
  );
}

/**
 * The icon button takes up 44 - 2 × 10 = 24 in the layout, which matches the input's minimum
 * height. Change these numbers together. `minWidth: 0` lets the input shrink in a browser, so that
 * the icons keep their room.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    paddingVertical: 6,
    borderRadius: 4,
    borderColor: '#E6E6E6',
  },
  iconBefore: { marginRight: 4 },
  iconAfter: { marginLeft: 4 },
  input: { flex: 1, minWidth: 0, height: '100%', minHeight: 24, padding: 0, fontSize: 16 },
  // Larger than the icon, so that it is easy to tap. The negative margin keeps it from making the box taller.
  iconButton: { minWidth: 36, height: 44, marginVertical: -10, alignItems: 'center', justifyContent: 'center' },
});
