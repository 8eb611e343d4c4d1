import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { createTapGuard } from '@/app/host';

function guardTaps() {
  const isBlind = createTapGuard();
  const look = (click: MouseEvent) => {
    // A click triggered by a script, for example to start a download, is not a tap.
    if (!click.isTrusted) return;
    if (!isBlind({ x: click.clientX, y: click.clientY, target: click.target as Element })) return;
    click.preventDefault();
    click.stopImmediatePropagation();
  };
  addEventListener('click', look, true);
  return () => removeEventListener('click', look, true);
}

/**
 * Makes the space key work for checkboxes, radio buttons and tabs. React-native-web only supports it for buttons, so it
 * would scroll the page instead.
 */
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

/**
 * Gestures in browsers need no root component. The gesture library is large, so it only loads with the widgets that use
 * it.
 */
export function GestureRoot({ children }: { children: ReactNode }) {
  useEffect(guardTaps, []);
  useEffect(pressBySpace, []);
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
