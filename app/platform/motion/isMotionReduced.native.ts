import { AccessibilityInfo } from 'react-native';

let isReduced = false;

const setIsReduced = (value: boolean): void => {
  isReduced = value;
};
void AccessibilityInfo.isReduceMotionEnabled()?.then(setIsReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);

export const isMotionReduced = (): boolean => isReduced;
