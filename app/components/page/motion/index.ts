import { Platform } from 'react-native';

import { isMotionReduced } from '#/platform/motion';

/** Browsers animate in script. */
export const hasNativeDriver = Platform.OS !== 'web';

/** How long a movement lasts, in milliseconds: no time where the device asks for less motion. */
export const getAnimationDuration = (duration: number): number =>
  isMotionReduced() ? 0 : duration;
