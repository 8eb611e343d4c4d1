/*
 * Lays out one station as a logo, name and distance with an optional action beside them, and the
 * address on a line below. The name and distance come from the station itself, while the icon, its
 * background and the address are prepared by the caller, so the row does not depend on what the
 * station sells.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import { formatDistance, type StationDisplayFields, type StationPlace } from './places';

/**
 * `station.distince` is in kilometres: 0.85 is shown as 850.00米 and 1 as 1.00公里. Without a
 * distance the text is empty.
 */
type StationRowProps = { station: StationPlace; displayFields: StationDisplayFields; action?: ReactNode };

/** Name, distance and address of a station, with `action` on the right. */
export const StationRow = ({ station, displayFields: { icon, backgroundColor, address }, action }: StationRowProps) => (
  <View>
    <View style={styles.row}>
      <View style={[styles.logo, { backgroundColor }]}>
        <Picture name={icon} />
      </View>
      <View style={styles.textColumn}>
        <Text numberOfLines={1} style={styles.name}>
          {station.stationName}
        </Text>
        <Text style={styles.distance}>{formatDistance(station.distince)}</Text>
      </View>
      {action}
    </View>
    <View style={styles.address}>
      <Picture name="position" size={px2dp(28)} />
      <Text style={styles.addressText}>{address}</Text>
    </View>
  </View>
);

/**
 * `textColumn` takes the spare width, which pushes `action` to the right edge and makes a long
 * name truncate.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  logo: {
    width: px2dp(80),
    height: px2dp(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(16),
  },
  textColumn: { flex: 1 },
  name: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: '500', color: Colors.text6 },
  distance: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  address: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), marginTop: px2dp(16) },
  addressText: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
