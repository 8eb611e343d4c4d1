import { useState } from 'react';

import { api } from '@/app/api';
import { apart, useEvent } from '@/app/navigation';
import { lostOf } from '@/app/request';

import { type FreightAddress, type FreightAddresses, regionOf } from './addresses';
import { lineName, type Road } from './road';

/** What an order or a waybill keeps of its route line; all empty when no line fits its addresses. */
export type RoadMatch = {
  roadId: string;
  roadName: string;
  standardTime: Road['standardTime'];
  operateCost: Road['operateCost'];
};

const endOf = (end: 'start' | 'end', address: FreightAddress) => ({
  [`${end}Province`]: address.province,
  [`${end}City`]: address.city,
  [`${end}District`]: address.district,
  [`${end}AddressDetails`]: address.addressDetails || '',
  [`${end}All`]: regionOf(address) + (address.addressDetails || ''),
});

/**
 * `match` looks for the route line between the first place of loading and the first one of unloading. A refusal changes
 * nothing, of several searches only the newest counts, and a line that the user has `chosen` himself stays. Who saves waits
 * for `matched` first, which searches once more when no answer came.
 */
export function useRoadMatch(onMatch: (match: RoadMatch) => void) {
  const [turn] = useState({ now: 0, running: Promise.resolve(), lost: undefined as FreightAddresses | undefined });
  async function search(addresses: FreightAddresses) {
    const [[start], [end]] = [addresses.loadAddress, addresses.unLoadAddress];
    turn.lost = undefined;
    if (!start?.provinceId || !end?.provinceId) return;
    const mine = ++turn.now;
    const reply = await api.salesman.matchingRoad<Road | null>({ ...endOf('start', start), ...endOf('end', end) });
    if (mine !== turn.now) return;
    if (lostOf(reply)) turn.lost = addresses;
    if (!reply.success) return;
    const road = reply.data;
    onMatch({
      roadId: road?.id ?? '',
      roadName: road ? lineName({ cityFrom: start.city, cityTo: end.city, ...road }) : '',
      standardTime: road?.standardTime ?? '',
      operateCost: road?.operateCost ?? '',
    });
  }
  function chosen() {
    turn.now++;
    turn.lost = undefined;
  }
  useEvent('road', chosen);
  const match = (addresses: FreightAddresses) => (turn.running = apart(() => search(addresses)));
  return { match, matched: () => (turn.lost ? match(turn.lost) : turn.running), chosen };
}
