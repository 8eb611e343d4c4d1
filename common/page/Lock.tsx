import { useIsDialogOpen, useIsSystemPageOpen, useNewestLayerNumber } from '@/app/host';

import { LockLayer, type LockProps } from './LockLayer';
import { useWait } from './waiting';

/**
 * The app's lock. It covers everything while the focused page waits for a task, or while a progress message is shown.
 */
export function Lock({ progress, hideToast }: LockProps) {
  const { wait } = useWait();
  const newest = useNewestLayerNumber();
  const isAsked = useIsDialogOpen();
  // Views that the system shows within the app's own window, such as the photo library on an iPhone, have to stay on
  // top of the lock.
  const isBelow = useIsSystemPageOpen();
  // When the wait began. A dialog or sheet that opened later hides the lock.
  const turn = Math.max(wait?.layerNumber ?? 0, progress?.layerNumber ?? 0);
  if (!turn || isAsked || newest > turn || (isBelow && !progress)) return null;
  return <LockLayer key={wait?.layerNumber ?? turn} progress={progress} hideToast={hideToast} isBelow={isBelow} />;
}
