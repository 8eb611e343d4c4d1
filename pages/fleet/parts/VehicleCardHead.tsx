/*
 * Lays out the top row of a vehicle card: `children`, the plate, `after`, then the business type
 * and an arrow at the right edge. It keeps no state and handles no presses itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { FleetVehicle } from '../fleet';

import { card } from './card';

/**
 * The plate is passed separately because only `coo` is read from `vehicle`.
 */
type VehicleCardHeadProps = { vehicle: FleetVehicle; plate: string; children?: ReactNode; after?: ReactNode };

/** The header of a vehicle card: the plate and the business type. */
export const VehicleCardHead = ({ vehicle: { coo }, plate, children, after }: VehicleCardHeadProps) => (
  <View style={styles.head}>
    {children}
    <Text style={card.title}>{plate}</Text>
    {after}
    <View style={styles.end}>
      <Text style={[styles.kind, coo?.code === 1 && styles.own]}>{coo?.name}</Text>
      <Picture name="iconRightGray" size={px2dp(28)} />
    </View>
  </View>
);

/**
 * `own` follows `kind` in the style array, so its colour wins when `coo.code` is 1.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(12) },
  end: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(4) },
  kind: { fontSize: px2dp(28), color: Colors.warning4 },
  own: { color: Colors.primary4 },
});
