import { AppConfig, URLNames } from '#/config/appConfig';
import TranslateManager from '#/config/TranslateManager';
import { openUrl } from '#/platform/open-url';
import { withQuery } from '#/services/http';

export const openDocumentSite = () => {
  const language = TranslateManager.getInstance().getLanguage();
  return openUrl(withQuery(`${AppConfig.getURL(URLNames.BASE_URL)}/sabre/login`, { language }));
};
