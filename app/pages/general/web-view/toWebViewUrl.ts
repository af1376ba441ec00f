import { Platform } from 'react-native';

import { rewriteAirlineUrls } from '#/config/airlineUrls';
import { isWebUrl } from '#/platform/open-url';

/** Tells the site what kind of app asks for the page. Everything that is no web page becomes empty. */
export const toWebViewUrl = (uri: string): string => {
  if (!isWebUrl(uri)) return '';
  const address = new URL(rewriteAirlineUrls(new URL(uri.trim()).href));
  address.searchParams.set('mtt', Platform.OS);
  return address.href;
};
