import { useState } from 'react';

import type { ListReply } from './PagedRows';

/**
 * Returns the `facts` that the latest reply of a list contains besides its rows, such as totals. Spread `told` into the
 * list's props. There are no facts before the reply to a new search, or if its rows have failed to load: the totals of
 * the previous search must not be shown above them.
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
