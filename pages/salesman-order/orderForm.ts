import dayjs from 'dayjs';

import type { Customer } from '@/business/customers';
import {
  type FreightAddress,
  type FreightAddresses,
  newAddress,
  numbered,
  orderLacks,
  withLinkMan,
} from '@/business/freight';

import { addressAt, type ContractRow } from './contracts';
import type { GoodsSource } from './goodsSource';
import type { OilCardType, Order } from './order';

export type OrderForm = Order & FreightAddresses;

export const oilCardTypes: readonly OilCardType[] = [
  { code: 1, desc: '按每车', name: '按每车', value: 1 },
  { code: 2, desc: '占运费比例', name: '占运费比例', value: 2 },
];

const blankPlaces = (): FreightAddresses => ({ loadAddress: [newAddress(1)], unLoadAddress: [newAddress(2)] });

/** Places belong to their record; a copy gets some of its own. The `name` of a source's place would be a contact here. */
const copied = (places: FreightAddress[] | null | undefined, kind: 1 | 2) =>
  places?.length ? places.map((place) => ({ ...place, id: '', name: undefined })) : [newAddress(kind)];

const today = () => dayjs().format('YYYY-MM-DD');
const unlessPast = (day?: string) => (day && day.slice(0, 10) >= today() ? day : '');

/** What belongs to one order alone. */
const own = ['orderId', 'orderNo', 'waybillNo', 'id', 'status', 'progress', 'createTime', 'updateName', 'updateTime'];

/** The same order once more; days that have passed are to be chosen anew. */
const copyOf = (order: Order): OrderForm => ({
  ...(Object.fromEntries(Object.entries(order).filter(([field]) => !own.includes(field))) as Order),
  loadAddress: copied(order.loadAddress, 1),
  unLoadAddress: copied(order.unLoadAddress, 2),
  orderStartTime: unlessPast(order.orderStartTime),
  orderEndTime: unlessPast(order.orderEndTime),
});

/** A contract and a cargo source belong to one customer: an order for another one is tied to neither. */
const forCustomer = (order: OrderForm, custId?: string): OrderForm =>
  order.custId && order.custId !== custId
    ? { ...order, contractNo: '', contractName: '', sourceId: '', sourceCode: '' }
    : order;

/** The order takes over what the source says of customer, places, vehicles and goods. */
export const withSource = (order: OrderForm, source: GoodsSource): OrderForm => ({
  ...forCustomer(order, source.ownerId),
  sourceId: source.id,
  sourceCode: source.sourceCode,
  custId: source.ownerId,
  custName: source.ownerName,
  custType: source.ownerType,
  businessName: source.businessName,
  businessMobile: source.businessMobile,
  followerVOList: source.followerVOList,
  loadAddress: copied(source.installAddressList, 1),
  unLoadAddress: copied(source.offAddressList, 2),
  vehicleType: source.vehicleType,
  vehicleLength: source.vehicleLength,
  goodsTypeId: source.goodsTypeId,
  goodsTypeName: source.goodsTypeName,
  packagingTypeId: source.packagingTypeId,
  packagingTypeName: source.packagingTypeName,
  consignorType: source.consignorType,
});

/**
 * The order is carried under a contract: for its customer, between its two ends, with its goods. Of a logistics contract
 * only the number is certain; what it does not name stays as it was entered.
 */
export function withContract(order: OrderForm, contract: ContractRow): OrderForm {
  const { cargoOwnerVO, goodsName } = contract;
  const custId = contract.custId ?? contract.ownerId;
  const custName = contract.custName ?? contract.cargoOwnerName;
  const hasPlaces = Boolean(contract.provinceFrom);
  const hasCustomer = hasPlaces || custId || custName;
  // The people of the same customer stay: asked for anew, they would be gone without an answer.
  const people = cargoOwnerVO?.businessName || !custId || custId !== order.custId ? cargoOwnerVO : order;
  const followers = cargoOwnerVO?.followerVOList?.length ? cargoOwnerVO : people;
  return {
    ...(hasCustomer ? forCustomer(order, custId) : order),
    contractNo: contract.contractNo,
    contractName: contract.contractName || contract.contractNo,
    ...(hasPlaces && {
      sourceId: '',
      sourceCode: '',
      loadAddress: [{ ...newAddress(1), ...addressAt(contract, 'From') }],
      unLoadAddress: [{ ...newAddress(2), ...addressAt(contract, 'To') }],
    }),
    ...(hasCustomer && {
      custId,
      custName,
      custType: contract.custType ?? contract.ownerType,
      businessName: people?.businessName ?? '',
      businessMobile: people?.businessMobile ?? '',
      followerVOList: followers?.followerVOList ?? [],
    }),
    ...((hasPlaces || goodsName) && { goodsTypeName: goodsName, goodsTypeId: contract.goodsTypeId ?? '' }),
  };
}

