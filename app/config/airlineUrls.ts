import { AppConfig, BaseUrlByEnvironment, URLNames } from './appConfig';

const PUBLIC_SITE_URL = new RegExp(
  `${BaseUrlByEnvironment.WWW.replaceAll('.', String.raw`\.`)}(?![\\w.:-])`,
  'g',
);

/**
 * Texts contain links to the airline's public site. Replaces it with the site of the current
 * environment.
 */
export const rewriteAirlineUrls = (text: string): string =>
  text.replace(PUBLIC_SITE_URL, () => AppConfig.getURL(URLNames.BASE_URL));

export const isAirlineUrl = (url: string): boolean =>
  new URL(url).origin === new URL(AppConfig.getURL(URLNames.BASE_URL)).origin;
