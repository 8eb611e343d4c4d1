import { useLayoutEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { getAnimationDuration } from '../motion';

/** The view that `useSlideUp` animates. */
export const AnimatedView = Animated.View;

/** Animates a sheet as it opens: the sheet slides up while the page behind it darkens. */
export function useSlideUp() {
  const [progress] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    const animation = {
      toValue: 1,
      duration: getAnimationDuration(220),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    };
    Animated.timing(progress, animation).start();
  }, [progress]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [360, 0] });
  return { backdropStyle: { opacity: progress }, sheetStyle: { transform: [{ translateY }] } };
}
