import { useEffect, useRef } from 'react';
import type { View, ViewProps } from 'react-native';

/** Moves the keyboard focus into a layer when it opens, so that the next Tab reaches its buttons. */
export function useAutoFocus() {
  const ref = useRef<View>(null);
  useEffect(() => {
    const layer = ref.current as unknown as HTMLElement;
    if (!layer.contains(document.activeElement)) layer.focus({ preventScroll: true });
  }, []);
  return { ref, tabIndex: -1 as const, style: { outlineStyle: 'none' } as unknown as ViewProps['style'] };
}
