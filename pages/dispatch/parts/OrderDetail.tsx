/*
 * Puts the order's cards on a scrolling page, with the sheets that the cards open and, for an open
 * order, a bar with buttons. The name of the visible sheet is held here: a card sets it,
 * OrderSheets reads it, and closing resets it. The route line for directions is requested on
 * mounting and kept in a ref, and openDirections uses it or requests it again before it hands the
 * route to the native side.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { BridgeManager, useEffectOnce } from '@/app/host';
import { pushPage, runInBackground, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { isOpenOrder, openOrderEditor, regionOf } from '@/business/freight';
import { Button, Text } from '@/common';

import type { RouteLine } from '../apiTypes';
import type { Order } from '../orders';

import { LoadUnloadCard } from './LoadUnloadCard';
import { CarDemandCard, OrderBasicCard, OrderCustCard, OrderFreightCard, type OrderSheetName } from './OrderCards';
import { OrderSheets } from './OrderSheets';

/**
 * Used both for loading in advance and for the second attempt on a tap, so the two requests cannot
 * differ.
 */
const loadRouteLine = ({ waybillNo }: Order) => api.supply.getNavigationByRoadId({ waybillNo });

/**
 * A route line counts as usable only if it has an id. When the early request is still running, has
 * failed or brought nothing, the line is requested again, and if that has no id either, a message
 * ends the attempt.
 */
async function openDirections(order: Order, routeLine?: RouteLine | null) {
  const data = routeLine?.id ? routeLine : (await loadRouteLine(order)).data;
  if (!data?.id) return showMessageBox({ title: '提示', text: '未获取到数据，请稍后再试', okText: '确定' });
  // The route ends at the last unloading place. For a missing or empty list at(-1) yields
  // undefined, and the empty object keeps the destructuring from throwing; lat and lgt are then
  // undefined and JSON.stringify leaves them out.
  const { lat, lgt, ...lastPlace } = order.unLoadAddress?.at(-1) ?? {};
  // The name is region plus detailed address, and the alias is used only if both together are
  // empty. This is the reverse of the card, where the alias comes first.
  const destination = {
    lat,
    lgt,
    name: `${regionOf(lastPlace)}${lastPlace.addressDetails ?? ''}` || lastPlace.addressAlias,
  };
  // The destination is written after the spread, so it replaces a field of that name in the route
  // data.
  return BridgeManager.startRouteActivity('ROUTE_ORDER_NAVI', JSON.stringify({ ...data, destination }));
}

/** The details of a transport order. An open order has buttons to edit it and to dispatch vehicles for it. */
export function OrderDetail({ order }: { order: Order }) {
  // Undefined means that no sheet is open. As there is one name for all sheets, opening one
  // replaces another.
  const [sheet, setSheet] = useState<OrderSheetName>();
  const { orderId, orderMode } = order;
  // A ref suffices because nothing on the page shows the route line, so its arrival needs no new
  // render. The tap handler reads current at the moment of the tap and so gets whatever has
  // arrived by then.
  const routeLineRef = useRef<RouteLine | null>(undefined);
  // Browsers only open a map directly from a tap, not after waiting for a reply, so load the route line in advance.
  useEffectOnce(() => void runInBackground(async () => (routeLineRef.current = (await loadRouteLine(order)).data)));
  // The button bar stands outside the ScrollView, so it stays in view while the cards scroll.
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
        <LoadUnloadCard order={order} onOpenDirections={() => openDirections(order, routeLineRef.current)} />
        <OrderFreightCard order={order} />
        <OrderBasicCard order={order} onOpen={setSheet} />
        <CarDemandCard order={order} />
        <OrderCustCard order={order} onOpen={setSheet} />
        <Text style={styles.creator}>{`创建人：${order.createrName || '-'} ${order.createMobile || '-'}`}</Text>
      </ScrollView>
      {isOpenOrder(order) ? (
        <View style={styles.bar}>
          <Button.Submit
            text="编辑"
            onClick={() => openOrderEditor(orderId)}
            boxStyle={[styles.button, styles.softButton]}
            btnTextStyle={[styles.buttonText, styles.softButtonText]}
          />
          <Button.Submit
            text="立即派车"
            onClick={() => pushPage('ImmediateSendCar', { orderId, orderMode })}
            boxStyle={styles.button}
            btnTextStyle={styles.buttonText}
          />
        </View>
      ) : null}
      <OrderSheets order={order} visibleSheet={sheet} onClose={() => setSheet(undefined)} />
    </View>
  );
}

/**
 * The overflow setting on creator is there because iOS does not clip the background of a Text to
 * its rounded corners without it. The button radius of 44 is half the height of 88, which gives
 * fully round ends, so change both together.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { padding: px2dp(24), paddingBottom: px2dp(48), gap: px2dp(24) },
  creator: {
    paddingVertical: px2dp(16),
    borderRadius: px2dp(32),
    overflow: 'hidden',
    fontSize: px2dp(26),
    color: Colors.text3,
    textAlign: 'center',
    backgroundColor: Colors.fill5,
  },
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: px2dp(24),
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  button: { width: px2dp(336), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
  softButton: { backgroundColor: Colors.primary1 },
  softButtonText: { color: Colors.primary4 },
});
