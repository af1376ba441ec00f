import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { Text, useTranslations } from '#/components/text';
import { getServicePage, type RestrictedService } from '#/models/trips/restrictedServices';
import { openUrl } from '#/platform/open-url';
import { getLanguage } from '#/store/sessionSelectors';

export const RestrictedServiceText = ({ service }: { service: RestrictedService }) => {
  const t = useTranslations();
  const page = getServicePage(service, useSelector(getLanguage));
  return (
    <>
      <Text variant="strong">{t(service.title)}</Text>
      <Text>{t(service.description)}</Text>
      {page && (
        <Link underline onPress={() => openUrl(page)}>
          {t('NATIVE_CKI_APP_MSG_MORE_INFO_LINK')}
        </Link>
      )}
    </>
  );
};
