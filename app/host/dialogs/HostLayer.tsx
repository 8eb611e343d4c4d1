import { useEffect } from 'react';

import { reportNetworkChanges } from '../network';

import { closeAllDialogs, useDialogs } from './dialogs';
import { FullScreenOverlay } from './FullScreenOverlay';

/** Shows the open `app/host` dialogs. The root mounts it last. */
export function HostLayer() {
  const dialogs = useDialogs();
  useEffect(reportNetworkChanges, []);
  // If the root remounts, the callers of open dialogs still get a reply.
  useEffect(() => closeAllDialogs, []);
  return dialogs.map(({ id, element, onBack, ignoresBackKey }) => (
    <FullScreenOverlay key={id} onBack={ignoresBackKey ? undefined : onBack}>
      {element}
    </FullScreenOverlay>
  ));
}
