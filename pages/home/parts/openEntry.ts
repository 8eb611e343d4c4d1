import { type Entry, store } from '@/app/stores';

/**
 * Opens a menu entry if the user has permission. Otherwise, opens the login page if there is no session, or shows a
 * message. If `entry` is undefined because the menus don't contain it, a user without a company is asked to join one.
 */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
