import { type ComponentProps, type Ref, useState } from 'react';
import { Platform, StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

import { withPageLock } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { clearNoNum, plainAmount, typedAmount } from '@/app/utils/amounts';

import { numberAfter, plainDigits } from './typedNumber';

const darkStatusBar = () => StatusBar.setBarStyle('dark-content');

type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

const forDigits = ['number-pad', 'phone-pad', 'numeric'];

/** A browser moves the cursor to the end when the field gets another text than was typed; phones do not. */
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

/** A field for digits is cut by `numberAfter`, which knows what was put in. */
const digitsOf = (value: string, { maxLength, onChangeText }: Props): Partial<Props> => ({
  maxLength: undefined,
  onChangeText(text) {
    const number = numberAfter(text, value, maxLength);
    // A slow phone tells of several keys at once: a digit that was taken back by then leaves the text of before.
    if (number !== value || text === value) onChangeText?.(number);
  },
});

/**
 * Phones count the letters of a character that is still being composed: in a field for four characters 张 would not fit,
 * whose "zhang" has five. There the text is cut here, small letters only when the typing ends. Browsers count rightly.
 */
function useLength(props: Props): Partial<Props> {
  const { value, keyboardType = 'default', secureTextEntry, onChangeText, onEndEditing } = props;
  // A text from elsewhere may be longer than its field, and stays so.
  const [known, setKnown] = useState(0);
  const maxLength = props.maxLength && Math.max(props.maxLength, known);
  if (value === undefined || secureTextEntry) return { maxLength };
  if (forDigits.includes(keyboardType)) return digitsOf(value, props);
  if (Platform.OS === 'web' || keyboardType !== 'default' || !maxLength) return { maxLength };
  return {
    maxLength: undefined,
    onFocus(event) {
      setKnown(value.length);
      (props.onFocus ?? darkStatusBar)(event);
    },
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
 * Who deletes the first digits of an amount goes on typing in front of the rest, and who types a point goes on behind it. So
 * that stays as it is to be seen until the field is left, though the amount is a plain one at once. The signs and commas that
 * are pasted with an amount need no room; what is too long without them is not taken, for a part of it is another amount.
 */
function useAmount({ value, keyboardType, maxLength = Infinity, onChangeText, onBlur }: Props): Partial<Props> {
  const [rest, setRest] = useState<string>();
  if (keyboardType !== 'decimal-pad' || value === undefined) return {};
  const shown = rest !== undefined && plainAmount(rest) === value ? rest : value;
  // One from the platform may be longer.
  const room = Math.max(maxLength, value.length);
  return {
    value: shown,
    maxLength: undefined,
    onChangeText(typed) {
      // Nothing but digits stands in front of the point or behind it.
      const text = typed.replace(/^\D+(?=\.)/, '').replace(/(\.\d*)\D+$/, '$1');
      const isRest = /^\.|\.$/.test(text) || shown.endsWith(text);
      const amount = isRest ? plainAmount(text) : text;
      if (typedAmount(amount).length > room) return Platform.OS === 'web' ? keepCursor(typed) : undefined;
      setRest(isRest ? text : undefined);
      onChangeText?.(amount.length > room ? clearNoNum(amount).slice(0, room) : amount);
    },
    onBlur(event) {
      setRest(undefined);
      onBlur?.(event);
    },
  };
}

/** The screen gets plain digits at once, the field when it is left: to change them there would end their composition. */
function usePlainDigits({ value, keyboardType = 'default', onChangeText, onBlur }: Props): Partial<Props> {
  const [typed, setTyped] = useState<string>();
  if (![...forDigits, 'decimal-pad'].includes(keyboardType) || value === undefined) return {};
  return {
    value: typed !== undefined && plainDigits(typed) === value ? typed : value,
    onChangeText(text) {
      // An amount is cut at its end, also where the cursor is.
      if (Platform.OS === 'web' && keyboardType !== 'decimal-pad') keepCursor(text);
      setTyped(text);
      onChangeText?.(plainDigits(text));
    },
    onBlur(event) {
      setTyped(undefined);
      onBlur?.(event);
    },
  };
}

/**
 * A text field. What the enter key sets going holds the page, as after a tap. Whoever changes a text while it is typed ends
 * its composition: do that when it is used.
 */
export function TextInput({ style, onSubmitEditing, ...given }: Props) {
  // The others know plain digits only: what `usePlainDigits` gives is made of theirs, and has to be spread last.
  const props = { ...given, ...useLength(given), ...useAmount(given) };
  return (
    <PlainTextInput
      allowFontScaling={false}
      placeholderTextColor={Colors.text3}
      onFocus={darkStatusBar}
      {...props}
      {...usePlainDigits(props)}
      onSubmitEditing={onSubmitEditing && ((event) => void withPageLock(() => onSubmitEditing(event)))}
      style={[styles.input, style]}
    />
  );
}

// In a browser a field would be outlined, and too wide for a narrow place.
const styles = StyleSheet.create({ input: { outlineStyle: 'none', padding: 0, minWidth: 0 } as object });
