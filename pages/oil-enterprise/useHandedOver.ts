import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { runAsRefetch, runInBackground, watchChanges, withoutErrorTip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { noReplyCode } from '@/common/data/showFailure';

/**
 * Returns a record that another page has passed on, and keeps it up to date. After a change, such as a transfer, the
 * record is undefined until it has been reloaded.
 */
export function useHandedOver<Row extends object>(
  copy: Row | undefined,
  search: (copy: Row) => Promise<ServerReply<Row[] | null | undefined>>,
  idOf: (row: Row) => string | undefined,
) {
  const [known, setKnown] = useState<{ copy?: Row; now?: Row }>({});
  const renew = useLatest(async () => {
    if (!copy) return;
    setKnown({ copy });
    const ask = () => search(copy);
    const first = await runInBackground(ask);
    // Try again if no reply arrived, because the first request may have been cancelled in favour of one that the user
    // is waiting for.
    const reply = first.code === noReplyCode ? await runAsRefetch(() => withoutErrorTip(ask)) : first;
    setKnown({ copy, now: reply.data?.find((row) => idOf(row) === idOf(copy)) });
  });
  useEffect(() => watchChanges(() => renew.current()), [renew]);
  return known.copy === copy ? known.now : copy;
}
