/** The families as the device knows them once `loadFonts` has handed it the files. */
export const fonts = {
  NEUEHAASUNICAPRO_THIN: 'Inter_200ExtraLight',
  NEUEHAASUNICAPRO_LIGHT: 'Inter_300Light',
  NEUEHAASUNICAPRO_LIGHTIT: 'Inter_300Light_Italic',
  NEUEHAASUNICAPRO_REGULAR: 'Inter_400Regular',
  NEUEHAASUNICAPRO_MEDIUM: 'Inter_500Medium',
  NEUEHAASUNICAPRO_BOLD: 'Inter_600SemiBold',
  NORV_ICON: 'NorvIcon',
} as const;

export type FontKey = keyof typeof fonts;
