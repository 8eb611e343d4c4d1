import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { usesMouse } from '@/app/host';
import { Colors } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';
import { RotatingView } from '../loading/RotatingView';

import type { PullToRefreshProps } from './PullToRefresh';

/** How far the indicator can be pulled down, and how far it has to be pulled to start a reload. */
const maxPullDistance = 72;
const reloadThreshold = 48;

/** Whether the touched element and all its ancestors up to the frame are scrolled to the top. */
function isAtTop(element: Element | null, frame: unknown): boolean {
  if (!element || element.scrollTop > 0) return false;
  return element === frame || isAtTop(element.parentElement, frame);
}

/**
 * The `refreshControl` of a scroll view in browsers, with the scroll view as its child. The user pulls the view down,
 * or clicks a button if they have a mouse.
 */
export function PullToRefresh({ refreshing, onRefresh, style, children }: PullToRefreshProps) {
  const frameRef = useRef<View>(null);
  const startPointRef = useRef<{ pageX: number; pageY: number }>(undefined);
  const [pullDistance, setPullDistance] = useState(0);

  const pullDistanceAt = (y: number) =>
    startPointRef.current ? Math.min(maxPullDistance, Math.max(0, (y - startPointRef.current.pageY) / 2)) : 0;

  function handleTouchStart({ target, nativeEvent: { touches } }: GestureResponderEvent) {
    const [{ pageX, pageY }] = touches;
    startPointRef.current = isAtTop(target as unknown as Element, frameRef.current) ? { pageX, pageY } : undefined;
  }
  function handleTouchMove({ nativeEvent: { touches } }: GestureResponderEvent) {
    if (!startPointRef.current) return;
    const [{ pageX, pageY }] = touches;
    // A sideways swipe switches pages and must not pull the view down.
    if (!pullDistance && Math.abs(pageX - startPointRef.current.pageX) > Math.abs(pageY - startPointRef.current.pageY))
      startPointRef.current = undefined;
    else setPullDistance(pullDistanceAt(pageY));
  }
  function handleTouchEnd({ nativeEvent: { changedTouches } }: GestureResponderEvent) {
    // Use the position from the event, because a slow phone may not have rendered the latest movement yet.
    if (!refreshing && pullDistanceAt(changedTouches[0].pageY) >= reloadThreshold) onRefresh?.();
    setPullDistance(0);
  }

  const icon = <Picture name="iconRefreshBlack" size={20} color={Colors.text4} />;
  const hasMouse = usesMouse();
  const isIndicatorVisible = pullDistance > 0 || (refreshing && !hasMouse);
  return (
    <View
      ref={frameRef}
      onTouchStart={handleTouchStart}
      onTouchMove={handleTouchMove}
      onTouchEnd={handleTouchEnd}
      onTouchCancel={() => setPullDistance(0)}
      style={[style, styles.frame]}
    >
      {children}
      {isIndicatorVisible ? (
        <View
          style={[
            styles.indicator,
            {
              top: (refreshing ? reloadThreshold : pullDistance) - 36,
              opacity: refreshing ? 1 : pullDistance / reloadThreshold,
            },
          ]}
        >
          {refreshing ? <RotatingView>{icon}</RotatingView> : icon}
        </View>
      ) : null}
      {hasMouse ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="刷新"
          disabled={refreshing}
          onPress={() => void onRefresh?.()}
          style={styles.button}
        >
          {refreshing ? <RotatingView>{icon}</RotatingView> : icon}
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The child scrolls, not the frame.
  frame: { flexDirection: 'column', overflowX: 'hidden', overflowY: 'hidden' } as object,
  button: { height: 32, alignItems: 'center', justifyContent: 'center' },
  indicator: {
    pointerEvents: 'none',
    position: 'absolute',
    alignSelf: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.94)',
    boxShadow: '0 1px 6px rgba(17,17,17,0.16)',
  },
});
