import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { closeNewestLayer, createTapGuard } from '@/app/host';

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
 * Makes the space key work for checkboxes, radio buttons and tabs, and the Enter key for links without an address.
 * React-native-web does not support either: the space key would scroll the page.
 */
function enableTapKeys() {
  const handleKeyDown = (event: KeyboardEvent) => {
    const element = event.target as HTMLElement;
    const tappableSelectors: Record<string, string> = {
      ' ': '[role=checkbox], [role=radio], [role=tab]',
      Enter: '[role=link]:not([href])',
    };
    if (!(event.key in tappableSelectors) || !element.matches(tappableSelectors[event.key])) return;
    event.preventDefault();
    if (!event.repeat) element.click();
  };
  // React-native-web stops the event, so handle it first.
  addEventListener('keydown', handleKeyDown, true);
  return () => removeEventListener('keydown', handleKeyDown, true);
}

/**
 * Makes the Escape key close the newest sheet, dialog or menu. React-native-web would close the newest modal when the
 * key is released, even if a message covers it, or if the key has only cancelled a Chinese character.
 */
function enableEscapeKey() {
  const handleKeyDown = ({ key, repeat, isComposing, keyCode }: KeyboardEvent) => {
    // Safari reports the end of the composition before the key, but marks the key with this code.
    if (key === 'Escape' && !repeat && !isComposing && keyCode !== 229) closeNewestLayer();
  };
  const handleKeyUp = (event: KeyboardEvent) => event.key === 'Escape' && event.stopPropagation();
  addEventListener('keydown', handleKeyDown, true);
  addEventListener('keyup', handleKeyUp, true);
  return () => {
    removeEventListener('keydown', handleKeyDown, true);
    removeEventListener('keyup', handleKeyUp, true);
  };
}

/**
 * Makes the mouse wheel scroll rows of tabs that don't fit into the window. Other scroll views are not affected. At the
 * end of the row, the wheel scrolls the page again.
 */
function enableWheelOnTabs() {
  function handleWheel(event: WheelEvent) {
    const row = (event.target as Element).closest('[role=tablist]');
    // Touchpads scroll sideways by themselves, and with the Ctrl key, the wheel zooms.
    if (!row || event.deltaX || event.ctrlKey) return;
    const previousOffset = row.scrollLeft;
    row.scrollLeft += event.deltaY;
    if (row.scrollLeft !== previousOffset) event.preventDefault();
  }
  // By default, browsers don't let this listener prevent scrolling.
  addEventListener('wheel', handleWheel, { passive: false });
  return () => removeEventListener('wheel', handleWheel);
}

/**
 * Gestures in browsers need no root component. The gesture library is large, so it only loads with the widgets that use
 * it.
 */
export function GestureRoot({ children }: { children: ReactNode }) {
  useEffect(guardTaps, []);
  useEffect(enableTapKeys, []);
  useEffect(enableEscapeKey, []);
  useEffect(enableWheelOnTabs, []);
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
