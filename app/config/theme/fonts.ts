import { Platform } from 'react-native';

import { getLetterScale } from '#/platform/letters';

/** The families as the device knows them once `loadFonts` has handed it the files. */
export const families = {
  NEUEHAASUNICAPRO_THIN: 'Inter_200ExtraLight',
  NEUEHAASUNICAPRO_LIGHT: 'Inter_300Light',
  NEUEHAASUNICAPRO_LIGHTIT: 'Inter_300Light_Italic',
  NEUEHAASUNICAPRO_REGULAR: 'Inter_400Regular',
  NEUEHAASUNICAPRO_MEDIUM: 'Inter_500Medium',
  NEUEHAASUNICAPRO_BOLD: 'Inter_600SemiBold',
  NORV_ICON: 'NorvIcon',
} as const;

export type FontKey = keyof typeof families;

/** What a browser writes with until a family has come: the device's type, as wide as ours. */
export const STAND_IN = 'Inter_StandIn';

const toStyleValue = (family: string) =>
  Platform.OS === 'web' ? `${family},${STAND_IN},sans-serif` : family;

/** How many times its size a text grows with the device's settings. Android ends there by itself, iPhones far above. */
export const LARGEST_TYPE = 2;

/** A measure that holds words, as large as these are by the device's settings. */
export const growWithType = (size: number, largest = LARGEST_TYPE): number =>
  size * Math.min(getLetterScale(), largest);

/** What a style gives as its `fontFamily`. */
export const fonts = Object.fromEntries(
  Object.entries(families).map(([key, family]) => [key, toStyleValue(family)]),
) as Record<FontKey, string>;
