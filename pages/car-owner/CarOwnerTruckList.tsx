/*
 * Lists the owner's vehicles as cards and leads to the form for adding one. Loaded takes the
 * result of the request and calls renderVehicles with the vehicles once they have arrived. The
 * route's routerFrom decides where the page leads when it is left, and the header arrow and the
 * back key share that one handler.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goBack, goTo, remountAndGoTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, HeaderButton, listFrom, Loaded, PictureMessage, QVHeader, useServerData } from '@/common';

import { TruckCard } from './parts/TruckCard';
import type { OwnedVehicle } from './vehicles';

const openVehicleCertification = () => goTo('TruckCert', { type: 'add' });

/** Lists the owner's vehicles. */
export function CarOwnerTruckList({ route }: ScreenProps<'CarOwnerTruckList'>) {
  const { routerFrom } = route.params;
  const result = useServerData(listFrom(api.supply.getCarList));
  // With routerFrom, leaving opens the named page afresh instead of returning to it as it was.
  // CarOwnerUser passes its own name, for example, so it is remounted when the user comes back.
  const handleBack = () => (routerFrom ? remountAndGoTo(routerFrom) : goBack());
  // Without this, the system's back key would skip handleBack and could end up somewhere other
  // than the header arrow does.
  useBackKey(handleBack);

  const renderRecordsButton = () => (
    <HeaderButton text="认证记录" color={Colors.text4} onClick={() => goTo('CarAuthRecordList')} />
  );
  // The footer stretches over the full width above the cards. With box-none it takes no touches
  // itself, so cards beside the button can still be pressed. The same element serves as the action
  // that Loaded shows when the request is refused.
  const addButton = (
    <View pointerEvents="box-none" style={styles.footer}>
      <Button.Submit
        text="+  添加车辆"
        onClick={openVehicleCertification}
        boxStyle={styles.addButton}
        btnTextStyle={styles.addButtonText}
      />
    </View>
  );
  function renderVehicles(vehicles: OwnedVehicle[]) {
    // No vehicles is a valid answer and not a failure. This branch has its own larger button and
    // leaves out the floating one, so there is a single way to add a vehicle.
    if (!vehicles.length) {
      const addFirstVehicleButton = (
        <Button.Submit
          text="+ 新增车辆"
          onClick={openVehicleCertification}
          boxStyle={styles.addFirstVehicleButton}
          btnTextStyle={styles.addFirstVehicleButtonText}
        />
      );
      return (
        <PictureMessage
          picture="empty04"
          lines="您还没有绑定车辆噢~"
          footer={addFirstVehicleButton}
          style={styles.empty}
        />
      );
    }
    // The button comes after the scroll view so that it is drawn on top of the cards.
    return (
      <>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {vehicles.map((vehicle) => (
            <TruckCard key={vehicle.id} item={vehicle} />
          ))}
        </ScrollView>
        {addButton}
      </>
    );
  }
  // The header stays outside Loaded, so going back and opening the records work while the list
  // loads and after it fails.
  return (
    <View style={styles.page}>
      <QVHeader title="我的车辆" onLeftMenuPress={handleBack} renderRight={renderRecordsButton} />
      <View style={styles.content}>
        <Loaded result={result} actionsIfRefused={addButton}>
          {renderVehicles}
        </Loaded>
      </View>
    </View>
  );
}

/**
 * The bottom padding of the cards has to exceed the space the floating button takes. The button
 * starts 80 from the bottom and is 84 high, so it ends at 164; the padding of 200 lets the last
 * card scroll 36 clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: px2dp(180) },
  addFirstVehicleButton: { width: px2dp(640), height: px2dp(96), marginTop: px2dp(80), borderRadius: px2dp(12) },
  addFirstVehicleButtonText: { fontSize: px2dp(36) },
  cards: { gap: px2dp(24), padding: px2dp(24), paddingBottom: px2dp(200) },
  footer: { position: 'absolute', left: 0, right: 0, bottom: px2dp(80), alignItems: 'center' },
  addButton: { width: '36%', height: px2dp(84), borderRadius: px2dp(42) },
  addButtonText: { fontSize: px2dp(32) },
});
