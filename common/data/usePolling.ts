import { useRef } from 'react';

import { useInterval } from '@/app/navigation';

/** Milliseconds after which a request without a reply counts as lost. */
const patience = 10_000;

/** Polls the platform at a fixed interval, but not while the previous request is still waiting for its reply. */
export function usePolling(milliseconds: number | null, ask: () => Promise<unknown>) {
  const begun = useRef(0);
  useInterval(async () => {
    if (Math.abs(Date.now() - begun.current) < patience) return;
    const mine = (begun.current = Date.now());
    await ask();
    if (begun.current === mine) begun.current = 0;
  }, milliseconds);
}
