import type { GestureResponderEvent } from 'react-native';

import { tapGuard } from './tapGuard';

const isBlind = tapGuard();

/** For what can be pressed: a tap does nothing when nobody can have seen yet what it meets. */
export const whenSeen = (press: (event: GestureResponderEvent) => unknown) => (event: GestureResponderEvent) => {
  // A screen reader presses without a finger.
  const { pageX, pageY, timestamp } = event?.nativeEvent ?? {};
  // What the finger has met is gone when it was drawn anew until the finger left.
  const met = event?.target as unknown as Element | null;
  if (timestamp && met && isBlind({ x: pageX, y: pageY, met })) return;
  press(event);
};
