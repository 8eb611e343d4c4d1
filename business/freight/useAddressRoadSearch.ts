/*
 * Looks up the route line that fits a form's places. Both ends become flat request fields, and the
 * reply is converted to road fields before `useRoadSearch` passes it to the form.
 */
import { api } from '@/app/api';
import { createSuccessReply } from '@/app/request';

import { type FreightAddress, type FreightAddresses, regionOf } from './addresses';
import { type RoadFields, toRoadFields } from './road';
import { useRoadSearch } from './useRoadSearch';

const toSearchFields = (prefix: 'start' | 'end', address: FreightAddress) => ({
  [`${prefix}Province`]: address.province,
  [`${prefix}City`]: address.city,
  [`${prefix}District`]: address.district,
  [`${prefix}AddressDetails`]: address.addressDetails || '',
  [`${prefix}All`]: regionOf(address) + (address.addressDetails || ''),
});

async function findRoadFields({ loadAddress: [start], unLoadAddress: [end] }: FreightAddresses) {
  // Without a province at both ends no request is sent, and `useRoadSearch` then leaves the form
  // unchanged.
  if (!start?.provinceId || !end?.provinceId) return;
  const reply = await api.salesman.matchingRoad({
    ...toSearchFields('start', start),
    ...toSearchFields('end', end),
  });
  // Keep the other fields of a failed reply: `useRoadSearch` reads `isLost` to decide whether to
  // repeat the search.
  if (!reply.success) return { ...reply, data: undefined };
  const road = reply.data;
  // The places' cities are defaults that the road's own `cityFrom` and `cityTo` override.
  return createSuccessReply(toRoadFields(road ? { cityFrom: start.city, cityTo: end.city, ...road } : undefined));
}

/** Finds the route line between the first loading place and the first unloading place: see `useRoadSearch`. */
export const useAddressRoadSearch = <Places extends FreightAddresses>(
  onResult: (road: RoadFields, searchedPlaces: Places) => unknown,
) => useRoadSearch<Places, RoadFields>(findRoadFields, onResult);
