import type { Customer } from '@/business/customers';
import { type FreightAddresses, validateOrder } from '@/business/freight';

import type { Order } from './orders';

/** The fields of the form for editing an order. */
export type OrderForm = Order & FreightAddresses;

/**
 * Returns the fields of an edited order that depend on its customer. If `storedOrder` belongs to another customer, its
 * contract and cargo source are removed.
 */
export function getChangesForCustomer(storedOrder: Order, customer: Customer): Partial<OrderForm> {
  const { id = '', name = '', ownerType, businessName = '', businessMobile = '', followerVOList } = customer;
  const keepsContract = !storedOrder.custId || storedOrder.custId === id;
  const {
    contractNo = '',
    contractName = '',
    sourceId = '',
    sourceCode = '',
  }: Partial<Order> = keepsContract ? storedOrder : {};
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
