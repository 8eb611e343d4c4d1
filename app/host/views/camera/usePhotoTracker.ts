import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import { pressBackKey } from '../../backKey';
import { hideTip, tip } from '../../connect';
import { useBackKeyWhile, useNoSwipeBack } from '../../useBackKey';

import { showPhotoFailure } from './capturePhoto';

/** Milliseconds after which a photo that the user is waiting for counts as failed. */
const timeoutMs = 10_000;

/**
 * Keeps the user in the camera while a photo is being taken, because the photo would be lost otherwise. `leaveCamera`
 * waits for the photo. If the photo fails, the user stays and can take it again.
 */
export function usePhotoTracker() {
  const [isBusy, setBusy] = useState(false);
  const [pendingExit, setPendingExit] = useState<{ exit: () => void }>();

  function leaveCamera(exit: () => void) {
    if (!isBusy) return exit();
    tip('正在保存照片，请稍候');
    setPendingExit((previous) => previous ?? { exit });
  }
  function end(isSaved: boolean) {
    setBusy(false);
    if (!isSaved) setPendingExit(undefined);
  }
  // Cancel `leaveCamera` if another page opens on top of the camera, for example from a notification. Otherwise it
  // would close that page.
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => setPendingExit(undefined)), [navigation]);
  useEffect(() => {
    if (!pendingExit) return;
    if (!isBusy) {
      setPendingExit(undefined);
      hideTip();
      pendingExit.exit();
      return;
    }
    const timer = setTimeout(() => {
      showPhotoFailure();
      end(false);
    }, timeoutMs);
    return () => clearTimeout(timer);
  }, [isBusy, pendingExit]);
  useNoSwipeBack(isBusy);
  useBackKeyWhile(isBusy, () => leaveCamera(pressBackKey), { isLayer: false });

  return { isBusy, begin: () => setBusy(true), end, leaveCamera };
}
