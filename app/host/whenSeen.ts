import type { GestureResponderEvent } from 'react-native';

import { tapGuard } from './tapGuard';

const isBlind = tapGuard();

/** For what can be pressed: a tap does nothing when nobody can have seen yet what it meets. */
export const whenSeen = (press: (event: GestureResponderEvent) => unknown) => (event: GestureResponderEvent) => {
  // A screen reader presses without a finger.
  const { pageX, pageY, timestamp } = event?.nativeEvent ?? {};
  if (timestamp && isBlind({ x: pageX, y: pageY, met: event.target as unknown as Element })) return;
  press(event);
};
