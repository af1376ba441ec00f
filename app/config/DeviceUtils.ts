import { Dimensions, Platform } from 'react-native';

import { device } from '#/platform/device';

const isIOS = Platform.OS === 'ios';
const isAndroid = Platform.OS === 'android';

/** Only iPhones with a notch or a Dynamic Island are at least 812 points high. */
const { width, height } = Dimensions.get('window');
const isIphoneWithNotch = isIOS && Math.max(width, height) >= 812;

export const DeviceUtils = {
  isIOS,
  isAndroid,
  hasNotch: isIphoneWithNotch,
  isIphoneWithNotch,
  getDeviceLocale: (): string => device.locale,
} as const;
