/*
 * Fills the shared map card with a vehicle's route, a strip of figures and the expected arrival,
 * then with the children from the caller. Two codes in the record steer it: the state code picks
 * the colour of the state name, and the type code picks which coupled vehicle, if any, leads the
 * strip.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { FigureStrip } from '@/common/details/FigureStrip';
import { TwoPlaces } from '@/common/details/TwoPlaces';
import { MapVehicleCard } from '@/common/tracking';

import type { MonitorRecord } from '../monitored';

type MonitorBriefCardProps = { vehicle: MonitorRecord; onClose: () => unknown; children: ReactNode };

/**
 * Codes without an entry, and a missing state, fall back to Colors.danger4 where the card is
 * rendered.
 */
const stateColors: Record<number, string | undefined> = { 1: Colors.text3, 2: Colors.success4 };

/** A vehicle with its way, always, and what belongs to it: a tractor's trailer, or the tractor of a trailer. */
export function MonitorBriefCard({ vehicle, onClose, children }: MonitorBriefCardProps) {
  const { carTypes, carState, trailerNo, carNo } = vehicle;
  // Keyed by the vehicle type code. Type 1 with no trailer still gets its figure, with '--' as the
  // value.
  const pairs: Record<number, [string, string] | undefined> = {
    1: ['挂车', trailerNo || '--'],
    2: ['牵引车', carNo || '--'],
  };
  // A missing type is looked up as 0, which has no entry, so `pair` is undefined and the strip
  // starts with the goods.
  const pair = pairs[carTypes?.code ?? 0];
  return (
    <MapVehicleCard
      vehicle={vehicle}
      state={{ name: carState?.name, color: stateColors[carState?.code ?? 0] ?? Colors.danger4 }}
      onClose={onClose}
    >
      <TwoPlaces start={vehicle.startPoint} end={vehicle.endPoint} />
      <FigureStrip
        figures={[
          ...(pair ? [pair] : []),
          ['运输货物', vehicle.goodsName || '-'],
          ['速度', `${vehicle.speed || '-'}km/h`],
        ]}
      />
      <View style={styles.row}>
        <Text style={styles.note}>{`预计到达:${vehicle.arrivalTime || '-'}`}</Text>
      </View>
      {children}
    </MapVehicleCard>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: px2dp(12) },
  note: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
