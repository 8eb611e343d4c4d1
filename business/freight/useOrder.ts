import { useState } from 'react';

import type { Amount } from '@/app/utils';

import type { FreightAddress, FreightAddresses } from './addresses';
import { wayOfOrder } from './orderGroups';
import { lineOf } from './road';
import { useWay } from './useWay';

type Order = FreightAddresses & {
  [Field in (typeof wayOfOrder)[number]]?: Amount;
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
 * `useWay` for an order. Also keeps the route line and the mileage consistent with the order's places:
 * - If the order now starts or ends in a different region, its line is cleared. With `keepsLine`, the line is kept
 *   until a search has found a new one.
 * - If the line changes, the order's start and end on the line are cleared, and so is the mileage. If an earlier line
 *   is selected again, its mileage is restored.
 * - A search passes its result together with `sought`, the order that it searched for. Mileage that the user typed
 *   during the search is kept. The result is ignored if the order's start or end region has changed in the meantime.
 */
export function useOrder<Fields extends Order>(start: () => Fields, { keepsLine = false } = {}) {
  const [order, change, newest, rebaseOrTell] = useWay(start, {
    places: ['loadAddress', 'unLoadAddress'],
    others: wayOfOrder,
  });
  /** The order as it was before its line was replaced or cleared, keyed by the id of that line. */
  const [left] = useState(() => new Map<string, Fields>());
  const losesLine = (before: Fields, now: Fields) => !keepsLine && isOtherWay(before, now);

  function withOwnLine(before: Fields, next: Fields, sought = before): Fields {
    const after = losesLine(before, next) ? { ...next, ...lineOf(), ...noPlaces } : next;
    if (before.roadId === after.roadId) return after;
    if (before.roadId) left.set(before.roadId, before);
    const earlier = left.get(after.roadId ?? '');
    function miles(field: 'expectedEmptyMileage' | 'expectedLoadMileage') {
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
  const changeOrder = (next: (now: Fields) => Fields, sought?: Fields) =>
    change((now) => (sought && losesLine(sought, now) ? now : withOwnLine(now, next(now), sought)));
  return [order, changeOrder, newest, rebaseOrTell] as const;
}
