import { type MenuEntry, store } from '@/app/stores';

/** Opens a menu entry if the user has permission. Otherwise, opens the login page or shows a message. */
export function openEntry(entry?: MenuEntry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  // If the menus don't contain the entry, the user may have to log in or join a company first.
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
