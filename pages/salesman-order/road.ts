import { api } from '@/app/api';
import { useEvent } from '@/app/navigation';
import { answered, lostOf } from '@/app/request';
import { type FreightAddress, type FreightAddresses, lineName, type Road, useMatching } from '@/common/freight';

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

/** Whether an order begins or ends in another region than before. */
function isOtherWay(before: FreightAddresses, now: FreightAddresses) {
  const ends = [
    [before.loadAddress.find(filled), now.loadAddress.find(filled)],
    [before.unLoadAddress.findLast(filled), now.unLoadAddress.findLast(filled)],
  ];
  return ends.some(([former, present]) => former && regionAt(former) !== regionAt(present));
}

/** The order with other places; on another way the former route line is not its own. */
export const withPlaces = (order: OrderForm, next: OrderForm): OrderForm =>
  isOtherWay(order, next) ? { ...next, ...roadFields(), ...pointFields() } : next;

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

/**
 * Finds the route line from the first place of loading to the last one of unloading: see `useMatching`. A region that was
 * chosen meanwhile starts no search, but ends this one.
 */
export function useRoadMatching(change: (next: (now: OrderForm) => OrderForm) => unknown) {
  const matching = useMatching(find, (line, places) =>
    change((now) => (isOtherWay(places, now) ? now : { ...now, ...line })),
  );
  // Who chooses two points of a line has chosen the line.
  useEvent('roadPoint', matching.chosen);
  return matching;
}
