import { type Entry, store } from '@/app/stores';

/** Opens a menu entry for those who may; without one the user is told what he lacks: a session or an enterprise. */
export function openEntry(entry?: Entry) {
  const { goToAndAuthority, goToAndLoginAndEnterprise } = store.authorityStore;
  if (entry) goToAndAuthority(entry);
  else goToAndLoginAndEnterprise('');
}
