/*
 * Builds the first row of a vehicle card from the caller's `children`, the plate, `afterPlate` and
 * the business type. The arrow is only drawn here; pressing has to be handled by whatever contains
 * the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { FleetVehicle } from '../fleet';

import { cardStyles } from './cardStyles';

/**
 * `children` land before the plate and `afterPlate` right behind it. A vehicle without `coo` still
 * gets the arrow, with an empty label.
 */
type VehicleCardHeaderProps = { vehicle: FleetVehicle; plate: string; children?: ReactNode; afterPlate?: ReactNode };

/** The header of a vehicle card: the plate and the business type. */
export const VehicleCardHeader = ({ vehicle: { coo }, plate, children, afterPlate }: VehicleCardHeaderProps) => (
  <View style={styles.header}>
    {children}
    <Text style={cardStyles.title}>{plate}</Text>
    {afterPlate}
    <View style={styles.businessType}>
      <Text style={[styles.businessTypeText, coo?.code === 1 && styles.ownVehicleText]}>{coo?.name}</Text>
      <Picture name="iconRightGray" size={px2dp(28)} />
    </View>
  </View>
);

/**
 * `flex: 1` gives `businessType` the rest of the row, which pushes its content right.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(12) },
  businessType: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(4) },
  businessTypeText: { fontSize: px2dp(28), color: Colors.warning4 },
  ownVehicleText: { color: Colors.primary4 },
});
