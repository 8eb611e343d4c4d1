/*
 * Renders one tappable tile per entry of `data`, in the given order, and opens the page named by
 * `routeName` on a tap. It keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { goToByName } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * `id` serves as the React key, so it must be unique within one strip. `color` fills the tile's
 * background.
 */
type EntryTile = { id: string | number; routeName: string; name: string; icon: PictureName; color: string };

/** Links to other pages, as a row of coloured tiles. */
export const EntryTileStrip = ({ data }: { data: readonly EntryTile[] }) => (
  <View style={styles.strip}>
    {data.map(({ id, routeName, name, icon, color }) => (
      <Touchable
        key={id}
        accessibilityRole="button"
        onPress={() => goToByName(routeName)}
        style={[styles.tile, { backgroundColor: color }]}
      >
        <Picture name={icon} size={px2dp(80)} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Touchable>
    ))}
  </View>
);

/**
 * The row neither wraps nor scrolls, so the number of entries must fit the width: three tiles take
 * 3 × 212 + 2 × 24 = 684 units.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'center', gap: px2dp(24), paddingTop: px2dp(20) },
  tile: {
    width: px2dp(212),
    height: px2dp(160),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(16),
  },
  name: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text6 },
});
