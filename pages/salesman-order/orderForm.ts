import dayjs from 'dayjs';

import type { LinkableContract } from '@/business/contracts/apiTypes';
import type { Customer } from '@/business/customers';
import {
  createAddress,
  type FreightAddress,
  type FreightAddresses,
  toNumberedAddresses,
  type TransportOrder,
  validateOrder,
  withContactFields,
} from '@/business/freight';

import { addressAt } from './contracts';
import type { GoodsSource } from './goodsSource';
import type { OilCardAmountType } from './order';

export type OrderForm = TransportOrder & FreightAddresses;

export const oilCardAmountTypes: readonly OilCardAmountType[] = [
  { code: 1, desc: '按每车', name: '按每车', value: 1 },
  { code: 2, desc: '占运费比例', name: '占运费比例', value: 2 },
];

const createEmptyPlaces = (): FreightAddresses => ({
  loadAddress: [createAddress(1)],
  unLoadAddress: [createAddress(2)],
});

/**
 * Copies places for a new order, without their ids, because each place belongs to one record. `name` is left out, too:
 * it names the place in a source, but a contact in an order.
 */
const copyPlaces = (places: FreightAddress[] | null | undefined, kind: 1 | 2) =>
  places?.length ? places.map((place) => ({ ...place, id: '', name: undefined })) : [createAddress(kind)];

const getToday = () => dayjs().format('YYYY-MM-DD');
const clearIfPast = (day?: string) => (day && day.slice(0, 10) >= getToday() ? day : '');

/** Fields that are specific to one order, so copies don't include them. */
const uncopiedFields = [
  'orderId',
  'orderNo',
  'waybillNo',
  'id',
  'status',
  'progress',
  'createTime',
  'updateName',
  'updateTime',
];

/** Returns a copy for a new order, without dates in the past: the user has to select new ones. */
const copyOrder = (order: TransportOrder): OrderForm => ({
  ...(Object.fromEntries(Object.entries(order).filter(([field]) => !uncopiedFields.includes(field))) as TransportOrder),
  loadAddress: copyPlaces(order.loadAddress, 1),
  unLoadAddress: copyPlaces(order.unLoadAddress, 2),
  orderStartTime: clearIfPast(order.orderStartTime),
  orderEndTime: clearIfPast(order.orderEndTime),
});

/** Removes the contract and the cargo source if the order's customer changes, because both belong to one customer. */
const unlinkIfOtherCustomer = (order: OrderForm, custId?: string): OrderForm =>
  order.custId && order.custId !== custId
    ? { ...order, contractNo: '', contractName: '', sourceId: '', sourceCode: '' }
    : order;

/** Fills in customer, places, vehicles and goods from a cargo source. */
export const withSource = (order: OrderForm, source: GoodsSource): OrderForm => ({
  ...unlinkIfOtherCustomer(order, source.ownerId),
  sourceId: source.id,
  sourceCode: source.sourceCode,
  custId: source.ownerId,
  custName: source.ownerName,
  custType: source.ownerType,
  businessName: source.businessName,
  businessMobile: source.businessMobile,
  followerVOList: source.followerVOList,
  loadAddress: copyPlaces(source.installAddressList, 1),
  unLoadAddress: copyPlaces(source.offAddressList, 2),
  vehicleType: source.vehicleType,
  vehicleLength: source.vehicleLength,
  goodsTypeId: source.goodsTypeId,
  goodsTypeName: source.goodsTypeName,
  packagingTypeId: source.packagingTypeId,
  packagingTypeName: source.packagingTypeName,
  consignorType: source.consignorType,
});

/**
 * Links the order to a contract, and copies the contract's customer, start, end and goods. A logistics contract may
 * have only a number: the order then keeps what was entered.
 */
export function withContract(order: OrderForm, contract: LinkableContract): OrderForm {
  const { cargoOwnerVO, goodsName } = contract;
  const custId = contract.custId ?? contract.ownerId;
  const custName = contract.custName ?? contract.cargoOwnerName;
  const hasPlaces = Boolean(contract.provinceFrom);
  const replacesCustomer = hasPlaces || custId || custName;
  // If the customer stays the same, keep the contacts. Clearing and reloading them would lose them if no reply arrives.
  const contactRecord = cargoOwnerVO?.businessName || !custId || custId !== order.custId ? cargoOwnerVO : order;
  const followerRecord = cargoOwnerVO?.followerVOList?.length ? cargoOwnerVO : contactRecord;
  return {
    ...(replacesCustomer ? unlinkIfOtherCustomer(order, custId) : order),
    contractNo: contract.contractNo,
    contractName: contract.contractName || contract.contractNo,
    ...(hasPlaces &&
      ({
        sourceId: '',
        sourceCode: '',
        loadAddress: [{ ...createAddress(1), ...addressAt(contract, 'From') }],
        unLoadAddress: [{ ...createAddress(2), ...addressAt(contract, 'To') }],
      } satisfies Partial<OrderForm>)),
    ...(replacesCustomer &&
      ({
        custId,
        custName,
        custType: contract.custType ?? contract.ownerType,
        businessName: contactRecord?.businessName ?? '',
        businessMobile: contactRecord?.businessMobile ?? '',
        followerVOList: followerRecord?.followerVOList ?? [],
      } satisfies Partial<OrderForm>)),
    ...((hasPlaces || goodsName) &&
      ({ goodsTypeName: goodsName, goodsTypeId: contract.goodsTypeId ?? '' } satisfies Partial<OrderForm>)),
  };
}

