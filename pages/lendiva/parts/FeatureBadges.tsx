/*
 * Renders a row of picture and label pairs in the order given. The label is the React key, so two
 * badges must not share one.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture, type PictureName } from '@/images';

/** Shows the advantages of the loan in a few words. */
export const FeatureBadges = ({ badges }: { badges: readonly (readonly [PictureName, string])[] }) => (
  <View style={styles.row}>
    {badges.map(([picture, label]) => (
      <View key={label} style={styles.badge}>
        <Picture name={picture} size={px2dp(30)} />
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </View>
);

/**
 * `space-around` spreads the badges evenly, whatever their number.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  badge: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  label: { fontSize: px2dp(24), color: Colors.text4 },
});
