import { api } from '@/app/api';
import { answered } from '@/app/request';

import { type FreightAddress, type FreightAddresses, regionOf } from './addresses';
import { lineName, type Road } from './road';
import { useMatching } from './useMatching';

/** What an order or a waybill keeps of its route line; all empty when no line fits its addresses. */
export type RoadMatch = {
  roadId: string;
  roadName: string;
  standardTime: Road['standardTime'];
  operateCost: Road['operateCost'];
  mileage: Road['mileage'];
  oilConsumption: Road['oilConsumption'];
};

const endOf = (end: 'start' | 'end', address: FreightAddress) => ({
  [`${end}Province`]: address.province,
  [`${end}City`]: address.city,
  [`${end}District`]: address.district,
  [`${end}AddressDetails`]: address.addressDetails || '',
  [`${end}All`]: regionOf(address) + (address.addressDetails || ''),
});

async function find({ loadAddress: [start], unLoadAddress: [end] }: FreightAddresses) {
  if (!start?.provinceId || !end?.provinceId) return;
  const reply = await api.salesman.matchingRoad<Road | null>({ ...endOf('start', start), ...endOf('end', end) });
  if (!reply.success) return { ...reply, data: undefined };
  const road = reply.data;
  return answered({
    roadId: road?.id ?? '',
    roadName: road ? lineName({ cityFrom: start.city, cityTo: end.city, ...road }) : '',
    standardTime: road?.standardTime ?? '',
    operateCost: road?.operateCost ?? '',
    mileage: road?.mileage ?? '',
    oilConsumption: road?.oilConsumption ?? '',
  });
}

/** Finds the route line between the first place of loading and the first one of unloading: see `useMatching`. */
export const useRoadMatch = (onMatch: (match: RoadMatch) => unknown) => useMatching(find, onMatch);
