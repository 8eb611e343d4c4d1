/*
 * Shows one fuel order as a detail page and offers payment or cancellation while it is unpaid. The
 * order is loaded by the id of the list row, gets missing names from that row, and is then turned
 * into the icon, amount and rows that the shared detail page draws. The footer receives the loaded
 * order directly.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage, type RecordDetails } from '@/business/oil';
import { useServerData } from '@/common';

import type { OrderDetail } from './apiTypes';
import { ActionBar } from './parts/ActionBar';
import { confirmFuelOrderCancellation, openPayment } from './payment';
import { businessDetailsOf } from './pickups';
import {
  calculateAmount,
  formatAddress,
  formatAmount,
  formatTons,
  formatYuanWithCommas,
  unpaidCode,
  withFallbackNames,
} from './sales';

/**
 * Keyed by the order's state code. A code that has no entry here gets the plain success icon
 * chosen in `toOrderDetails`.
 */
const stateIcons: Record<number, RecordDetails['icon']> = {
  [unpaidCode]: 'iconOilSuccessOrange',
  1: 'iconOilSuccessGreen',
  2: 'iconOilSuccessGreen',
  4: 'orderCancelCircle',
};

/**
 * The amount is calculated from price and tons, not read from the order. An unpaid order has no
 * figures above the rows, but its tons still appear among them. The business details are spread
 * last, so a field of the same name in them replaces the one set above.
 */
const toOrderDetails = (order: OrderDetail): RecordDetails => ({
  icon: stateIcons[order.state?.code ?? -1] ?? 'iconSuccessGreen',
  state: order.state?.name ?? '--',
  amount: formatAmount(calculateAmount(order.salePrice, order.saleCount)),
  caption: '订单金额 (元)',
  stats:
    order.state?.code === unpaidCode
      ? undefined
      : [
          ['购油数量', formatTons(order.saleCount)],
          ['可提油量', formatTons(order.canTakeCount)],
        ],
  rows: [
    ['订单编号', order.saleNo],
    ['品牌', order.brandName],
    ['油品', order.oilType?.name],
    ['油库', order.depotName],
    ['购油数量', formatTons(order.saleCount)],
    ['油品售价', `${formatYuanWithCommas(order.salePrice)}/吨`],
    ['配送方式', order.takeType?.name],
    ['配送地址', formatAddress(order)],
    ['客户经理', order.managerName],
    ['联系电话', order.managerMobile],
    ['创建时间', order.createTime],
  ],
  ...businessDetailsOf(order),
});

/** Shows an order for fuel by the ton. An unpaid order can be paid or cancelled here. */
export function WholesaleBuyOilDetail({ route }: ScreenProps<'WholesaleBuyOilDetail'>) {
  // The row supplies the id and the fallback names. For an order that is not unpaid, the footer
  // expression yields `false`, which React renders as nothing.
  const { item } = route.params;
  return (
    <RecordDetailPage
      title="订单详情"
      result={useServerData(api.wholesale.saleDetail, item.id)}
      toDetails={(order) => toOrderDetails(withFallbackNames(order, item))}
      renderFooter={(order) =>
        order.state?.code === unpaidCode && (
          <ActionBar
            actions={[
              { text: '取消订单', isSecondary: true, onClick: () => confirmFuelOrderCancellation(order) },
              { text: '去支付', onClick: () => openPayment(order) },
            ]}
          />
        )
      }
    />
  );
}
