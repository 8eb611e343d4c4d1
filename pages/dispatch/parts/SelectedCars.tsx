/*
 * Shows the chosen vehicles as chips under a title with their count, or a hint if there are none.
 * The parent owns the list: a tap on a chip only calls `onRemove` with that vehicle, and the chip
 * goes once the parent passes a list without it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { RecommendedCar } from '../apiTypes';

/**
 * The vehicle's `id` is the key of its chip, so a vehicle must not be in `cars` twice.
 */
type SelectedCarsProps = { cars: readonly RecommendedCar[]; onRemove: (car: RecommendedCar) => void };

/** The vehicles selected so far. A tap removes a vehicle. */
export const SelectedCars = ({ cars, onRemove }: SelectedCarsProps) => (
  <View style={styles.container}>
    <Text style={styles.title}>
      {'已选车辆\u00A0'}
      <Text style={styles.count}>{`(${cars.length})`}</Text>
    </Text>
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.list} contentContainerStyle={styles.chips}>
      {cars.map((car) => (
        <Touchable
          key={car.id}
          accessibilityRole="button"
          accessibilityLabel={`移除${car.carNo}`}
          onPress={() => onRemove(car)}
          style={styles.chip}
        >
          <Text style={styles.plate}>{car.carNo}</Text>
          <Picture name="iconClearGray" size={px2dp(28)} />
        </Touchable>
      ))}
      {cars.length ? null : <Text style={styles.emptyText}>请先选择车辆</Text>}
    </ScrollView>
  </View>
);

/**
 * With `flexGrow: 0` the list is only as tall as its chips, up to `maxHeight`, after which it
 * scrolls. The hint's line height equals the height of a chip, so the area keeps its height when
 * the first vehicle is added or the last one removed.
 */
const styles = StyleSheet.create({
  container: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(16), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  count: { fontWeight: 'normal', color: Colors.text3 },
  list: { flexGrow: 0, maxHeight: px2dp(275), marginTop: px2dp(12) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  chip: {
    height: px2dp(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  plate: { fontSize: px2dp(28), color: Colors.text5 },
  emptyText: { fontSize: px2dp(26), lineHeight: px2dp(64), color: Colors.text3 },
});
