/*
 * Filters the vehicles by the typed text, reports the chosen one through `getCarNo` and then asks
 * the parent to close the sheet. The normalized text has two uses: it is the filter, and it is the
 * number of the vehicle that can be added. The add button is part of the list's empty view, so it
 * is offered when the filter leaves no rows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVListView, QVSearchBar, Text, Touchable } from '@/common';
import { normalizePlateOrVin } from '@/common/plate/plateRule';

import { filterByPlate, type Vehicle } from '../vehicles';

type RepairVehiclePickerProps = {
  visible: boolean;
  changeVisible: () => void;
  /** Undefined until the vehicles have loaded. */
  list?: readonly Vehicle[];
  /** Called with a vehicle from the list, or with a typed one, which has no id. */
  getCarNo: (vehicle: Vehicle) => unknown;
};

/** Lets the user select the vehicle that is being repaired: one from the list, or any other by its plate number. */
export function RepairVehiclePicker({ visible, changeVisible, list, getCarNo }: RepairVehiclePickerProps) {
  const [searchText, setSearchText] = useState('');
  // Derived on each render rather than stored, so the filter and the number to add cannot differ.
  const carNo = normalizePlateOrVin(searchText);

  // Both ways to choose end here. The search is reset so that the next opening starts from the
  // full list; closing the sheet without a choice skips this and keeps the text.
  function selectVehicle(vehicle: Vehicle) {
    setSearchText('');
    getCarNo(vehicle);
    changeVisible();
  }
  // A typed number can be added even before the list has loaded: a missing `list` changes the
  // wording, not the button. Without any text there is nothing to add, so just a message appears.
  const renderEmpty = () =>
    carNo ? (
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={styles.plate}>{carNo}</Text>
          <Text style={styles.hint}>{`${list ? '未搜索到该车辆' : '车辆未加载'}，点击添加`}</Text>
        </View>
        <Touchable accessibilityRole="button" onPress={() => selectVehicle({ id: '', carNo })} style={styles.addButton}>
          <Text style={styles.addText}>+ 添加</Text>
        </Touchable>
      </View>
    ) : (
      <Text style={styles.emptyText}>{list ? '暂无车辆，可输入车牌号添加' : '车辆未加载，可直接输入车牌号添加'}</Text>
    );

  // An unloaded list is passed on as an empty one, so `renderEmpty` covers both cases and tells
  // them apart by looking at `list` itself.
  return (
    <BottomSheet visible={visible} onClose={changeVisible} title="检修车辆" height="80%">
      <QVSearchBar
        placeholder="输入车牌号搜索或添加一个新车牌号"
        maxLength={20}
        defaultValue={searchText}
        onChange={setSearchText}
      />
      <View style={styles.list}>
        <QVListView
          dataSource={filterByPlate(list ?? [], carNo)}
          renderRow={(vehicle) => (
            <Touchable accessibilityRole="button" onPress={() => selectVehicle(vehicle)} style={styles.row}>
              <Text style={styles.plate}>{vehicle.carNo}</Text>
            </Touchable>
          )}
          renderEmpty={renderEmpty}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    minHeight: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  texts: { flex: 1, paddingVertical: px2dp(20) },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.text6 },
  hint: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  addButton: {
    paddingHorizontal: px2dp(28),
    paddingVertical: px2dp(14),
    borderRadius: px2dp(34),
    backgroundColor: '#ECF3FE',
  },
  addText: { fontSize: px2dp(28), color: Colors.primary4 },
  emptyText: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
});
