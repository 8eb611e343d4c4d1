/*
 * Shows the company's vehicles in a searchable list and lets the user return a vehicle to service
 * from its card. The search bar writes to `filter`, which is merged with fixed params and passed
 * to the list. Other pages can make the list reload through a device event.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVListView, SearchFilterBar } from '@/common';

import { businessTypes, type FleetVehicle, plateOf } from './fleet';
import { confirmReturnToService } from './operation';
import { CapacityVehicleCard } from './parts/CapacityVehicleCard';

/**
 * `coos` allows several options and so yields an array, while `deviceStatus` yields a single value
 * or undefined.
 */
const sections = {
  coos: { title: '经营类型', multiple: true, options: businessTypes },
  deviceStatus: {
    title: '设备状态',
    options: [
      { name: '在线', val: 1 },
      { name: '离线', val: 0 },
      { name: '无设备', val: 2 },
    ],
  },
} as const;

/** Lists the company's vehicles, each with its trailer, drivers and cameras. */
export function CarManagerCapacityList() {
  const listRef = useRef<ListHandle>(null);
  // The configuration page sends this event after saving a vehicle. The list is reached through
  // its ref, which is null while the list isn't mounted.
  useDeviceEvent('rCarlist', () => listRef.current?._init());
  // The request takes `deviceStatus` as an array, so the search bar's single value gets wrapped.
  // The check is against undefined because "离线" is 0: 0 becomes [0], and no selection becomes [].
  const [filter, setFilter] = useState<Partial<ListParams<'fleet.pageEntOrFleetCar'>>>({
    carNo: '',
    coos: [],
    deviceStatus: [],
  });

  // Both requests are passed as functions, so neither is sent until `confirmReturnToService` calls
  // it.
  const handleReturnToService = (vehicle: FleetVehicle) =>
    confirmReturnToService(plateOf(vehicle), {
      check: () => api.fleet.checkCarOperation({ id: vehicle.id }),
      restore: () => api.fleet.takeEffectCarOperationRela({ id: vehicle.id }),
    });

  return (
    <View style={styles.page}>
      <SearchFilterBar
        placeholder="请输入车牌号或司机名字/手机号"
        actionText="搜索"
        ignoreTextAfterReset
        sections={sections}
        onChange={(carNo, { coos, deviceStatus }) =>
          setFilter({ carNo, coos, deviceStatus: deviceStatus === undefined ? [] : [deviceStatus] })
        }
      />
      <QVListView
        ref={listRef}
        {...lists.fleet.pageEntOrFleetCar}
        params={{ ...filter, type: 1, bizCodes: [], isDelete: null, typeList: [] }}
        renderRow={(vehicle) => <CapacityVehicleCard detail={vehicle} onReturnToService={handleReturnToService} />}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
