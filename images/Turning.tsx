/*
 * Turns the children by looping an `Animated` value from 0 to 1 and mapping it to degrees.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

/** Turns what it holds, without end: one full turn in `period` milliseconds. */
export function Turning({ period, children }: { period: number; children: ReactNode }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const spin = { toValue: 1, duration: period, easing: Easing.linear, useNativeDriver: true };
    const loop = Animated.loop(Animated.timing(turn, spin));
    loop.start();
    // A new `period` stops the old loop before another starts on the same value.
    return () => loop.stop();
  }, [turn, period]);
  // 0 and 360 degrees look alike, so the restart is invisible.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
