import { closeFlowAndGoTo } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import { type FreightAddress, regionOf, type TransportOrder, type TransportOrderRow } from '@/business/freight';

/** An order that the platform has stored. */
export type Order = TransportOrder & { orderId: string };

/**
 * Opens the list of orders to be dispatched. Depending on the user, this is the home page, a tab of the home page or a
 * separate page.
 */
export const openOrderList = () => closeFlowAndGoTo('CarDispatchMain', 'DispatchHomeTab');

/** `tagType` is the style of the label. */
export const orderStates: Record<number, { name: string; tagType: string } | undefined> = {
  0: { name: '待调度', tagType: 'orange' },
  4: { name: '进行中', tagType: 'success' },
  1: { name: '完成调度', tagType: 'default' },
  2: { name: '已取消', tagType: 'default' },
  3: { name: '已过期', tagType: 'default' },
};

/** Returns the name that the place has in the list of orders. */
const placeNameOf = (place?: FreightAddress) =>
  place && (place.addressAlias || place.addressDetails || regionOf(place));

/** Returns the ends of the route, and the goods with their quantity. Leaves out what the order lacks. */
export function describeOrder(order: Order, getUnitLabel: (code?: string) => string) {
  const places = [order.loadAddress?.[0], order.unLoadAddress?.at(-1)].map(placeNameOf);
  const quantity = order.weight && `${order.weight}${getUnitLabel(order.weightUnit)}`;
  return [
    places.filter(Boolean).join(' → '),
    [order.goodsTypeName, order.packagingTypeName, quantity].filter(Boolean).join(' | '),
  ];
}

/** Returns the text for a contract's quantity. A quantity below 1 means that there is no limit. */
export function formatTotalWeight(weightTotal?: Amount) {
  if (weightTotal == null) return '--';
  return Math.trunc(Number(weightTotal)) ? String(weightTotal) : '不限量';
}

/** Returns the weight for which vehicles have already been dispatched, rounded to hide floating-point errors. */
export const dispatchedWeightOf = ({ weight, progress }: TransportOrderRow) =>
  Number((Number(weight ?? 0) - Number(progress ?? 0)).toFixed(3));
