import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';

import { section } from './section';

const longest = 500;

/** The text field for the feedback. Shows how many characters are left. */
export function FeedbackTextBox({ onChangeText }: { onChangeText: (text: string) => void }) {
  const [text, setText] = useState('');
  return (
    <View style={section.box}>
      <View style={section.head}>
        <Text style={section.title}>意见或建议</Text>
        <Text style={section.note}>{`你还可以输入 ${Math.max(0, longest - text.length)} 字`}</Text>
      </View>
      <TextInput
        multiline
        maxLength={longest}
        placeholder="请留下您的宝贵意见或建议"
        placeholderTextColor={Colors.text3}
        textAlignVertical="top"
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          onChangeText(typed);
        }}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { height: px2dp(264), fontSize: px2dp(26), lineHeight: px2dp(33), color: Colors.text6 },
});
