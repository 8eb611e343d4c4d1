import type { DOMProps } from 'expo/dom';
import { useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';

/**
 * Returns the `key` of a web view, and a function that renews it. When memory is low, the system kills the process of a
 * page, and Android then needs a new view.
 */
export function useViewKey() {
  const [key, setKey] = useState(0);
  const waiting = useRef<{ remove(): void }>(undefined);
  useEffect(() => () => waiting.current?.remove(), []);

  function remount() {
    waiting.current?.remove();
    if (AppState.currentState === 'active') return setKey((previous) => previous + 1);
    // While the app is in the background, there is no memory for a new view.
    waiting.current = AppState.addEventListener('change', (state) => state === 'active' && remount());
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
  const [opened, setOpened] = useState({ openCount: 0, key: -1 });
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
    openCount: opened.openCount,
    isOpen: opened.key === key,
    onOpen: async () => setOpened(({ openCount }) => ({ openCount: openCount + 1, key })),
  };
}

const styles = StyleSheet.create({ page: { flex: 1 } });
