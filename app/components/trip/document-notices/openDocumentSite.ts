import { AppConfig, URLNames } from '#/config/appConfig';
import { openAddress } from '#/platform/open-address';

/** Where travel documents are checked outside the app. */
export const openDocumentSite = () =>
  openAddress(`${AppConfig.getURL(URLNames.BASE_URL)}/sabre/login`);
