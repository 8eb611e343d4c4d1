import { useState } from 'react';

import type { ListReply } from './PagedRows';

/**
 * What the newest reply of a list tells beside its rows, such as totals; spread `told` into the list. There is nothing
 * before the reply to a new search, nor when its rows did not load: the totals of an earlier one must not stand above.
 */
export function useListFacts<Facts extends object>() {
  const [facts, setFacts] = useState<Facts>();
  const told = {
    onRestart: () => setFacts(undefined),
    onDataReached: ({ data }: ListReply) => setFacts((data ?? {}) as Facts),
    onLoadEnd(reply: ListReply | undefined, rows: readonly unknown[]) {
      const failed = !reply || reply.success === false;
      if (failed && !rows.length) setFacts(undefined);
    },
  };
  return { facts, told };
}
