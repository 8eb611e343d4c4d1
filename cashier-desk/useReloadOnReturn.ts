import { useEffect, useRef } from 'react';

import { useLatest } from '@/app/host';

import { useCashier } from './context';

/** Reloads when a view is on top again and something may have been changed in the meantime. */
export function useReloadOnReturn(load: () => unknown) {
  const { isOnTop, changeCount } = useCashier();
  const seen = useRef(changeCount());
  const latest = useLatest(load);
  useEffect(() => {
    if (!isOnTop || seen.current === changeCount()) return;
    seen.current = changeCount();
    void latest.current();
    // Only the return to the top counts, not changes that the view itself makes.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isOnTop]);
}
