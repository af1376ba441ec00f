import { waitForIdle } from '#/platform/idle';

import { fontFamilies } from './fonts';

/**
 * The page itself names its fonts, and loads those of the first screen, in public/index.html. The one of the headings
 * comes before somebody opens the next: a browser that lacks it looks for the device's type meanwhile.
 */
export const loadFonts = async (): Promise<void> => {
  void waitForIdle().then(() => document.fonts.load(`1em ${fontFamilies.NEUEHAASUNICAPRO_LIGHT}`));
};
