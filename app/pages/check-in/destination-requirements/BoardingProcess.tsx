import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';
import { useTranslations } from '#/components/text';
import type { MigrationDoc } from '#/services/CmsService';

import { RequirementCard } from './RequirementCard';

export const BoardingProcess = ({ countryRecord }: { countryRecord?: MigrationDoc }) => {
  const t = useTranslations();
  const stairs = <Icon name="STAIRS" size={34} lineHeight={34} color="QV_LIGHT_BLUE" />;
  if (countryRecord?.useBoardingprocess !== 'true') {
    return (
      <RequirementCard
        icon={stairs}
        title={t('NATIVE_MIGRATION_DOCS_BOARDING_TITLE_DEFAULT')}
        text={t('NATIVE_MIGRATION_DOCS_BOARDING_CONTENT_DEFAULT')}
      />
    );
  }
  const { countryprocessImg, countryprocessTitle = '', countryprocessInfo = '' } = countryRecord;
  return (
    <RequirementCard
      icon={countryprocessImg ? <CmsUrlIcon url={countryprocessImg} size={34} /> : stairs}
      title={countryprocessTitle}
      text={countryprocessInfo}
    />
  );
};
