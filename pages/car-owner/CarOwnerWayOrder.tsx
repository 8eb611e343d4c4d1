/*
 * Lists waybills page by page, filtered by a status tab and by one of the owner's vehicles. Both
 * filters are held in state and passed to the list as request parameters, so the tabs and the
 * vehicle button only set state and never load anything themselves.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, QVHeader, QVListView, Text, Touchable, useUnits } from '@/common';
import { Picture } from '@/images';

import { CarOwnerWaybillCard } from './parts/CarOwnerWaybillCard';
import { plateLabelOf, useVehiclePicker } from './vehicles';

const tabs = [
  { tab: '全部', type: -1 },
  { tab: '未完成', type: 1 },
  { tab: '已完成', type: 2 },
];

/** Lists the waybills of an owner's vehicles. */
export function CarOwnerWayOrder() {
  // This has to equal the type of one of the tabs, or none is marked at first; -1 is the tab for
  // all waybills.
  const [status, setStatus] = useState(-1);
  const [carNo, setCarNo] = useState('');
  const vehiclePicker = useVehiclePicker();
  const { units, unitNameOf } = useUnits();

  const renderVehicleButton = () => (
    <Touchable
      accessibilityRole="button"
      onPress={() => vehiclePicker.openPicker(carNo, setCarNo)}
      style={styles.vehicleButton}
    >
      <Text style={styles.plate}>{plateLabelOf(carNo)}</Text>
      <Picture name="iconDownGray" size={px2dp(24)} />
    </Touchable>
  );
  // The rows use unit names that may arrive after the waybills. Passing units as extraData makes
  // the list draw its rows again then. The left side of the header is rendered as nothing, so it
  // has no back arrow.
  return (
    <View style={styles.page}>
      <QVHeader title="我的运单" renderLeft={() => null} renderRight={renderVehicleButton} />
      <bizComponents.HeadTabs tabSources={tabs} status={status} changeStatus={setStatus} />
      <View style={styles.list}>
        <QVListView
          {...lists.supply.pageCarOwnerWaybillDriver}
          params={{ status, identity: 2, carNo }}
          renderRow={(waybill) => <CarOwnerWaybillCard waybill={waybill} unit={unitNameOf(waybill.weightUnit)} />}
          extraData={units}
          emptyText="暂无数据"
          emptyImg="empty01"
          noMoreText="没有更多数据了"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  vehicleButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    height: '100%',
    paddingHorizontal: px2dp(24),
  },
  plate: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  list: { flex: 1, backgroundColor: Colors.fill4 },
});
