import type { ComponentProps, Ref } from 'react';
import { Platform, StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

import { hold } from '@/app/navigation';
import { Colors } from '@/app/theme';

const darkStatusBar = () => StatusBar.setBarStyle('dark-content');

type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

/**
 * Phones count the letters of a character that is still being composed: in a field for four characters 张 would not fit,
 * whose "zhang" has five. There the text is cut here, small letters only when the typing ends. Browsers count rightly.
 */
function lengthOf({ maxLength, ...props }: Props): Partial<Props> {
  const { value, keyboardType = 'default', secureTextEntry, onChangeText, onEndEditing } = props;
  const isComposed = Platform.OS !== 'web' && value !== undefined && keyboardType === 'default' && !secureTextEntry;
  if (!isComposed || !maxLength) return { maxLength };
  return {
    maxLength: undefined,
    onChangeText(text) {
      const isTooLong = text.replace(/[a-z]/g, '').length > maxLength;
      onChangeText?.(isTooLong ? text.slice(0, maxLength) : text);
    },
    onEndEditing(event) {
      const { text } = event.nativeEvent;
      if (text.length > maxLength) onChangeText?.(text.slice(0, maxLength));
      onEndEditing?.(event);
    },
  };
}

/**
 * A text field without font scaling; a browser adds no outline, shows the placeholder paler than what is typed, and
 * lets a narrow place hold it. What the enter key sets going holds the page, as after a tap. Whoever changes a text while it is typed ends its composition: do that when it is used.
 */
export const TextInput = ({ style, onSubmitEditing, ...props }: Props) => (
  <PlainTextInput
    allowFontScaling={false}
    placeholderTextColor={Colors.text3}
    onFocus={darkStatusBar}
    {...props}
    onSubmitEditing={onSubmitEditing && ((event) => void hold(() => onSubmitEditing(event)))}
    {...lengthOf(props)}
    style={[styles.input, style]}
  />
);

const styles = StyleSheet.create({ input: { outlineStyle: 'none', padding: 0, minWidth: 0 } as object });
