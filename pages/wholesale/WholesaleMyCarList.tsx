/*
 * Loads the vehicles through `FilteredList`, which turns the search text and the chosen filters
 * into a request, and draws each one as a `CarRow`. The page has two modes: with `routeFrom`, a
 * tap on a row sends the vehicle as a device event and closes the page; without it, only the edit
 * button of a row reacts. Adding and editing happen on another page, and the event
 * `refrashWhoCarList` makes the list load again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { BottomSubmitBar, type ListHandle, QVTag, Text, Touchable } from '@/common';
import { iconAssets, Picture, type PictureName } from '@/images';

import { FilteredList } from './parts/FilteredList';
import { maskIdCard } from './pickups';
import { loadDictionaryOptions } from './sales';
import { pumpOptions, type WholesaleCar } from './vehicles';

/**
 * The keys are the names under which `toRequestFields` receives the selected codes, so both places
 * must change together. The two dictionary sections pass functions, so importing this module sends
 * no request.
 */
const filterSections = {
  compartments: { title: '仓数', options: () => loadDictionaryOptions('CompartmentEnum') },
  tonnages: { title: '吨位', options: () => loadDictionaryOptions('TonnageEnum') },
  isPumps: { title: '泵', options: pumpOptions },
} as const;

const IconText = ({ icon, text }: { icon: PictureName; text: string }) => (
  <View style={styles.iconText}>
    <Picture name={icon} size={px2dp(32)} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The plate and the body are separate touch areas with the same action, so that the edit button
 * lies beside them and not inside a touchable. The plate is hidden from screen readers as a button
 * because the body already offers the action. Missing tags are skipped, and a missing driver name
 * or number shows as "--".
 */
const CarRow = ({ car, onSelect }: { car: WholesaleCar; onSelect?: () => unknown }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Touchable accessible={false} disabled={!onSelect} onPress={onSelect} style={styles.fill}>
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
    <Touchable accessibilityRole={onSelect && 'button'} disabled={!onSelect} onPress={onSelect} style={styles.body}>
      <View style={styles.tags}>
        {[car.tonnage, car.compartment, car.isPump].map(
          (item, index) => item?.name && <QVTag key={index} name={item.name} type="blue" size="mini" />,
        )}
      </View>
      <View style={styles.driverInfo}>
        <IconText icon="iconDriverBlue" text={`${car.driverName ?? '--'} (${car.driverMobile ?? '--'})`} />
        <IconText icon="iconIdcardBlue2" text={maskIdCard(car.idCard, 6, 8)} />
      </View>
    </Touchable>
  </View>
);

/** Lists the vehicles that pick up fuel. With `routeFrom`, a tap selects a vehicle for that page. */
export function WholesaleMyCarList({ route }: ScreenProps<'WholesaleMyCarList'>) {
  // Only its presence matters here: the value is not sent with the selected vehicle.
  const routeFrom = route.params.routeFrom;
  const listRef = useRef<ListHandle>(null);
  // The ref is null while the list is not mounted, hence the optional call.
  useDeviceEvent('refrashWhoCarList', () => listRef.current?._init());

  // The event carries the whole vehicle, and its name is the same whichever page asked for it.
  function select(car: WholesaleCar) {
    sendDeviceEvent('getWholesaleCar', car);
    goBack();
  }
  // `isPagination` must come after the spread so that it wins over a value from there. A filter
  // without a selection is sent as an empty string.
  return (
    <View style={styles.page}>
      <FilteredList
        ref={listRef}
        placeholder="输入车牌号/姓名/手机号查询"
        sections={filterSections}
        {...lists.wholesale.listTransportDriver}
        isPagination={false}
        toRequestFields={(name, { compartments = '', tonnages = '', isPumps = '' }) => ({
          name,
          compartments,
          tonnages,
          isPumps,
        })}
        renderRow={(car) => <CarRow car={car} onSelect={routeFrom ? () => select(car) : undefined} />}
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
  fill: { flex: 1 },
  plate: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  body: { gap: px2dp(16), marginTop: px2dp(12) },
  tags: { flexDirection: 'row', gap: px2dp(12) },
  driverInfo: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px2dp(24), rowGap: px2dp(8) },
  iconText: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
