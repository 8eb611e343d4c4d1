/*
 * Fades a view in and out in a loop that runs from mount to unmount.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

/** A pulsing placeholder for content that is loading. */
export function PulsingBox({ style }: { style?: StyleProp<ViewStyle> }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 800, easing: Easing.ease, useNativeDriver: true });
    // One cycle takes 1600 ms: 800 ms up to full opacity, then 800 ms back to 0.
    const animation = Animated.loop(Animated.sequence([fadeTo(1), fadeTo(0)]));
    animation.start();
    return () => animation.stop();
  }, [opacity]);
  return <Animated.View style={[style, { opacity }]} />;
}
