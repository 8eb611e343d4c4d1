import { useState } from 'react';

import type { Amount } from '@/app/utils';

import { isSameId } from '../customers';
import { useRecord } from '../data/useRecord';

const miles = ['expectedEmptyMileage', 'expectedLoadMileage'] as const;
type Order = { roadId?: string } & Partial<Record<(typeof miles)[number], Amount>>;

/** `useRecord` for an order. The miles of a route line go with it, unless they were typed since the form opened. */
export function useOrder<Fields extends Order>(start: () => Fields) {
  const [order, change, newest, onto] = useRecord(start);
  const [first] = useState(order);
  function withOwnMiles(before: Fields, after: Fields) {
    if (!before.roadId || isSameId(before.roadId, after.roadId)) return after;
    const former = miles.filter((field) => after[field] === first[field]);
    return { ...after, ...Object.fromEntries(former.map((field) => [field, ''])) };
  }
  return [
    order,
    (next: (now: Fields) => Fields) => change((now) => withOwnMiles(now, next(now))),
    newest,
    onto,
  ] as const;
}
