import { loadAsync } from 'expo-font';

import { withTimeLimit } from '#/platform/time-limit';

import { families } from './fonts';

const LONGEST_WAIT = 1000;

const shownFirst = {
  [families.NEUEHAASUNICAPRO_LIGHT]: require('#/static/fonts/Inter_300Light.ttf'),
  [families.NEUEHAASUNICAPRO_REGULAR]: require('#/static/fonts/Inter_400Regular.ttf'),
  [families.NEUEHAASUNICAPRO_MEDIUM]: require('#/static/fonts/Inter_500Medium.ttf'),
  [families.NORV_ICON]: require('#/static/fonts/NorvIcon.ttf'),
};

const shownLater = {
  [families.NEUEHAASUNICAPRO_BOLD]: require('#/static/fonts/Inter_600SemiBold.ttf'),
  [families.NEUEHAASUNICAPRO_THIN]: require('#/static/fonts/Inter_200ExtraLight.ttf'),
  [families.NEUEHAASUNICAPRO_LIGHTIT]: require('#/static/fonts/Inter_300Light_Italic.ttf'),
};

/**
 * Hands the type and the icons to the device, which does not draw text anew when they come later.
 * Settles when the first screen can be drawn with them.
 */
export const loadFonts = async (): Promise<void> => {
  const loading = loadAsync(shownFirst);
  loading.then(() => loadAsync(shownLater)).catch(() => undefined);
  await withTimeLimit(loading, LONGEST_WAIT).catch(() => undefined);
};
