import { useState } from 'react';

import type { ListReply } from './PagedRows';

/**
 * Returns `summary`, the additional data in the latest reply of a list, such as totals. Spread `listProps` into the
 * list's props. When a new search begins, `summary` is undefined until its reply arrives.
 */
export function useListSummary<Summary extends object>() {
  const [summary, setSummary] = useState<Summary>();
  const listProps = {
    onRestart: () => setSummary(undefined),
    onDataReached: ({ data }: ListReply) => setSummary((data ?? {}) as Summary),
    onLoadEnd(reply: ListReply | undefined, rows: readonly unknown[]) {
      const failed = !reply || reply.success === false;
      if (failed && !rows.length) setSummary(undefined);
    },
  };
  return { summary, listProps };
}
