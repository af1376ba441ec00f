import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

/** Tells international travelers what they need, while there is time to get a passport or a visa. */
export const TravelDocumentsNotice = () => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const url = UrlsManager.getInstance().resolveTravelDocumentsUrl(language, storefront) ?? '';
  const title = t('NATIVE_MIGRATION_DOCS_COUNTRY_TITLE_DEFAULT');
  return (
    <Notice action={{ label: title, onPress: () => goToWebview(url, title) }}>
      {t('NATIVE_TRAVEL_DOCUMENTS_NEEDED')}
    </Notice>
  );
};
