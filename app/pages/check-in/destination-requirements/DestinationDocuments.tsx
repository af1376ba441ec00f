import { StyleSheet, View } from 'react-native';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import type { MigrationDoc } from '#/services/CmsService';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

import { RequirementCard } from './RequirementCard';

export const DestinationDocuments = ({ countryRecord }: { countryRecord?: MigrationDoc }) => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  if (countryRecord?.countryOff === 'true') return null;
  if (!countryRecord) {
    const link =
      UrlsManager.getInstance().resolveCountriesMigrationDocsUrl(language, storefront) ?? '';
    return (
      <RequirementCard
        icon={<Icon name="TRAVEL_REQUIREMENTS" size={34} lineHeight={34} color="QV_LIGHT_BLUE" />}
        title={t('NATIVE_MIGRATION_DOCS_COUNTRY_TITLE_DEFAULT')}
        text={t('NATIVE_MIGRATION_DOCS_COUNTRY_CONTENT_DEFAULT', { link })}
      />
    );
  }
  const {
    countryFlag,
    countryName = '',
    countryContent = '',
    countrylistRequirements,
  } = countryRecord;
  const requiredDocuments = countrylistRequirements?.split(',').map((name) => name.trim()) ?? [];
  return (
    <RequirementCard
      icon={
        countryFlag?.src && <CmsUrlIcon url={countryFlag.src} alt={countryFlag.alt} size={34} />
      }
      title={t('NATIVE_MIGRATION_DOCS_COUNTRY_TITLE', { countryName })}
      text={countryContent}
    >
      {requiredDocuments.filter(Boolean).map((name) => (
        <View key={name} style={styles.paper}>
          <Icon name="CHECK_FAT" size={13} lineHeight={20} color="QV_LIGHT_BLUE" />
          <Text variant="strong">{name}</Text>
        </View>
      ))}
    </RequirementCard>
  );
};

const styles = StyleSheet.create({ paper: { flexDirection: 'row', gap: 8 } });
