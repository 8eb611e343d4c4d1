import { useState } from 'react';

import type { Amount } from '@/app/utils';

import type { FreightAddress, FreightAddresses } from './addresses';
import { orderRouteFields } from './orderFieldGroups';
import { toRoadFields } from './road';
import { useRouteForm } from './useRouteForm';

type Order = FreightAddresses & {
  [Field in (typeof orderRouteFields)[number]]?: Amount;
} & {
  roadId?: string;
  /** The id of the pair of places where the order starts and ends on the route line. */
  roadAddressFromToId?: string;
  expectedEmptyMileage?: Amount;
  expectedLoadMileage?: Amount;
};

const noPlaces = { roadAddressFromToId: '', roadAddressFromToDetail: '' };

const isChosen = ({ provinceId }: FreightAddress) => Boolean(provinceId);
const regionAt = (place?: FreightAddress) => [place?.provinceId, place?.cityId, place?.districtId].join();

/** Whether an order now starts or ends in a different region. */
function isOtherWay(before: FreightAddresses, now: FreightAddresses) {
  const ends = [
    [before.loadAddress.find(isChosen), now.loadAddress.find(isChosen)],
    [before.unLoadAddress.findLast(isChosen), now.unLoadAddress.findLast(isChosen)],
  ];
  return ends.some(([former, present]) => former && regionAt(former) !== regionAt(present));
}

/**
 * Holds the order that a form edits: see `useRouteForm`. Also keeps the order's route line and mileage correct:
 * - If the order now starts or ends in a different region, its route line is cleared. With `keepsRoad`, the line stays
 *   until the user or a search replaces it.
 * - If the route line is replaced or cleared, the mileage is cleared. If the order gets an earlier line again, the
 *   mileage for that line is restored.
 */
export function useTransportOrderForm<Fields extends Order>(start: () => Fields, { keepsRoad = false } = {}) {
  const [order, change, newest, rebaseOrTell] = useRouteForm(start, {
    placeFields: ['loadAddress', 'unLoadAddress'],
    dependentFields: orderRouteFields,
  });
  /** Snapshots of the order, one for each earlier route line, keyed by `roadId`. */
  const [left] = useState(() => new Map<string, Fields>());
  const losesLine = (before: Fields, now: Fields) => !keepsRoad && isOtherWay(before, now);

  function withOwnLine(before: Fields, next: Fields, sought = before): Fields {
    const after = losesLine(before, next) ? { ...next, ...toRoadFields(), ...noPlaces } : next;
    if (before.roadId === after.roadId) return after;
    if (before.roadId) left.set(before.roadId, before);
    const earlier = left.get(after.roadId ?? '');
    function miles(field: 'expectedEmptyMileage' | 'expectedLoadMileage') {
      // Keep mileage that this change sets, or that the user has typed since the search for the line started.
      const typed = before.roadId && after[field] === sought[field] ? '' : after[field];
      return earlier ? typed || earlier[field] : typed;
    }
    return {
      ...after,
      ...(after.roadAddressFromToId === before.roadAddressFromToId && noPlaces),
      expectedEmptyMileage: miles('expectedEmptyMileage'),
      expectedLoadMileage: miles('expectedLoadMileage'),
    };
  }
  /** For the result of a search for a route line, `sought` is the order as it was when the search started. */
  const changeOrder = (next: (now: Fields) => Fields, sought?: Fields) =>
    // Ignore the result if the order now starts or ends in a different region.
    change((previous) =>
      sought && losesLine(sought, previous) ? previous : withOwnLine(previous, next(previous), sought),
    );
  return [order, changeOrder, newest, rebaseOrTell] as const;
}
