import { api } from '@/app/api';
import { answered, lostOf } from '@/app/request';
import { type FreightAddress, lineName, type Road, useMatching } from '@/common/freight';

import type { Order } from './order';
import type { OrderForm } from './orderForm';

/** Two places between which a route line runs. */
export type RoadPoint = Pick<Order, 'roadAddressFromToId' | 'roadAddressFromToDetail' | 'standardTime'>;
type Match = RoadPoint & { roadId: string };

/** What an order keeps of its route line; all empty without one. */
export const roadFields = (road?: Road) => ({
  roadId: road?.id ?? '',
  roadName: lineName(road),
  mileage: road?.mileage ?? '',
  oilConsumption: road?.oilConsumption ?? '',
  operateCost: road?.operateCost ?? '',
});
export const pointFields = (point?: RoadPoint | null) => ({
  roadAddressFromToId: point?.roadAddressFromToId ?? '',
  roadAddressFromToDetail: point?.roadAddressFromToDetail ?? '',
  standardTime: point?.standardTime ?? '',
});

const regionAt = (place?: FreightAddress) => [place?.provinceId, place?.cityId, place?.districtId].join();
const filled = ({ provinceId }: FreightAddress) => Boolean(provinceId);

/** The order with other places. Once it begins or ends in another region, the route line of the former way is not its own. */
export function withPlaces(order: OrderForm, next: OrderForm): OrderForm {
  const ends = [
    [order.loadAddress.find(filled), next.loadAddress.find(filled)],
    [order.unLoadAddress.findLast(filled), next.unLoadAddress.findLast(filled)],
  ];
  const isOther = ends.some(([before, now]) => before && regionAt(before) !== regionAt(now));
  return isOther ? { ...next, ...roadFields(), ...pointFields() } : next;
}

const endOf = (address: FreightAddress, type: 1 | 2) => ({
  addressDetails: address.addressDetails,
  city: address.city,
  cityId: address.cityId,
  district: address.district,
  districtId: address.districtId,
  province: address.province,
  provinceId: address.provinceId,
  type,
});

async function find({ loadAddress: [start], unLoadAddress }: OrderForm) {
  const end = unLoadAddress.at(-1);
  if (!start?.provinceId || !end?.provinceId) return;
  const reply = await api.salesman.matchingRoad<Match | null>([endOf(start, 1), endOf(end, 2)]);
  if (!reply.success) return { ...reply, data: undefined };
  if (!reply.data) return answered({ ...roadFields(), ...pointFields() });
  const road = await api.salesman.queryRoad<Road | null>({ id: reply.data.roadId });
  const line = { cityFrom: start.city, cityTo: end.city, ...(road.success && road.data), id: reply.data.roadId };
  return lostOf(road) ?? answered({ ...roadFields(line), ...pointFields(reply.data) });
}

/** Finds the route line from the first place of loading to the last one of unloading: see `useMatching`. */
export const useRoadMatching = (onMatch: (fields: Partial<OrderForm>) => unknown) => useMatching(find, onMatch);
