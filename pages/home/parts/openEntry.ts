import { type Entry, store } from '@/app/stores';

/**
 * Opens a menu entry if the user has permission. Otherwise, shows what is missing: the permission or, if there is no
 * entry, perhaps a session or a company.
 */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
