import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Platform } from 'react-native';

import { onBackKey } from './backKey';
import { createSharedState } from './createSharedState';
import { reportNewLayer, reportNewPage } from './tapGuard';
import { useLatest } from './useLatest';

const unswiped = new Map<string, number>();

/**
 * Disables the swipe-back gesture of iOS, because it would leave the page without asking. The user can then leave the
 * page only with its own buttons.
 */
export function useNoSwipeBack(active = true) {
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key ?? '';
  useEffect(() => {
    // Other systems have no such gesture, and each `setOptions` makes the navigator go through all routes.
    if (!active || Platform.OS !== 'ios') return;
    const count = (by: number) => {
      const wishes = (unswiped.get(key) ?? 0) + by;
      if (wishes) unswiped.set(key, wishes);
      else unswiped.delete(key);
      navigation?.setOptions({ gestureEnabled: !wishes });
    };
    count(1);
    return () => count(-1);
  }, [active, navigation, key]);
}

/**
 * While the page is focused, the phone's back button only calls the handler. Also disables the swipe-back gesture,
 * which would ignore the handler. Use `keepsSwipe` if that gesture is the only way out.
 */
export function useBackKey(handler: () => void, { keepsSwipe = false } = {}) {
  useNoSwipeBack(!keepsSwipe);
  const navigation = useContext(NavigationContext);
  const latest = useLatest(handler);
  useEffect(() => {
    const go = () => {
      if (navigation && !navigation.isFocused()) return false;
      latest.current();
      return true;
    };
    ownWays.push(go);
    const stop = onBackKey(go);
    return () => {
      stop();
      ownWays.splice(ownWays.indexOf(go), 1);
    };
  }, [navigation, latest]);
}

/** The back button handlers of pages, newest last. */
const ownWays: (() => boolean)[] = [];

/** Calls the back button handler of the focused page. Returns whether it has one. */
export const callBackKeyHandler = () => [...ownWays].reverse().some((go) => go());

/**
 * While `active`, the phone's back button only calls `onBack`. If another page opens on top, the back button belongs to
 * that page.
 */
export function useBackKeyWhile(active: boolean, onBack: () => void) {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(onBack);
  useEffect(() => {
    if (!active) return;
    return onBackKey(() => {
      if (navigation && !navigation.isFocused()) return false;
      latest.current();
      return true;
    });
  }, [active, navigation, latest]);
}

let lastTurn = 0;
/**
 * Returns an increasing number for each layer that appears, such as a sheet or the lock. The layer with the highest
 * number is the newest and takes precedence.
 */
export const nextLayerNumber = () => ++lastTurn;

const layers = createSharedState<readonly number[]>([]);
function showLayers(shown: readonly number[]) {
  reportNewLayer();
  layers.set(shown);
}
/** Makes the app ignore taps for a moment after another page has appeared, because the user has not noticed it yet. */
export function reportPageChange(isInFront: boolean) {
  // A sheet or dialog covers the page, so nothing under the finger has changed.
  if (layers.get().length) return;
  if (isInFront) reportNewPage();
  else reportNewLayer();
}
/** The number that `nextLayerNumber` gave to the newest sheet, dialog or menu that is open; 0 if there is none. */
export const useNewestLayerNumber = () => layers.use().at(-1) ?? 0;

/** For a layer on top of the page: while it is `active`, the phone's back button only calls `onBack`. */
export function useLayerBackKey(active: boolean, onBack: () => void = () => {}) {
  useBackKeyWhile(active, onBack);
  useEffect(() => {
    if (!active) return;
    const turn = nextLayerNumber();
    showLayers([...layers.get(), turn]);
    return () => showLayers(layers.get().filter((item) => item !== turn));
  }, [active]);
}
