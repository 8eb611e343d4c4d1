import { useState } from 'react';

import type { ListReply } from './PagedRows';

/**
 * Returns `facts`, the additional data in the latest reply of a list, such as totals. Spread `told` into the list's
 * props. While a new search is loading, or if it fails, `facts` is undefined, so that the totals of the previous search
 * are not shown.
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
