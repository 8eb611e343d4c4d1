/*
 * Renders one vehicle as a card with a checkbox, its main driver and, if there are several
 * drivers, a button that lists them all. It keeps no state: the parent supplies the `flag` and has
 * to change it when `onChecked` fires.
 */
import { StyleSheet, View } from 'react-native';

import { showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Check, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { CarDriver, RecommendedCar } from '../apiTypes';

import { CarCard } from './CarCard';

type RecommendedCarItemProps = {
  detail: RecommendedCar;
  /** Whether the vehicle is selected. */
  flag: boolean;
  /**
   * Fires for a tap on the card as well as on the checkbox and carries no value, so the receiver
   * works out the new state itself.
   */
  onChecked: () => void;
};

/**
 * The driver ids serve as keys and must be unique in the list. A missing name or number leaves its
 * place empty.
 */
const showAllDrivers = (drivers: readonly CarDriver[]) =>
  showMessageBox({
    title: '全部驾驶员',
    content: (
      <View style={styles.driverList}>
        {drivers.map(({ id, name, mobile }) => (
          <Text key={id} style={styles.driver}>{`司机：${name ?? ''}（${mobile ?? ''}）`}</Text>
        ))}
      </View>
    ),
    okText: '确定',
  });

/** A vehicle that fits the order. A tap selects it. */
export function RecommendedCarItem({ detail, flag, onChecked }: RecommendedCarItemProps) {
  // The main driver's line comes from `driverName` and `driverPhone`, not from this list, which
  // only feeds the button. With one driver or none, the button is left out.
  const drivers = detail.driver ?? [];
  return (
    <CarCard
      carNo={detail.carNo}
      cooperationType={detail.carCooperationTypeId}
      trailerCarNo={detail.trailerCarNo}
      tags={[detail.tcarType, detail.tcarLength]}
      checkbox={<Check checked={flag} onCheck={onChecked} style={styles.check} />}
      onPress={onChecked}
    >
      <View style={styles.row}>
        <Text style={styles.mainDriver}>{`司机：${detail.driverName || '-'} ${detail.driverPhone || '-'}`}</Text>
        {drivers.length > 1 ? (
          <Touchable accessibilityRole="button" hitSlop={10} onPress={() => showAllDrivers(drivers)} style={styles.row}>
            <Picture name="iconChengyuanBlue" size={px2dp(32)} />
            <Text style={styles.moreText}>查看更多</Text>
          </Touchable>
        ) : null}
      </View>
    </CarCard>
  );
}

const styles = StyleSheet.create({
  check: { marginLeft: px2dp(-16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  mainDriver: { flex: 1, fontSize: px2dp(26), color: Colors.text4 },
  moreText: { fontSize: px2dp(26), color: Colors.primary4 },
  driverList: { alignItems: 'center', gap: px2dp(12) },
  driver: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
});
