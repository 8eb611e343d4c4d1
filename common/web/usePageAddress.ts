import { useEffect } from 'react';

import { useStore } from '@/app/stores';

/** Address of one of the platform's web pages, by its code in the settings; empty until it has come. For `observer`s. */
export function usePageAddress(code: string) {
  const { basicStore } = useStore();
  useEffect(() => void basicStore.loadPageAddress(code), [basicStore, code]);
  return basicStore.pageAddresses[code] ?? '';
}
