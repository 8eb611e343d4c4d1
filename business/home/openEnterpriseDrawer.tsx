import { hideOverlay, showOverlay } from '@/app/navigation';
import { store } from '@/app/stores';

import { type DrawerActions, EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';

export type { DrawerActions };

/** How long the closing drawer takes to slide away, in milliseconds. */
const leaving = 200;
let end: ReturnType<typeof setTimeout> | undefined;

/** Opens the company drawer on top of the home page, or the login page if the user is not logged in. */
export function openEnterpriseDrawer(actions?: DrawerActions) {
  if (store.authorityStore.haveNoLogin()) return;
  // The timer of a drawer that was just closed must not remove this one.
  clearTimeout(end);
  const draw = (visible: boolean) =>
    showOverlay(<EnterpriseSwitchPanel {...actions} visible={visible} onChange={close} />);
  function close(visible: boolean) {
    if (visible) return;
    draw(false);
    end = setTimeout(hideOverlay, leaving);
  }
  draw(true);
}
