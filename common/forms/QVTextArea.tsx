/*
 * Wraps the app's text input as a multi-line field that always passes it a `value`, taken from the
 * page if it supplies one and otherwise from local state, so the counter has the current text
 * either way.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';

import { Text } from '../base/Text';
import { TextInput } from '../base/TextInput';

type QVTextAreaProps = TextInputProps & {
  rows?: number;
  /** 0 means no limit and no counter. */
  maxLength?: number;
  /** Shows how many characters are left. */
  showsRemaining?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A multi-line text field with a character counter. */
export function QVTextArea({
  rows = 3,
  maxLength = 0,
  showsRemaining,
  containerStyle,
  style,
  ...inputProps
}: QVTextAreaProps) {
  const [ownText, setOwnText] = useState(inputProps.defaultValue ?? '');
  // The test is for the presence of the prop, so a page that passes `value={undefined}` still
  // controls the field and sees it empty.
  const text = 'value' in inputProps ? (inputProps.value ?? '') : ownText;
  // With `maxLength` 100 and 30 characters typed, the counter reads 30/100, or 70 with
  // `showsRemaining`. A page may pass a longer value, hence the floor at 0.
  return (
    <View style={[styles.box, containerStyle]}>
      <TextInput
        placeholderTextColor="#CDCCC9"
        textAlignVertical="top"
        {...inputProps}
        defaultValue={undefined}
        value={text}
        multiline
        maxLength={maxLength || undefined}
        onChangeText={(newText) => {
          setOwnText(newText);
          inputProps.onChangeText?.(newText);
        }}
        style={[styles.field, { height: rows * 30 }, style]}
      />
      {maxLength > 0 ? (
        <Text style={styles.count}>
          {showsRemaining ? Math.max(0, maxLength - text.length) : `${text.length}/${maxLength}`}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 4, backgroundColor: '#fff' },
  field: { padding: 4, fontSize: 15, lineHeight: 22 },
  // Below the text, so that it never covers the last line.
  count: { paddingRight: 4, paddingBottom: 4, fontSize: 12, lineHeight: 18, color: '#666666', textAlign: 'right' },
});
