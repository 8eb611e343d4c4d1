import { AccessibilityInfo } from 'react-native';

let isStill = false;
const follow = (wanted: boolean) => {
  isStill = wanted;
};
void AccessibilityInfo.isReduceMotionEnabled().then(follow);
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

/** The milliseconds of a movement: none for those who asked their phone to keep still. */
export const movingTime = (duration: number) => (isStill ? 0 : duration);
