import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';

import { onBackKey } from './backKey';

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
      navigation?.setOptions({ gestureEnabled: !wishes } as object);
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
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  useEffect(() => {
    return onBackKey(() => {
      if (navigation && !navigation.isFocused()) return false;
      newest.current();
      return true;
    });
  }, [navigation]);
}

/** While `active`, the phone's back key only does what the layer on top says. */
export function useKeyGuard(active: boolean, onBack: () => void = () => {}) {
  const newest = useRef(onBack);
  useEffect(() => {
    newest.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    return onBackKey(() => {
      newest.current();
      return true;
    });
  }, [active]);
}
