import { type Entry, store } from '@/app/stores';

/**
 * Opens a menu entry if the user has permission, and shows a message otherwise. If there is no entry, the reason may
 * also be a missing session or company.
 */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
