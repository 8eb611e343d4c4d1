import { useState } from 'react';

import type { ListReply } from './PagedRows';

/**
 * Returns the `facts` that the latest reply of a list contains besides its rows, such as totals. Spread `told` into the
 * list's props. `facts` is undefined until a new search gets its reply, and if the rows of that search fail to load, so
 * that the totals of the previous search are not shown.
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
