/*
 * Shows a vehicle with a row for each of its drivers and marks the selected ones. The selection
 * belongs to the caller: a tap only reports the driver's id, and the change becomes visible when
 * new `selectedIds` arrive. A vehicle whose driver list is missing or empty gets a message instead
 * of rows.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Check, QVTag, Text, Touchable } from '@/common';

import type { RecommendedCar } from '../apiTypes';
import { isRigidTruck } from '../dispatchForm';

/**
 * `selectedIds` may contain several ids, and `onTap` does not say whether the driver was selected
 * before, so the caller decides whether a tap adds or removes him.
 */
type CarDriversProps = { car: RecommendedCar; selectedIds: readonly string[]; onTap: (driverId: string) => void };

/** A vehicle that is about to be dispatched, and the drivers that can be selected for it. */
export const CarDrivers = ({ car, selectedIds, onTap }: CarDriversProps) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Text style={styles.plate}>{car.carNo}</Text>
      <QVTag name={isRigidTruck(car) ? '整车' : '牵引车'} type="blue" />
    </View>
    <View style={styles.driversBox}>
      <Text style={styles.label}>司机：</Text>
      <View style={styles.drivers}>
        {(car.driver ?? []).map(({ id, name, mobile }) => {
          const isSelected = selectedIds.includes(id);
          // The row and its check mark report the same id. When the driver is not selected, the
          // style entry is false, which React Native ignores.
          return (
            <Touchable key={id} onPress={() => onTap(id)} style={[styles.driver, isSelected && styles.selected]}>
              <Text style={[styles.name, isSelected && styles.selectedName]}>{`${name ?? ''}（${mobile ?? ''}）`}</Text>
              <Check checked={isSelected} onCheck={() => onTap(id)} />
            </Touchable>
          );
        })}
        {car.driver?.length ? null : <Text style={styles.emptyText}>该车辆没有司机</Text>}
      </View>
    </View>
  </View>
);

/**
 * The label, a driver's row and the message share the height 76, which keeps the label level with
 * the first line beside it. An unselected row has a border in its background colour, so selecting
 * it changes no sizes.
 */
const styles = StyleSheet.create({
  card: { gap: px2dp(16), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  plate: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
  driversBox: { flexDirection: 'row', padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  label: { fontSize: px2dp(28), lineHeight: px2dp(76), color: Colors.text3 },
  drivers: { flex: 1, gap: px2dp(12) },
  driver: {
    height: px2dp(76),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px2dp(20),
    borderWidth: 1,
    borderColor: Colors.fill1,
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill1,
  },
  selected: { borderColor: Colors.primary3, backgroundColor: Colors.primary1 },
  name: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(36), color: Colors.text5 },
  selectedName: { color: Colors.primary4 },
  emptyText: { fontSize: px2dp(28), lineHeight: px2dp(76), color: Colors.text5 },
});
