import { useEffect } from 'react';

import { useStore } from '@/app/stores';

/**
 * Returns the URL of one of the platform's web pages by its code in the settings, or an empty string until it has
 * loaded. Only for `observer` components.
 */
export function usePageUrl(code: string) {
  const { basicStore } = useStore();
  useEffect(() => void basicStore.loadPageUrl(code), [basicStore, code]);
  return basicStore.pageUrls[code] ?? '';
}
