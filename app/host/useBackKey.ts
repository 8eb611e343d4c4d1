import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ContextType, type RefObject, useContext, useEffect } from 'react';
import { Platform } from 'react-native';

import { onBackKey } from './backKey';
import { createSharedState } from './createSharedState';
import { guardTapsAfterLayerChange, guardTapsAfterPageFocus } from './tapGuard';
import { useLatest } from './useLatest';

const swipeBackBlockerCounts = new Map<string, number>();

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
    const updateBlockerCount = (difference: number) => {
      const blockerCount = (swipeBackBlockerCounts.get(key) ?? 0) + difference;
      if (blockerCount) swipeBackBlockerCounts.set(key, blockerCount);
      else swipeBackBlockerCounts.delete(key);
      navigation?.setOptions({ gestureEnabled: !blockerCount });
    };
    updateBlockerCount(1);
    return () => updateBlockerCount(-1);
  }, [active, navigation, key]);
}

/**
 * While the page is focused, the phone's back button only calls the handler. Also disables the swipe-back gesture,
 * which would ignore the handler. Use `allowsSwipeBack` if that gesture is the only way out.
 */
export function useBackKey(handler: () => void, { allowsSwipeBack = false }: { allowsSwipeBack?: boolean } = {}) {
  useNoSwipeBack(!allowsSwipeBack);
  const navigation = useContext(NavigationContext);
  const latestHandlerRef = useLatest(handler);
  useEffect(() => addBackKeyHandler(pageHandlers, navigation, latestHandlerRef), [navigation, latestHandlerRef]);
}

type BackKeyHandlers = (() => boolean)[];
/** The back button handlers of pages, newest last. */
const pageHandlers: BackKeyHandlers = [];
/** The back button handlers of everything that is open on top of pages, newest last. */
const layerHandlers: BackKeyHandlers = [];

/** Adds a handler that only reacts while its page is focused. Returns a function that removes it. */
function addBackKeyHandler(
  handlers: BackKeyHandlers,
  navigation: ContextType<typeof NavigationContext>,
  latestHandlerRef: RefObject<() => void>,
) {
  const handleBack = () => {
    if (navigation && !navigation.isFocused()) return false;
    latestHandlerRef.current();
    return true;
  };
  handlers.push(handleBack);
  const unsubscribe = onBackKey(handleBack);
  return () => {
    unsubscribe();
    handlers.splice(handlers.indexOf(handleBack), 1);
  };
}

const runNewestHandler = (handlers: BackKeyHandlers) => [...handlers].reverse().some((handleBack) => handleBack());
/** Calls the back button handler of the focused page. Returns whether it has one. */
export const runBackKeyHandler = () => runNewestHandler(pageHandlers);
/** Closes the newest sheet, dialog or menu in the same way as the back button. Does nothing if none is open. */
export const closeNewestLayer = () => void runNewestHandler(layerHandlers);

/**
 * While `active`, the phone's back button only calls `onBack`. If another page opens on top, the back button belongs to
 * that page. In browsers, the Escape key does the same, unless `isLayer` is false: it must not close a page.
 */
export function useBackKeyWhile(active: boolean, onBack: () => void, { isLayer = true } = {}) {
  const navigation = useContext(NavigationContext);
  const latestHandlerRef = useLatest(onBack);
  useEffect(() => {
    if (active) return addBackKeyHandler(isLayer ? layerHandlers : [], navigation, latestHandlerRef);
  }, [active, isLayer, navigation, latestHandlerRef]);
}

let lastSequenceNumber = 0;
/**
 * Returns an increasing number for each layer that appears, such as a sheet, and for each task that locks a page. The
 * layer with the highest number is the newest and takes precedence.
 */
export const createSequenceNumber = () => ++lastSequenceNumber;

const openLayerNumbers = createSharedState<readonly number[]>([]);
function setOpenLayerNumbers(layerNumbers: readonly number[]) {
  guardTapsAfterLayerChange();
  openLayerNumbers.set(layerNumbers);
}
/** Makes the app ignore taps for a moment after another page has appeared, because the user has not noticed it yet. */
export function guardTapsAfterPageChange(isFocused: boolean) {
  // A sheet or dialog covers the page, so nothing under the finger has changed.
  if (openLayerNumbers.get().length) return;
  if (isFocused) guardTapsAfterPageFocus();
  else guardTapsAfterLayerChange();
}
/** The number that `createSequenceNumber` gave to the newest sheet, dialog or menu that is open; 0 if there is none. */
export const useNewestLayerNumber = () => openLayerNumbers.use().at(-1) ?? 0;

/** For a layer on top of the page: while it is `active`, the phone's back button only calls `onBack`. */
export function useLayerBackKey(active: boolean, onBack: () => void = () => {}) {
  useBackKeyWhile(active, onBack);
  useEffect(() => {
    if (!active) return;
    const layerNumber = createSequenceNumber();
    setOpenLayerNumbers([...openLayerNumbers.get(), layerNumber]);
    return () => setOpenLayerNumbers(openLayerNumbers.get().filter((other) => other !== layerNumber));
  }, [active]);
}
