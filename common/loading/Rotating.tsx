/*
 * Runs one animated value from 0 to 1 in an endless loop on the native driver and maps it to an
 * angle on the view around the children. The effect owns the loop and stops it on unmount.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';

/** Rotates its children endlessly. A full turn takes one second by default. */
export function Rotating({ seconds = 1, children }: { seconds?: number; children: ReactNode }) {
  const turn = useRef(new Animated.Value(0)).current;

  // A running timing keeps its duration, so a new `seconds` needs a new loop; the cleanup stops
  // the old one first.
  useEffect(() => {
    const endless = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: seconds * 1000, easing: Easing.linear, useNativeDriver: true }),
    );
    endless.start();
    return () => endless.stop();
  }, [turn, seconds]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
