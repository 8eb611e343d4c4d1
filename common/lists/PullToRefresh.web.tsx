import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';
import { Rotating } from '../loading/Rotating';

import type { PullToRefreshProps } from './PullToRefresh';

/** How far the indicator can be pulled down, and how far it has to be pulled to start a reload. */
const farthest = 72;
const enough = 48;

const usesMouse = () => !globalThis.matchMedia?.('(pointer: coarse)').matches;

/** Whether the touched element and all its ancestors up to the frame are scrolled to the top. */
function isAtTop(touched: Element | null, frame: unknown): boolean {
  if (!touched || touched.scrollTop > 0) return false;
  return touched === frame || isAtTop(touched.parentElement, frame);
}

/**
 * The `refreshControl` of a scroll view in browsers, with the scroll view as its child. The user pulls the view down,
 * or clicks a button if they have a mouse.
 */
export function PullToRefresh({ refreshing, onRefresh, style, children }: PullToRefreshProps) {
  const frame = useRef<View>(null);
  const start = useRef<{ pageX: number; pageY: number }>(undefined);
  const [pulled, setPulled] = useState(0);

  const pulledTo = (y: number) => (start.current ? Math.min(farthest, Math.max(0, (y - start.current.pageY) / 2)) : 0);

  function touch({ target, nativeEvent: { touches } }: GestureResponderEvent) {
    const [{ pageX, pageY }] = touches;
    start.current = isAtTop(target as unknown as Element, frame.current) ? { pageX, pageY } : undefined;
  }
  function pull({ nativeEvent: { touches } }: GestureResponderEvent) {
    if (!start.current) return;
    const [{ pageX, pageY }] = touches;
    // A sideways swipe switches pages and must not pull the view down.
    if (!pulled && Math.abs(pageX - start.current.pageX) > Math.abs(pageY - start.current.pageY))
      start.current = undefined;
    else setPulled(pulledTo(pageY));
  }
  function release({ nativeEvent: { changedTouches } }: GestureResponderEvent) {
    // Use the position from the event, because a slow phone may not have rendered the latest movement yet.
    if (!refreshing && pulledTo(changedTouches[0].pageY) >= enough) onRefresh?.();
    setPulled(0);
  }

  const picture = <Picture name="iconRefreshBlack" size={20} color={Colors.text4} />;
  const isMouse = usesMouse();
  const isSignShown = pulled > 0 || (refreshing && !isMouse);
  return (
    <View
      ref={frame}
      onTouchStart={touch}
      onTouchMove={pull}
      onTouchEnd={release}
      onTouchCancel={() => setPulled(0)}
      style={[style, styles.frame]}
    >
      {children}
      {isSignShown ? (
        <View
          style={[styles.sign, { top: (refreshing ? enough : pulled) - 36, opacity: refreshing ? 1 : pulled / enough }]}
        >
          {refreshing ? <Rotating>{picture}</Rotating> : picture}
        </View>
      ) : null}
      {isMouse ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="刷新"
          disabled={refreshing}
          onPress={() => void onRefresh?.()}
          style={styles.key}
        >
          {refreshing ? <Rotating>{picture}</Rotating> : picture}
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The child scrolls, not the frame.
  frame: { flexDirection: 'column', overflowX: 'hidden', overflowY: 'hidden' } as object,
  key: { height: 32, alignItems: 'center', justifyContent: 'center' },
  sign: {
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
