import { useRef } from 'react';

import { useInterval } from '@/app/navigation';

/** Milliseconds after which a question counts as lost. */
const patience = 10_000;

/** Asks the platform every so many milliseconds; on a hanging network no question is added while one is on its way. */
export function useAskEvery(milliseconds: number | null, ask: () => Promise<unknown>) {
  const begun = useRef(0);
  useInterval(async () => {
    if (Math.abs(Date.now() - begun.current) < patience) return;
    const mine = (begun.current = Date.now());
    await ask();
    if (begun.current === mine) begun.current = 0;
  }, milliseconds);
}
