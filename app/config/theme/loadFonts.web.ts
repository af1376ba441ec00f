import { waitForIdle } from '#/platform/idle';

import { fontFamilies } from './fonts';

/**
 * `public/index.html` declares all fonts, and loads those of the first screen. This preloads the
 * font of the headings: without it, the browser searches the device's fonts when the next screen
 * opens.
 */
export const loadFonts = async (): Promise<void> => {
  void waitForIdle().then(() => document.fonts.load(`1em ${fontFamilies.NEUEHAASUNICAPRO_LIGHT}`));
};
