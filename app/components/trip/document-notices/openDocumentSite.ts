import { AppConfig, URLNames } from '#/config/appConfig';
import TranslateManager from '#/config/TranslateManager';
import { openAddress } from '#/platform/open-address';
import { withQuery } from '#/services/http';

/** Where travel documents are checked outside the app. */
export const openDocumentSite = () => {
  const language = TranslateManager.getInstance().getLanguage();
  return openAddress(withQuery(`${AppConfig.getURL(URLNames.BASE_URL)}/sabre/login`, { language }));
};
