/*
 * Renders one transport order as a card made of the parts from `ListCard`. A press on the card
 * passes the whole row to `OrderDetail`, not just an id. The footer buttons change nothing in this
 * component: they hand `orderId` to `openOrderCopy` or `confirmOrderCancellation`, and
 * `isCancellableOrder` decides whether the second one is offered.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  confirmOrderCancellation,
  isCancellableOrder,
  openOrderCopy,
  type TransportOrderRow,
} from '@/business/freight';
import { Button, Text } from '@/common';

import { orderStates } from '../order';

import { ContactLine, ListCard, PlaceText } from './ListCard';
import { StateTag } from './StateTag';

/**
 * A transport order in a list, with buttons to copy it and, as long as no vehicle has been dispatched, to cancel it.
 */
export function SalesmanOrderItem({ order }: { order: TransportOrderRow }) {
  const { orderId, custName } = order;
  // The states are looked up by the status as text, so 1 and '1' find the same entry. A status
  // without an entry gives undefined, and the card then has no tag.
  const state = orderStates[String(order.status)];
  // Inside a template string a missing value would be printed as the word "undefined", so '--'
  // takes its place: goods without packaging read as the goods name followed by ' | --'. The
  // customer's own number is preferred for the contact line, and `businessMobile` is used when it
  // is missing or empty.
  return (
    <ListCard
      code={order.orderNo}
      tag={state ? <StateTag name={state.name} variant={state.variant} /> : null}
      onPress={() => goTo('OrderDetail', { item: order })}
    >
      <PlaceText kind="load" text={order.loadAddress} />
      <Text numberOfLines={1} style={styles.goods}>
        {`${order.goodsTypeName || '--'} | ${order.packagingTypeName || '--'}`}
      </Text>
      <PlaceText kind="unload" text={order.unLoadAddress} />
      <View style={styles.customer}>
        <Text numberOfLines={1} style={styles.name}>
          {custName || '--'}
        </Text>
        <ContactLine name={order.businessName} mobile={order.custMobile || order.businessMobile} />
      </View>
      <View style={styles.footer}>
        <Text style={styles.time}>{`创建时间：${order.createTime ?? '--'}`}</Text>
        {isCancellableOrder(order) ? (
          <Button.Submit
            text="取消"
            onClick={() => confirmOrderCancellation(orderId)}
            boxStyle={[styles.button, styles.outlined]}
            btnTextStyle={[styles.buttonText, styles.outlinedText]}
          />
        ) : null}
        <Button.Submit
          text="再来一单"
          onClick={() => openOrderCopy(orderId)}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
    </ListCard>
  );
}

/**
 * The left margin of `goods` lines it up with the place names: the icon in `PlaceText` takes 36
 * and the gap 12, which makes 48. `time` takes the free width and so keeps the buttons at the
 * right, whether there are one or two. `outlined` comes after `button` in the style array, so it
 * adds the border and background while the size stays the same.
 */
const styles = StyleSheet.create({
  goods: { marginLeft: px2dp(48), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  customer: { gap: px2dp(8), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  name: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  time: { flex: 1, fontSize: px2dp(22), lineHeight: px2dp(32), color: Colors.text3 },
  button: { width: px2dp(140), height: px2dp(60), borderRadius: px2dp(30) },
  buttonText: { fontSize: px2dp(26) },
  outlined: { borderWidth: 1, borderColor: Colors.border2, backgroundColor: Colors.fill1 },
  outlinedText: { color: Colors.text4 },
});
