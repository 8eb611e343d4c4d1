/*
 * Shows the car owner's home page, with the number of waybills for a chosen vehicle and period.
 * The plate and the period index are held in state and form the input of the count request, so
 * changing either one asks for a new count. The vehicle picker supplies the plates, and their
 * presence decides whether the page shows the count, a loading indicator, an error or an
 * invitation to add a vehicle. Pulling down reloads both the plates and the count.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { WindowModule } from '@/app/host';
import { goTo } from '@/app/navigation';
import { store, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { HomeFrame } from '@/business/home';
import { LoadFailed, Loading, PictureMessage, Text, Touchable, useServerData } from '@/common';
import { Picture, type PictureName } from '@/images';

import { CarOwnerBar } from './parts/CarOwnerBar';
import { periods, WaybillCount } from './parts/WaybillCount';
import { useVehiclePicker } from './vehicles';

const showComingSoon = () =>
  WindowModule.showWindow({ title: '提示', content: '功能等待开放，敬请期待！', onlyRightBtn: '1' });
const openVehicleCertification = () => goTo('TruckCert', { type: 'add' });

/**
 * The stored role is cleared before the role page opens, so that page starts without the old
 * choice. The store is used directly because hooks such as useStore work only while a component
 * renders.
 */
function clearStoredRoleAndOpenSelection() {
  store.userStore.clearStoredRoleAndEnterprise();
  goTo('RoleSwitch');
}

const Tile = ({ picture, name, onClick }: { picture: PictureName; name: string; onClick: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onClick} style={styles.tile}>
    <Picture name={picture} size={px2dp(100)} />
    <Text style={styles.tileText}>{name}</Text>
  </Touchable>
);

/** The home page for owners of vehicles that other people drive. */
export const CarOwnerMain = observer(function CarOwnerMain() {
  // A missing entry counts as 2, the value that hides the insurance tiles, so they stay hidden
  // until the store has an entry with another state. The comparison below uses Number, so "2"
  // hides them as well.
  const insuranceFlagState = useStore().basicStore.appVersionOperationMap.homeInsurance?.state ?? 2;
  const vehiclePicker = useVehiclePicker();
  const [carNo, setCarNo] = useState('');
  const [periodIndex, setPeriodIndex] = useState(0);
  // WaybillCount receives the same index, so the period it marks and the time sent to the server
  // cannot differ.
  const { time } = periods[periodIndex];
  const waybillCountResult = useServerData(api.supply.getWaybillAmountNew, { carNo, time });

  // Does nothing unless the flag is set. When it is, the returned promise settles after both
  // reloads, so a caller can wait for it.
  const reloadIfPulled = (isPullToRefresh?: boolean) =>
    isPullToRefresh && Promise.all([vehiclePicker.reload(), waybillCountResult.reload()]);
  // Setting the same index again would change no state and so start no request. Pressing the
  // current period therefore reloads the count explicitly.
  const selectPeriod = (index: number) =>
    index === periodIndex ? void waybillCountResult.reload() : setPeriodIndex(index);
  // A newly chosen vehicle starts at the first period: a user at index 2 who picks another plate
  // is back at index 0.
  function selectVehicle(plate: string) {
    setCarNo(plate);
    setPeriodIndex(0);
  }

  function renderContent() {
    // This check comes before the loading check, so a reload keeps the count on screen as long as
    // the plates are still there.
    if (vehiclePicker.plates?.length) {
      const openPicker = () => vehiclePicker.openPicker(carNo, selectVehicle);
      return (
        <WaybillCount
          {...{ carNo, periodIndex }}
          onSelectPeriod={selectPeriod}
          count={waybillCountResult.data?.amount}
          onVehiclePress={openPicker}
        />
      );
    }
    if (vehiclePicker.loading) return <Loading />;
    // Past the loading check, missing plates mean a failed load, while an empty array means an
    // owner without vehicles and falls through to the message below. Retrying passes true, because
    // without the flag reloadIfPulled would do nothing.
    if (!vehiclePicker.plates)
      return <LoadFailed reason={vehiclePicker.failureReason} onRetry={() => reloadIfPulled(true)} />;
    return (
      <PictureMessage
        picture="empty04"
        lines="您还未添加车辆，请前往添加"
        button={{ text: '+ 添加车辆', onClick: openVehicleCertification }}
        style={styles.empty}
      />
    );
  }
  // The same element is used as the floating header and at the top of the content. React mounts it
  // twice, so the two bars share no state.
  const bar = <CarOwnerBar onSwitchRole={clearStoredRoleAndOpenSelection} />;
  return (
    <HomeFrame picture="chezhu_head_bg" pictureHeight={312} floatingHeader={bar} onReload={reloadIfPulled}>
      {bar}
      {Number(insuranceFlagState) === 2 ? null : (
        <View style={styles.tiles}>
          <Tile picture="icon_insurance_text_coffee" name="Pellwyn" onClick={() => goTo('InsuranceMain')} />
          <Tile picture="iconPellwyn" name="敬请期待" onClick={showComingSoon} />
        </View>
      )}
      {renderContent()}
    </HomeFrame>
  );
});

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    margin: px2dp(24),
    marginBottom: 0,
    paddingVertical: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  tile: { flex: 1, alignItems: 'center', gap: px2dp(12) },
  tileText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  empty: { marginTop: px2dp(120) },
});
