import { Dimensions, Platform, StatusBar } from 'react-native';

import { DeviceUtils } from '#/config/DeviceUtils';

const { width, height } = Dimensions.get('window');
const { isIOS, isAndroid, isIphoneWithNotch } = DeviceUtils;

/** The screen that the design sizes are drawn for. */
const design = { width: 375, height: 812 };
/** Texts stay readable on the smallest phones. */
const smallestScale = 0.92;
/** A tablet or a wide window shows more room, not giant texts. */
const largestScale = 1.3;

/** A phone on its side shows the letters that it shows upright. */
const shortSide = Math.min(width, height);
const scaleCoefficient = Math.min(Math.max(shortSide / design.width, smallestScale), largestScale);
const heightCoefficient = Math.min(Math.max(height / design.height, 0.8), largestScale);

const scale = (size: number): number => size * scaleCoefficient;
const verticalScale = (size: number): number => size * heightCoefficient;
/** Grows half as fast as the window. */
const moderateScale = (size: number): number => size + (scale(size) - size) / 2;
const getScaledRoundedValue = (size: number): number => Math.round(scale(size));

/** An iOS layout value, corrected for the phones without a notch. */
const iOSVersionCorrector = (value: number, correction: number): number =>
  isIOS && !isIphoneWithNotch ? value + correction : value;

const findStatusBarHeight = (): number => {
  if (isAndroid) return StatusBar.currentHeight ?? 24;
  if (isIOS) return isIphoneWithNotch ? 47 : 20;
  return 0;
};

const statusBarHeight = findStatusBarHeight();
const navHeight = 50;

const androidModel = Platform.OS === 'android' ? Platform.constants.Model : '';

export const metrics = {
  scaleCoefficient,
  getScaledRoundedValue,
  scale,
  verticalScale,
  moderateScale,
  iOSVersionCorrector,

  width,
  height,
  /** Such a window has room for little beside the content itself. */
  isLow: height < 700,
  padding: 16,
  cardsPadding: 16,
  paddingHorizontalSettings: 16,
  paddingVerticalSettings: 12,
  borderRadius: 16,

  fontXXSmall: getScaledRoundedValue(12),
  fontXSmall: getScaledRoundedValue(13),
  fontSmall: getScaledRoundedValue(14),
  fontMedium: getScaledRoundedValue(16),
  fontLarge: getScaledRoundedValue(20),
  fontXLarge: getScaledRoundedValue(24),
  fontXXLarge: getScaledRoundedValue(32),
  xSmall: getScaledRoundedValue(12),

  statusBarHeight,
  navHeight,
  nativeHeaderHeight: statusBarHeight + navHeight,
  barHeight: isIphoneWithNotch ? 83 : 56,
  headerBlockHeight: getScaledRoundedValue(120),
  bottomStickyViewBottomPadding: isIphoneWithNotch ? 32 : 16,
  androidStatusBarModifier: isAndroid ? statusBarHeight : 0,

  isIphoneWithNotch,
  isAndroidS8: /^SM-G95[05]/.test(androidModel),
  isAndroidS9: /^SM-G96[05]/.test(androidModel),
};
