/*
 * Loads one order by its id and shows it under two tabs. Both tabs wait for the same request,
 * because the waybill list needs the `orderNo` from the reply and the route has just the
 * `orderId`. A `refrashOrderList` event loads the order again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goBack, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, SegmentHeader, useServerData } from '@/common';

import { openOrderList } from './orders';
import { OrderDetail } from './parts/OrderDetail';
import { OrderWaybillList } from './parts/OrderWaybillList';

/** The details of a transport order, and the waybills of the vehicles that were dispatched for it. */
export function DispatchOrderDetailAndWaybill({ route }: ScreenProps<'DispatchOrderDetailAndWaybill'>) {
  const { orderId } = route.params;
  // `cur` is read once, as the starting tab: a truthy value opens the waybills, 0 or a missing
  // value the details.
  const [tab, setTab] = useState(route.params.cur ? 1 : 0);
  const result = useServerData(api.dispatch.getContactOrderDetail, { orderId });
  useDeviceEvent('refrashOrderList', () => void result.reload());

  // Shared by the header and the device's back key, so both lead to the same place: the previous
  // page if `routerFrom` is set, otherwise the order list.
  const handleBack = route.params.routerFrom ? goBack : openOrderList;
  useBackKey(handleBack);

  return (
    <View style={styles.page}>
      <SegmentHeader segments={['订单详情', '承运详情']} cur={tab} onChange={setTab} onBack={handleBack} />
      <Loaded result={result}>
        {(order) => (tab ? <OrderWaybillList orderNo={order.orderNo} /> : <OrderDetail order={order} />)}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
