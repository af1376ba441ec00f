import { Platform } from 'react-native';

import { isMotionReduced } from '#/platform/motion';

export const hasNativeDriver = Platform.OS !== 'web';

/** Returns 0 if the device reduces motion. */
export const getAnimationDuration = (duration: number): number =>
  isMotionReduced() ? 0 : duration;
