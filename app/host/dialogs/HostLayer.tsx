import { useEffect } from 'react';

import { watchNetwork } from '../network';

import { Cover } from './Cover';
import { closeDialogs, useDialogs } from './dialogs';

/** Draws the dialogs of the phone; the root mounts it last. */
export function HostLayer() {
  const dialogs = useDialogs();
  useEffect(watchNetwork, []);
  // Whoever asked still gets an answer when the root is drawn afresh.
  useEffect(() => closeDialogs, []);
  return dialogs.map(({ id, element, onBack, stays }) => (
    <Cover key={id} onBack={stays ? undefined : onBack}>
      {element}
    </Cover>
  ));
}
