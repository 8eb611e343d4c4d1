/*
 * Shows the current selection as a wrapping set of chips under a head with the count, the
 * remaining quota and a refresh button. The component holds no state: the parent owns the list and
 * the quota, and the taps only call `onRemove` and `reloadQuota`. With an empty list, a hint takes
 * the place of the chips.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Vehicle } from '../vehicles';

type SelectedVehiclesProps = {
  /**
   * `carId` is the React key of a chip, so a vehicle must not occur twice in this list.
   */
  vehicles: readonly Vehicle[];
  /** How many vehicles the company can still sign up. */
  remainingQuota: number | string;
  /**
   * The result is discarded with `void`, so a new quota reaches this component only through
   * `remainingQuota`.
   */
  reloadQuota: () => unknown;
  /**
   * Receives the whole vehicle, not its position, so the parent can remove it whatever the order
   * of the list.
   */
  onRemove: (vehicle: Vehicle) => void;
};

/** The vehicles selected so far. Tapping a vehicle removes it. */
export const SelectedVehicles = ({ vehicles, remainingQuota, reloadQuota, onRemove }: SelectedVehiclesProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text style={styles.title}>{`已选车辆\u00a0(${vehicles.length})`}</Text>
      <Text style={styles.label}>
        剩余可报：<Text style={styles.quota}>{remainingQuota}</Text>
      </Text>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="刷新剩余可报"
        hitSlop={10}
        onPress={() => void reloadQuota()}
      >
        <Picture name="iconRefreshBlue" size={px2dp(32)} />
      </Touchable>
    </View>
    {vehicles.length ? (
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.area} contentContainerStyle={styles.chips}>
        {vehicles.map((vehicle) => (
          <Touchable
            key={vehicle.carId}
            accessibilityRole="button"
            accessibilityLabel={`移除${vehicle.carNo}`}
            onPress={() => onRemove(vehicle)}
            style={styles.chip}
          >
            <Text style={styles.plate}>{vehicle.carNo}</Text>
            <Picture name="iconClearGray" size={px2dp(28)} />
          </Touchable>
        ))}
      </ScrollView>
    ) : (
      <Text style={styles.emptyText}>请先选择车辆</Text>
    )}
  </View>
);

/**
 * `area` limits the height to 275: three rows of chips take 3 × 60 + 2 × 16 = 212, and a fourth
 * would need 288, so it is cut off and the user has to scroll. `flexGrow: 0` keeps the scroll view
 * from filling spare space when there are few chips. `emptyText` has the margin and height of one
 * row of chips, so the section keeps its height when the first vehicle is selected.
 */
const styles = StyleSheet.create({
  section: { padding: px2dp(24), backgroundColor: Colors.fill1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  title: { flex: 1, fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  label: { fontSize: px2dp(26), color: Colors.text4 },
  quota: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.primary4 },
  area: { flexGrow: 0, maxHeight: px2dp(275), marginTop: px2dp(20) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  chip: {
    height: px2dp(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(10),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(30),
    backgroundColor: Colors.primary1,
  },
  plate: { fontSize: px2dp(28), color: Colors.primary4 },
  emptyText: {
    marginTop: px2dp(20),
    fontSize: px2dp(26),
    lineHeight: px2dp(60),
    color: Colors.text3,
    textAlign: 'center',
  },
});
