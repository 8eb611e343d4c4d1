import { AccessibilityInfo } from 'react-native';

let isMotionReduced = false;
const updateSetting = (isReduced: boolean) => {
  isMotionReduced = isReduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(updateSetting);
AccessibilityInfo.addEventListener('reduceMotionChanged', updateSetting);

/**
 * Returns the duration of an animation in milliseconds: 0 if the user has turned on reduced motion in the phone's
 * settings.
 */
export const getAnimationDuration = (duration: number) => (isMotionReduced ? 0 : duration);
