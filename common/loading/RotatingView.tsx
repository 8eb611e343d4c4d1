/*
 * Loops a single animated value from 0 to 1 on the native driver and turns it into the angle of
 * the view around the children. A new duration stops the loop and starts another.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';

/** Rotates its children endlessly. A full turn takes one second by default. */
export function RotatingView({ secondsPerTurn = 1, children }: { secondsPerTurn?: number; children: ReactNode }) {
  const progress = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const animation = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: secondsPerTurn * 1000,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    animation.start();
    return () => animation.stop();
  }, [progress, secondsPerTurn]);

  // A value of 0.25 gives 90deg. 0deg and 360deg look the same, so the jump back to 0 after each
  // turn can't be seen.
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
