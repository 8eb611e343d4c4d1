/*
 * Lets the user choose a vehicle and then opens the report form for one of its check items. A
 * driver starts with the first of the vehicles bound to them, while other users have to pick one
 * in the modal; a vehicle picked by hand replaces the default. The plate number of the current
 * vehicle drives the request for the items. When a report has been submitted, a device event makes
 * the items load again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { SelectOtherCarModal } from '@/business/vehicles';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';
import {
  HeaderButton,
  listFrom,
  Loaded,
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  Text,
  Touchable,
  useServerData,
} from '@/common';
import { SelectableTag } from '@/common/tags/SelectableTag';
import { Picture } from '@/images';

import type { CheckItem, ReporterRole } from './checks';
import { CheckItemRow } from './parts/CheckItemRow';

/**
 * The plate number identifies a vehicle on this page: it removes duplicates, marks the selected
 * tag and selects the check items. The id is only passed on to the form.
 */
type Vehicle = Pick<DrivenVehicle, 'carNo' | 'carId'>;
type CheckItemsProps = { fromType: ReporterRole; vehicle?: Vehicle };

/**
 * Stands in for a request that isn't needed. As it is a successful reply, the page shows an empty
 * list and not a failure or an endless loading state.
 */
const emptyReply = createSuccessReply([]);

/** Lists what has to be checked on the selected vehicle. */
function CheckItems({ fromType, vehicle }: CheckItemsProps) {
  // Without a vehicle, `carNo` becomes an empty text. That skips the request below and makes the
  // empty list ask for a vehicle instead of saying that nothing has to be checked.
  const { carNo = '', carId = '' } = vehicle ?? {};
  const itemsResult = useServerData(
    async (request: { carNo: string; mark: number }) =>
      request.carNo ? listFrom(api.vehicleConditionReport.vehicleConfigList)(request) : emptyReply,
    { carNo, mark: fromType === 'driver' ? 0 : 1 },
  );
  // Reload the items after a report, because the reported item is no longer due.
  useDeviceEvent('refrashList', () => void itemsResult.reload());

  // `configCode` and `remark` can stay empty, because the form derives the code from `fromType`
  // and keeps its own remark.
  const openCheck = (configItem: CheckItem) =>
    goTo('VehicleConditionReportMain', {
      configItem,
      formData: { carNo, carId, configCode: '', remark: '' },
      fromType,
    });
  return (
    <Loaded result={itemsResult}>
      {(rows) =>
        rows.length ? (
          <View style={styles.card}>
            {rows.map((item, index) => (
              <CheckItemRow key={item.id} item={item} isFirst={!index} onClick={() => openCheck(item)} />
            ))}
          </View>
        ) : (
          <QVEmpty
            emptyImg="empty07"
            desc={carNo ? '该车辆无对应车况上报项目' : '请选择车辆'}
            boxStyle={styles.empty}
          />
        )
      }
    </Loaded>
  );
}

/** Lets the user select a vehicle, and one of the items to check on it. */
export function VehicleConditionReport({ route }: ScreenProps<'VehicleConditionReport'>) {
  // A route without `fromType` counts as a driver's, so a company page has to pass its role.
  const { fromType = 'driver' } = route.params;
  const isDriver = fromType === 'driver';
  const [selectedVehicle, setSelectedVehicle] = useState<Vehicle>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  // Only drivers have bound vehicles to load. For others the data becomes an empty array, which is
  // still truthy, so the items section is shown and asks for a vehicle.
  const boundVehiclesResult = useServerData(
    async (isNeeded: boolean) => (isNeeded ? listFrom(api.supply.myCarList)({}) : emptyReply),
    isDriver,
  );
  // A truck and its trailer are checked separately, so a row with both yields two vehicles. Two
  // rows with truck A and trailer B give A, B, A, B; the third and fourth are dropped, because
  // `findIndex` finds their plate numbers at 0 and 1. The tags below use the plate number as their
  // key, so it has to be unique.
  const boundVehicles = (boundVehiclesResult.data ?? [])
    .flatMap(({ carNo, carId, trailerNo, trailerId }) => [
      { carNo, carId },
      ...(trailerNo ? [{ carNo: trailerNo, carId: trailerId ?? '' }] : []),
    ])
    // The platform returns a vehicle once for each company that the driver drives it for. This page lists it only once.
    .filter(({ carNo }, index, vehicles) => vehicles.findIndex((item) => item.carNo === carNo) === index);
  // The user's choice comes first. With neither a choice nor a bound vehicle, this is undefined,
  // and the field above the items invites the user to pick one.
  const vehicle = selectedVehicle ?? boundVehicles.at(0);

  // The items don't wait for the bound vehicles once a vehicle is selected. A driver whose
  // vehicles failed to load can therefore still pick another one and continue, and the failure is
  // shown only while there is no vehicle.
  return (
    <View style={styles.page}>
      <QVHeader
        title="车况上报"
        renderRight={() =>
          isDriver && <HeaderButton text="车况记录" onClick={() => goTo('VehicleConditionReportList')} />
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Touchable
          accessibilityRole="button"
          onPress={() => setIsPickerOpen(true)}
          style={[styles.card, styles.vehicleField]}
        >
          <Text style={styles.title}>
            <Text style={styles.requiredMark}>*</Text>上报车辆
          </Text>
          <View style={styles.vehicle}>
            <Text style={styles.vehicleText}>{vehicle?.carNo ?? '选择其他车辆'}</Text>
            <Picture name={vehicle ? 'iconSwitchCircleBlue' : 'iconAddBlueBg'} size={px2dp(32)} />
          </View>
        </Touchable>
        {isDriver && boundVehiclesResult.data ? (
          <View style={[styles.card, styles.boundVehicles]}>
            <Text style={styles.caption}>当前绑定车辆：</Text>
            {boundVehicles.map((boundVehicle) => (
              <SelectableTag
                key={boundVehicle.carNo}
                name={boundVehicle.carNo}
                isSelected={boundVehicle.carNo === vehicle?.carNo}
                onPress={() => setSelectedVehicle(boundVehicle)}
              />
            ))}
          </View>
        ) : null}
        <Text style={styles.heading}>上报项目</Text>
        {vehicle || boundVehiclesResult.data ? (
          <CheckItems fromType={fromType} vehicle={vehicle} />
        ) : boundVehiclesResult.loading ? (
          <Loading />
        ) : (
          <LoadFailed reason={boundVehiclesResult.failureReason} onRetry={boundVehiclesResult.reload} />
        )}
      </ScrollView>
      <SelectOtherCarModal
        visible={isPickerOpen}
        changeVisible={() => setIsPickerOpen(false)}
        fromType={fromType}
        getData={({ carNo, id }) => setSelectedVehicle({ carNo, carId: id })}
      />
    </View>
  );
}

/**
 * The caption takes the full width of a wrapping row, which pushes the tags onto the lines below
 * it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  vehicleField: { minHeight: px2dp(108), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  requiredMark: { color: Colors.danger4 },
  vehicle: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  vehicleText: { fontSize: px2dp(28), color: Colors.primary4 },
  boundVehicles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: px2dp(16),
    paddingVertical: px2dp(24),
  },
  caption: { width: '100%', fontSize: px2dp(26), color: Colors.text4 },
  heading: { paddingTop: px2dp(12), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  empty: { marginTop: px2dp(60) },
});
