/*
 * Shows one waybill and opens the pages of the driver, vehicle or cargo owner whose card is
 * pressed. The route's businessNo and plat select the waybill, which useServerData loads through
 * loadWaybill; until there is data, the page is just the loading indicator. Everything below is
 * derived from that one reply on each render, with unit codes turned into names by useUnits. The
 * only state kept here is the index of the receipt picture being viewed, which ties the thumbnails
 * to the full-screen viewer.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBackFrom, goTo, isBackgroundTask, type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  bizComponents,
  fileUrlOf,
  Loading,
  QVImage,
  QVImageViewer,
  SectionCard,
  Text,
  Touchable,
  useServerData,
  useUnits,
} from '@/common';

import { RoutePointInfo } from './parts/RoutePointInfo';
import { openDriver } from './people';
import { formatPricePerUnit, formatWeight, getWaybillState, receiptPicturesOf } from './waybills';

/**
 * This runs when the module loads, so '@/common' must be evaluated by then. A circular import from
 * there back to this page could break that.
 */
const { DriverInfoCard, TypeAssemble, WaybillLine } = bizComponents;

/**
 * Fetches the vehicle by its id when its card is pressed, then renames the reply's fields to the
 * ones that VehicleInfo expects, for example carNo to numberPlates and vehicleTonnage to load. A
 * field renamed on either side has to be changed here too.
 */
async function openVehicle(id: string) {
  const reply = await requireData(api.supply.getCarinfo({ id }));
  // Returning here keeps the user on the waybill with the server's message, and keeps the lines
  // below from reading the data of a failed reply.
  if (!reply.success) return tip(reply.msg);
  const { carNo, createTime, age, carType, vehicleLength, vehicleTonnage } = reply.data;
  goTo('VehicleInfo', {
    infoData: {
      vehiclePhoto: '',
      numberPlates: carNo,
      joinTime: createTime,
      driveAge: age,
      vehicleModel: carType,
      vehicleLong: vehicleLength,
      load: vehicleTonnage,
    },
  });
}
/**
 * Both ids are optional: the first comes from the cargo owner and the second from the waybill.
 * Unlike openVehicle, this hands the reply's data to the next page without renaming anything.
 */
async function openCargoOwner(custId?: string, orderId?: string) {
  const reply = await requireData(api.supply.consignorDetail({ custId, orderId }));
  if (reply.success) goTo('DetailDriverDetail', { data: reply.data });
  else tip(reply.msg);
}

/** Loads a waybill, and closes the page if this fails. */
async function loadWaybill(request: ScreenProps<'CarOrderDetail'>['route']['params'], pageKey: string) {
  const reply = await requireData(api.supply.info(request));
  // A load that runs in the background leaves the page open when it fails, so the waybill already
  // on screen is not taken away from the user. The key names the page that asked for the data,
  // because another page may be in front by the time the reply arrives.
  if (!reply.success && !isBackgroundTask()) goBackFrom(pageKey);
  // The reply is returned after a failure as well, so useServerData gets the result in both cases.
  return reply;
}

