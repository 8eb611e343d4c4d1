/*
 * Draws a line with the icon that `reviewStateOf` derives from the record and the state name
 * stored in it; without an `applyState` the name stays blank.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import { type CostRecord, reviewStateOf } from '../costs';

/** Shows the review state of a cost. */
export const StateLine = ({ record }: { record: CostRecord }) => (
  <View style={styles.row}>
    <Picture name={reviewStateOf(record).icon} size={px2dp(48)} />
    <Text style={styles.name}>{record.applyState?.name}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), paddingVertical: px2dp(12) },
  name: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
});
