import { Platform } from 'react-native';

import { getFontScale } from '#/platform/font-scale';

/** The families as the device knows them once `loadFonts` has handed it the files. */
export const fontFamilies = {
  NEUEHAASUNICAPRO_THIN: 'Inter_200ExtraLight',
  NEUEHAASUNICAPRO_LIGHT: 'Inter_300Light',
  NEUEHAASUNICAPRO_LIGHTIT: 'Inter_300Light_Italic',
  NEUEHAASUNICAPRO_REGULAR: 'Inter_400Regular',
  NEUEHAASUNICAPRO_MEDIUM: 'Inter_500Medium',
  NEUEHAASUNICAPRO_BOLD: 'Inter_600SemiBold',
  NORV_ICON: 'NorvIcon',
} as const;

export type FontKey = keyof typeof fontFamilies;

/** What a browser writes with until a family has come: the device's type, as wide as ours. */
export const FALLBACK_FONT = 'Inter_StandIn';

const toStyleValue = (family: string) =>
  Platform.OS === 'web' ? `${family},${FALLBACK_FONT},sans-serif` : family;

/** How many times its size a text grows with the device's settings. Android ends there by itself, iPhones far above. */
export const MAX_FONT_SCALE = 2;

/** A measure that holds words, as large as these are by the device's settings. */
export const scaleWithFont = (size: number, largest = MAX_FONT_SCALE): number =>
  size * Math.min(getFontScale(), largest);

/** What a style gives as its `fontFamily`. */
export const fonts = Object.fromEntries(
  Object.entries(fontFamilies).map(([key, family]) => [key, toStyleValue(family)]),
) as Record<FontKey, string>;
