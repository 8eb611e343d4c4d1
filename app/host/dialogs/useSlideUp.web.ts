import { StyleSheet, View } from 'react-native';

import { getAnimationDuration } from '../motion';

// Use only CSS. React Native's `Animated` would also load all list components, which would be a tenth of what a browser
// loads at startup.
export const AnimatedView = View;

export function useSlideUp() {
  const durationStyle = { animationDuration: `${getAnimationDuration(220)}ms` };
  return {
    backdropStyle: [styles.backdrop, durationStyle] as object,
    sheetStyle: [styles.sheet, durationStyle] as object,
  };
}

const createAnimation = (from: object, to: object) =>
  ({ animationKeyframes: { from, to }, animationTimingFunction: 'cubic-bezier(0.22, 0.61, 0.36, 1)' }) as object;
const styles = StyleSheet.create({
  backdrop: createAnimation({ opacity: 0 }, { opacity: 1 }),
  sheet: createAnimation({ transform: [{ translateY: 360 }] }, { transform: [{ translateY: 0 }] }),
});
