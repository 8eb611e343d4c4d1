import { useRef } from 'react';

import { store } from '@/app/stores';

/**
 * Returns a function that reloads the menus. Its first call, when the page opens, does nothing, because the menus have
 * just been loaded together with the identity.
 */
export function useMenuReload() {
  const isOpened = useRef(false);
  return async () => {
    if (isOpened.current) await store.authorityStore.reloadMenus();
    isOpened.current = true;
  };
}
