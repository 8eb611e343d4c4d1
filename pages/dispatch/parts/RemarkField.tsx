/*
 * Renders a labelled remark box whose text lives in the parent: each edit leaves through
 * `onChange` and comes back as `value`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVTextArea, Text } from '@/common';

/**
 * There is no default for `maxLength`, so each caller has to state its own limit.
 */
type RemarkFieldProps = { value: string; onChange: (text: string) => void; maxLength: number };

/** A text field for a remark that shows how many characters are left. */
export const RemarkField = ({ value, onChange, maxLength }: RemarkFieldProps) => (
  <View style={styles.field}>
    <Text style={styles.label}>备注</Text>
    <QVTextArea
      value={value}
      onChangeText={onChange}
      maxLength={maxLength}
      showsRemaining
      placeholder="选填，输入备注"
    />
  </View>
);

const styles = StyleSheet.create({
  field: { padding: px2dp(32), backgroundColor: Colors.fill1 },
  label: { fontSize: px2dp(30), color: Colors.text5 },
});
