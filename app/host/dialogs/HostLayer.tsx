import { useEffect } from 'react';

import { watchNetwork } from '../network';

import { Cover } from './Cover';
import { closeDialogs, useDialogs } from './dialogs';

/** Shows the open `app/host` dialogs. The root mounts it last. */
export function HostLayer() {
  const dialogs = useDialogs();
  useEffect(watchNetwork, []);
  // If the root remounts, the callers of open dialogs still get a reply.
  useEffect(() => closeDialogs, []);
  return dialogs.map(({ id, element, onBack, stays }) => (
    <Cover key={id} onBack={stays ? undefined : onBack}>
      {element}
    </Cover>
  ));
}
