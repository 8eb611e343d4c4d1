/*
 * Renders a card footer with the operator and the change time at opposite ends of one row. A
 * missing value leaves its label with nothing after it, and a long operator name is cut to one
 * line.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { cardStyles } from './cardStyles';

/** The last line of a card: who last changed the record, and when. */
export const LastEditInfo = ({ record }: { record: { updateName?: string; updateTime?: string } }) => (
  <View style={[cardStyles.spacedRow, styles.footer]}>
    <Text numberOfLines={1} style={cardStyles.note}>{`操作人：${record.updateName ?? ''}`}</Text>
    <Text style={cardStyles.note}>{`操作时间：${record.updateTime ?? ''}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  footer: {
    marginTop: px2dp(12),
    paddingVertical: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
});
