import type { DOMProps } from 'expo/dom';
import { useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';

/**
 * Returns the `key` of a web view, and a function that remounts the view with a new key. When memory is low, the system
 * kills the process of a page, and Android then needs a new view.
 */
export function useViewKey() {
  const [key, setKey] = useState(0);
  const subscriptionRef = useRef<{ remove(): void }>(undefined);
  useEffect(() => () => subscriptionRef.current?.remove(), []);

  function remount() {
    subscriptionRef.current?.remove();
    if (AppState.currentState === 'active') return setKey((previous) => previous + 1);
    // While the app is in the background, there is no memory for a new view.
    subscriptionRef.current = AppState.addEventListener('change', (state) => state === 'active' && remount());
  }
  return { key, remount };
}

/**
 * Sets up one of the app's own pages that run in a web view, such as the map. The page may fail to start, so it reports
 * a successful start with `onOpen`. Maps and charts get their data only after that.
 */
export function useDomPage(options?: DOMProps) {
  const { key, remount } = useViewKey();
  // How many times the page has opened. If the phone has killed the page and loaded it again, the page needs all its
  // data again.
  const [openState, setOpenState] = useState({ openCount: 0, key: -1 });
  const dom: DOMProps = {
    style: styles.page,
    scrollEnabled: false,
    bounces: false,
    overScrollMode: 'never',
    contentInsetAdjustmentBehavior: 'never',
    onRenderProcessGone: remount,
    ...options,
  };
  return {
    key,
    dom,
    openCount: openState.openCount,
    isOpen: openState.key === key,
    onOpen: async () => setOpenState(({ openCount }) => ({ openCount: openCount + 1, key })),
  };
}

const styles = StyleSheet.create({ page: { flex: 1 } });
