import { AccessibilityInfo } from 'react-native';

let isReduced = false;

const setIsReduced = (answer: boolean): void => {
  isReduced = answer;
};
void AccessibilityInfo.isReduceMotionEnabled()?.then(setIsReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);

export const isMotionReduced = (): boolean => isReduced;
