/** The families as the device knows them once `loadFonts` has handed it the files. */
export const fonts = {
  NEUEHAASUNICAPRO_THIN: 'Inter-Thin',
  NEUEHAASUNICAPRO_LIGHT: 'Inter-Light',
  NEUEHAASUNICAPRO_LIGHTIT: 'Inter-LightItalic',
  NEUEHAASUNICAPRO_REGULAR: 'Inter-Regular',
  NEUEHAASUNICAPRO_MEDIUM: 'Inter-Medium',
  NEUEHAASUNICAPRO_BOLD: 'Inter-SemiBold',
  NORV_ICON: 'NorvIcon',
} as const;

export type FontKey = keyof typeof fonts;
