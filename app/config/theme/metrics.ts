/*
 * Works out sizes for the device from the window, which is read once when the module loads, so a
 * later rotation or resize changes none of them. `scale` follows the short side against a design
 * 375 wide, and `verticalScale` follows the window height against 812, both within limits. The
 * helpers and the finished values leave together in `metrics`.
 */
import { Dimensions, Platform, StatusBar } from 'react-native';

import { DeviceUtils } from '#/config/DeviceUtils';

const { width, height } = Dimensions.get('window');
const { isIOS, isAndroid, isIphoneWithNotch } = DeviceUtils;

const DESIGN_SIZE = { width: 375, height: 812 };
const MIN_SCALE = 0.92;
const MAX_SCALE = 1.3;

/** The short side, so that text has the same size in landscape. */
const shortSide = Math.min(width, height);
/**
 * A short side of 320 gives 0.853, raised to 0.92; one of 768 gives 2.048, cut to 1.3.
 */
const scaleCoefficient = Math.min(Math.max(shortSide / DESIGN_SIZE.width, MIN_SCALE), MAX_SCALE);
const heightCoefficient = Math.min(Math.max(height / DESIGN_SIZE.height, 0.8), MAX_SCALE);

const scale = (size: number): number => size * scaleCoefficient;
const verticalScale = (size: number): number => size * heightCoefficient;
/**
 * Applies half of the change: with a coefficient of 1.2, a size of 10 becomes 11, where `scale`
 * gives 12.
 */
const moderateScale = (size: number): number => size + (scale(size) - size) / 2;
const getScaledRoundedValue = (size: number): number => Math.round(scale(size));

const iOSVersionCorrector = (value: number, correction: number): number =>
  isIOS && !isIphoneWithNotch ? value + correction : value;

const findStatusBarHeight = (): number => {
  if (isAndroid) return StatusBar.currentHeight ?? 24;
  if (isIOS) return isIphoneWithNotch ? 47 : 20;
  return 0;
};

const statusBarHeight = findStatusBarHeight();
const navHeight = 50;

/**
 * Off Android the model is empty, so both model tests in `metrics` come out false.
 */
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
