/*
 * Stacks two equal rows, each with a coloured dot and a place cut to one line. The colours are the
 * React keys, since the two places may be the same or both missing. An empty place is shown as
 * '-'.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/** Shows the start (green) and the end (red) of a route, one below the other. */
export const RoutePlaces = ({ start, end }: { start?: string; end?: string }) => (
  <View>
    <View style={styles.line} />
    {[
      [Colors.success4, start],
      [Colors.danger4, end],
    ].map(([color, place]) => (
      <View key={color} style={styles.row}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text numberOfLines={1} style={styles.place}>
          {place || '-'}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * The offsets of `line` follow from the other sizes: a row is 52 high, so the dot centres lie 26
 * from the top and bottom. Change them together.
 */
const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    top: px2dp(26),
    bottom: px2dp(26),
    left: px2dp(7),
    width: 1,
    backgroundColor: Colors.border2,
  },
  row: { height: px2dp(52), flexDirection: 'row', alignItems: 'center', gap: px2dp(14) },
  dot: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8) },
  place: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
});
