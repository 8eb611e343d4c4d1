import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goTo, type ScreenProps, useEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loading, PictureMessage, QVSafeAreaView, useServerData } from '@/common';
import { SegmentHeader } from '@/common/header/SegmentHeader';

import type { Order } from './orders';
import { OrderDetail } from './parts/OrderDetail';
import { OrderWaybillList } from './parts/OrderWaybillList';

/** One transport order: what was agreed, and the waybills of the vehicles that were sent for it. */
export function DispatchOrderDetailAndWaybill({ route }: ScreenProps<'DispatchOrderDetailAndWaybill'>) {
  const { orderId } = route.params;
  const [cur, setCur] = useState(route.params.cur ? 1 : 0);
  const order = useServerData(() => api.dispatch.getContactOrderDetail<Order>({ orderId }), orderId);
  useEvent('refrashOrderList', () => void order.run());

  const leave = () => goTo('CarDispatchMain');
  useBackKey(leave);

  function content() {
    if (!order.data) {
      if (order.loading) return <Loading full />;
      return (
        <PictureMessage
          picture="network_error"
          lines="订单加载失败"
          button={{ text: '重新加载', onClick: order.run }}
          style={styles.message}
        />
      );
    }
    return cur ? <OrderWaybillList orderNo={order.data.orderNo} /> : <OrderDetail order={order.data} />;
  }
  return (
    <QVSafeAreaView style={styles.page}>
      <SegmentHeader segments={['订单详情', '承运详情']} cur={cur} onChange={setCur} onBack={leave} />
      {content()}
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.fill4 }, message: { marginTop: px2dp(180) } });
