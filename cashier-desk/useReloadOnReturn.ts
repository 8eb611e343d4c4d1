import { useEffect, useRef } from 'react';

import { useLatest } from '@/app/host';

import { useCashier } from './context';

/** Reloads when a view is on top again and something may have been changed in the meantime. */
export function useReloadOnReturn(load: () => unknown) {
  const { isOnTop, getChangeCount } = useCashier();
  const seenChangeCountRef = useRef(getChangeCount());
  const loadRef = useLatest(load);
  useEffect(() => {
    if (!isOnTop || seenChangeCountRef.current === getChangeCount()) return;
    seenChangeCountRef.current = getChangeCount();
    void loadRef.current();
    // Only the return to the top counts, not changes that the view itself makes.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isOnTop]);
}
