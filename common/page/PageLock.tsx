import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import { callBackKeyHandler, nextLayerNumber, reportNewContent, reportPageChange } from '@/app/host';
import { endProgress, msg, type Task } from '@/app/navigation';

import { useIsPageFocused } from './useIsPageFocused';
import { setWait } from './waiting';

/** Milliseconds after which a page is unlocked even if it does not show the user's change yet. */
const longestRenewal = 3000;

/**
 * After a task that has changed data, a page is locked if it starts to reload within this many milliseconds. For
 * example, a user who has just submitted a form is back on a list that does not show the change yet.
 */
const way = 1000;

/** The sequence numbers of the running tasks, from `nextLayerNumber`. */
const presses = new Set<number>();
/** The sequence number of the task that has just changed data, or 0 if there is none. */
let changer = 0;
// If no task is running, another user may have made the change. In that case, `changer` is 0, and reloads don't lock
// the page.
msg.on('app:changed', () => (changer = Math.max(0, ...presses)));

/** A task, or a reload that a task has caused. */
type Reason = { turn: number; press?: Task };

/** Returns the tasks and reloads that this page is waiting for, each with the sequence number (`turn`) of its task. */
function useReasons() {
  const navigation = useContext(NavigationContext);
  const [reasons, setReasons] = useState<Reason[]>([]);
  useEffect(() => {
    // The launch page has no navigation. On Android, some changes to the phone's settings take the running app back to
    // this page. Tasks that were waiting for the photo library then never finish.
    if (!navigation) presses.clear();
    function add(reason: Reason) {
      setReasons((previous) => [...previous, reason]);
      return () => setReasons((previous) => previous.filter((other) => other !== reason));
    }
    async function waitForPress(press: Task) {
      const turn = nextLayerNumber();
      // The code that started the task may open or close a page immediately afterwards. So wait a moment before
      // checking whether this page is still focused.
      await Promise.resolve();
      if (navigation?.isFocused() === false) return;
      const free = add({ turn, press });
      presses.add(turn);
      press.controller.signal.addEventListener('abort', () => presses.delete(turn));
      function end() {
        presses.delete(turn);
        setTimeout(() => changer === turn && (changer = 0), way);
        free();
      }
      // Wait a moment, because the reload after a change also starts a moment later, and the page has to stay locked
      // until then.
      const endSoon = () => setTimeout(end);
      press.finished.then(endSoon);
    }
    async function waitForRenewal(renewal: Promise<unknown>) {
      if (!changer || navigation?.isFocused() === false) return;
      const free = add({ turn: changer });
      setTimeout(free, longestRenewal);
      // If the reload is cancelled, `await` ends this function silently, but `renewal.finally(free)` would report an
      // error.
      try {
        await renewal;
      } finally {
        free();
      }
    }
    return msg.listen({ 'app:hold': waitForPress, 'app:renewing': waitForRenewal });
  }, [navigation]);
  return [reasons, setReasons] as const;
}

/**
 * Locks the app while a task of this page is running, so that the user doesn't leave the page or submit something
 * twice. After a change, the page stays locked until it has reloaded, because it may still show something that no
 * longer exists.
 */
export function PageLock() {
  const [reasons, setReasons] = useReasons();
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  // The task may have opened the next page, which must not be locked.
  const isInFront = useIsPageFocused();
  useEffect(() => reportPageChange(isInFront), [isInFront]);

  useEffect(() => {
    if (!reasons.length || !isInFront) return;
    const works = reasons.flatMap(({ press }) => press ?? []);
    function leave() {
      works.forEach(({ controller }) => controller.abort());
      setReasons([]);
      // If only a reload was pending, there is no task to cancel, and the page stays open.
      if (!works.length) return;
      endProgress();
      // If there is no page below, the page stays open and its buttons work again.
      if (!callBackKeyHandler() && navigation?.canGoBack()) msg.emit('router: back', { key });
      msg.emit('app:givenUp');
    }
    setWait({ layerNumber: Math.max(...reasons.map(({ turn }) => turn)), tasks: works, leave });
    return () => {
      setWait(undefined);
      reportNewContent();
    };
  }, [reasons, setReasons, isInFront, navigation, key]);
  return null;
}
