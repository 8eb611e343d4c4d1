import type { ComponentProps, Ref } from 'react';
import { Platform, StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

import { hold } from '@/app/navigation';
import { Colors } from '@/app/theme';

const darkStatusBar = () => StatusBar.setBarStyle('dark-content');

type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

const forDigits = ['number-pad', 'phone-pad', 'numeric'];
// Also the marks, unseen, that iPhones put around a number that is copied from the contacts.
const blanks = /[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Contacts and banks write "+86 138 0000 0019": where there is no room for what is pasted so, only its digits stay. */
function plainNumber(text: string, room: number) {
  const number = text.replace(blanks, '').replace(/^\+86(?=1[3-9])/, '');
  return number.length <= room ? number : number.replace(/\D/g, '').replace(/^(00)?86(?=1[3-9]\d{9}$)/, '');
}

/**
 * What a field for digits holds after a change. What is typed key by key stays as it is, such as the dash of an office
 * number. Where there is no room left, what is put in is cut, never the digits behind it.
 */
function numberAfter(text: string, before: string, maxLength: number) {
  let same = 0;
  while (same < text.length && text[same] === before[same]) same++;
  const rest = before.slice(same);
  if (text.length > before.length && text.endsWith(rest)) {
    const added = text.slice(same, text.length - rest.length);
    const room = Math.max(0, maxLength - before.length);
    if (added.length === 1) return room ? text : before;
    const number = plainNumber(added, room);
    // Something else may have taken the place of all, and only end like it.
    const whole = plainNumber(text, maxLength);
    if (number.length > room && whole.length <= maxLength) return whole;
    return before.slice(0, same) + number.slice(0, room) + rest;
  }
  const isOneKey = before.endsWith(text.slice(same + 1));
  return isOneKey ? text : plainNumber(text, maxLength).slice(0, maxLength);
}

/** A browser moves the cursor to the end when the field gets another text than was typed; phones leave it where it was. */
function keepCursor(typed: string) {
  const field = document.activeElement as HTMLInputElement;
  // It may also have been filled in by the browser, from elsewhere.
  if (field.value !== typed) return;
  const behind = typed.length - field.selectionStart!;
  queueMicrotask(() => {
    // A full field may have been left by then.
    if (field.value === typed || field !== document.activeElement) return;
    const place = Math.max(0, field.value.length - behind);
    field.setSelectionRange(place, place);
  });
}

/**
 * Phones count the letters of a character that is still being composed: in a field for four characters 张 would not fit,
 * whose "zhang" has five. There the text is cut here, small letters only when the typing ends. Browsers count rightly.
 */
function lengthOf({ maxLength, ...props }: Props): Partial<Props> {
  const { value, keyboardType = 'default', secureTextEntry, onChangeText, onEndEditing } = props;
  if (value !== undefined && forDigits.includes(keyboardType) && !secureTextEntry) {
    return {
      maxLength: undefined,
      onChangeText(text) {
        const number = numberAfter(text, value, maxLength ?? Infinity);
        if (Platform.OS === 'web') keepCursor(text);
        // A slow phone tells of several keys at once: a digit that was taken back by then leaves the text of before.
        if (number !== value || text === value) onChangeText?.(number);
      },
    };
  }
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
