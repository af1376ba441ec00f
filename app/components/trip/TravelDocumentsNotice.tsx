import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { openUrl } from '#/platform/open-url';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

/** Tells international travelers what they need, while there is time to get a passport or a visa. */
export const TravelDocumentsNotice = () => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const url = UrlsManager.getInstance().resolveTravelDocumentsUrl(language, storefront) ?? '';
  return (
    <Notice
      action={{
        label: t('NATIVE_MIGRATION_DOCS_COUNTRY_TITLE_DEFAULT'),
        onPress: () => openUrl(url),
      }}
    >
      {t('NATIVE_TRAVEL_DOCUMENTS_NEEDED')}
    </Notice>
  );
};
