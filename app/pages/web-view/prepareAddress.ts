import { Platform } from 'react-native';

import { isWebPage } from '#/platform/open-address';

/**
 * The address to load, which tells the site what kind of app asks for it. Empty for everything that is
 * no web page: addresses come from content and links too.
 */
export const prepareAddress = (uri: string): string => {
  if (!isWebPage(uri)) return '';
  const address = new URL(uri.trim());
  address.searchParams.set('mtt', Platform.OS);
  return address.href;
};
