import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { tapGuard } from '@/app/host';

function guardTaps() {
  const isBlind = tapGuard();
  const look = (click: MouseEvent) => {
    // A click that a script makes, as for a download, is no tap.
    if (!click.isTrusted) return;
    if (!isBlind({ x: click.clientX, y: click.clientY, met: click.target as Element })) return;
    click.preventDefault();
    click.stopImmediatePropagation();
  };
  addEventListener('click', look, true);
  return () => removeEventListener('click', look, true);
}

/** The toolkit has Space press buttons only; elsewhere it would scroll the page. */
function pressBySpace() {
  const press = (event: KeyboardEvent) => {
    const met = event.target as HTMLElement;
    if (event.key !== ' ' || !met.matches('[role=checkbox], [role=radio], [role=tab]')) return;
    event.preventDefault();
    if (!event.repeat) met.click();
  };
  addEventListener('keydown', press);
  return () => removeEventListener('keydown', press);
}

/** A browser's gestures need no root of their own, and the library is heavy: it comes with the widgets that use it. */
export function GestureRoot({ children }: { children: ReactNode }) {
  useEffect(guardTaps, []);
  useEffect(pressBySpace, []);
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
