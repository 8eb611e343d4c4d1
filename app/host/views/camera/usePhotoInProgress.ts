import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import { pressBackKey } from '../../backKey';
import { hideTip, tip } from '../../connect';
import { useBackKeyWhile, useNoSwipeBack } from '../../useBackKey';

import { showPhotoFailure } from './capturePhoto';

/** Milliseconds after which a photo that the user is waiting for counts as failed. */
const patience = 10_000;

/**
 * Keeps the user in the camera while a photo is being taken, because the photo would be lost otherwise. `leave` waits
 * for the photo. If the photo fails, the user stays and can take it again.
 */
export function usePhotoInProgress() {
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
  // Cancel `leave` if another page opens on top of the camera, for example from a notification. Otherwise it would
  // close that page.
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => setWayOut(undefined)), [navigation]);
  useEffect(() => {
    if (!wayOut) return;
    if (!isBusy) {
      setWayOut(undefined);
      hideTip();
      wayOut.go();
      return;
    }
    const timer = setTimeout(() => {
      showPhotoFailure();
      end(false);
    }, patience);
    return () => clearTimeout(timer);
  }, [isBusy, wayOut]);
  useNoSwipeBack(isBusy);
  useBackKeyWhile(isBusy, () => leave(pressBackKey));

  return { isBusy, begin: () => setBusy(true), end, leave };
}
