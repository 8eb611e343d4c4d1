import { useIsHostDialogOpen, useIsSystemPageOpen, useNewestLayerNumber } from '@/app/host';

import { LockLayer, type LockProps } from './LockLayer';
import { useLockState } from './lockState';

/**
 * The app's lock. It covers everything while the focused page waits for a task, or while a progress message is shown.
 */
export function Lock({ progress, hideToast }: LockProps) {
  const { activeLock } = useLockState();
  const newestLayerNumber = useNewestLayerNumber();
  const isHostDialogOpen = useIsHostDialogOpen();
  // Views that the system shows within the app's own window, such as the photo library on an iPhone, have to stay on
  // top of the lock.
  const isSystemPageOpen = useIsSystemPageOpen();
  // A dialog or sheet that opened after the wait began has a higher number, and hides the lock.
  const layerNumber = Math.max(activeLock?.layerNumber ?? 0, progress?.layerNumber ?? 0);
  if (!layerNumber || isHostDialogOpen || newestLayerNumber > layerNumber || (isSystemPageOpen && !progress))
    return null;
  return (
    <LockLayer
      key={activeLock?.layerNumber ?? layerNumber}
      progress={progress}
      hideToast={hideToast}
      isSystemPageOpen={isSystemPageOpen}
    />
  );
}
