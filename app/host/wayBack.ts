import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Platform } from 'react-native';

import { onBackKey } from './backKey';
import { sharedValue } from './sharedValue';
import { frontChanged, pageCame } from './tapGuard';
import { useLatest } from './useLatest';

const unswiped = new Map<string, number>();

/**
 * Only the screen's own keys leave it: the gesture of iOS would not ask first. Elsewhere there is none, and every change of
 * a screen's options has the navigator look through all routes.
 */
export function useNoSwipeBack(active = true) {
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key ?? '';
  useEffect(() => {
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
 * The phone's back key does this, and nothing else, while the screen is in front. The swipe back would lead elsewhere, so
 * it is off, unless it is the only way out.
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

/** The back handlers of pages, the newest last. */
const ownWays: (() => boolean)[] = [];

/** Leaves the page in front by its own way back; says whether it has one. */
export const goOwnWay = () => [...ownWays].reverse().some((go) => go());

/** While `active`, the phone's back key only does this; a page that has opened above has the key for itself. */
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
/** Numbers what comes to the front, so that the newest has the say. */
export const nextTurn = () => ++lastTurn;

const layers = sharedValue<readonly number[]>([]);
function showLayers(shown: readonly number[]) {
  frontChanged();
  layers.set(shown);
}
/**
 * A page was covered by the next one, or has come to the front. What a layer covers changes unseen, and nothing under the
 * fingers with it.
 */
export function pageChanged(isInFront: boolean) {
  if (layers.get().length) return;
  if (isInFront) pageCame();
  else frontChanged();
}
/** The turn of the newest sheet, box or menu that is open; 0 without any. */
export const useNewestLayer = () => layers.use().at(-1) ?? 0;

/** For a layer above the page: while it is `active`, the phone's back key only does what it says. */
export function useLayerBackKey(active: boolean, onBack: () => void = () => {}) {
  useBackKeyWhile(active, onBack);
  useEffect(() => {
    if (!active) return;
    const turn = nextTurn();
    showLayers([...layers.get(), turn]);
    return () => showLayers(layers.get().filter((other) => other !== turn));
  }, [active]);
}
