import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import { contentCame, goOwnWay, nextTurn, pageChanged } from '@/app/host';
import { endProgress, type Held, msg } from '@/app/navigation';

import { useIsInFront } from './useIsInFront';
import { setWait } from './waiting';

/** Milliseconds after which a page is free again although what a press has changed is not in sight yet. */
const longestRenewal = 3000;

/** Milliseconds in which the page that a press leads to gets to the front. */
const way = 1000;

/** The turns of the presses that run. */
const presses = new Set<number>();
/**
 * That of the press which has made the newest change, as long as it leads the user. There is none when others may have
 * changed something, and for the pages to which he goes back later on.
 */
let changer = 0;
msg.on('app:changed', () => (changer = Math.max(0, ...presses)));

/** A press, or what is loaded anew because of one. */
type Reason = { turn: number; press?: Held };

/** What this page waits for, with the turn in which the press began. */
function useReasons() {
  const navigation = useContext(NavigationContext);
  const [reasons, setReasons] = useState<Reason[]>([]);
  useEffect(() => {
    // A phone has the app begin anew at its launch screen, and no press before that hears of the album that was open.
    if (!navigation) presses.clear();
    function add(reason: Reason) {
      setReasons((others) => [...others, reason]);
      return () => setReasons((others) => others.filter((other) => other !== reason));
    }
    async function waitForPress(press: Held) {
      const turn = nextTurn();
      // Who has set it going may go back, or on, right after.
      await Promise.resolve();
      if (navigation?.isFocused() === false) return;
      const free = add({ turn, press });
      presses.add(turn);
      press.givenUp.signal.addEventListener('abort', () => presses.delete(turn));
      function end() {
        presses.delete(turn);
        setTimeout(() => changer === turn && (changer = 0), way);
        free();
      }
      // What it has changed is looked for a moment later, without a gap in between.
      const endSoon = () => setTimeout(end);
      press.work.then(endSoon);
    }
    async function waitForRenewal(renewal: Promise<unknown>) {
      if (!changer || navigation?.isFocused() === false) return;
      const free = add({ turn: changer });
      setTimeout(free, longestRenewal);
      // `await` ends here if the reload is cancelled; `renewal.finally(free)` would report that as an error.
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
 * Locks the app while a press on this page waits for the platform, so that nobody leaves or sends again unknowingly, and
 * until what it has changed is in sight, so that nobody taps at what is gone.
 */
export function Hold() {
  const [reasons, setReasons] = useReasons();
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  // Its work may have opened the next page, which nothing holds.
  const isInFront = useIsInFront();
  useEffect(() => pageChanged(isInFront), [isInFront]);

  useEffect(() => {
    if (!reasons.length || !isInFront) return;
    const works = reasons.flatMap(({ press }) => press ?? []);
    function leave() {
      works.forEach(({ givenUp }) => givenUp.abort());
      setReasons([]);
      // Only the new content was on its way.
      if (!works.length) return;
      endProgress();
      // Where nothing lies below, the page stays; its keys are free again.
      if (!goOwnWay() && navigation?.canGoBack()) msg.emit('router: back', { key });
      msg.emit('app:givenUp');
    }
    setWait({ turn: Math.max(...reasons.map(({ turn }) => turn)), works, leave });
    return () => {
      setWait(undefined);
      contentCame();
    };
  }, [reasons, setReasons, isInFront, navigation, key]);
  return null;
}
