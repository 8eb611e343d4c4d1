import { useRef } from 'react';

import { store } from '@/app/stores';

/** Gives what loads the menus again; not when the page opens, for they have just come with the identity. */
export function useMenuReload() {
  const isOpened = useRef(false);
  return async () => {
    const { tokenId, role, modCode } = store.userStore;
    if (isOpened.current && tokenId) await store.authorityStore.listModSysByUserId({ type: role, modCode });
    isOpened.current = true;
  };
}
