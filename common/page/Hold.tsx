import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { goOwnWay, nextTurn, pageChanged } from '@/app/host';
import { endProgress, type Held, msg } from '@/app/navigation';

import { setWait } from './waiting';

/** The works for which this page waits, with the turn in which each began. */
function useHeld() {
  const navigation = useNavigation();
  const [held, setHeld] = useState<(Held & { turn: number })[]>([]);
  useEffect(() => {
    async function take(work: Held) {
      const one = { ...work, turn: nextTurn() };
      // Who has set it going may go back, or on, right after.
      await Promise.resolve();
      if (!navigation.isFocused()) return;
      setHeld((others) => [...others, one]);
      const end = () => setHeld((others) => others.filter((other) => other !== one));
      one.work.then(end, end);
    }
    msg.on('app:hold', take);
    return () => msg.off('app:hold', take);
  }, [navigation]);
  return [held, setHeld] as const;
}

/** Locks the app while a press on this page waits for the platform, so that nobody leaves or sends again unknowingly. */
export function Hold() {
  const [held, setHeld] = useHeld();
  const navigation = useNavigation();
  const { key } = useRoute();
  // Its work may have opened the next page, which nothing holds.
  const isInFront = useIsFocused();
  useEffect(pageChanged, [isInFront]);

  useEffect(() => {
    if (!held.length || !isInFront) return;
    function leave() {
      held.forEach(({ givenUp }) => givenUp.abort());
      setHeld([]);
      endProgress();
      // Where nothing lies below, the page stays; its keys are free again.
      if (!goOwnWay() && navigation.canGoBack()) msg.emit('router: back', { key });
      msg.emit('app:givenUp');
    }
    setWait({ turn: Math.max(...held.map(({ turn }) => turn)), works: held, leave });
    return () => setWait(undefined);
  }, [held, setHeld, isInFront, navigation, key]);
  return null;
}
