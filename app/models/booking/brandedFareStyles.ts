import type { ImageSourcePropType } from 'react-native';

import TranslateManager from '#/config/TranslateManager';
import TRANSLATION_KEYS, { type TranslationKey } from '#/config/texts/translationKeys';
import { colors, type ColorKey, type GlyphName } from '#/config/theme';
import { images } from '#/config/theme/images';

import { BrandedFareFlexRemovalMap } from './brandedFares';
import type { ByFareType } from './fareTypes';

export const BrandedFareTitles: ByFareType<TranslationKey> = {
  COACH_EC: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_BASIC_NAME,
  COACH_CL: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_CLASSIC_NAME,
  COACH_CF: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_CLASSIC_FLEX_NAME,
  COACH_QV: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_QV_PLUS_NAME,
  COACH_AF: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_QV_PLUS_FLEX_NAME,
  FIRST_FL: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_ALTIVA_NAME,
  FIRST_FF: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_ALTIVA_FLEX_NAME,
  FIRST_PO: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_NAME,
  FIRST_PF: TRANSLATION_KEYS.NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_FLEX_NAME,
};

export const AltivaLightTitles: ByFareType<TranslationKey> = {
  FIRST_FL: TRANSLATION_KEYS.NATIVE_FARE_TITLE_ALTIVA_LIGHT,
  FIRST_FF: TRANSLATION_KEYS.NATIVE_FARE_TITLE_ALTIVA_LIGHT_FLEX,
};

const mainCabinIcons = {
  COACH_EC: 'FARE_BASIC',
  COACH_CL: 'FARE_CLASSIC',
  COACH_CF: 'FARE_CLASSIC',
  COACH_QV: 'FARE_QV_PLUS',
  COACH_AF: 'FARE_QV_PLUS',
} as const;

export const BrandedFareIcons: ByFareType<GlyphName> = {
  ...mainCabinIcons,
  FIRST_FL: 'UPGRADE_BENEFIT_SEAT',
  FIRST_FF: 'UPGRADE_BENEFIT_SEAT',
  FIRST_PO: 'FARE_ALTIVA',
  FIRST_PF: 'FARE_ALTIVA',
};

export const AltivaLightFareIcons: ByFareType<GlyphName> = {
  ...mainCabinIcons,
  FIRST_FL: 'FARE_ALTIVA_LIGHT',
  FIRST_FF: 'FARE_ALTIVA_LIGHT',
};

export const faresAndIcons: ByFareType<ImageSourcePropType> = {
  COACH_EC: images.BASIC_FARE_ICON,
  COACH_CL: images.CLASSIC_FARE_ICON,
  COACH_CF: images.CLASSIC_FARE_ICON,
  COACH_QV: images.QV_PLUS_FARE_ICON,
  COACH_AF: images.QV_PLUS_FARE_ICON,
  FIRST_FL: images.ALTIVA_FARE_ICON,
  FIRST_FF: images.ALTIVA_FARE_ICON,
  FIRST_PO: images.ALTIVA_ONE_FARE_ICON,
  FIRST_PF: images.ALTIVA_ONE_FARE_ICON,
};

interface FareStyle {
  accent: string;
  background: string;
  border: string;
}

const basicStyle: FareStyle = {
  accent: colors.QV_LIGHT_BLUE,
  background: colors.WHITE,
  border: colors.GREY_LIGHT_EXTRA,
};
const altivaStyle: FareStyle = {
  accent: colors.FARE_ALTIVA_BLUE,
  background: colors.FARE_ALTIVA_BACKGROUND,
  border: colors.ALTIVA_UPGRADE_BORDER,
};

const fareStyles: ByFareType<FareStyle> = {
  COACH_CL: {
    accent: colors.FARE_CLASSIC_BLUE,
    background: colors.FARE_CLASSIC_BACKGROUND,
    border: colors.GREY_LIGHT_EXTRA,
  },
  COACH_QV: {
    accent: colors.FARE_QV_PLUS_BLUE,
    background: colors.FARE_QV_PLUS_BACKGROUND,
    border: colors.GREY_LIGHT_EXTRA,
  },
  FIRST_FL: altivaStyle,
  FIRST_PO: { ...altivaStyle, accent: colors.FARE_ALTIVA, border: colors.ALTIVA_UPGRADE },
};

export const getFareStyle = (fareType: string): FareStyle =>
  fareStyles[BrandedFareFlexRemovalMap[fareType] ?? fareType] ?? basicStyle;

interface Ribbon {
  icon: GlyphName;
  color: string;
}

export function getBrandedFareRibbonData(kind?: string | null): Ribbon {
  switch (kind) {
    case 'venta-morvex':
      return { icon: 'VENTA_MORVEX', color: colors.QV_BRAND_BLUE };
    case 'heart':
      return { icon: 'FAVORITE', color: colors.QV_RED };
    case 'flame':
      return { icon: 'DISCOUNTED', color: colors.QV_RED };
    default:
      return { icon: 'TAG', color: colors.QV_GREEN };
  }
}

export function CTAButtonColor(fareType: string, isGreen = false): ColorKey | undefined {
  if (!BrandedFareTitles[fareType]) return undefined;
  if (fareType === 'COACH_EC') return 'FARE_QV_PLUS_BLUE';
  if (isGreen) return 'QV_GREEN';
  return fareType.startsWith('FIRST') ? 'FARE_ALTIVA' : 'FARE_QV_PLUS_BLUE';
}

const seatTypes: ByFareType<TranslationKey> = {
  COACH_EC: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_REGULAR_TYPE,
  COACH_CL: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_REGULAR_TYPE,
  COACH_CF: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_REGULAR_TYPE,
  COACH_FL: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_REGULAR_TYPE,
  COACH_QV: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_DAZAVI_TYPE,
  COACH_AF: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_DAZAVI_TYPE,
  FIRST_CL: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_TYPE,
  FIRST_FL: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_TYPE,
  FIRST_FF: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_TYPE,
  FIRST_PO: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_ONE_TYPE,
  FIRST_PF: TRANSLATION_KEYS.NATIVE_BOOKING_SEAT_SUMMARY_NAME_ALTIVA_ONE_TYPE_FLEX,
};

export const getSeatType = (fareType: string): string | undefined => {
  const key = seatTypes[fareType];
  return key && TranslateManager.get(key);
};
