/*
 * Draws the controls that float over the lower edge of a map. The two round keys only report taps
 * through `onMore` and `onLocate`, so the parent decides what happens. The station is a prop too:
 * the card appears or vanishes with it, and its button passes that same station to `navigateTo`.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { WideButton } from '@/common/buttons/WideButton';
import { Picture } from '@/images';

import { navigateTo, type Station } from '../stations';

import { StationRow } from './StationRow';

/**
 * `station` may be missing, for example before one is found; the keys work without it.
 */
type NearbyStationCardProps = { station?: Station; onMore: () => unknown; onLocate: () => unknown };

/** One station at the lower edge of the map, with the ways to the others and back to the driver's position. */
export function NearbyStationCard({ station, onMore, onLocate }: NearbyStationCardProps) {
  // The safe area inset is added to the margin, so the card stays clear of the system's bar at the
  // bottom.
  const { bottom } = useSafeAreaInsets();
  // With `box-none` the containers take no touches themselves, but their children do. Without it,
  // the empty space between the two keys would block the map beneath.
  return (
    <View pointerEvents="box-none" style={[styles.place, { bottom: bottom + px2dp(32) }]}>
      <View pointerEvents="box-none" style={styles.keys}>
        <Touchable accessibilityRole="button" onPress={onMore} style={[styles.key, styles.more]}>
          <Picture name="iconPositionBlue" size={px2dp(32)} />
          <Text style={styles.moreText}>更多油站</Text>
        </Touchable>
        <Touchable accessibilityRole="button" accessibilityLabel="定位" onPress={onLocate} style={styles.key}>
          <Picture name="iconLocateGray" />
        </Touchable>
      </View>
      {station?.stationType ? (
        <View style={styles.card}>
          <StationRow station={station} />
          <WideButton text="去加油" onClick={() => navigateTo(station)} style={styles.button} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * `left` and `right` together set the width, and only `bottom` anchors the block, so it grows
 * upwards when the card appears.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: px2dp(24), right: px2dp(24) },
  keys: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: px2dp(20) },
  key: {
    minWidth: px2dp(80),
    height: px2dp(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(40),
    backgroundColor: '#FFF',
    ...viewShadow,
  },
  more: { gap: px2dp(8), paddingHorizontal: px2dp(28) },
  moreText: { fontSize: px2dp(28), color: Colors.text5 },
  card: { padding: px2dp(32), borderRadius: px2dp(20), backgroundColor: '#FFF', ...viewShadow },
  button: { marginTop: px2dp(28) },
});
