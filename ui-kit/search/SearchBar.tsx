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
  styles?: { wrapper?: StyleProp<ViewStyle>; inputWrapper?: StyleProp<ViewStyle>; cancelText?: StyleProp<TextStyle> };
};

/** The kit's search bar. If `value` is passed, the parent stores the text, otherwise the search bar does. */
export function SearchBar({ ref, defaultValue = '', onChange, onSubmit, onCancel, ...props }: SearchBarProps) {
  const { showCancelButton = false, cancelText = '取消', disabled = false, style, styles: own = {}, ...field } = props;
  const [typed, setTyped] = useState(defaultValue);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput, []);
  const text = 'value' in field ? (field.value ?? '') : typed;

  function change(next: string) {
    setTyped(next);
    onChange?.(next);
  }
  function clear() {
    input.current?.focus();
    change('');
  }
  return (
    <View style={[styles.bar, own.wrapper]}>
      <SearchField
        {...field}
        ref={input}
        value={text}
        editable={!disabled}
        onChangeText={change}
        onSubmitEditing={() => void onSubmit?.(text)}
        onClear={disabled ? undefined : clear}
        style={own.inputWrapper}
        inputStyle={style}
      />
      {showCancelButton ? (
        <Touchable accessibilityRole="button" onPress={() => onCancel?.(text)} style={styles.cancel}>
          <Text style={[styles.cancelText, own.cancelText]}>{cancelText}</Text>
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
