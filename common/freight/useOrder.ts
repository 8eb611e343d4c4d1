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
 * `useRecord` for an order. What it has of a route line goes with it: the two places between which it runs there, unless the
 * change brings others, and the miles, unless they were typed since the form opened.
 */
export function useOrder<Fields extends Order>(start: () => Fields) {
  const [order, change, newest, onto] = useRecord(start);
  const [first] = useState(order);
  function withoutFormerLine(before: Fields, after: Fields): Fields {
    if (!before.roadId || isSameId(before.roadId, after.roadId)) return after;
    const isFormer = after.roadAddressFromToId === before.roadAddressFromToId;
    return {
      ...after,
      ...(isFormer && { roadAddressFromToId: '', roadAddressFromToDetail: '' }),
      ...(after.expectedEmptyMileage === first.expectedEmptyMileage && { expectedEmptyMileage: '' }),
      ...(after.expectedLoadMileage === first.expectedLoadMileage && { expectedLoadMileage: '' }),
    };
  }
  const changeOrder = (next: (now: Fields) => Fields) => change((now) => withoutFormerLine(now, next(now)));
  return [order, changeOrder, newest, onto] as const;
}
