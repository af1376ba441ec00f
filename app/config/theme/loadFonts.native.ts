import { loadAsync } from 'expo-font';

import { withTimeout } from '#/platform/withTimeout';

import { fontFamilies } from './fonts';

const FONT_TIMEOUT_MS = 1000;

const firstScreenFonts = {
  [fontFamilies.NEUEHAASUNICAPRO_LIGHT]: require('#/static/fonts/Inter_300Light.ttf'),
  [fontFamilies.NEUEHAASUNICAPRO_REGULAR]: require('#/static/fonts/Inter_400Regular.ttf'),
  [fontFamilies.NEUEHAASUNICAPRO_MEDIUM]: require('#/static/fonts/Inter_500Medium.ttf'),
  [fontFamilies.NORV_ICON]: require('#/static/fonts/NorvIcon.ttf'),
};

const otherFonts = {
  [fontFamilies.NEUEHAASUNICAPRO_BOLD]: require('#/static/fonts/Inter_600SemiBold.ttf'),
  [fontFamilies.NEUEHAASUNICAPRO_THIN]: require('#/static/fonts/Inter_200ExtraLight.ttf'),
  [fontFamilies.NEUEHAASUNICAPRO_LIGHTIT]: require('#/static/fonts/Inter_300Light_Italic.ttf'),
};

/**
 * Phones do not render existing text again when its font loads later. So this resolves when the
 * fonts of the first screen have loaded.
 */
export const loadFonts = async (): Promise<void> => {
  const loading = loadAsync(firstScreenFonts);
  loading.then(() => loadAsync(otherFonts)).catch(() => undefined);
  await withTimeout(loading, FONT_TIMEOUT_MS).catch(() => undefined);
};

/** `loadFonts` has already loaded it on phones. */
export const preloadHeadingFont = (): void => {};
