/*
 * Lists the driver's vehicles and lets the driver unbind one or add another. Unbinding doesn't
 * touch the list directly: it emits the `listCar` event, and the page answers that event by
 * loading the list again. A reload keeps the old rows visible, since the full-page spinner is for
 * a load without earlier data.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, msg, useBusEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';
import {
  BottomSubmitBar,
  HeaderButton,
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  showResult,
  useServerData,
} from '@/common';
import { PagedList } from '@/common/lists/PagedList';

import { DriveVehicleCard } from './parts/DriveVehicleCard';

/**
 * The plate alone isn't enough for the request: the company id tells which of the driver's
 * bindings to remove.
 */
async function deleteCustCar({ carNo, enterpriseId }: DrivenVehicle) {
  const reply = await api.supply.deleteCustCar({ carNo, enterpriseId });
  showResult(reply, '解绑成功');
  // A refused request emits nothing, as the list has not changed.
  if (reply.success) msg.emit('listCar');
}

/**
 * The company check comes first and opens the form through its callback. The route name is handed
 * to the authority check instead of being opened directly here.
 */
const openVehicleForm = () =>
  store.userStore.checkApplyEnterprise(() =>
    store.authorityStore.goToGlobalErrorCode('car', { authority: true, url: 'DriverAddDriveVehicle' }),
  );

/** Lists the vehicles that a driver drives, with their contracts. */
export function DriverVehicleInfo() {
  const { data, loading, failed, failureReason, reload } = useServerData(api.supply.myCarList, {});
  // The event name must match the one emitted after unbinding, or the removed vehicle would stay
  // in the list.
  useBusEvent('listCar', reload);

  // Row keys join vehicle and company ids with a space, so one vehicle listed under two companies
  // gives two distinct keys. The failure view appears in the place of an empty list, so rows that
  // are already loaded are not replaced by it.
  return (
    <View style={styles.page}>
      <QVHeader
        title="驾驶车辆"
        renderRight={() => <HeaderButton text="认证记录" onClick={() => goTo('CarCerRecordList')} />}
      />
      {!data && loading ? (
        <Loading />
      ) : (
        <View style={styles.page}>
          <PagedList
            rows={data ?? []}
            keyOf={({ carId, enterpriseId }) => `${carId} ${enterpriseId}`}
            renderRow={(vehicle) => <DriveVehicleCard detail={vehicle} deleteCustCar={deleteCustCar} />}
            onReload={reload}
            reloading={loading}
            empty={
              failed ? (
                <LoadFailed reason={failureReason} onRetry={reload} />
              ) : (
                <QVEmpty
                  emptyImg="empty16"
                  desc="您当前没有驾驶车辆，无法进行货源接单，请先点击“+ 新增驾驶车辆”进行新增"
                  boxStyle={styles.empty}
                />
              )
            }
            footer={<View style={styles.bottomSpace} />}
          />
        </View>
      )}
      <BottomSubmitBar title="+ 新增驾驶车辆" onSubmit={openVehicleForm} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: 100 },
  bottomSpace: { height: px2dp(60) },
});
