/*
 * Loads the vehicles once, narrows them by plate on the phone, and reports the pressed one to the
 * opening page through a device event. Pressing a row completes the selection and closes the page,
 * with no separate confirm step. The plate shown at the top is the earlier choice from the route.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { listFrom, Loaded, QVListView, QVSearchBar, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

import { filterByPlate, type Vehicle } from './vehicles';

/** Lets the user select the vehicle for a repair card, and sends it to the page that opened this one. */
export function RepairSelectVehicle({ route }: ScreenProps<'RepairSelectVehicle'>) {
  // The empty carNo asks for the vehicles without a plate filter. Typing then changes only
  // searchText, which filterByPlate applies to the loaded list.
  const vehicles = useServerData(listFrom(api.fleet.listArchives), { carNo: '' });
  // Marks the matching row and is passed as extraData so that the rows follow a change. Clearing
  // it affects this page alone; the opener is not told.
  const [selectedPlate, setSelectedPlate] = useState(route.params.item?.carNo ?? '');
  const [searchText, setSearchText] = useState('');
  // A ref changes at once, while state would wait for the next render. A quick second press could
  // otherwise send a second event and go back two pages.
  const hasSelectedRef = useRef(false);

  function selectVehicle(vehicle: Vehicle) {
    if (hasSelectedRef.current) return;
    hasSelectedRef.current = true;
    // Sends a copy with check added, so the loaded vehicle stays unchanged.
    sendDeviceEvent('getRepairCarNo', { ...vehicle, check: true });
    goBack();
  }

  return (
    <View style={styles.page}>
      <QVSearchBar placeholder="输入车牌号" onChange={setSearchText} />
      <View style={styles.selection}>
        <Text style={styles.label}>已选择：</Text>
        {selectedPlate ? (
          <View style={styles.tag}>
            <Text numberOfLines={1} ellipsizeMode="head" style={styles.tagText}>
              {selectedPlate}
            </Text>
            <Touchable accessibilityLabel="清除" hitSlop={12} onPress={() => setSelectedPlate('')}>
              <Picture name="iconCloseBlue" />
            </Touchable>
          </View>
        ) : (
          <Text style={styles.label}>请选择车辆</Text>
        )}
      </View>
      <Loaded result={vehicles}>
        {(allVehicles) => (
          <QVListView
            dataSource={filterByPlate(allVehicles, searchText)}
            extraData={selectedPlate}
            renderRow={(vehicle) => (
              <Touchable accessibilityRole="button" onPress={() => selectVehicle(vehicle)} style={styles.row}>
                <Text style={styles.plate}>{vehicle.carNo}</Text>
                {vehicle.carNo === selectedPlate ? <Picture name="iconSuccessBlueCircle" /> : null}
              </Touchable>
            )}
            emptyText="暂无记录"
          />
        )}
      </Loaded>
    </View>
  );
}

/**
 * Both tag and tagText can shrink, so a long plate is shortened at its head and the clear button
 * stays within the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  selection: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  label: { fontSize: px2dp(28), color: Colors.text4 },
  tag: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(10),
    borderRadius: px2dp(30),
    backgroundColor: Colors.primary1,
  },
  tagText: { flexShrink: 1, fontSize: px2dp(28), color: Colors.primary4 },
  row: {
    height: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  plate: { fontSize: px2dp(30), color: Colors.text6 },
});
