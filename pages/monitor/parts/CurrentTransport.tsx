/*
 * Draws one row: the route with its expected arrival on the left, the goods on the right. The
 * start point alone decides whether there is a transport to show, so without one the component
 * returns null. A missing arrival time or goods name is shown as '-', and RoutePlaces does the
 * same for a missing end.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import type { MonitorRecord } from '../monitored';

import { RoutePlaces } from './RoutePlaces';

/** Shows what the vehicle is carrying now, if anything. */
export const CurrentTransport = ({ vehicle }: { vehicle: MonitorRecord }) =>
  vehicle.startPoint ? (
    <View style={styles.box}>
      <View style={styles.fill}>
        <RoutePlaces start={vehicle.startPoint} end={vehicle.endPoint} />
        <Text style={styles.note}>{`预计到达:${vehicle.arrivalTime || '-'}`}</Text>
      </View>
      <View style={styles.goods}>
        <Text numberOfLines={1} style={styles.goodsName}>
          {vehicle.goodsName || '-'}
        </Text>
        <Text style={styles.note}>运输货物</Text>
      </View>
    </View>
  ) : null;

/**
 * The goods column stops at px2dp(180) and the route column takes the rest, so a long goods name
 * is cut to one line instead of squeezing the places.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(16),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  fill: { flex: 1, minWidth: 0 },
  goods: { maxWidth: px2dp(180), marginLeft: px2dp(16), alignItems: 'flex-end' },
  goodsName: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
});
