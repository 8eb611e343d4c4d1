/*
 * Lays out one row: a title that fills the free width, an optional orange tag and a bold total. It
 * keeps no state and calculates nothing, so the caller supplies both counts.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVTag, Text } from '@/common';

/**
 * `total` is shown as given. Leaving out `unassignedCount` makes it 0, which hides the tag.
 */
type TotalBarProps = { title: string; total: number | string; unassignedCount?: number };

/** Shows how many vehicles the source needs, above the list of its carriers. */
export const TotalBar = ({ title, total, unassignedCount = 0 }: TotalBarProps) => (
  <View style={styles.bar}>
    <Text style={styles.title}>{title}</Text>
    {unassignedCount > 0 ? <QVTag type="orange" size="small" name={`未分配:${unassignedCount}`} /> : null}
    <Text style={styles.total}>{total}</Text>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  title: { flex: 1, fontSize: px2dp(30), color: Colors.text6 },
  total: { fontSize: px2dp(44), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
});
