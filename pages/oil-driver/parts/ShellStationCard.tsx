/*
 * Draws a station as a card with a fixed head and foot and a slot in between for the caller's
 * content. It keeps no state: `../shell` formats the address and the opening hours, and a tap on
 * the navigation button hands the whole station to `openDirections`. The distance is formatted
 * here: "3.26" is rounded to "3.3", followed by a space and "km" if there are `children`, or
 * directly by "km" if not. An absent or empty distance gives "0.0 km".
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { openDirections } from '@/business/stations';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { formatOpeningHours, formatStationAddress, type ShellStation } from '../shell';

/**
 * A partner station: its address with a navigation button, then `children`, such as its price, then its opening hours.
 */
export const ShellStationCard = ({ station, children }: { station: ShellStation; children?: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {station.stationName}
        </Text>
        <Text style={styles.address}>{formatStationAddress(station)}</Text>
      </View>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="导航"
        onPress={() => openDirections(station)}
        style={styles.navigateButton}
      >
        <Picture name="iconNavigationBlue" />
        <Text style={styles.distance}>
          {station.distince ? `${Number(station.distince).toFixed(1)}${children ? ' ' : ''}km` : '0.0 km'}
        </Text>
      </Touchable>
    </View>
    {children}
    <View style={styles.hours}>
      <Picture name="iconTime" />
      <Text style={styles.hoursText}>{formatOpeningHours(station)}</Text>
    </View>
  </View>
);

/**
 * The opening hours have a background of their own but no rounded corners, so `overflow: 'hidden'`
 * on the card clips them to its shape. `flex: 1` on `texts` leaves the button its width and makes
 * a long name end in an ellipsis.
 */
const styles = StyleSheet.create({
  card: { borderRadius: px2dp(16), backgroundColor: Colors.fill1, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20), padding: px2dp(28) },
  texts: { flex: 1 },
  name: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  address: { marginTop: px2dp(6), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  navigateButton: {
    minWidth: px2dp(120),
    alignItems: 'center',
    padding: px2dp(12),
    borderRadius: px2dp(12),
    backgroundColor: Colors.primary1,
  },
  distance: { marginTop: px2dp(4), fontSize: px2dp(24), color: Colors.primary4 },
  hours: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(28),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill2,
  },
  hoursText: { fontSize: px2dp(24), color: Colors.text3 },
});
