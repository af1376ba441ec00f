import { AppConfig, BaseUrlByEnvironment, URLNames } from './appConfig';

const PUBLIC_SITE = new RegExp(
  `${BaseUrlByEnvironment.WWW.replaceAll('.', String.raw`\.`)}(?![\\w.:-])`,
  'g',
);

/** Texts name the airline's public site. Their links lead to the site that this app belongs to. */
export const rewriteAirlineUrls = (text: string): string =>
  text.replace(PUBLIC_SITE, () => AppConfig.getURL(URLNames.BASE_URL));

export const isAirlineUrl = (address: string): boolean =>
  new URL(address).origin === new URL(AppConfig.getURL(URLNames.BASE_URL)).origin;
