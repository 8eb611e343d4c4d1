import type { Amount } from '@/app/utils';
import type { Customer } from '@/business/customers';
import { type FreightAddress, type RoadFields, validateOrder } from '@/business/freight';

import type { Order } from './orders';

/** The fields of the form for editing an order. */
export type OrderForm = Order &
  Partial<RoadFields> & {
    loadAddress: FreightAddress[];
    unLoadAddress: FreightAddress[];
    /** The order's start and end points on its route line. */
    roadAddressFromToId?: string;
    roadAddressFromToDetail?: string;
    axisNumber?: number | string;
    expectedEmptyMileage?: Amount;
    expectedLoadMileage?: Amount;
    /** Empty if there is no estimate. The platform may also return "-". */
    expectedCost?: number | string;
  };

/**
 * Returns the fields of an edited order that depend on its customer. If `storedOrder` belongs to another customer, its
 * contract and cargo source are removed.
 */
export function getChangesForCustomer(storedOrder: OrderForm, customer: Customer): Partial<OrderForm> {
  const { id = '', name = '', ownerType, businessName = '', businessMobile = '', followerVOList } = customer;
  const keepsContract = !storedOrder.custId || storedOrder.custId === id;
  const {
    contractNo = '',
    contractName = '',
    sourceId = '',
    sourceCode = '',
  }: Partial<OrderForm> = keepsContract ? storedOrder : {};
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

/** Returns an error message for the first missing field, or an empty string if the order can be saved. */
export const validateOrderForm = (order: OrderForm) =>
  validateOrder(order, {
    loadingPlace: [order.loadAddress.some(({ province }) => !province), '装货地址不能为空'],
    requiredGoodsDetails: [order.goodsTypeName, order.packagingTypeName, order.consignorType],
    price: [!order.freightCarownerPer, '运费（车主）不能为空'],
  });
