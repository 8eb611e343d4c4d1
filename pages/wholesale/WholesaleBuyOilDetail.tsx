import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage, type RecordDetails } from '@/business/oil';

import { ActionBar } from './parts/ActionBar';
import { cancelOrder, pay } from './payment';
import { amountOf, figure, named, placeOf, type SaleOrder, tons, unpaid, yuan } from './sales';
import { businessParts, type TakeOut } from './takes';

type OrderDetail = SaleOrder & Pick<TakeOut, 'businessType' | 'businessDetailVO'>;

const icons: Record<number, RecordDetails['icon']> = {
  [unpaid]: 'iconOilSuccessOrange',
  1: 'iconOilSuccessGreen',
  2: 'iconOilSuccessGreen',
  4: 'orderCancelCircle',
};

const orderView = (order: OrderDetail): RecordDetails => ({
  icon: icons[order.state?.code ?? -1] ?? 'iconSuccessGreen',
  state: order.state?.name ?? '--',
  amount: figure(amountOf(order.salePrice, order.saleCount)),
  caption: '订单金额 (元)',
  stats:
    order.state?.code === unpaid
      ? undefined
      : [
          ['购油数量', tons(order.saleCount)],
          ['可提油量', tons(order.canTakeCount)],
        ],
  rows: [
    ['订单编号', order.saleNo],
    ['品牌', order.brandName],
    ['油品', order.oilType?.name],
    ['油库', order.depotName],
    ['购油数量', tons(order.saleCount)],
    ['油品售价', `${yuan(order.salePrice)}/吨`],
    ['配送方式', order.takeType?.name],
    ['配送地址', placeOf(order)],
    ['客户经理', order.managerName],
    ['联系电话', order.managerMobile],
    ['创建时间', order.createTime],
  ],
  ...businessParts(order),
});

/** Shows an order for fuel by the ton. An unpaid order can be paid or cancelled here. */
export function WholesaleBuyOilDetail({ route }: ScreenProps<'WholesaleBuyOilDetail'>) {
  const { item } = route.params;
  return (
    <RecordDetailPage
      title="订单详情"
      id={item.id}
      load={() => api.wholesale.saleDetail<OrderDetail>(item.id)}
      toDetails={(order) => orderView(named(order, item))}
      renderFooter={(order) =>
        order.state?.code === unpaid && (
          <ActionBar
            actions={[
              { text: '取消订单', isPale: true, onClick: () => cancelOrder(order) },
              { text: '去支付', onClick: () => pay(order) },
            ]}
          />
        )
      }
    />
  );
}
