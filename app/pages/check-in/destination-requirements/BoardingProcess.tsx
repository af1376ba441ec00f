import { useSelector } from 'react-redux';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';
import { useTranslations } from '#/components/text';
import { useAirportAdvice } from '#/components/trip/useAirportAdvice';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { MigrationDoc } from '#/services/CmsService';
import type { RootState } from '#/store/asyncActions';

import { RequirementCard } from './RequirementCard';

interface Props {
  leg: BookedLegUIModel;
  countryRecord?: MigrationDoc;
}

export const BoardingProcess = ({ leg, countryRecord }: Props) => {
  const t = useTranslations();
  const needsPrintedPass = useSelector(
    ({ airport }: RootState) =>
      !airport.airportsMapModel.acceptsMobilePasses(leg.firstFlight?.departureAirport),
  );
  const advice = useAirportAdvice(leg, needsPrintedPass ? 'getPass' : 'arrive');
  const stairs = <Icon name="STAIRS" size={34} lineHeight={34} color="QV_LIGHT_BLUE" />;
  if (countryRecord?.useBoardingprocess !== 'true') {
    return (
      <RequirementCard
        icon={stairs}
        title={t('NATIVE_MIGRATION_DOCS_BOARDING_TITLE_DEFAULT')}
        text={`${advice} ${t('NATIVE_MIGRATION_DOCS_BOARDING_CONTENT_DEFAULT')}`}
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
