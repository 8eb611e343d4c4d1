import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import {
  createSequenceNumber,
  guardTapsAfterNewContent,
  guardTapsAfterPageChange,
  runBackKeyHandler,
} from '@/app/host';
import { endProgress, msg, type Task } from '@/app/navigation';

import { setActiveLock } from './lockState';
import { useIsPageFocused } from './useIsPageFocused';

/** Milliseconds after which a page is unlocked even if it does not show the user's change yet. */
const maxReloadLockMs = 3000;

/**
 * After a task that has changed data, a page is locked if it starts to reload within this many milliseconds. For
 * example, a user who has just submitted a form is back on a list that does not show the change yet.
 */
const maxReloadDelayMs = 1000;

/** The sequence numbers of the running tasks, from `createSequenceNumber`. */
const runningTaskNumbers = new Set<number>();
/** The sequence number of the task that has just changed data, or 0 if there is none. */
let recentChangeTaskNumber = 0;
// If no task is running, another user may have made the change. In that case, `recentChangeTaskNumber` is 0, and
// reloads don't lock the page.
msg.on('app:changed', () => (recentChangeTaskNumber = Math.max(0, ...runningTaskNumbers)));

/** A task, or a reload that a task has caused. */
type LockReason = { taskNumber: number; task?: Task };

/** Returns the tasks and reloads that this page is waiting for, each with the sequence number of its task. */
function useLockReasons() {
  const navigation = useContext(NavigationContext);
  const [reasons, setReasons] = useState<LockReason[]>([]);
  useEffect(() => {
    // The launch page has no navigation. On Android, some changes to the phone's settings take the running app back to
    // this page. Tasks that were waiting for the photo library then never finish.
    if (!navigation) runningTaskNumbers.clear();
    function addReason(reason: LockReason) {
      setReasons((previous) => [...previous, reason]);
      return () => setReasons((previous) => previous.filter((other) => other !== reason));
    }
    async function lockUntilTaskEnds(task: Task) {
      const taskNumber = createSequenceNumber();
      // The code that started the task may open or close a page immediately afterwards. So wait a moment before
      // checking whether this page is still focused.
      await Promise.resolve();
      if (navigation?.isFocused() === false) return;
      const removeReason = addReason({ taskNumber, task });
      runningTaskNumbers.add(taskNumber);
      task.controller.signal.addEventListener('abort', () => runningTaskNumbers.delete(taskNumber));
      function handleTaskEnd() {
        runningTaskNumbers.delete(taskNumber);
        setTimeout(() => recentChangeTaskNumber === taskNumber && (recentChangeTaskNumber = 0), maxReloadDelayMs);
        removeReason();
      }
      // Wait a moment, because the reload after a change also starts a moment later, and the page has to stay locked
      // until then.
      const handleTaskEndSoon = () => setTimeout(handleTaskEnd);
      task.endPromise.then(handleTaskEndSoon);
    }
    async function waitForReload(reloadPromise: Promise<unknown>) {
      if (!recentChangeTaskNumber || navigation?.isFocused() === false) return;
      const removeReason = addReason({ taskNumber: recentChangeTaskNumber });
      setTimeout(removeReason, maxReloadLockMs);
      // If the reload is cancelled, `await` ends this function silently, but `reloadPromise.finally(removeReason)`
      // would report an error.
      try {
        await reloadPromise;
      } finally {
        removeReason();
      }
    }
    return msg.listen({ 'app:taskStarted': lockUntilTaskEnds, 'app:reloading': waitForReload });
  }, [navigation]);
  return [reasons, setReasons] as const;
}

/**
 * Locks the app while a task of this page is running, so that the user doesn't leave the page or submit something
 * twice. After a change, the page stays locked until it has reloaded, because it may still show something that no
 * longer exists.
 */
export function PageLock() {
  const [reasons, setReasons] = useLockReasons();
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  // The task may have opened the next page, which must not be locked.
  const isFocused = useIsPageFocused();
  useEffect(() => guardTapsAfterPageChange(isFocused), [isFocused]);

  useEffect(() => {
    if (!reasons.length || !isFocused) return;
    const tasks = reasons.flatMap(({ task }) => task ?? []);
    function leave() {
      tasks.forEach(({ controller }) => controller.abort());
      setReasons([]);
      // If only a reload was pending, there is no task to cancel, and the page stays open.
      if (!tasks.length) return;
      endProgress();
      // If there is no page below, the page stays open and its buttons work again.
      if (!runBackKeyHandler() && navigation?.canGoBack()) msg.emit('router: back', { key });
      msg.emit('app:givenUp');
    }
    setActiveLock({ layerNumber: Math.max(...reasons.map(({ taskNumber }) => taskNumber)), tasks, leave });
    return () => {
      setActiveLock(undefined);
      guardTapsAfterNewContent();
    };
  }, [reasons, setReasons, isFocused, navigation, key]);
  return null;
}
