import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { MapModule } from '@/app/host';
import {
  closeAndGoTo,
  closeFlowAndGoTo,
  goTo,
  pushPage,
  remountPages,
  type ScreenProps,
  showMessageBox,
  tip,
} from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { isLimitedToNamedVehicles, warnIfTermsChanged } from '@/business/source';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';
import {
  Button,
  LoadFailed,
  Loading,
  Notice,
  QVEmpty,
  showFailure,
  Text,
  useServerData,
  waitForSheetAnimation,
} from '@/common';
import { Picture } from '@/images';

import { DepositPaySheet } from './parts/DepositPaySheet';
import { DriverCarRow } from './parts/DriverCarRow';
import { SubmitBar } from './parts/SubmitBar';

/** Identifies a row. A vehicle that works for several companies has one row for each. */
const keyOf = ({ carId, enterpriseId }: DrivenVehicle) => `${carId} ${enterpriseId}`;

/** Lets a driver grab a cargo source with one of their vehicles. */
export const SubmitCar = observer(function SubmitCar({ route }: ScreenProps<'SubmitCar'>) {
  const { startAddress, endAddress } = route.params;
  const [itemSource, setSource] = useState(route.params.itemSource);
  const { userStore, authorityStore } = useStore();
  const [selectedKey, setSelectedKey] = useState('');
  const [payVisible, setPayVisible] = useState(false);
  const [positionPromise] = useState(() => MapModule.getCurrentPosition('fence'));
  const carsResult = useServerData(api.supply.myCarList, { sourceId: itemSource.id });
  // Undefined if the driver is no longer allowed to drive the selected vehicle.
  const itemCar = carsResult.data?.find((car) => keyOf(car) === selectedKey);

  /** Closes the sheet, and waits until it has slid out before the next page opens. */
  async function closeSheet() {
    setPayVisible(false);
    if (payVisible) await waitForSheetAnimation();
  }

  async function grabSource(car: DrivenVehicle) {
    await closeSheet();
    const sourceReply = await api.supply.queryDriverSourceDetailById({ id: itemSource.id });
    if (!sourceReply.success) return tip(sourceReply.msg);
    if (sourceReply.data && warnIfTermsChanged(itemSource, sourceReply.data)) return setSource(sourceReply.data);
    const { latitude, longitude } = await positionPromise;
    const reply = await api.supply.competeOrder({
      id: itemSource.id,
      enterpriseId: car.enterpriseId ?? userStore.enterpriseInfo.enterpriseId,
      userId: userStore.userBaseInfo.userId,
      appCode: config.terminalCode,
      authCode: config.authCode,
      carNoList: [car.carNo],
      lat: latitude,
      lgt: longitude,
    });
    if (!reply.success) return showFailure(reply, () => pushPage('DriverWayOrder'), tip, '可能已经抢单成功');
    const { whetherSuccess, resultMessage, jumpData } = reply.data ?? {};
    if (!whetherSuccess) return showMessageBox({ title: '抢单失败', text: resultMessage, okText: '确定' });

    // The current tab or filter of the waybills page could hide the waybill that the driver has just won.
    remountPages('DriverWayOrder');
    if (!jumpData) {
      // A deposit that could not be paid must not look paid.
      tip(Number(itemSource.deposit) ? '您已抢单成功，订金暂时无法在线支付，请联系货主补付' : '抢单成功');
      return closeFlowAndGoTo('DriverWayOrder');
    }
    // Close this page, because the driver has already grabbed the source, whether or not they pay the deposit on the
    // next page.
    closeAndGoTo('FactoringCashier', { payParam: jumpData, routerForm: 'DriverSourceMain' });
  }

  /**
   * Opens the next unfinished step of the certification; adding a vehicle is the last step. If every step is done, the
   * driver can add another vehicle.
   */
  const openAddVehiclePage = () =>
    authorityStore.goToGlobalErrorCodeCallBack('driverScene', () => goTo('DriverAddDriveVehicle'));

  async function submit() {
    if (!itemCar) return tip('请选择驾驶车辆');
    let isCertified = false;
    await authorityStore.goToGlobalErrorCodeCallBack('driverScene', () => (isCertified = true));
    if (!isCertified) return;
    // The deposit is not refunded, so nothing is sent before the driver has seen it.
    if (Number(itemSource.deposit)) setPayVisible(true);
    else await grabSource(itemCar);
  }

  if (!carsResult.data && carsResult.loading) return <Loading />;
  if (carsResult.failed && !carsResult.data)
    return <LoadFailed reason={carsResult.failureReason} onRetry={carsResult.reload} />;
  if (!carsResult.data?.length) {
    return (
      <QVEmpty
        emptyImg="empty16"
        title={isLimitedToNamedVehicles(itemSource) ? '此货源已指定可承运车辆' : undefined}
        desc="若您需参与接单，请点击下方“+驾驶车辆”按钮进行新增驾驶车辆"
        tipStyle={styles.hint}
        boxStyle={styles.emptyState}
        renderFooter={() => (
          <Button.Submit text="+ 驾驶车辆" onClick={openAddVehiclePage} boxStyle={styles.addButton} />
        )}
      />
    );
  }
  return (
    <View style={styles.page}>
      <View style={styles.route}>
        <Text style={styles.caption}>本次运输路线</Text>
        <View style={styles.addresses}>
          <Text numberOfLines={1} style={[styles.address, styles.startAddress]}>
            {startAddress}
          </Text>
          <Picture name="iconArrowGreen" size={px2dp(36)} />
          <Text numberOfLines={1} style={styles.address}>
            {endAddress}
          </Text>
        </View>
      </View>
      {isLimitedToNamedVehicles(itemSource) ? <Notice isHint text="此货源已指定可承运车辆" /> : null}
      <Text style={styles.title}>驾驶车辆</Text>
      <ScrollView contentContainerStyle={styles.cars}>
        {carsResult.data.map((car) => (
          <DriverCarRow
            key={keyOf(car)}
            car={car}
            checked={car === itemCar}
            onCheck={() => setSelectedKey(keyOf(car))}
          />
        ))}
      </ScrollView>
      <SubmitBar source={itemSource} showsPrice={Boolean(itemCar)} submit={submit} />
      <DepositPaySheet
        visible={payVisible}
        itemSource={itemSource}
        changeVisible={setPayVisible}
        toPay={() => (itemCar ? grabSource(itemCar) : submit())}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  emptyState: { marginTop: px2dp(160) },
  hint: { maxWidth: px2dp(500) },
  addButton: { width: 160, height: 44, borderRadius: 22, marginTop: 24 },
  route: { marginTop: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  caption: { fontSize: px2dp(26), color: Colors.text3, textAlign: 'center' },
  addresses: {
    marginTop: px2dp(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(16),
  },
  address: { flex: 1, maxWidth: px2dp(300), fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  startAddress: { textAlign: 'right' },
  title: {
    paddingHorizontal: px2dp(32),
    paddingTop: px2dp(28),
    paddingBottom: px2dp(16),
    fontSize: px2dp(30),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  // Keeps the bar from covering the last vehicle.
  cars: { gap: px2dp(16), paddingHorizontal: px2dp(24), paddingBottom: px2dp(200) },
});
