/*
 * Draws one order as a card: an optional customer header, the loading and unloading place, a
 * progress block, the goods with their price, and the action buttons. All data comes from the
 * detail row, and the card keeps no state of its own. Taps on the card's own areas lead to the
 * same details page and differ in the tab number they pass, while the buttons at the bottom are
 * left to OrderActions. Missing texts are mostly shown as dashes, so the card keeps its shape when
 * a row is incomplete.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import type { TransportOrderRow } from '@/business/freight';
import { QVTag, Text, Touchable, useUnitLabelGetter } from '@/common';
import { Picture } from '@/images';

import { dispatchedWeightOf, orderStates } from '../orders';

import { OrderActions } from './OrderActions';

/** A transport order on the dispatcher's home page, with its places, its progress and action buttons. */
export function DispatchOrderCard({ detail }: { detail: TransportOrderRow }) {
  const getUnitLabel = useUnitLabelGetter();
  // The default of -1 gives the lookup in orderStates a number even when the row has no status.
  const { orderId, custName, businessName, status = -1, weightUnit } = detail;
  // A status without an entry gives undefined here, and the tag is then left out.
  const state = orderStates[status];
  // Returns a handler instead of navigating at once, so it can be called while rendering. The
  // progress block passes 1 as cur, the other areas pass 0.
  const createDetailsHandler = (cur: number) => () => goTo('DispatchOrderDetailAndWaybill', { orderId, cur });
  // Holds exactly two entries, the loading place first, because the marker colour below depends on
  // the index: 0 is green, 1 is orange to red. For each place the alias wins, then the detailed
  // address, then the general one. The || operator also skips empty strings, so an alias of ''
  // falls through to the next field, and if all three are empty the row shows '--'.
  const places = [
    detail.loadAddressAlias || detail.loadAddressDetails || detail.loadAddress,
    detail.unLoadAddressAlias || detail.unLoadAddressDetails || detail.unLoadAddress,
  ];
  // The touch areas lie side by side and are not nested, so a tap on an action button does not
  // open the details as well. The header appears if either the customer name or the contact is
  // known, and a missing name then shows as '--'.
  return (
    <View style={styles.card}>
      {custName || businessName ? (
        <Touchable onPress={createDetailsHandler(0)} style={styles.customer}>
          <Text numberOfLines={1} style={styles.customerName}>
            {custName || '--'}
          </Text>
          <Text style={styles.contact}>{businessName}</Text>
          <Picture name="iconRightGray02" size={px2dp(24)} />
        </Touchable>
      ) : null}
      <View style={styles.body}>
        <Touchable onPress={createDetailsHandler(0)} style={styles.content}>
          <View style={styles.row}>
            <Text style={styles.smallText}>{`创建时间：${detail.createTime ?? '--'}`}</Text>
            {state ? <QVTag name={state.name} type={state.tagType} /> : null}
          </View>
          <View>
            <View style={styles.line} />
            {places.map((place, index) => (
              <View key={index} style={styles.stop}>
                <LinearGradient
                  colors={index ? ['#F48F25', '#EB2F2F'] : ['#7EE35E', '#2CBD26']}
                  style={styles.marker}
                />
                <Text numberOfLines={1} style={styles.place}>
                  {place || '--'}
                </Text>
              </View>
            ))}
          </View>
        </Touchable>
        <Touchable accessibilityRole="button" onPress={createDetailsHandler(1)} style={styles.progress}>
          <View style={styles.row}>
            <View style={styles.group}>
              <Picture name="iconStatisticsBlue" size={px2dp(32)} />
              <Text style={styles.text}>承运统计</Text>
            </View>
            <View style={styles.group}>
              <Text style={styles.smallText}>详情</Text>
              <Picture name="iconRightGray02" size={px2dp(24)} />
            </View>
          </View>
          <Text style={styles.text}>
            {'已运输:'}
            <Text style={styles.weight}>{dispatchedWeightOf(detail)}</Text>
            {`${getUnitLabel(weightUnit)} / 发货量：${detail.weight ?? '--'}${getUnitLabel(weightUnit)}`}
          </Text>
        </Touchable>
        <Touchable onPress={createDetailsHandler(0)} style={styles.row}>
          <View style={[styles.group, styles.goods]}>
            <Picture name="iconWaybillNormalGray" size={px2dp(28)} />
            <Text numberOfLines={1} style={[styles.text, styles.goodsText]}>
              {[detail.goodsTypeName, detail.packagingTypeName].filter(Boolean).join(' | ') || '--'}
            </Text>
          </View>
          <Text
            style={styles.price}
          >{`${detail.freightConsignorPer ?? '-'}元/${getUnitLabel(detail.freightUnit)}`}</Text>
        </Touchable>
        <OrderActions detail={detail} />
      </View>
    </View>
  );
}

/**
 * Stands outside StyleSheet.create so that several styles can spread it. Without as const, 'row'
 * and 'center' would widen to string and no longer fit the style types.
 */
const groupStyle = { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) } as const;
const styles = StyleSheet.create({
  card: { ...listCard, overflow: 'hidden' },
  customer: { ...groupStyle, height: px2dp(80), paddingHorizontal: px2dp(24), backgroundColor: Colors.primary1 },
  customerName: { flex: 1, fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  contact: { fontSize: px2dp(26), color: Colors.text4 },
  body: { padding: px2dp(24), gap: px2dp(20) },
  content: { gap: px2dp(16) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  group: groupStyle,
  smallText: { fontSize: px2dp(24), color: Colors.text3 },
  stop: { ...groupStyle, height: px2dp(52), gap: px2dp(16) },
  marker: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8) },
  line: {
    position: 'absolute',
    left: px2dp(7),
    top: px2dp(26),
    bottom: px2dp(26),
    width: px2dp(2),
    backgroundColor: Colors.border1,
  },
  place: { flex: 1, fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  progress: { gap: px2dp(12), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  weight: { fontWeight: 'bold', color: Colors.primary4 },
  goods: { flex: 1 },
  goodsText: { flexShrink: 1 },
  price: { fontSize: px2dp(28), fontWeight: 'bold', color: Colors.warning4 },
});
