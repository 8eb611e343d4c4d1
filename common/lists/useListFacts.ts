import { useState } from 'react';

import type { ListReply } from './PagedRows';

/**
 * Returns `facts`, the additional data in the latest reply of a list, such as totals. Spread `told` into the list's
 * props. When a new search begins, `facts` is undefined until its reply arrives.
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
