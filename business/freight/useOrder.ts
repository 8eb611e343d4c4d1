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
  /** The two places between which it runs on its line. */
  roadAddressFromToId?: string;
  expectedEmptyMileage?: Amount;
  expectedLoadMileage?: Amount;
};

const noPlaces = { roadAddressFromToId: '', roadAddressFromToDetail: '' };

const isChosen = ({ provinceId }: FreightAddress) => Boolean(provinceId);
const regionAt = (place?: FreightAddress) => [place?.provinceId, place?.cityId, place?.districtId].join();

/** Whether an order begins or ends in another region than before. */
function isOtherWay(before: FreightAddresses, now: FreightAddresses) {
  const ends = [
    [before.loadAddress.find(isChosen), now.loadAddress.find(isChosen)],
    [before.unLoadAddress.findLast(isChosen), now.unLoadAddress.findLast(isChosen)],
  ];
  return ends.some(([former, present]) => former && regionAt(former) !== regionAt(present));
}

/**
 * `useWay` for an order, which knows when its route line is no longer its own:
 * - On another way the order has no line. A form that `keepsLine` leaves it until a search has named another one.
 * - With the line go its two places there and the miles, which come back with their line.
 * - What a search has found comes with the order for which it was `sought`: miles that were typed since then stay, and
 *   for an order that is on another way by now it comes too late.
 */
export function useOrder<Fields extends Order>(start: () => Fields, { keepsLine = false } = {}) {
  const [order, change, newest, rebaseOrTell] = useWay(start, {
    places: ['loadAddress', 'unLoadAddress'],
    others: wayOfOrder,
  });
  /** The order as it was when it left each line. */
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
