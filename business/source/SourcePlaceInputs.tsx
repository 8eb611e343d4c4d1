/*
 * Draws two text fields side by side, joined by an arrow, and passes their raw text to the caller
 * on every change. Each field keeps its own text, so the caller can listen but cannot set or reset
 * what is shown.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { TextInput, Touchable } from '@/common';
import { Picture } from '@/images';

type FieldProps = { color: string; placeholder: string; onChange: (text: string) => unknown };

function Field({ color, placeholder, onChange }: FieldProps) {
  const [text, setText] = useState('');
  // Typing and the clear button both go through here, which keeps the visible text and the
  // caller's copy equal. Clearing sends an empty string, which `PlaceSearchFields` uses to skip
  // its typing delay.
  const change = (newText: string) => {
    setText(newText);
    onChange(newText);
  };
  // The clear button exists only while there is text, spaces included, because the text is not
  // trimmed here.
  return (
    <View style={styles.field}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <TextInput
        value={text}
        onChangeText={change}
        placeholder={placeholder}
        placeholderTextColor={Colors.text3}
        style={styles.input}
      />
      {text ? (
        <Touchable accessibilityRole="button" accessibilityLabel={`清空${placeholder}`} onPress={() => change('')}>
          <Picture name="iconClearGray" />
        </Touchable>
      ) : null}
    </View>
  );
}

type SourcePlaceInputsProps = { onChangeStart: (text: string) => unknown; onChangeEnd: (text: string) => unknown };

/** Fields for start and destination. Part of the name is enough. */
export const SourcePlaceInputs = ({ onChangeStart, onChangeEnd }: SourcePlaceInputsProps) => (
  <View style={styles.row}>
    <Field color={Colors.success4} placeholder="装货地" onChange={onChangeStart} />
    <Picture name="iconLineRight" size={px2dp(28)} />
    <Field color={Colors.danger4} placeholder="卸货地" onChange={onChangeEnd} />
  </View>
);

/**
 * The field's radius is half its height, which gives round ends. `minWidth: 0` lets both fields
 * shrink to share a narrow row.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  field: {
    flex: 1,
    minWidth: 0,
    height: px2dp(64),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(18),
    borderRadius: px2dp(32),
    backgroundColor: Colors.fill4,
  },
  dot: { width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7) },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    marginLeft: px2dp(12),
    padding: 0,
    fontSize: px2dp(26),
    color: Colors.text6,
  },
});
