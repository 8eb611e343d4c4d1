import { useEffect, useRef } from 'react';

import { onBackKey } from '@/app/host';

/** While `active`, the phone's back key only does what the layer on top says. */
export function useKeyGuard(active: boolean, onBack: () => void = () => {}) {
  const newest = useRef(onBack);
  useEffect(() => {
    newest.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    return onBackKey(() => {
      newest.current();
      return true;
    });
  }, [active]);
}
