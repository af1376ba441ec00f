import { Platform } from 'react-native';

import { AppConfig, BaseUrlByEnvironment, URLNames } from '#/config/appConfig';
import { isWebPage } from '#/platform/open-address';

/** Texts name the airline's public site; the page is that of the site which this app belongs to. */
const toOwnSite = (address: URL): URL => {
  if (address.origin !== BaseUrlByEnvironment.WWW) return address;
  const { pathname, search, hash } = address;
  return Object.assign(new URL(AppConfig.getURL(URLNames.BASE_URL)), { pathname, search, hash });
};

/** Tells the site what kind of app asks for the page. Everything that is no web page becomes empty. */
export const prepareAddress = (uri: string): string => {
  if (!isWebPage(uri)) return '';
  const address = toOwnSite(new URL(uri.trim()));
  address.searchParams.set('mtt', Platform.OS);
  return address.href;
};
