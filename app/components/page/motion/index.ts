import { AccessibilityInfo, Platform } from 'react-native';

/** Browsers animate in script. */
export const hasNativeDriver = Platform.OS !== 'web';

let isMotionReduced = false;

const follow = (isReduced: boolean): void => {
  isMotionReduced = isReduced;
};
void AccessibilityInfo.isReduceMotionEnabled()?.then(follow);
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

/** How long a movement lasts, in milliseconds: no time where the device asks for less motion. */
export const motionTime = (duration: number): number => (isMotionReduced ? 0 : duration);
