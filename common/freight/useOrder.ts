import { useState } from 'react';

import type { Amount } from '@/app/utils';

import { isSameId } from '../data/isSameId';
import { useRecord } from '../data/useRecord';

import { type FreightAddresses, regionOf } from './addresses';

type Order = FreightAddresses & {
  roadId?: string;
  roadAddressFromToId?: string;
  expectedEmptyMileage?: Amount;
  expectedLoadMileage?: Amount;
};

const regionsOf = ({ loadAddress, unLoadAddress }: Order) => [...loadAddress, ...unLoadAddress].map(regionOf).join('');

/**
 * `useRecord` for an order. What it has of a route line goes with it: the two places between which it runs there,
 * unless the change brings others, and the miles, unless they were typed since its places or its line changed last.
 * These come back with their line, which may well be found again for another place in the same town.
 */
export function useOrder<Fields extends Order>(start: () => Fields) {
  const [order, change, newest, onto] = useRecord(start);
  const [last] = useState({ order });
  /** The order as it was when it left each line. */
  const [left] = useState(() => new Map<string, Fields>());
  function withoutFormerLine(before: Fields, after: Fields): Fields {
    if (regionsOf(before) !== regionsOf(after)) last.order = before;
    if (isSameId(before.roadId, after.roadId)) return after;
    if (before.roadId) left.set(String(before.roadId), before);
    const earlier = left.get(String(after.roadId));
    const isFormer = after.roadAddressFromToId === before.roadAddressFromToId;
    function milesOnNewLine(field: 'expectedEmptyMileage' | 'expectedLoadMileage') {
      const typed = before.roadId && after[field] === last.order[field] ? '' : after[field];
      return earlier ? typed || earlier[field] : typed;
    }
    last.order = {
      ...after,
      ...(isFormer && { roadAddressFromToId: '', roadAddressFromToDetail: '' }),
      expectedEmptyMileage: milesOnNewLine('expectedEmptyMileage'),
      expectedLoadMileage: milesOnNewLine('expectedLoadMileage'),
    };
    return last.order;
  }
  const changeOrder = (next: (now: Fields) => Fields) => change((now) => withoutFormerLine(now, next(now)));
  return [order, changeOrder, newest, onto] as const;
}
