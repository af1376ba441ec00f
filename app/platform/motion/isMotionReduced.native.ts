import { AccessibilityInfo } from 'react-native';

let isReduced = false;

const follow = (answer: boolean): void => {
  isReduced = answer;
};
void AccessibilityInfo.isReduceMotionEnabled()?.then(follow);
AccessibilityInfo.addEventListener('reduceMotionChanged', follow);

export const isMotionReduced = (): boolean => isReduced;
