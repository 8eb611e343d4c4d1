/*
 * Shows a followed vehicle as a card on the map. The parent passes in all data, and the card holds
 * no state. It first decides which waybill the card is about, then hides the route and goods if
 * the vehicle is carrying something else. `WaybillSummary` and `VehicleActions` both get this
 * reduced record, so the header and the shared text agree. The state name and colour are still
 * taken from the full record.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { MapVehicleCard } from '@/business/tracking';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type SourceVehicle, stateIconOf, stateNameOf, type VideoDevice, type WaybillStatusHistory } from '../vehicle';

import { VehicleActions } from './VehicleActions';

type TrajectoryVehicleCardProps = {
  /**
   * Without this record, the card renders nothing.
   */
  info?: SourceVehicle;
  deviceInfo?: VideoDevice;
  /**
   * Optional because the card also works without it: only the row with the state and the 详细信息
   * button is left out.
   */
  curStatusInfo?: WaybillStatusHistory;
  /** The waybill whose track is shown. */
  waybillId?: string;
  showStatusModal: () => void;
  /**
   * The literal types allow a single message, the request to hide the card. The parent has to act
   * on it, because the card cannot hide itself.
   */
  onChange: (key: 'isShowMarkTips', value: false) => unknown;
};

/**
 * The keys are statuses of the vehicle's current waybill. A status without an entry gets the
 * fallback colour at the lookup.
 */
const stateColors: Record<number, string | undefined> = { 1: Colors.warning4, 2: Colors.success4 };

/** A short name is never cut off: the longer name next to it is shortened instead. */
const City = ({ icon, name }: { icon: PictureName; name?: string }) => (
  <View style={[styles.city, (name?.length ?? 0) < 5 && styles.noShrink]}>
    <Picture name={icon} size={px2dp(32)} />
    <Text numberOfLines={1} style={styles.cityName}>
      {name}
    </Text>
  </View>
);

/**
 * The vehicle's fields are spread into the props, so this reads the waybill directly. A null or
 * undefined waybill leaves the header empty.
 */
const WaybillSummary = ({ newestWaybillOnTransitVO: waybill }: SourceVehicle) =>
  waybill ? (
    <View style={styles.route}>
      <View style={styles.fill}>
        <View style={styles.cities}>
          <City icon="iconZhuang" name={waybill.startCity} />
          <Picture name="iconLineRight" size={px2dp(28)} />
          <City icon="iconXie" name={waybill.endCity} />
        </View>
        <Text style={styles.smallText}>{`创建时间：${waybill.createTime ?? ''}`}</Text>
      </View>
      <View style={styles.goods}>
        <Text numberOfLines={1} style={styles.goodsName}>
          {waybill.goodsName}
        </Text>
        <Text style={styles.smallText}>运输货物</Text>
      </View>
    </View>
  ) : null;

/** The followed vehicle: what it carries, where it is, and how to reach its driver. */
export function TrajectoryVehicleCard({ info, curStatusInfo, waybillId, ...props }: TrajectoryVehicleCardProps) {
  // A vehicle needs both its plate and its types. If either is missing, the whole card is left
  // out, including the action buttons.
  if (!info?.carNo || !info.carTypes) return null;
  // With no `waybillId` and a last waybill '9', sharing and replay use '9'. If the page is about
  // '5' but the vehicle now carries '7', they use '5', and the route of '7' is hidden. `waybillId`
  // itself is compared below, not the fallback, so a last waybill never makes a route visible.
  const { newestWaybillOnTransitVO, carLastWaybillVO } = info;
  // `carLastWaybillVO` is only the fallback: for a vehicle on the road, it may already be the next waybill.
  const visibleOrLastWaybillId = waybillId || carLastWaybillVO?.transportId;
  // Route and goods of the vehicle's current waybill are only shown and shared if the page is about this waybill.
  const visibleInfo =
    newestWaybillOnTransitVO?.waybillTransportId === waybillId ? info : { ...info, newestWaybillOnTransitVO: null };
  const status = newestWaybillOnTransitVO?.status;
  const state = curStatusInfo?.transportStatus;
  // -1 stands in for a missing status. It has no entry in `stateColors`, so the lookup gives
  // undefined and the colour becomes `danger4`.
  const color = stateColors[status ?? -1] ?? Colors.danger4;
  return (
    <MapVehicleCard
      vehicle={info}
      state={{
        name: stateNameOf(info, visibleOrLastWaybillId),
        color,
        dotColor: status === 1 ? Colors.warning3 : Colors.success4,
      }}
      onClose={() => props.onChange('isShowMarkTips', false)}
      header={<WaybillSummary {...visibleInfo} />}
    >
      {state ? (
        <View style={styles.state}>
          <Picture name={stateIconOf(state.code)} size={px2dp(56)} />
          <Text style={styles.stateName}>{state.name}</Text>
          <Touchable accessibilityRole="button" hitSlop={10} onPress={props.showStatusModal} style={styles.moreButton}>
            <Text style={styles.smallText}>详细信息</Text>
            <Picture name="iconRightGray02" size={px2dp(24)} />
          </Touchable>
        </View>
      ) : null}
      <VehicleActions info={visibleInfo} deviceInfo={props.deviceInfo} transportId={visibleOrLastWaybillId} />
    </MapVehicleCard>
  );
}

/**
 * React Native does not shrink children by default. `flexShrink` on both `city` and `cityName`,
 * and `minWidth: 0` on `fill`, let a long city name be cut with an ellipsis instead of pushing the
 * goods aside. A name of four characters gets `noShrink`, one of five does not.
 */
const styles = StyleSheet.create({
  route: {
    flexDirection: 'row',
    marginRight: px2dp(48),
    marginBottom: px2dp(16),
    padding: px2dp(16),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  fill: { flex: 1, minWidth: 0 },
  cities: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  city: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  noShrink: { flexShrink: 0 },
  cityName: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  goods: { maxWidth: px2dp(160), marginLeft: px2dp(16), alignItems: 'flex-end' },
  goodsName: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(40), color: Colors.text3 },
  state: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(16), gap: px2dp(14) },
  stateName: { flex: 1, fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  moreButton: { flexDirection: 'row', alignItems: 'center' },
});
