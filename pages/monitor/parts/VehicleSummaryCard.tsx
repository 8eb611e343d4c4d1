import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { VehicleCardFrame } from '@/business/tracking';
import { StatRow, Text } from '@/common';
import { Picture } from '@/images';

import type { MonitorRecord } from '../monitored';

import { RoutePlaces } from './RoutePlaces';

type VehicleSummaryCardProps = { vehicle: MonitorRecord; onClose: () => unknown; children: ReactNode };

const stateColors: Record<number, string | undefined> = { 1: Colors.text3, 2: Colors.success4 };

/** A card with a vehicle and its route. It also shows the trailer of a tractor, or the tractor of a trailer. */
export function VehicleSummaryCard({ vehicle, onClose, children }: VehicleSummaryCardProps) {
  const { carTypes, carState, trailerNo, carNo } = vehicle;
  const coupledVehicleStats: Record<number, [string, string] | undefined> = {
    1: ['挂车', trailerNo || '--'],
    2: ['牵引车', carNo || '--'],
  };
  const coupledVehicleStat = coupledVehicleStats[carTypes?.code ?? 0];
  return (
    <VehicleCardFrame
      vehicle={vehicle}
      state={{ name: carState?.name, color: stateColors[carState?.code ?? 0] ?? Colors.danger4 }}
      onClose={onClose}
    >
      <RoutePlaces start={vehicle.startPoint} end={vehicle.endPoint} />
      <View style={styles.box}>
        <StatRow
          stats={[
            ...(coupledVehicleStat ? [coupledVehicleStat] : []),
            ['运输货物', vehicle.goodsName || '-'],
            ['速度', `${vehicle.speed || '-'}km/h`],
          ]}
        />
        <Text style={styles.note}>{`最后上报:${vehicle.lastReportTime ?? ''}`}</Text>
        <Text style={styles.note}>{`预计到达:${vehicle.arrivalTime || '-'}`}</Text>
      </View>
      <View style={styles.row}>
        <Picture name="iconPositionGray" size={px2dp(28)} />
        <Text style={[styles.note, styles.address]}>{vehicle.address}</Text>
      </View>
      {children}
    </VehicleCardFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: px2dp(12),
    padding: px2dp(16),
    paddingTop: 0,
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), marginTop: px2dp(12) },
  address: { flex: 1 },
  note: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
