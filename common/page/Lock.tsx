import { useDialogOpen, useNewestLayer, useSystemPage } from '@/app/host';

import { LockLayer, type LockProps } from './LockLayer';
import { useWait } from './waiting';

/**
 * The one lock of the app: it lies over everything while the page in front waits for a press, or a notice of progress is
 * shown, and can be opened after ten seconds. Whatever asks the user something since then lies above it.
 */
export function Lock({ progress, endNotice }: LockProps) {
  const { wait } = useWait();
  const newest = useNewestLayer();
  const isAsked = useDialogOpen();
  // Whatever the system shows within the app's own window, such as an iPhone's album, has to stay above the lock.
  const isBelow = useSystemPage();
  // When the wait began, to compare with what has opened since.
  const turn = Math.max(wait?.turn ?? 0, progress?.turn ?? 0);
  if (!turn || isAsked || newest > turn || (isBelow && !progress)) return null;
  return <LockLayer key={wait?.turn ?? turn} progress={progress} endNotice={endNotice} isBelow={isBelow} />;
}
