/*
 * Shows a searchable list of waybills in which at most one is selected, and hands the selected
 * number back to the page below. The typed plate number, after a delay and trimmed, becomes the
 * list's search parameter, and a tap on a row sets or clears the selection. Confirming broadcasts
 * a `transportNo` device event and then goes back, so a page that wants the result must be
 * listening for that event.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, QVHeader, QVListView, QVSearchBar, useDebouncedValue } from '@/common';

import { WaybillAssociationItem } from './parts/WaybillAssociationItem';

const listSource = {
  ...lists.supply.pageWayBillAndStatisticsAll,
  keyProps: 'transportId',
} as const;

/** Lets the reviewer link a cost to one of a vehicle's waybills. */
export function CarManagementContact({ route }: ScreenProps<'CarManagementContact'>) {
  const [searchText, setSearchText] = useState(route.params.carNo ?? '');
  // `searchText` itself keeps the spaces as typed; the list receives the plate number without
  // them.
  const carNo = useDebouncedValue(searchText).trim();
  // Holds the waybill's `transportNo`, because `confirm` sends that and not `transportId`. Empty
  // means that nothing is selected.
  const [selectedTransportNo, setSelectedTransportNo] = useState('');

  function confirm() {
    if (!selectedTransportNo) return tip('请选择运单');
    sendDeviceEvent('transportNo', { transportNo: selectedTransportNo });
    goBack();
  }
  return (
    <View style={styles.page}>
      <QVHeader title="关联运单" />
      <QVSearchBar placeholder="请输入车牌号搜索" defaultValue={searchText} onChange={setSearchText} />
      <View style={styles.list}>
        <QVListView
          {...listSource}
          params={{ carNo, status: '' }}
          // After a reload, the selected waybill may no longer be in the list, so deselect it.
          onRestart={() => setSelectedTransportNo('')}
          extraData={selectedTransportNo}
          renderRow={(waybill, index) => (
            <WaybillAssociationItem
              detail={waybill}
              index={index}
              flag={waybill.transportNo === selectedTransportNo}
              onChecked={({ transportNo }) =>
                setSelectedTransportNo(transportNo === selectedTransportNo ? '' : transportNo)
              }
            />
          )}
          emptyText="该车辆暂无运单"
        />
      </View>
      <BottomSubmitBar title="确定" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, list: { flex: 1 } });
