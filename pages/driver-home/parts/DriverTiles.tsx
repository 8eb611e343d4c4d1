/*
 * Lays out the given menu entries as picture tiles and decides which checks stand between a press
 * and the target page. The entries come from the caller, and the checks belong to the stores.
 */
import { StyleSheet, View } from 'react-native';

import { type MenuNode, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Image, Text, Touchable } from '@/common';

/**
 * The large tiles at the top of the driver's home page. All of them except the camera are only for certified drivers.
 */
export function DriverTiles({ entries }: { entries: MenuNode[] }) {
  const { userStore, authorityStore } = useStore();

  // The order of the checks matters. The camera leaves first, so it skips the company check. For
  // other tiles a missing login ends the press before `checkApplyEnterprise` is asked, and the
  // page is opened only from the callback given to that method.
  function openTile(entry: MenuNode) {
    if (entry.url === 'WatermarkCamera') return authorityStore.goToAndAuthority(entry);
    if (authorityStore.haveNoLogin()) return;
    return userStore.checkApplyEnterprise(() => authorityStore.goToGlobalErrorCode('driverScene', entry));
  }

  // Without this, an empty row would still take up its fixed height of 206.
  if (!entries.length) return null;
  return (
    <View style={styles.row}>
      {entries.map((entry) => (
        <Touchable
          key={entry.id ?? entry.code}
          accessibilityRole="button"
          accessibilityLabel={entry.name}
          onPress={() => openTile(entry)}
          style={styles.tile}
        >
          {entry.icon ? <Image source={{ uri: fileUrlOf(entry.icon) }} style={styles.picture} /> : null}
          <Text numberOfLines={1} style={styles.name}>
            {entry.name}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Tiles stand at the bottom of the row, which leaves 206 - 140 = 66 units free above them. The
 * picture fills the tile behind the name, and `overflow` clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    height: px2dp(206),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: px2dp(16),
    paddingHorizontal: px2dp(32),
  },
  tile: {
    flexShrink: 1,
    flexBasis: px2dp(218),
    height: px2dp(140),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.primary3,
  },
  picture: { ...StyleSheet.absoluteFill },
  name: {
    marginTop: px2dp(16),
    marginHorizontal: px2dp(20),
    fontSize: px2dp(36),
    lineHeight: px2dp(50),
    fontWeight: 'bold',
    color: Colors.text1,
  },
});
