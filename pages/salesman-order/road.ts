import { api } from '@/app/api';
import { useDeviceEvent } from '@/app/navigation';
import { createSuccessReply } from '@/app/request';
import {
  type FreightAddress,
  type RoadEndpoint,
  toRoadFields,
  type TransportOrder,
  useRoadSearch,
} from '@/business/freight';

import type { OrderForm } from './orderForm';

/** An order's start and end points on its route line. */
export type RoadPointFields = Pick<
  TransportOrder,
  'roadId' | 'roadAddressFromToId' | 'roadAddressFromToDetail' | 'standardTime'
>;

const toRoutePlace = (address: FreightAddress, type: 1 | 2): RoadEndpoint => ({
  addressDetails: address.addressDetails,
  city: address.city,
  cityId: address.cityId,
  district: address.district,
  districtId: address.districtId,
  province: address.province,
  provinceId: address.provinceId,
  type,
});

async function findRoadFields({ loadAddress: [start], unLoadAddress }: OrderForm) {
  const end = unLoadAddress.at(-1);
  if (!start?.provinceId || !end?.provinceId) return;
  const reply = await api.salesman.matchingRoad([toRoutePlace(start, 1), toRoutePlace(end, 2)]);
  if (!reply.success) return { ...reply, data: undefined };
  const match = reply.data;
  const pointFields: Partial<OrderForm> = {
    roadAddressFromToId: match?.roadAddressFromToId ?? '',
    roadAddressFromToDetail: match?.roadAddressFromToDetail ?? '',
  };
  if (!match) return createSuccessReply({ ...toRoadFields(), ...pointFields });
  const { roadId: id, standardTime } = match;
  const roadReply = await api.salesman.queryRoad({ id });
  const road = { cityFrom: start.city, cityTo: end.city, ...(roadReply.success && roadReply.data), id, standardTime };
  return roadReply.isLost ? roadReply : createSuccessReply({ ...toRoadFields(road), ...pointFields });
}

/** Finds the route line from the first loading place to the last unloading place: see `useRoadSearch`. */
export function useRoadMatching(
  change: (update: (previous: OrderForm) => OrderForm, orderAtSearchStart: OrderForm) => unknown,
) {
  // If no route line is found for an order that had none, keep the order's travel time, cost and mileage.
  const roadSearch = useRoadSearch(findRoadFields, (roadFields, orderAtSearchStart) =>
    change(
      (previous) => (roadFields.roadId || previous.roadId ? { ...previous, ...roadFields } : previous),
      orderAtSearchStart,
    ),
  );
  // Selecting two points of a route line also selects that line, so a running search must not replace it.
  useDeviceEvent('roadPoint', roadSearch.cancelSearch);
  return roadSearch;
}
