import { hideOverlay, showOverlay } from '@/app/navigation';
import { store } from '@/app/stores';

import { type DrawerActions, EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';

export type { DrawerActions };

/** As long as the drawer needs to slide out. */
const leaving = 200;
let end: ReturnType<typeof setTimeout> | undefined;

/** Lays the enterprise drawer over the home; whoever is not logged in is led to the login. */
export function openEnterprises(actions?: DrawerActions) {
  if (store.authorityStore.haveNoLogin()) return;
  // The end of a drawer that was just closed must not take this one away.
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
