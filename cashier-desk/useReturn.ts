import { useEffect, useRef } from 'react';

import { useLatest } from '@/app/host';

import { useCashier } from './context';

/** Reloads when a view is on top again and something may have been changed in the meantime. */
export function useReturn(load: () => unknown) {
  const { isOnTop, changesSoFar } = useCashier();
  const seen = useRef(changesSoFar());
  const latest = useLatest(load);
  useEffect(() => {
    if (!isOnTop || seen.current === changesSoFar()) return;
    seen.current = changesSoFar();
    void latest.current();
    // Only the return to the top counts, not changes that the view itself makes.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isOnTop]);
}
