/*
 * Requests the route line between two places. `find` builds the request with `endOf` and reduces
 * the reply to line fields, while `useMatching` decides whether the result still counts.
 */
import { api } from '@/app/api';
import { successReply } from '@/app/request';

import { type FreightAddress, type FreightAddresses, regionOf } from './addresses';
import { lineOf, type Road, type RouteLine } from './road';
import { useMatching } from './useMatching';

const endOf = (end: 'start' | 'end', address: FreightAddress) => ({
  [`${end}Province`]: address.province,
  [`${end}City`]: address.city,
  [`${end}District`]: address.district,
  [`${end}AddressDetails`]: address.addressDetails || '',
  [`${end}All`]: regionOf(address) + (address.addressDetails || ''),
});

async function find({ loadAddress: [start], unLoadAddress: [end] }: FreightAddresses) {
  // Returning undefined tells `useMatching` to report no match.
  if (!start?.provinceId || !end?.provinceId) return;
  const reply = await api.salesman.matchingRoad<Road | null>({ ...endOf('start', start), ...endOf('end', end) });
  // Only the data is dropped: `useMatching` passes the rest to `findLostReply` to see whether a
  // retry is needed.
  if (!reply.success) return { ...reply, data: undefined };
  const road = reply.data;
  // If no road was found, this is still a successful reply, built from `lineOf(undefined)`.
  return successReply(lineOf(road ? { cityFrom: start.city, cityTo: end.city, ...road } : undefined));
}

/** Finds the route line between the first loading place and the first unloading place: see `useMatching`. */
export const useRoadMatch = <Places extends FreightAddresses>(onMatch: (line: RouteLine, sought: Places) => unknown) =>
  useMatching<Places, RouteLine>(find, onMatch);
