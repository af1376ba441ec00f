import { Platform } from 'react-native';

import { isMotionReduced } from '#/platform/motion';

export const hasNativeDriver = Platform.OS !== 'web';

export const getAnimationDuration = (duration: number): number =>
  isMotionReduced() ? 0 : duration;