/** Shows a waybill for one of the owner's vehicles: the route, the earnings and the people involved. */
export function CarOrderDetail({ route }: ScreenProps<'CarOrderDetail'>) {
  const { businessNo, plat } = route.params;
  const { unitNameOf } = useUnits();
  // Undefined means that the viewer is closed. The index 0 is the first picture, so test for
  // undefined and not for a falsy value.
  const [viewedPictureIndex, setViewedPictureIndex] = useState<number>();
  // The arguments after the loader are handed to it in this order: the request first, then the
  // page key.
  const { data: waybill } = useServerData(loadWaybill, { businessNo, plat }, route.key);
  // Keep the hooks above this return. React needs the same hooks in the same order on each render,
  // and a hook below would be skipped while the waybill loads.
  if (!waybill) return <Loading />;

  const { roads, supplyOwnerResponse: cargoOwner, goodsName, packageName, weight, lossesAmount } = waybill;
  // This is the unit of the weight and of the freight prices. The loss fee has a unit of its own,
  // lossesUnit, which is looked up separately below.
  const unit = unitNameOf(waybill.weightUnit);
  // The state depends on plat as well as on the status code. If there is no state for the pair,
  // the header shows the waybill number alone.
  const state = getWaybillState(plat, waybill.status);
  // The thumbnails, the viewer's URLs and the captions all index this one array, so filter or sort
  // it here and not in one of them. Pressing the third thumbnail stores 2, the viewer opens the
  // third URL, and the caption reads the type and address of receiptPictures[2].
  const receiptPictures = receiptPicturesOf(waybill);
  // A stop draws a connecting line only if another stop follows: with three stops, indexes 0 and 1
  // have one and index 2 does not. Lists missing from the reply leave their section empty, while a
  // missing cargo owner removes the whole section.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.header}>
        <View style={styles.row}>
          <Text selectable style={styles.number}>{`运单号：${waybill.waybillNo ?? ''}`}</Text>
          {state ? <Text style={[styles.state, { color: state.color }]}>{state.name}</Text> : null}
        </View>
        <Text style={styles.freight}>
          {'运费： '}
          <Text style={styles.price}>
            ￥<Text style={styles.amount}>{waybill.freightCarownerPer}</Text>
            {unit && `元/${unit}`}
          </Text>
        </Text>
      </View>
      <SectionCard title="货物类型">
        <TypeAssemble lineData={[goodsName, packageName, formatWeight(weight, unit)]} />
      </SectionCard>
      <SectionCard title="运费">
        <TypeAssemble
          lineData={[
            `运费：${formatPricePerUnit(waybill.freightConsignorPer, unit)}`,
            `损耗费：${formatPricePerUnit(lossesAmount, unitNameOf(waybill.lossesUnit))}`,
          ]}
        />
      </SectionCard>
      <SectionCard title="装卸信息">
        {roads?.map((point, index) => (
          <WaybillLine
            key={point.id ?? index}
            type={point.type}
            lineHeight={150}
            lineIsShow={index < roads.length - 1}
            sources={point}
            renderInfoItem={(stop) => <RoutePointInfo point={stop} />}
          />
        ))}
      </SectionCard>
      <SectionCard title="司机信息">
        {waybill.drivers?.map((driver) => (
          <Touchable key={driver.driverId} accessibilityRole="button" onPress={() => openDriver(driver.driverId)}>
            <DriverInfoCard type={1} imgUrl={driver.head} name={driver.name} info={driver} isRight />
          </Touchable>
        ))}
      </SectionCard>
      <SectionCard title="车辆信息">
        {waybill.cars?.map((car) => (
          <Touchable key={car.carId} accessibilityRole="button" onPress={() => openVehicle(car.carId)}>
            <DriverInfoCard type={2} name={car.carNo} info={car} />
          </Touchable>
        ))}
      </SectionCard>
      {cargoOwner ? (
        <SectionCard title="货主信息">
          <Touchable accessibilityRole="button" onPress={() => openCargoOwner(cargoOwner.custId, waybill.orderId)}>
            <DriverInfoCard type={1} imgUrl={cargoOwner.head} name={cargoOwner.name} info={cargoOwner} isRight />
          </Touchable>
        </SectionCard>
      ) : null}
      <SectionCard title="回单信息">
        {receiptPictures.length ? null : <Text style={styles.emptyText}>暂无回单信息</Text>}
        <View style={styles.receiptPictures}>
          {receiptPictures.map(({ id }, index) => (
            <QVImage
              key={index}
              source={{ uri: fileUrlOf(id, 240) }}
              width={px2dp(120)}
              height={px2dp(120)}
              onClick={() => setViewedPictureIndex(index)}
            />
          ))}
        </View>
      </SectionCard>
      <QVImageViewer
        visible={viewedPictureIndex !== undefined}
        index={viewedPictureIndex}
        imageUrls={receiptPictures.map(({ id }) => ({ url: fileUrlOf(id) }))}
        renderFooter={(index) => (
          <Text style={styles.caption}>
            {[receiptPictures[index]?.type === 1 ? '装货单' : '卸货单', receiptPictures[index]?.addr]
              .filter(Boolean)
              .join('  ')}
          </Text>
        )}
        onClose={() => setViewedPictureIndex(undefined)}
      />
    </ScrollView>
  );
}

/**
 * The padding and gap belong to the content container, not to the page, so they scroll with the
 * sections.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  header: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  number: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  state: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  freight: { marginTop: px2dp(12), fontSize: px2dp(28), color: Colors.text6 },
  price: { fontWeight: 'bold' },
  amount: { fontSize: px2dp(48), lineHeight: px2dp(66) },
  emptyText: { paddingVertical: px2dp(30), color: Colors.text3, textAlign: 'center' },
  receiptPictures: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  caption: { padding: px2dp(32), color: Colors.text1, textAlign: 'center' },
});
