import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

type StatTilesProps = {
  tiles: readonly (readonly [label: string, value: ReactNode])[];
  /** For tiles directly on the page, instead of inside a card. */
  isOutsideCard?: boolean;
};

/** The text style of a value, for callers that render the value themselves. */
export const statTextStyle = StyleSheet.create({
  text: { minHeight: px2dp(48), fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
}).text;

/** A row of tiles, each with a label and a value below it. */
export const StatTiles = ({ tiles, isOutsideCard }: StatTilesProps) => (
  <View style={styles.row}>
    {tiles.map(([label, value]) => (
      <View key={label} style={[styles.tile, isOutsideCard && styles.tileOutsideCard]}>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        {typeof value === 'object' && value ? value : <Text style={statTextStyle}>{value}</Text>}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px2dp(16), marginTop: px2dp(16) },
  tile: { flex: 1, padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  tileOutsideCard: { backgroundColor: Colors.fill1 },
  label: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
});
