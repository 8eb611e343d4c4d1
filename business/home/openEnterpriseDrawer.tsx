import { hideOverlay, showOverlay } from '@/app/navigation';
import { store } from '@/app/stores';

import { type EnterpriseDrawerCallbacks, EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';

export type { EnterpriseDrawerCallbacks };

const closeAnimationMs = 200;
let closeTimer: ReturnType<typeof setTimeout> | undefined;

/** Opens the company drawer on top of the home page, or the login page if the user is not logged in. */
export function openEnterpriseDrawer(actions?: EnterpriseDrawerCallbacks) {
  if (store.authorityStore.haveNoLogin()) return;
  // The timer of a drawer that was just closed must not remove this one.
  clearTimeout(closeTimer);
  const setDrawerVisible = (visible: boolean) =>
    showOverlay(<EnterpriseSwitchPanel {...actions} visible={visible} onChange={close} />);
  function close(visible: boolean) {
    if (visible) return;
    setDrawerVisible(false);
    closeTimer = setTimeout(hideOverlay, closeAnimationMs);
  }
  setDrawerVisible(true);
}
