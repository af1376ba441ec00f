import { DeviceUtils } from '#/config/DeviceUtils';
import { images } from '#/config/theme/images';

export const getLoginScreenDeviceSpecificImages = () => {
  if (DeviceUtils.isIphoneWithNotch) {
    return {
      day: images.WELCOME_LOGIN_BG_IPHONE_X,
      night: images.WELCOME_LOGIN_BG_NIGHT_IPHONE_X,
    };
  }
  return DeviceUtils.isAndroid
    ? { day: images.WELCOME_LOGIN_BG_ANDROID, night: images.WELCOME_LOGIN_BG_NIGHT_ANDROID }
    : { day: images.WELCOME_LOGIN_BG, night: images.WELCOME_LOGIN_BG_NIGHT };
};
