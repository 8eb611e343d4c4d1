import { type Entry, store } from '@/app/stores';

/**
 * Opens a menu entry if the user has permission. Otherwise, shows a message, or the login page if there is no session.
 * If there is no entry, first checks whether the user belongs to a company.
 */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
