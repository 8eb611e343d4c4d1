/*
 * Shows a text field that keeps its own copy of the text and reports each change to the parent.
 * The parent can't set or clear the text from outside.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';

import { sectionStyles } from './sectionStyles';

/**
 * Limits the field and feeds the counter: after 12 characters it shows 488. An emoji can count as
 * two.
 */
const maxLength = 500;

/** The text field for the feedback. Shows how many characters are left. */
export function FeedbackTextBox({ onChangeText }: { onChangeText: (text: string) => void }) {
  const [text, setText] = useState('');
  return (
    <View style={sectionStyles.box}>
      <View style={sectionStyles.header}>
        <Text style={sectionStyles.title}>意见或建议</Text>
        <Text style={sectionStyles.note}>{`你还可以输入 ${Math.max(0, maxLength - text.length)} 字`}</Text>
      </View>
      <TextInput
        multiline
        maxLength={maxLength}
        placeholder="请留下您的宝贵意见或建议"
        textAlignVertical="top"
        value={text}
        onChangeText={(newText) => {
          // The first call updates the field and the counter, the second the draft that is
          // submitted.
          setText(newText);
          onChangeText(newText);
        }}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { height: px2dp(264), fontSize: px2dp(26), lineHeight: px2dp(33), color: Colors.text6 },
});