/** Without its contract an order has neither its places nor its goods; one that is not `known` may have brought both. */
export const withoutContract = (order: OrderForm, known?: ContractRow): OrderForm => ({
  ...order,
  contractNo: '',
  contractName: '',
  ...((!known || known.provinceFrom) && blankPlaces()),
  ...((!known || known.provinceFrom || known.goodsName) && { goodsTypeName: '', goodsTypeId: '' }),
});

/** What the customer is called, and whom to call there. Another one is not for this order. */
export const withContacts = (order: OrderForm, customer: Customer): OrderForm =>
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

/** What the order does not say of its customer comes from his record; whom it names stays. */
export function withMissingContacts(order: OrderForm, customer: Customer): OrderForm {
  const { custName, custType, businessName, businessMobile, followerVOList } = order;
  return withContacts(order, {
    ...customer,
    name: custName || customer.name,
    ownerType: custType || customer.ownerType,
    ...((businessName || businessMobile) && { businessName, businessMobile }),
    ...(followerVOList?.length && { followerVOList }),
  });
}

export const withCustomer = (order: OrderForm, customer: Customer): OrderForm =>
  withContacts(
    { ...forCustomer(order, customer.id), custId: customer.id, custName: customer.name, custType: customer.ownerType },
    customer,
  );

/** With what the form opens, by where it was opened. */
export function orderForm(detail: unknown, type: string, addType?: string): OrderForm {
  const fresh: OrderForm = {
    orderMode: 1,
    isTax: 2,
    isDaijie: 2,
    oilCardAmountType: oilCardTypes[0],
    ...blankPlaces(),
  };
  if (type === 'add' && addType === 'source') return withSource(fresh, detail as GoodsSource);
  if (type === 'add' && addType === 'contract') return withContract(fresh, detail as ContractRow);
  const stored = detail as Order;
  const order = {
    ...stored,
    // The form shows one in any case.
    oilCardAmountType: stored.oilCardAmountType ?? oilCardTypes[0],
    loadAddress: stored.loadAddress?.map(withLinkMan),
    unLoadAddress: stored.unLoadAddress?.map(withLinkMan),
  };
  if (type === 'add') return { ...fresh, ...copyOf(order) };
  const { loadAddress, unLoadAddress } = fresh;
  return {
    ...order,
    loadAddress: order.loadAddress?.length ? order.loadAddress : loadAddress,
    unLoadAddress: order.unLoadAddress?.length ? order.unLoadAddress : unLoadAddress,
  };
}

/** What is missing before an order can be sent, the first thing first. */
export const missingInOrder = (order: OrderForm) =>
  orderLacks(order, {
    loading: [
      order.loadAddress.some((one) => !one.loadingStartTime || !one.loadingEndTime || !one.province),
      '请填写完整的装货路线信息',
    ],
    goods: [order.goodsTypeName, order.packagingTypeName],
    price: [!order.freightDriverPer, '运费（司机）不能为空'],
  }) ||
  (order.oilCardAmountType?.code === 2 && Number(order.oilCardMoney) > 100 ? '油卡比例不能大于100%' : '') ||
  // One that is known by his id alone pays as well.
  (order.custId || order.custName ? '' : '请选择客户名');

/** The order as the platform takes it. */
export const sentOrder = (order: OrderForm): OrderForm => ({ ...order, ...numbered(order) });
