/*
 * Combines a filter bar, a vehicle list and the dialogs that act on one vehicle. The filter state
 * is the single source for the list's parameters: the bar replaces it, and the list receives it
 * together with a fixed type. The totals in the list's header come from the same list through
 * useListSummary, not from a separate request here. Row actions come back up from
 * FleetVehicleCard, and each asks for confirmation before the request that changes something.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, goToByName, showMessageBox, tip, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, PictureHeader, QVListView, SearchFilterBar, showResult, useListSummary } from '@/common';

import { businessTypes, type FleetVehicle, listedPlateOf, operationStateOptions, vehicleKinds } from './fleet';
import { confirmReturnToService, confirmTakeOutOfService } from './operation';
import { FleetVehicleCard } from './parts/FleetVehicleCard';
import { type FleetTotals, FleetVehicleTotals } from './parts/FleetVehicleTotals';
import { FooterButtons } from './parts/FooterButtons';
import { HeaderLinks } from './parts/HeaderLinks';
import { loadVehicleTags } from './vehicleTags';

/**
 * The keys must be the names of the list's parameters, because onChange spreads the selected
 * values straight into the filter.
 */
const sections = {
  typeList: { title: '车辆分类', multiple: true, options: vehicleKinds },
  coos: { title: '经营类型', multiple: true, options: businessTypes },
  bizCodes: {
    title: '车辆标记',
    multiple: true,
    // The tags are loaded when the options are asked for. If loadVehicleTags gives nothing, the
    // result is undefined instead of an exception.
    options: async () => (await loadVehicleTags())?.map(({ bizCode, name }) => ({ name, val: bizCode })),
  },
  isDelete: { title: '车辆状态', options: operationStateOptions, preset: [1] },
} as const;

/** The platform's message contains this text if the vehicle can be deleted. Any other message says why it can't. */
const deletionAllowedText = '确定删除';

/** Lists the company's vehicles, with the actions that a fleet manager needs. */
export function CarManagerCarManagement() {
  const listRef = useRef<ListHandle>(null);
  // The empty default lets the header render before a summary exists.
  const { summary: totals = {}, listProps } = useListSummary<FleetTotals>();
  // CarManagerCarManagementEdit sends this event after a successful change of trailer or driver.
  // The optional call does nothing if the list isn't mounted.
  useDeviceEvent('rCarlist', () => listRef.current?._init());
  // The initial isDelete of 1 matches the preset in sections, so the bar and the first request
  // agree. If the bar later reports no state, onChange stores null for it.
  const [filter, setFilter] = useState<Partial<ListParams<'fleet.pageEntOrFleetCar'>>>({
    carNo: '',
    coos: [],
    bizCodes: [],
    isDelete: 1,
    typeList: [],
  });

  // Deletes in two steps: the server is asked first whether the vehicle can go, and delCar is sent
  // only if its notice contains the permitting text.
  async function remove(carId: string) {
    const checkReply = await api.fleet.preDelCar({ carId });
    if (!checkReply.success) return tip(checkReply.msg);
    const notice = checkReply.data?.notice ?? '';
    // A refusal is shown in the server's own words. With no notice at all, the test fails too, and
    // the fixed text is shown instead.
    if (!notice.includes(deletionAllowedText)) return tip(notice || '该车辆暂不能删除');
    const reply = await api.fleet.delCar({ carId });
    showResult(reply, '删除成功');
  }
  const confirmRemoval = ({ id }: FleetVehicle) =>
    showMessageBox({
      title: '提示',
      text: '确认删除该车辆？',
      okText: '确定',
      cancelText: '取消',
      okFn: () => remove(id),
    });
  // The request is wrapped in a function, so calling this handler sends nothing by itself.
  // confirmTakeOutOfService decides when to run it.
  const handleTakeOutOfService = (vehicle: FleetVehicle) =>
    confirmTakeOutOfService(listedPlateOf(vehicle), () => api.fleet.unBindingCarOper({ id: vehicle.id }));
  const handleReturnToService = (vehicle: FleetVehicle) =>
    confirmReturnToService(listedPlateOf(vehicle), {
      // Both requests use the vehicle's id, while the plate is only for the dialog's text.
      check: () => api.fleet.checkCarOperation({ id: vehicle.id }),
      restore: () => api.fleet.takeEffectCarOperationRela({ id: vehicle.id }),
    });

  return (
    <View style={styles.page}>
      <View>
        <PictureHeader background="carBg" title="myCarText" />
        <HeaderLinks
          links={[
            ['运力', () => goTo('CarManagerCapacityList')],
            ['设备', () => goTo('CarManagerDeviceList')],
          ]}
        />
      </View>
      <SearchFilterBar
        placeholder="请输入车牌号"
        actionText="搜索"
        ignoreTextAfterReset
        sections={sections}
        onChange={(carNo, { isDelete = null, ...otherFilters }) => setFilter({ carNo, ...otherFilters, isDelete })}
      />
      <QVListView
        ref={listRef}
        {...lists.fleet.pageEntOrFleetCar}
        params={{ ...filter, type: 1 }}
        {...listProps}
        renderHeader={() => <FleetVehicleTotals data={totals} />}
        renderRow={(vehicle) => (
          <FleetVehicleCard
            detail={vehicle}
            onDelete={confirmRemoval}
            onTakeOutOfService={handleTakeOutOfService}
            onReturnToService={handleReturnToService}
          />
        )}
        emptyText="暂未搜索到相关信息"
      />
      <FooterButtons
        buttons={[
          { text: '新增车辆', icon: 'iconAddBlue', onClick: () => goToByName('CarManagerAddCarServer') },
          { text: '车辆审核', icon: 'iconTaskBlue', onClick: () => goTo('CarManagerVehicleAuditList') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
