import { useRef, useState } from 'react';

import type { ListHandle } from '@/common';

/** Loads a list anew; the first time it loads by itself. */
export function useReload() {
  const list = useRef<ListHandle>(null);
  const [visits] = useState({ count: 0 });
  const reload = () => list.current?._init();
  return { list, reload, reloadOnReturn: () => void (visits.count++ && reload()) };
}
