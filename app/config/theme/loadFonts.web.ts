import { families, STAND_IN } from './fonts';

const files: Readonly<Record<keyof typeof families, string>> = {
  NEUEHAASUNICAPRO_THIN: require('#/static/fonts/Inter_200ExtraLight.woff2'),
  NEUEHAASUNICAPRO_LIGHT: require('#/static/fonts/Inter_300Light.woff2'),
  NEUEHAASUNICAPRO_LIGHTIT: require('#/static/fonts/Inter_300Light_Italic.woff2'),
  NEUEHAASUNICAPRO_REGULAR: require('#/static/fonts/Inter_400Regular.woff2'),
  NEUEHAASUNICAPRO_MEDIUM: require('#/static/fonts/Inter_500Medium.woff2'),
  NEUEHAASUNICAPRO_BOLD: require('#/static/fonts/Inter_600SemiBold.woff2'),
  NORV_ICON: require('#/static/fonts/NorvIcon.woff2'),
};

/** Letters appear at once in the stand-in; icons, which it lacks, only with their own font. */
const describe = (key: keyof typeof families) =>
  `@font-face{font-family:${families[key]};src:url(${files[key]});font-display:${key === 'NORV_ICON' ? 'block' : 'swap'}}`;

const standIn = `@font-face{font-family:${STAND_IN};src:local(Arial),local(Roboto),local(Liberation Sans);
size-adjust:107%;ascent-override:90%;descent-override:22.5%;line-gap-override:0%}`;

/** What the first screens are written with. */
const shownFirst = [
  families.NEUEHAASUNICAPRO_REGULAR,
  families.NEUEHAASUNICAPRO_MEDIUM,
  families.NORV_ICON,
];

/** Tells the browser where the type and the icons lie. It fetches the other fonts when a text first needs them. */
export const loadFonts = async (): Promise<void> => {
  const faces = (Object.keys(files) as (keyof typeof families)[]).map(describe);
  document.head.appendChild(document.createElement('style')).textContent = standIn + faces.join('');
  // Now, not when the first screen stands: it is then drawn once, in its own type.
  for (const family of shownFirst) document.fonts.load(`1em ${family}`).catch(() => undefined);
};
