import { type FreightAddress, orderLacks, type RoadMatch } from '@/common/freight';

import type { Order } from './orders';

/** An order on the form on which it is changed. */
export type OrderForm = Order &
  Partial<RoadMatch> & {
    loadAddress: FreightAddress[];
    unLoadAddress: FreightAddress[];
    axisNumber?: number | string;
    /** Empty while there is no estimate; the platform may say "-". */
    expectedCost?: number | string;
  };

/** What is missing before an order can be saved, the first thing first. */
export const missingInOrder = (order: OrderForm) =>
  orderLacks(order, {
    loading: [order.loadAddress.some(({ province }) => !province), '装货地址不能为空'],
    goods: [order.goodsTypeName, order.packagingTypeName, order.consignorType],
    price: [!order.freightCarownerPer, '运费（车主）不能为空'],
  });
