import type { GestureResponderEvent } from 'react-native';

import { createTapGuard } from './tapGuard';

const checkEarlyTap = createTapGuard();

/** Wraps a tap handler, so that it ignores taps on something that the user can't have seen yet. */
export const ignoreEarlyTaps =
  (onPress: (event: GestureResponderEvent) => unknown) => (event: GestureResponderEvent) => {
    // On Android, a screen reader's tap has no touch data. Never ignore it.
    const { pageX, pageY, timestamp } = event?.nativeEvent ?? {};
    // There is no element if it was replaced before the finger left the screen.
    const target = event?.target as unknown as Element | null;
    if (timestamp && target && checkEarlyTap({ x: pageX, y: pageY, target })) return;
    onPress(event);
  };
