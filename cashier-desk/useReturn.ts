import { useEffect, useRef } from 'react';

import { useLatest } from '@/app/host';

import { useCashier } from './context';

/** Loads anew when a view comes back to the top and something may have been changed meanwhile. */
export function useReturn(load: () => unknown) {
  const { isOnTop, changesSoFar } = useCashier();
  const seen = useRef(changesSoFar());
  const latest = useLatest(load);
  useEffect(() => {
    if (!isOnTop || seen.current === changesSoFar()) return;
    seen.current = changesSoFar();
    void latest.current();
    // Only the way back counts, not what is changed by the view itself.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isOnTop]);
}
