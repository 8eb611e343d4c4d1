import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';
import { runAsRefetch, runInBackground, watchReloadTriggers, withoutErrorTip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

/**
 * Returns a record that another page has passed on, and keeps it up to date. After a change, such as a transfer, the
 * record is undefined until it has been reloaded.
 */
export function useUpdatedRecord<Row extends object>(
  record: Row | undefined,
  findRecords: (record: Row) => Promise<ServerReply<Row[] | null | undefined>>,
  idOf: (row: Row) => string | undefined,
) {
  const [latestUpdate, setLatestUpdate] = useState<{ record?: Row; updatedRecord?: Row }>({});
  const reloadRef = useLatest(async () => {
    if (!record) return;
    setLatestUpdate({ record });
    const sendRequest = () => findRecords(record);
    const firstReply = await runInBackground(sendRequest);
    // Try again if no reply arrived, because the first request may have been cancelled in favour of one that the user
    // is waiting for.
    const reply = firstReply.isLost ? await runAsRefetch(() => withoutErrorTip(sendRequest)) : firstReply;
    setLatestUpdate({ record, updatedRecord: reply.data?.find((row) => idOf(row) === idOf(record)) });
  });
  useEffect(() => watchReloadTriggers(() => reloadRef.current()), [reloadRef]);
  return latestUpdate.record === record ? latestUpdate.updatedRecord : record;
}
