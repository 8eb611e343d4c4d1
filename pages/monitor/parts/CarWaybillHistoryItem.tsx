/*
 * Renders one waybill as a card: creation time and state on top, route and goods below, then
 * either the trip's figures or a notice, and two buttons. A single flag from the record,
 * `isShowMileage`, decides between figures and notice and also whether the track button works. The
 * details button does not depend on it. The card keeps no state of its own and passes
 * `transportId` on to both target pages.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { waybillStates } from '@/business/waybill';
import { Button, StatRow, Text } from '@/common';
import { Picture } from '@/images';

import type { CarWaybill } from '../apiTypes';

import { RoutePlaces } from './RoutePlaces';

/**
 * Indexed by the waybill's `status`, in parallel with `waybillStates`, so the order matters and a
 * new state needs an entry at the same index. A status without an entry here would give a badge
 * with no colours of its own.
 */
const badgeStyles = [
  { color: '#F7BA1E', backgroundColor: '#FFFCE8' },
  { color: '#EF9730', backgroundColor: '#FFF8EB' },
  { color: Colors.primary4, backgroundColor: Colors.primary1 },
  { color: '#0FC6C2', backgroundColor: '#E8FFFB' },
  { color: Colors.success4, backgroundColor: Colors.success1 },
  { color: Colors.text3, backgroundColor: '#F5F5F5' },
];

/** One of the vehicle's waybills, with buttons for its track and its details. */
export function CarWaybillHistoryItem({ transportId, carNo = '', status = -1, ...waybill }: CarWaybill) {
  // A missing status becomes -1 and not 0, since 0 would pick the first badge style. The badge is
  // left out when the lookup finds no state.
  const state = waybillStates[status];
  // Strict comparison: a missing flag counts as no track. The card does not work out the waybill's
  // duration itself, so the notice about seven days appears for every value other than 1.
  const hasTrack = waybill.isShowMileage === 1;
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.note}>{`创建时间：${waybill.createTime ?? ''}`}</Text>
        {state ? <Text style={[styles.badge, badgeStyles[status]]}>{state.name}</Text> : null}
      </View>
      <View style={styles.row}>
        <View style={styles.fill}>
          <RoutePlaces start={waybill.startAddress} end={waybill.endAddress} />
        </View>
        <View style={styles.goods}>
          <Text numberOfLines={1} style={styles.goodsName}>
            {waybill.goodsName}
          </Text>
          <Text style={styles.note}>货物</Text>
        </View>
      </View>
      {hasTrack ? (
        <StatRow
          stats={[
            ['行驶里程(km)', waybill.mileage],
            ['行驶时长(h)', waybill.drivingTime],
            ['平均时速(km/h)', waybill.aveSpeed],
          ]}
        />
      ) : (
        <View style={styles.notice}>
          <Picture name="iconWarningRed" size={px2dp(32)} />
          <View>
            <Text style={styles.warning}>运单时长已超过7天</Text>
            <Text style={styles.note}>暂不支持查看运单轨迹、统计数据</Text>
          </View>
        </View>
      )}
      <View style={styles.buttons}>
        <Button.Submit
          text="运单轨迹"
          disabled={!hasTrack}
          onClick={() => goTo('CarManagerMapViewLine', { carNo, transportId })}
          boxStyle={[styles.button, hasTrack && styles.activeButton]}
          btnTextStyle={[styles.buttonText, hasTrack && styles.activeButtonText]}
        />
        <Button.Submit
          text="运单详情"
          onClick={() => goTo('TrandsportOrderDetail', { transportId, routerFrom: 'SupplySharingSourceWaybillOrder' })}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
    </View>
  );
}

/**
 * `button` and `buttonText` carry the size and the neutral colours. The active variants override
 * only colours and must come later in the style arrays to win; when `hasTrack` is false, the array
 * holds `false`, which React Native ignores. In the middle row, `fill` takes the width that
 * `goods` leaves, and `goods` is capped so that a long name is cut to one line instead of
 * squeezing the route.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: px2dp(12),
    paddingBottom: px2dp(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  note: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
  badge: { paddingHorizontal: px2dp(14), borderRadius: px2dp(6), fontSize: px2dp(24), lineHeight: px2dp(42) },
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  goods: { maxWidth: px2dp(180), marginLeft: px2dp(20), alignItems: 'center' },
  goodsName: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(16),
    marginTop: px2dp(16),
    paddingVertical: px2dp(18),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  warning: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.danger4 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(20) },
  button: { width: px2dp(180), height: px2dp(64), borderRadius: px2dp(32), backgroundColor: Colors.fill4 },
  buttonText: { fontSize: px2dp(26), color: Colors.text4 },
  activeButton: { backgroundColor: Colors.primary1 },
  activeButtonText: { color: Colors.primary4 },
});
