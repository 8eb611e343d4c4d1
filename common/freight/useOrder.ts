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
 * the first line, which may well be found again for another place in the same town.
 */
export function useOrder<Fields extends Order>(start: () => Fields) {
  const [order, change, newest, onto] = useRecord(start);
  const [first] = useState(order);
  function withoutFormerLine(before: Fields, after: Fields): Fields {
    if (isSameId(before.roadId, after.roadId)) return after;
    const isFirst = Boolean(first.roadId) && isSameId(first.roadId, after.roadId);
    const isFormer = after.roadAddressFromToId === before.roadAddressFromToId;
    function milesOf(field: 'expectedEmptyMileage' | 'expectedLoadMileage') {
      if (isFirst) return after[field] || first[field];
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
