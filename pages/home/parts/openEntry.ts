import { type Entry, store } from '@/app/stores';

/**
 * Opens a menu entry if the user has permission. Without an entry, tells the user what is missing: a session, a company
 * or the permission.
 */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
