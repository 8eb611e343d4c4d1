import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput } from '@/common';

type RemarkFieldProps = { value: string; onChange: (text: string) => void; maxLength: number };

/** A remark, with how many characters are left. */
export const RemarkField = ({ value, onChange, maxLength }: RemarkFieldProps) => (
  <View style={styles.field}>
    <Text style={styles.label}>备注</Text>
    <TextInput
      multiline
      value={value}
      onChangeText={onChange}
      maxLength={maxLength}
      placeholder="选填，输入备注"
      placeholderTextColor={Colors.text2}
      textAlignVertical="top"
      style={styles.input}
    />
    <Text style={styles.left}>{Math.max(0, maxLength - value.length)}</Text>
  </View>
);

const styles = StyleSheet.create({
  field: { padding: px2dp(32), backgroundColor: Colors.fill1 },
  label: { fontSize: px2dp(30), color: Colors.text5 },
  input: { height: px2dp(140), marginTop: px2dp(16), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  left: { fontSize: px2dp(24), color: Colors.text3, textAlign: 'right' },
});
