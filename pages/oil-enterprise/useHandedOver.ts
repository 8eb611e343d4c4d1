import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { afterChanges, asRefetch, quietly, withoutErrorTip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { lostCode } from '@/common/data/refusal';

/**
 * A record that another page has handed over: a copy, true until money may have moved. From then on it is what the platform
 * says, and nothing as long as that is not known.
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
    const first = await quietly(ask);
    // It may have given way to what the user has sent.
    const reply = first.code === lostCode ? await asRefetch(() => withoutErrorTip(ask)) : first;
    setKnown({ copy, now: reply.data?.find((row) => idOf(row) === idOf(copy)) });
  });
  useEffect(() => afterChanges(() => renew.current()), [renew]);
  return known.copy === copy ? known.now : copy;
}
