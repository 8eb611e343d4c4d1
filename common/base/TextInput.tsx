import { type ComponentProps, type Ref, useState } from 'react';
import { Platform, StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

import { withPageLock } from '@/app/navigation';
import { cleanAmount, clearNoNum, normalizeAmount } from '@/app/utils/amounts';

import { cleanNumberInput, hasSeveralPastedNumbers, normalizeDigits } from './numberInput';

const setDarkContentStatusBar = () => StatusBar.setBarStyle('dark-content');

type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

const digitKeyboards = ['number-pad', 'phone-pad', 'numeric'];

/**
 * Keeps the cursor in place. If the new text of a field differs from what was typed, browsers move the cursor to the
 * end. Phones don't.
 */
function keepCursor(typedText: string) {
  const field = document.activeElement as HTMLInputElement;
  // The change may come from another field that the browser has autofilled.
  if (field.value !== typedText) return;
  const distanceFromEnd = typedText.length - field.selectionStart!;
  queueMicrotask(() => {
    // Some forms blur a field as soon as it is full. Its cursor is then left alone.
    if (field.value === typedText || field !== document.activeElement) return;
    const cursor = Math.max(0, field.value.length - distanceFromEnd);
    field.setSelectionRange(cursor, cursor);
  });
}

/** In digit fields, `cleanNumberInput` enforces the limit, because it knows which part of the text was inserted. */
const getDigitFieldProps = (value: string, { maxLength, onChangeText }: Props): Partial<Props> => ({
  maxLength: undefined,
  onChangeText(text) {
    const number = cleanNumberInput(text, value, maxLength);
    // A slow phone can report several keystrokes before the next render. If a digit was typed and deleted again, the
    // text equals the rendered value, but `onChangeText` still has to be called.
    if (number !== value || text === value) onChangeText?.(number);
  },
});

/**
 * Enforces `maxLength` on phones, which count the pinyin letters of a character that is still being composed. For
 * example, 张 would not fit into a field for four characters, because "zhang" has five. Lower-case letters therefore
 * don't count until the user stops typing.
 */
function useMaxLengthProps(props: Props): Partial<Props> {
  const { value, keyboardType = 'default', secureTextEntry, onChangeText, onEndEditing } = props;
  // Text from the platform can be longer than the field's limit, and is not truncated.
  const [lengthAtFocus, setLengthAtFocus] = useState(0);
  const maxLength = props.maxLength && Math.max(props.maxLength, lengthAtFocus);
  if (value === undefined || secureTextEntry) return { maxLength };
  if (digitKeyboards.includes(keyboardType)) return getDigitFieldProps(value, props);
  if (Platform.OS === 'web' || keyboardType !== 'default' || !maxLength) return { maxLength };
  return {
    maxLength: undefined,
    onFocus(event) {
      setLengthAtFocus(value.length);
      (props.onFocus ?? setDarkContentStatusBar)(event);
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
 * Handles amounts that are incomplete while the user types, such as "12.", or "000.50" after the first digit of
 * "1000.50" was deleted. The field shows them unchanged until it loses focus, but the caller gets "12" or "0.50" at
 * once.
 */
function useAmountInputProps({
  value,
  keyboardType,
  maxLength = Infinity,
  onChangeText,
  onBlur,
}: Props): Partial<Props> {
  const [incompleteText, setIncompleteText] = useState<string>();
  if (keyboardType !== 'decimal-pad' || value === undefined) return {};
  const displayedText =
    incompleteText !== undefined && normalizeAmount(incompleteText) === value ? incompleteText : value;
  // An amount from the platform can be longer than the limit. The user can then change it, but not make it longer.
  const lengthLimit = Math.max(maxLength, value.length);
  return {
    value: displayedText,
    maxLength: undefined,
    onChangeText(typedText) {
      // Remove a currency sign or unit next to the decimals: "¥.5" becomes ".5", and "12.5元" becomes "12.5".
      const text = typedText.replace(/^\D+(?=\.)/, '').replace(/(\.\d*)\D+$/, '$1');
      const isIncomplete = /^\.|\.$/.test(text) || displayedText.endsWith(text);
      const amount = isIncomplete ? normalizeAmount(text) : text;
      // Reject an amount that is too long, because truncating it would turn it into a different amount. Pasted currency
      // signs and commas don't count.
      if (hasSeveralPastedNumbers(typedText, displayedText) || cleanAmount(amount).length > lengthLimit)
        return Platform.OS === 'web' ? keepCursor(typedText) : undefined;
      setIncompleteText(isIncomplete ? text : undefined);
      onChangeText?.(amount.length > lengthLimit ? clearNoNum(amount).slice(0, lengthLimit) : amount);
    },
    onBlur(event) {
      setIncompleteText(undefined);
      onBlur?.(event);
    },
  };
}

/**
 * Converts full-width digits, which Chinese keyboards can type, to plain digits for the caller. The field shows what
 * was typed until it loses focus, because changing its text earlier would end the IME composition.
 */
function usePlainDigitsProps({ value, keyboardType = 'default', onChangeText, onBlur }: Props): Partial<Props> {
  const [typedText, setTypedText] = useState<string>();
  if (![...digitKeyboards, 'decimal-pad'].includes(keyboardType) || value === undefined) return {};
  return {
    value: typedText !== undefined && normalizeDigits(typedText) === value ? typedText : value,
    onChangeText(text) {
      // Don't call `keepCursor` here for amounts. It relies on the cursor's distance from the end of the text, which
      // changes when extra decimals are removed: 12.345 becomes 12.34.
      if (Platform.OS === 'web' && keyboardType !== 'decimal-pad') keepCursor(text);
      setTypedText(text);
      onChangeText?.(normalizeDigits(text));
    },
    onBlur(event) {
      setTypedText(undefined);
      onBlur?.(event);
    },
  };
}

/**
 * A text field. Don't change its text while the user types, because that ends the IME composition: clean it up when you
 * use it.
 */
export function TextInput({ style, onSubmitEditing, ...rest }: Props) {
  // The other hooks can only handle plain digits. `usePlainDigitsProps` wraps their props, so it has to be spread last.
  const props = { ...rest, ...useMaxLengthProps(rest), ...useAmountInputProps(rest) };
  return (
    <PlainTextInput
      allowFontScaling={false}
      placeholderTextColor="#CDCBC8"
      onFocus={setDarkContentStatusBar}
      {...props}
      {...usePlainDigitsProps(props)}
      onSubmitEditing={onSubmitEditing && ((event) => void withPageLock(() => onSubmitEditing(event)))}
      style={[styles.input, style]}
    />
  );
}

// By default, browsers outline text fields and make them too wide for narrow layouts.
const styles = StyleSheet.create({ input: { outlineStyle: 'none', padding: 0, minWidth: 0 } as object });
