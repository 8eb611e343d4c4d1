import { hideOverlay, showOverlay } from '@/app/navigation';
import { store } from '@/app/stores';

import { type DrawerActions, EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';

export type { DrawerActions };

/** As long as the drawer needs to slide out. */
const leaving = 200;

/** Lays the enterprise drawer over the home; whoever is not logged in is led to the login. */
export function openEnterprises(actions?: DrawerActions) {
  if (store.authorityStore.haveNoLogin()) return;
  const draw = (visible: boolean) =>
    showOverlay(<EnterpriseSwitchPanel {...actions} visible={visible} onChange={close} />);
  function close(visible: boolean) {
    if (visible) return;
    draw(false);
    setTimeout(hideOverlay, leaving);
  }
  draw(true);
}
