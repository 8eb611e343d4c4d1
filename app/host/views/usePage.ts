import type { DOMProps } from 'expo/dom';
import { useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';

/**
 * A web view's `key`, and what gives it a new one. A phone short of memory ends the process of a page; Android then wants
 * another view, and has room for it only once the app is in front.
 */
export function useViewKey() {
  const [key, setKey] = useState(0);
  const waiting = useRef<{ remove(): void }>(undefined);
  useEffect(() => () => waiting.current?.remove(), []);

  function renew() {
    waiting.current?.remove();
    if (AppState.currentState === 'active') return setKey((last) => last + 1);
    waiting.current = AppState.addEventListener('change', (state) => state === 'active' && renew());
  }
  return { key, renew };
}

/**
 * A page of ours that runs in the phone's web view, such as the map. Much at its start can keep it empty: so it calls
 * `onOpen` from its first effect, and only then gets its data.
 */
export function usePage(options?: DOMProps) {
  const { key, renew } = useViewKey();
  // Counted, for a page that the phone has ended and loaded again needs everything once more.
  const [opened, setOpened] = useState({ times: 0, key: -1 });
  const dom: DOMProps = {
    style: styles.page,
    scrollEnabled: false,
    bounces: false,
    overScrollMode: 'never',
    contentInsetAdjustmentBehavior: 'never',
    onRenderProcessGone: renew,
    ...options,
  };
  return {
    key,
    dom,
    times: opened.times,
    isOpen: opened.key === key,
    onOpen: async () => setOpened(({ times }) => ({ times: times + 1, key })),
  };
}

const styles = StyleSheet.create({ page: { flex: 1 } });
