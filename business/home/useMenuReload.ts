import { useRef } from 'react';

import { store } from '@/app/stores';

/**
 * Returns a function that reloads the menus. Its first call, when the page opens, does nothing: the menus have just
 * arrived with the identity.
 */
export function useMenuReload() {
  const isOpened = useRef(false);
  return async () => {
    if (isOpened.current) await store.authorityStore.reloadMenus();
    isOpened.current = true;
  };
}
