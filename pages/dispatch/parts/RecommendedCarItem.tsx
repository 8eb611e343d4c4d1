import { StyleSheet, View } from 'react-native';

import { messageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Check, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { CarDriver, PickedCar } from '../cars';

import { CarCard } from './CarCard';

type RecommendedCarItemProps = {
  detail: PickedCar;
  /** Whether the vehicle is selected. */
  flag: boolean;
  onChecked: () => void;
};

const tellAll = (drivers: readonly CarDriver[]) =>
  messageBox({
    title: '全部驾驶员',
    content: (
      <View style={styles.all}>
        {drivers.map(({ id, name, mobile }) => (
          <Text key={id} style={styles.driver}>{`司机：${name ?? ''}（${mobile ?? ''}）`}</Text>
        ))}
      </View>
    ),
    okText: '确定',
  });

/** A vehicle that fits the order. A tap selects it. */
export function RecommendedCarItem({ detail, flag, onChecked }: RecommendedCarItemProps) {
  const drivers = detail.driver ?? [];
  return (
    <CarCard
      carNo={detail.carNo}
      cooperation={detail.carCooperationTypeId}
      trailerCarNo={detail.trailerCarNo}
      tags={[detail.tcarType, detail.tcarLength]}
      mark={<Check checked={flag} onCheck={onChecked} style={styles.check} />}
      onPress={onChecked}
    >
      <View style={styles.line}>
        <Text style={styles.main}>{`司机：${detail.driverName || '-'} ${detail.driverPhone || '-'}`}</Text>
        {drivers.length > 1 ? (
          <Touchable accessibilityRole="button" hitSlop={10} onPress={() => tellAll(drivers)} style={styles.line}>
            <Picture name="iconChengyuanBlue" size={px2dp(32)} />
            <Text style={styles.more}>查看更多</Text>
          </Touchable>
        ) : null}
      </View>
    </CarCard>
  );
}

const styles = StyleSheet.create({
  check: { marginLeft: px2dp(-16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  main: { flex: 1, fontSize: px2dp(26), color: Colors.text4 },
  more: { fontSize: px2dp(26), color: Colors.primary4 },
  all: { alignItems: 'center', gap: px2dp(12) },
  driver: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
});
