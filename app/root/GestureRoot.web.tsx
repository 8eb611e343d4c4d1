import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { createTapGuard } from '@/app/host';

function guardTaps() {
  const checkEarlyTap = createTapGuard();
  const handleClick = (click: MouseEvent) => {
    // A click triggered by a script, for example to start a download, is not a tap.
    if (!click.isTrusted) return;
    if (!checkEarlyTap({ x: click.clientX, y: click.clientY, target: click.target as Element })) return;
    click.preventDefault();
    click.stopImmediatePropagation();
  };
  addEventListener('click', handleClick, true);
  return () => removeEventListener('click', handleClick, true);
}

/**
 * Makes the space key work for checkboxes, radio buttons and tabs. React-native-web only supports it for buttons, so it
 * would scroll the page instead.
 */
function enableSpaceKey() {
  const handleKeyDown = (event: KeyboardEvent) => {
    const element = event.target as HTMLElement;
    if (event.key !== ' ' || !element.matches('[role=checkbox], [role=radio], [role=tab]')) return;
    event.preventDefault();
    if (!event.repeat) element.click();
  };
  addEventListener('keydown', handleKeyDown);
  return () => removeEventListener('keydown', handleKeyDown);
}

/**
 * Gestures in browsers need no root component. The gesture library is large, so it only loads with the widgets that use
 * it.
 */
export function GestureRoot({ children }: { children: ReactNode }) {
  useEffect(guardTaps, []);
  useEffect(enableSpaceKey, []);
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
