import { fontFamilies } from './fonts';

/** `public/index.html` loads the fonts of the first screen. */
export const loadFonts = async (): Promise<void> => {};

/**
 * Loads the font of large headings on a new device. Without this, the browser searches the device's
 * fonts when the next screen opens.
 */
export const preloadHeadingFont = (): void =>
  void document.fonts.load(`1em ${fontFamilies.NEUEHAASUNICAPRO_LIGHT}`).catch(() => undefined);
