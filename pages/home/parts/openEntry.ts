import { type Entry, store } from '@/app/stores';

/** Opens a menu entry if the user may; otherwise shows what is missing: a session, an enterprise or the permission. */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!entry && (haveNoLogin() || haveNoEnterprise())) return;
  goToAndAuthority(entry ?? {});
}
