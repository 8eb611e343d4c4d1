import { useEffect, useState } from 'react';

import { afterChanges } from '@/app/navigation';
import { quietly, type ServerReply } from '@/app/request';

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
  useEffect(
    () =>
      copy &&
      afterChanges(async () => {
        setKnown({ copy });
        const reply = await quietly(() => search(copy));
        setKnown({ copy, now: reply.data?.find((row) => idOf(row) === idOf(copy)) });
      }),
    // `search` and `idOf` mean the same at each draw.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [copy],
  );
  return known.copy === copy ? known.now : copy;
}
