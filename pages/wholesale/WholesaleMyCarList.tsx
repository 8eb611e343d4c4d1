import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { BottomSubmitBar, type ListHandle, QVTag, Text, Touchable } from '@/common';
import { iconAssets, Picture, type PictureName } from '@/images';

import { FilteredList } from './parts/FilteredList';
import { dictionary } from './sales';
import { masked } from './takes';
import { pumps, type WholesaleCar } from './vehicles';

const filter = {
  compartments: { title: '仓数', options: () => dictionary('CompartmentEnum') },
  tonnages: { title: '吨位', options: () => dictionary('TonnageEnum') },
  isPumps: { title: '泵', options: pumps },
} as const;

const Fact = ({ icon, text }: { icon: PictureName; text: string }) => (
  <View style={styles.fact}>
    <Picture name={icon} size={px2dp(32)} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const CarRow = ({ car, onTake }: { car: WholesaleCar; onTake?: () => unknown }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Touchable accessible={false} disabled={!onTake} onPress={onTake} style={styles.name}>
        <Text style={styles.plate}>{car.carNo}</Text>
      </Touchable>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`编辑${car.carNo}`}
        hitSlop={12}
        onPress={() => goTo('WholesaleCarAddEdit', { type: 'edit', item: car })}
      >
        <Picture name="iconBaseEdit" />
      </Touchable>
    </View>
    <Touchable accessibilityRole={onTake && 'button'} disabled={!onTake} onPress={onTake} style={styles.body}>
      <View style={styles.tags}>
        {[car.tonnage, car.compartment, car.isPump].map(
          (item, index) => item?.name && <QVTag key={index} name={item.name} type="blue" size="mini" />,
        )}
      </View>
      <View style={styles.facts}>
        <Fact icon="iconDriverBlue" text={`${car.driverName ?? '--'} (${car.driverMobile ?? '--'})`} />
        <Fact icon="iconIdcardBlue2" text={masked(car.idCard, 6, 8)} />
      </View>
    </Touchable>
  </View>
);

/** Lists the vehicles that pick up fuel. With `routeFrom`, a tap selects a vehicle for that page. */
export function WholesaleMyCarList({ route }: ScreenProps<'WholesaleMyCarList'>) {
  const routeFrom = route.params.routeFrom;
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refrashWhoCarList', () => list.current?._init());

  function take(car: WholesaleCar) {
    sendDeviceEvent('getWholesaleCar', car);
    goBack();
  }
  return (
    <View style={styles.page}>
      <FilteredList
        ref={list}
        placeholder="输入车牌号/姓名/手机号查询"
        sections={filter}
        {...lists.wholesale.listTransportDriver}
        isPagination={false}
        fields={(name, { compartments = '', tonnages = '', isPumps = '' }) => ({
          name,
          compartments,
          tonnages,
          isPumps,
        })}
        renderRow={(car: WholesaleCar) => <CarRow car={car} onTake={routeFrom ? () => take(car) : undefined} />}
      />
      <BottomSubmitBar
        title="新增车辆信息"
        icon={iconAssets.iconAddCircleWhite}
        onSubmit={() => goTo('WholesaleCarAddEdit', { type: 'add' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { ...listCard, padding: px2dp(24) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { flex: 1 },
  plate: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  body: { gap: px2dp(16), marginTop: px2dp(12) },
  tags: { flexDirection: 'row', gap: px2dp(12) },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px2dp(24), rowGap: px2dp(8) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
