import { useDialogOpen, useNewestLayer, useSystemPage } from '@/app/host';

import { LockLayer, type LockProps } from './LockLayer';
import { useWait } from './waiting';

/**
 * The app's only lock. It covers everything while the focused page waits for a task, or while a progress message is
 * shown. After ten seconds, the user can leave. A dialog or sheet that has opened since the wait began hides the lock.
 */
export function Lock({ progress, endNotice }: LockProps) {
  const { wait } = useWait();
  const newest = useNewestLayer();
  const isAsked = useDialogOpen();
  // Views that the system shows within the app's own window, such as the photo album on an iPhone, have to stay on top
  // of the lock.
  const isBelow = useSystemPage();
  // When the wait began, for comparison with what has opened since then.
  const turn = Math.max(wait?.turn ?? 0, progress?.turn ?? 0);
  if (!turn || isAsked || newest > turn || (isBelow && !progress)) return null;
  return <LockLayer key={wait?.turn ?? turn} progress={progress} endNotice={endNotice} isBelow={isBelow} />;
}