/**
 * Removes the contract, and the places and goods that were copied from it. Without `contract`, clears both places and
 * goods, because either could come from it.
 */
export const withoutContract = (order: OrderForm, contract?: LinkableContract): OrderForm => ({
  ...order,
  contractNo: '',
  contractName: '',
  ...((!contract || contract.provinceFrom) && createEmptyPlaces()),
  ...((!contract || contract.provinceFrom || contract.goodsName) &&
    ({ goodsTypeName: '', goodsTypeId: '' } satisfies Partial<OrderForm>)),
});

/** Updates the name, type and contacts of the order's customer. Ignores other customers. */
export const withUpdatedCustomer = (order: OrderForm, customer: Customer): OrderForm =>
  customer.id === order.custId
    ? {
        ...order,
        custName: customer.name || order.custName,
        custType: customer.ownerType ?? order.custType,
        businessName: customer.businessName,
        businessMobile: customer.businessMobile,
        followerVOList: customer.followerVOList,
      }
    : order;

/** Adds missing customer data from the customer's record. The order keeps the contacts that it already has. */
export function fillMissingCustomerData(order: OrderForm, customer: Customer): OrderForm {
  const { custName, custType, businessName, businessMobile, followerVOList } = order;
  return withUpdatedCustomer(order, {
    ...customer,
    name: custName || customer.name,
    ownerType: custType || customer.ownerType,
    ...((businessName || businessMobile) && { businessName, businessMobile }),
    ...(followerVOList?.length && { followerVOList }),
  });
}

export const withCustomer = (order: OrderForm, customer: Customer): OrderForm =>
  withUpdatedCustomer(
    {
      ...unlinkIfOtherCustomer(order, customer.id),
      custId: customer.id,
      custName: customer.name,
      custType: customer.ownerType,
    },
    customer,
  );

/**
 * Returns the initial values of the form. `type` and `addType` determine what `detail` contains: see `AddOrEditOrder`
 * in routes.ts.
 */
export function toOrderForm(detail: unknown, type: string, addType?: string): OrderForm {
  const newOrder: OrderForm = {
    orderMode: 1,
    isTax: 2,
    isDaijie: 2,
    oilCardAmountType: oilCardAmountTypes[0],
    ...createEmptyPlaces(),
  };
  if (type === 'add' && addType === 'source') return withSource(newOrder, detail as GoodsSource);
  if (type === 'add' && addType === 'contract') return withContract(newOrder, detail as LinkableContract);
  const storedOrder = detail as TransportOrder;
  const order: TransportOrder = {
    ...storedOrder,
    // The form always shows a type, so the order needs one.
    oilCardAmountType: storedOrder.oilCardAmountType ?? oilCardAmountTypes[0],
    loadAddress: storedOrder.loadAddress?.map(withContactFields),
    unLoadAddress: storedOrder.unLoadAddress?.map(withContactFields),
  };
  if (type === 'add') return { ...newOrder, ...copyOrder(order) };
  const { loadAddress, unLoadAddress } = newOrder;
  return {
    ...order,
    loadAddress: order.loadAddress?.length ? order.loadAddress : loadAddress,
    unLoadAddress: order.unLoadAddress?.length ? order.unLoadAddress : unLoadAddress,
  };
}

/**
 * Returns an error message for the first field that is missing or invalid, or an empty string if the order can be sent.
 */
export const validateOrderForm = (order: OrderForm) =>
  validateOrder(order, {
    loadingPlace: [
      order.loadAddress.some((address) => !address.loadingStartTime || !address.loadingEndTime || !address.province),
      '请填写完整的装货路线信息',
    ],
    requiredGoodsDetails: [order.goodsTypeName, order.packagingTypeName],
    price: [!order.freightDriverPer, '运费（司机）不能为空'],
  }) ||
  (order.oilCardAmountType?.code === 2 && Number(order.oilCardMoney) > 100 ? '油卡比例不能大于100%' : '') ||
  // A customer's id without a name is enough.
  (order.custId || order.custName ? '' : '请选择客户名');

/** Returns the order in the platform's format. */
export const toPlatformOrder = (order: OrderForm): OrderForm => ({ ...order, ...toNumberedAddresses(order) });
