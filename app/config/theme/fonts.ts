import { Platform } from 'react-native';

import { getFontScale } from '#/platform/font-scale';

export const fontFamilies = {
  NEUEHAASUNICAPRO_THIN: 'Inter_200ExtraLight',
  NEUEHAASUNICAPRO_LIGHT: 'Inter_300Light',
  NEUEHAASUNICAPRO_LIGHTIT: 'Inter_300Light_Italic',
  NEUEHAASUNICAPRO_REGULAR: 'Inter_400Regular',
  NEUEHAASUNICAPRO_MEDIUM: 'Inter_500Medium',
  NEUEHAASUNICAPRO_BOLD: 'Inter_600SemiBold',
  NORV_ICON: 'NorvIcon',
} as const;

/**
 * Browsers use this font until the app's fonts have loaded. It is a system font, scaled to the same
 * width.
 */
export const FALLBACK_FONT = 'Inter_StandIn';

const toStyleValue = (family: string) =>
  Platform.OS === 'web' ? `${family},${FALLBACK_FONT},sans-serif` : family;

/**
 * Largest factor by which texts grow with the device's font scale. Android has the same limit, iOS
 * a far higher one.
 */
export const MAX_FONT_SCALE = 2;

export const scaleWithFont = (size: number, maxScale = MAX_FONT_SCALE): number =>
  size * Math.min(getFontScale(), maxScale);

export const fonts = Object.fromEntries(
  Object.entries(fontFamilies).map(([key, family]) => [key, toStyleValue(family)]),
) as Record<keyof typeof fontFamilies, string>;
