import { FontDisplay, loadAsync } from 'expo-font';

import { withTimeLimit } from '#/platform/time-limit';

import { fonts } from './fonts';

const LONGEST_WAIT = 1000;

/** Text shows at once in the device's own type, and changes to ours when that has come. */
const file = (uri: number | string) => ({ uri, display: FontDisplay.SWAP });

const shownFirst = {
  [fonts.NEUEHAASUNICAPRO_LIGHT]: file(require('#/static/fonts/Inter_300Light.ttf')),
  [fonts.NEUEHAASUNICAPRO_REGULAR]: file(require('#/static/fonts/Inter_400Regular.ttf')),
  [fonts.NEUEHAASUNICAPRO_MEDIUM]: file(require('#/static/fonts/Inter_500Medium.ttf')),
  [fonts.NORV_ICON]: file(require('#/static/fonts/NorvIcon.ttf')),
};

const shownLater = {
  [fonts.NEUEHAASUNICAPRO_BOLD]: file(require('#/static/fonts/Inter_600SemiBold.ttf')),
  [fonts.NEUEHAASUNICAPRO_THIN]: file(require('#/static/fonts/Inter_200ExtraLight.ttf')),
  [fonts.NEUEHAASUNICAPRO_LIGHTIT]: file(require('#/static/fonts/Inter_300Light_Italic.ttf')),
};

/**
 * Hands the type and the icons to the device. Settles when the first screen can be drawn with
 * them, and never holds it back for long: a slow network delays the type, not the app.
 */
export async function loadFonts(): Promise<void> {
  const loading = loadAsync(shownFirst);
  loading.then(() => loadAsync(shownLater)).catch(() => undefined);
  await withTimeLimit(loading, LONGEST_WAIT).catch(() => undefined);
}
