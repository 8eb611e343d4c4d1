import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import { pressBackKey } from '../../backKey';
import { endTip, tip } from '../../connect';
import { useBackKeyWhile, useNoSwipeBack } from '../../wayBack';

import { tellFailure } from './shoot';

/** Milliseconds after which a photo that the user is waiting for counts as failed. */
const patience = 10_000;

/**
 * Tracks whether a photo is being taken, because a user who left the camera during that time would lose it. `leave`
 * waits for the photo and then leaves the camera. If the photo fails, the user stays and can take it again.
 */
export function useTaking() {
  const [isBusy, setBusy] = useState(false);
  const [wayOut, setWayOut] = useState<{ go: () => void }>();

  function leave(go: () => void) {
    if (!isBusy) return go();
    tip('正在保存照片，请稍候');
    setWayOut((first) => first ?? { go });
  }
  function end(isTaken: boolean) {
    setBusy(false);
    if (!isTaken) setWayOut(undefined);
  }
  // If another page opens on top of the camera in the meantime, for example from a notification, `leave` is cancelled.
  // Otherwise it would close that page instead of the camera.
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => setWayOut(undefined)), [navigation]);
  useEffect(() => {
    if (!wayOut) return;
    if (!isBusy) {
      setWayOut(undefined);
      endTip();
      wayOut.go();
      return;
    }
    const timer = setTimeout(() => {
      tellFailure();
      end(false);
    }, patience);
    return () => clearTimeout(timer);
  }, [isBusy, wayOut]);
  useNoSwipeBack(isBusy);
  useBackKeyWhile(isBusy, () => leave(pressBackKey));

  return { isBusy, begin: () => setBusy(true), end, leave };
}
