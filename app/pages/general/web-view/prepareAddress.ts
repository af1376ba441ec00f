import { Platform } from 'react-native';

import { toOwnSite } from '#/config/ownSite';
import { isWebPage } from '#/platform/open-address';

/** Tells the site what kind of app asks for the page. Everything that is no web page becomes empty. */
export const prepareAddress = (uri: string): string => {
  if (!isWebPage(uri)) return '';
  const address = new URL(toOwnSite(new URL(uri.trim()).href));
  address.searchParams.set('mtt', Platform.OS);
  return address.href;
};
