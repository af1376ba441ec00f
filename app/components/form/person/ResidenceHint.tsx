import { Text, useTranslations } from '#/components/text';

/** Explains the country of residence below the fields of a passport. */
export const ResidenceHint = () => {
  const t = useTranslations();
  return (
    <Text variant="caption" tone="secondary">
      {t('NATIVE_CKI_APP_TRAVELDOCS_PASSPORT_INFO_COUNTRY_RESIDENCE')}
    </Text>
  );
};
