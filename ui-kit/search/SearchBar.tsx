/*
 * Wraps `SearchField` with an optional cancel button and settles which text is shown: the parent's
 * `value` or the bar's own state. Typing and clearing both go through `changeText`, so the parent
 * hears of either through `onChange`. Submitting and cancelling pass on the text of the current
 * render.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Text } from '@/common/base/Text';
import { Touchable } from '@/common/base/Touchable';
import { SearchField } from '@/common/search/SearchField';

import { kitTheme } from '../theme';

export type SearchBarProps = Omit<TextInputProps, 'onChange' | 'style'> & {
  ref?: Ref<TextInput>;
  onChange?: (text: string) => unknown;
  onSubmit?: (text: string) => unknown;
  onCancel?: (text: string) => unknown;
  showCancelButton?: boolean;
  cancelText?: string;
  disabled?: boolean;
  /** Style of the text input, not of the whole bar. */
  style?: StyleProp<TextStyle>;
  /**
   * `wrapper` styles the whole bar and `inputWrapper` the search field within it.
   */
  styles?: { wrapper?: StyleProp<ViewStyle>; inputWrapper?: StyleProp<ViewStyle>; cancelText?: StyleProp<TextStyle> };
};

/** The kit's search bar. If `value` is passed, the parent stores the text, otherwise the search bar does. */
export function SearchBar({ ref, defaultValue = '', onChange, onSubmit, onCancel, ...props }: SearchBarProps) {
  const {
    showCancelButton = false,
    cancelText = '取消',
    disabled = false,
    style,
    styles: partStyles = {},
    ...inputProps
  } = props;
  // `defaultValue` counts only on the first render; later changes to it don't alter the text.
  const [storedText, setStoredText] = useState(defaultValue);
  const inputRef = useRef<TextInput>(null);
  // The parent's ref gets the input itself. The empty dependency list sets it once on mounting,
  // when the input's own ref is already filled.
  useImperativeHandle(ref, () => inputRef.current as TextInput, []);
  // The presence of the prop decides, not its content: `value={undefined}` still leaves the parent
  // in charge and shows an empty field.
  const text = 'value' in inputProps ? (inputProps.value ?? '') : storedText;

  // The state is updated even if the parent stores the text, but it isn't shown as long as `value`
  // is passed.
  function changeText(newText: string) {
    setStoredText(newText);
    onChange?.(newText);
  }
  // Focusing the input lets the user type a new text right after clearing the old one.
  function clear() {
    inputRef.current?.focus();
    changeText('');
  }
  // `inputProps` is spread first so that the bar's own handlers, `value` and `editable` win over
  // props of the same name.
  return (
    <View style={[styles.bar, partStyles.wrapper]}>
      <SearchField
        {...inputProps}
        ref={inputRef}
        value={text}
        editable={!disabled}
        onChangeText={changeText}
        onSubmitEditing={() => void onSubmit?.(text)}
        onClear={disabled ? undefined : clear}
        style={partStyles.inputWrapper}
        inputStyle={style}
      />
      {showCancelButton ? (
        <Touchable accessibilityRole="button" onPress={() => onCancel?.(text)} style={styles.cancel}>
          <Text style={[styles.cancelText, partStyles.cancelText]}>{cancelText}</Text>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: kitTheme.h_spacing_lg,
    backgroundColor: kitTheme.fill_base,
  },
  cancel: { height: 44, marginLeft: kitTheme.h_spacing_lg, justifyContent: 'center' },
  cancelText: { fontSize: kitTheme.font_size_heading, color: kitTheme.brand_primary },
});
