import { getSite, isWebPage } from '#/platform/open-address';

import { AppConfig, BaseUrlByEnvironment, URLNames } from './appConfig';
import { NavigationService } from './NavigationService';
import { ScreenNames } from './ScreenNames';

const PUBLIC_SITE = `${BaseUrlByEnvironment.WWW}/`;

/** Texts name the airline's public site; the page is that of the site which this app belongs to. */
const toOwnSite = (address: string): string =>
  address.startsWith(PUBLIC_SITE)
    ? `${AppConfig.getURL(URLNames.BASE_URL)}/${address.slice(PUBLIC_SITE.length)}`
    : address;

/**
 * Shows a web page inside the app. Addresses come from content and links: only https ones open, and one
 * that nobody has given a title names its site.
 */
export const goToWebview = async (uri: string, title = ''): Promise<void> => {
  if (!isWebPage(uri)) return;
  await NavigationService.showModal({
    screen: ScreenNames.WEB_VIEW,
    title: title || getSite(uri),
    passProps: { uri: toOwnSite(uri) },
  });
};
