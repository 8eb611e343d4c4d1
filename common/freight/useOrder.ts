import { useState } from 'react';

import type { Amount } from '@/app/utils';

import { isSameId } from '../customers';
import { useRecord } from '../data/useRecord';

type Order = {
  roadId?: string;
  roadAddressFromToId?: string;
  expectedEmptyMileage?: Amount;
  expectedLoadMileage?: Amount;
};

/**
 * `useRecord` for an order. What it has of a route line goes with it: the two places between which it runs there,
 * unless the change brings others, and the miles, unless they were typed since the form opened. These come back with
 * their line, which may well be found again for another place in the same town.
 */
export function useOrder<Fields extends Order>(start: () => Fields) {
  const [order, change, newest, onto] = useRecord(start);
  const [first] = useState(order);
  /** The order as it was when it left each line. */
  const [left] = useState(() => new Map<string, Fields>());
  function withoutFormerLine(before: Fields, after: Fields): Fields {
    if (isSameId(before.roadId, after.roadId)) return after;
    if (before.roadId) left.set(String(before.roadId), before);
    const earlier = left.get(String(after.roadId));
    const isFormer = after.roadAddressFromToId === before.roadAddressFromToId;
    function milesOf(field: 'expectedEmptyMileage' | 'expectedLoadMileage') {
      if (earlier) return after[field] || earlier[field];
      return before.roadId && after[field] === first[field] ? '' : after[field];
    }
    return {
      ...after,
      ...(isFormer && { roadAddressFromToId: '', roadAddressFromToDetail: '' }),
      expectedEmptyMileage: milesOf('expectedEmptyMileage'),
      expectedLoadMileage: milesOf('expectedLoadMileage'),
    };
  }
  const changeOrder = (next: (now: Fields) => Fields) => change((now) => withoutFormerLine(now, next(now)));
  return [order, changeOrder, newest, onto] as const;
}
