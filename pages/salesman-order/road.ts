import { api } from '@/app/api';
import { useDeviceEvent } from '@/app/navigation';
import { findLostReply, successReply } from '@/app/request';
import { type FreightAddress, type Road, toRoadFields, useRoadSearch } from '@/business/freight';

import type { Order } from './order';
import type { OrderForm } from './orderForm';

/** An order's start and end points on its route line. */
export type RoadPoint = Pick<Order, 'roadId' | 'roadAddressFromToId' | 'roadAddressFromToDetail' | 'standardTime'>;
type Match = RoadPoint & { roadId: string };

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
  const point = reply.data;
  const ends = {
    roadAddressFromToId: point?.roadAddressFromToId ?? '',
    roadAddressFromToDetail: point?.roadAddressFromToDetail ?? '',
  };
  if (!point) return successReply({ ...toRoadFields(), ...ends });
  const { roadId: id, standardTime } = point;
  const road = await api.salesman.queryRoad<Road | null>({ id });
  const line = { cityFrom: start.city, cityTo: end.city, ...(road.success && road.data), id, standardTime };
  return findLostReply(road) ?? successReply({ ...toRoadFields(line), ...ends });
}

/** Finds the route line from the first loading place to the last unloading place: see `useRoadSearch`. */
export function useRoadMatching(change: (next: (now: OrderForm) => OrderForm, sought: OrderForm) => unknown) {
  // If no route line is found for an order that had none, keep the order's travel time, cost and mileage.
  const matching = useRoadSearch(find, (line, sought) =>
    change((previous) => (line.roadId || previous.roadId ? { ...previous, ...line } : previous), sought),
  );
  // Selecting two points of a route line also selects that line, so a running search must not replace it.
  useDeviceEvent('roadPoint', matching.cancelSearch);
  return matching;
}
