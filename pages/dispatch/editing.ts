import type { Amount } from '@/app/utils';
import type { Customer } from '@/business/customers';
import { type FreightAddress, orderLacks, type RouteLine } from '@/business/freight';

import type { Order } from './orders';

/** An order on the form on which it is changed. */
export type OrderForm = Order &
  Partial<RouteLine> & {
    loadAddress: FreightAddress[];
    unLoadAddress: FreightAddress[];
    /** Two places of the route line between which the order runs. */
    roadAddressFromToId?: string;
    roadAddressFromToDetail?: string;
    axisNumber?: number | string;
    expectedEmptyMileage?: Amount;
    expectedLoadMileage?: Amount;
    /** Empty while there is no estimate; the platform may say "-". */
    expectedCost?: number | string;
  };

/**
 * What an edited order takes from a chosen customer. The contract and the cargo source of its `first` customer are not for
 * another one, but come back with him.
 */
export function customerFields(first: OrderForm, customer: Customer): Partial<OrderForm> {
  const { id = '', name = '', ownerType, businessName = '', businessMobile = '', followerVOList } = customer;
  const isOwn = !first.custId || first.custId === id;
  const { contractNo = '', contractName = '', sourceId = '', sourceCode = '' }: Partial<OrderForm> = isOwn ? first : {};
  return {
    custId: id,
    custName: name,
    custType: ownerType,
    businessName,
    businessMobile,
    followerVOList: followerVOList ?? [],
    contractNo,
    contractName,
    sourceId,
    sourceCode,
  };
}

/** What is missing before an order can be saved, the first thing first. */
export const missingInOrder = (order: OrderForm) =>
  orderLacks(order, {
    loading: [order.loadAddress.some(({ province }) => !province), '装货地址不能为空'],
    goods: [order.goodsTypeName, order.packagingTypeName, order.consignorType],
    price: [!order.freightCarownerPer, '运费（车主）不能为空'],
  });
