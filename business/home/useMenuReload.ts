import { useRef } from 'react';

import { store } from '@/app/stores';

/** Returns a function that reloads the menus. Its first call does nothing, because the menus have just been loaded. */
export function useMenuReload() {
  const wasCalledRef = useRef(false);
  return async () => {
    if (wasCalledRef.current) await store.authorityStore.reloadMenusAndEnterprise();
    wasCalledRef.current = true;
  };
}
