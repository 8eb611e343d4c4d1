import { AccessibilityInfo } from 'react-native';

let isStill = false;
const follow = (wanted: boolean) => {
  isStill = wanted;
};
void AccessibilityInfo.isReduceMotionEnabled().then(follow);
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

/**
 * Returns the duration of an animation in milliseconds: 0 if the user has turned on reduced motion in the phone's
 * settings.
 */
export const animationDuration = (duration: number) => (isStill ? 0 : duration);
