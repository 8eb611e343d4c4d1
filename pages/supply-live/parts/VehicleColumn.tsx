/*
 * Lists the given vehicles in a fixed-width column and reports the one that is pressed. The rows
 * are drawn by a `FlatList`, so a long list scrolls under the title. The key joins plate and
 * waybill: one plate with the waybills 5 and 6 gives two different keys, and a vehicle without a
 * waybill still gets one from its plate.
 */
import { FlatList, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import type { LiveVehicle } from '../useLiveTransport';

type VehicleColumnProps = { vehicles: LiveVehicle[]; onClick: (vehicle: LiveVehicle) => unknown };

/** The list of all vehicles next to the map: green = on the road, orange = not loaded yet. */
export const VehicleColumn = ({ vehicles, onClick }: VehicleColumnProps) => (
  <View style={styles.column}>
    <View style={styles.title}>
      <Text style={styles.titleText}>车辆列表</Text>
      <Text style={styles.note}>{`共${vehicles.length}辆`}</Text>
    </View>
    <FlatList
      data={vehicles}
      keyExtractor={({ carNo, transportId = '' }) => `${carNo} ${transportId}`}
      renderItem={({ item }) => (
        <Touchable accessibilityRole="button" onPress={() => onClick(item)} style={styles.row}>
          <View style={[styles.dot, item.status === 2 && styles.drivingDot]} />
          <Text style={styles.carNo}>{item.carNo}</Text>
        </Touchable>
      )}
    />
  </View>
);

/**
 * Orange is the base colour of the dot, and only status 2 overrides it with green. A vehicle
 * without a status is therefore orange too.
 */
const styles = StyleSheet.create({
  column: { width: px2dp(264), height: '100%', backgroundColor: Colors.fill1 },
  title: { padding: px2dp(24), backgroundColor: Colors.fill4 },
  titleText: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  row: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(14),
    paddingHorizontal: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  dot: { width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7), backgroundColor: Colors.warning3 },
  drivingDot: { backgroundColor: Colors.success4 },
  carNo: { fontSize: px2dp(28), color: Colors.text6 },
});
