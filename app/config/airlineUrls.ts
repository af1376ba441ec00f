import { AppConfig, BaseUrlByEnvironment, URLNames } from './appConfig';

const PUBLIC_SITE_URL = new RegExp(
  `${BaseUrlByEnvironment.WWW.replaceAll('.', String.raw`\.`)}(?![\\w.:-])`,
  'g',
);

export const rewriteAirlineUrls = (text: string): string =>
  text.replace(PUBLIC_SITE_URL, () => AppConfig.getURL(URLNames.BASE_URL));

export const isAirlineUrl = (url: string): boolean =>
  new URL(url).origin === new URL(AppConfig.getURL(URLNames.BASE_URL)).origin;
