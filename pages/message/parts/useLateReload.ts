import { type RefObject, useEffect, useState } from 'react';

import type { ListHandle } from '@/common';

/**
 * Reloads a list in a moment, when the platform has noted what the user did. A covered screen has no hold on its list:
 * there the reload waits until the user is back.
 */
export function useLateReload(list: RefObject<ListHandle | null>, milliseconds: number) {
  const [asked, setAsked] = useState(0);
  useEffect(() => {
    if (asked) list.current?._init();
  }, [asked, list]);
  return () => void setTimeout(() => setAsked((times) => times + 1), milliseconds);
}
