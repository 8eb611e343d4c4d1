/*
 * Loads one order by its number and turns it into the state, rows, total and buttons of the shared
 * order page. The checks from `orders` decide what depends on payment: the payment time, the label
 * of the total and the buttons.
 */
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { _ } from '@/app/utils';
import { useServerData, WideButton } from '@/common';

import {
  confirmCancel,
  fullAmountOf,
  isPaid,
  isPayableInApp,
  isUnpaid,
  openPayment,
  type TopUpOrder,
  topUpStateCodes,
  topUpStates,
} from './orders';
import { OrderDetailPage } from './parts/OrderDetailPage';

const notifyOrderList = () => sendDeviceEvent('updateOrder', true);

/** The buttons for an unpaid order. */
const OrderButtons = ({ order }: { order: TopUpOrder }) => (
  <>
    <WideButton
      variant="outlined"
      text="取消"
      onClick={() => confirmCancel(order, notifyOrderList)}
      style={styles.button}
    />
    {isPayableInApp(order) && <WideButton text="去支付" onClick={() => openPayment(order)} style={styles.button} />}
  </>
);

/** Details of a card top-up that the driver has ordered. */
export function OilOrderDetail({ route }: ScreenProps<'OilOrderDetail'>) {
  const { orderNo = '', toDetail } = route.params;
  const result = useServerData(api.order.orderDetail, { orderNo });

  // Only a `toDetail` of exactly 0 goes back to the previous page. Any other value, or none, opens
  // the order list instead.
  return (
    <OrderDetailPage
      result={result}
      onBack={() => (toDetail === 0 ? goBack() : goTo('Order', { cardType: 1 }))}
      toDetails={(order) => {
        // The fallback of -1 keeps a missing status from being read as status 0. A missing payment
        // channel counts as 0, which hides the row with the payment method.
        const { status = -1, payChannel = 0 } = order;
        return {
          state: topUpStates[status],
          rows: [
            ['商品名称:', order.productName],
            ['油卡卡号:', order.oilAccountNo],
            ['订单编号:', order.orderNo],
            ['下单时间:', order.orderTime],
            !isUnpaid(order) && status !== topUpStateCodes.cancelled && ['支付时间:', order.payTime],
            payChannel !== 0 && ['支付方式:', '在线支付'],
            ['充值金额:', `¥${fullAmountOf(order)}`],
          ],
          total: [isPaid(order) ? '实付金额' : '应付金额：', `¥${_.calculatJD(order.amount)}`],
          buttons: isUnpaid(order) && <OrderButtons order={order} />,
        };
      }}
    />
  );
}

const styles = StyleSheet.create({ button: { flex: 1, width: 'auto' } });
