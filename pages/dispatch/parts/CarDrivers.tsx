import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Check, QVTag, Text, Touchable } from '@/common';

import type { PickedCar } from '../cars';
import { isWhole } from '../sending';

type CarDriversProps = { car: PickedCar; chosen: readonly string[]; onTap: (driverId: string) => void };

/** A vehicle that is about to be dispatched, and the drivers that can be selected for it. */
export const CarDrivers = ({ car, chosen, onTap }: CarDriversProps) => (
  <View style={styles.card}>
    <View style={styles.line}>
      <Text style={styles.plate}>{car.carNo}</Text>
      <QVTag name={isWhole(car) ? '整车' : '牵引车'} type="blue" />
    </View>
    <View style={styles.box}>
      <Text style={styles.label}>司机：</Text>
      <View style={styles.drivers}>
        {(car.driver ?? []).map(({ id, name, mobile }) => {
          const isChosen = chosen.includes(id);
          return (
            <Touchable key={id} onPress={() => onTap(id)} style={[styles.driver, isChosen && styles.chosen]}>
              <Text style={[styles.name, isChosen && styles.chosenName]}>{`${name ?? ''}（${mobile ?? ''}）`}</Text>
              <Check checked={isChosen} onCheck={() => onTap(id)} />
            </Touchable>
          );
        })}
        {car.driver?.length ? null : <Text style={styles.none}>该车辆没有司机</Text>}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: px2dp(16), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  plate: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
  box: { flexDirection: 'row', padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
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
  chosen: { borderColor: Colors.primary3, backgroundColor: Colors.primary1 },
  name: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(36), color: Colors.text5 },
  chosenName: { color: Colors.primary4 },
  none: { fontSize: px2dp(28), lineHeight: px2dp(76), color: Colors.text5 },
});
