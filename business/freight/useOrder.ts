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
 * Holds the order that a form edits: see `useWay`. Also keeps the order's route line and mileage correct:
 * - If the order now starts or ends in a different region, its route line is cleared.
 * - If the route line is replaced or cleared, the mileage and `roadAddressFromToId` are cleared, too, unless the same
 *   change sets new ones. If the order gets an earlier line again, the mileage for that line is restored.
 * - A search for a route line passes its result together with `sought`, the order as it was when the search started.
 *   Mileage that the user has typed since then is kept. If the order now starts or ends in a different region than
 *   `sought`, the result is ignored.
 *
 * With `keepsLine`, a different region changes nothing: only the user or the result of a search replaces the line.
 */
export function useOrder<Fields extends Order>(start: () => Fields, { keepsLine = false } = {}) {
  const [order, change, newest, rebaseOrTell] = useWay(start, {
    places: ['loadAddress', 'unLoadAddress'],
    others: wayOfOrder,
  });
  /**
   * A snapshot of the order for each of its earlier route lines, keyed by `roadId`. If the order gets one of these
   * lines again, the mileage is restored from the snapshot.
   */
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
