import { Platform } from 'react-native';

import { rewriteAirlineUrls } from '#/config/airlineUrls';
import { isWebUrl } from '#/platform/open-url';

/**
 * Adds the platform, so that the site knows that the app has opened it. Returns an empty string if
 * `uri` is no web page.
 */
export const toWebViewUrl = (uri: string): string => {
  if (!isWebUrl(uri)) return '';
  const url = new URL(rewriteAirlineUrls(new URL(uri.trim()).href));
  url.searchParams.set('mtt', Platform.OS);
  return url.href;
};
