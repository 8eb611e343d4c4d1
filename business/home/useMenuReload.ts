import { useRef } from 'react';

import { store } from '@/app/stores';

/** Gives what loads the menus again; not when the page opens, for they have just come with the identity. */
export function useMenuReload() {
  const isOpened = useRef(false);
  return async () => {
    if (isOpened.current) await store.authorityStore.reloadMenus();
    isOpened.current = true;
  };
}
