import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import type { Route } from '#/models/trips/AirportsMapUIModel';
import type { RootState } from '#/store/asyncActions';

/** Shown if travelers enter the country between these flights. */
export const CustomsInstruction = ({ flights }: { flights: readonly Route[] }) => {
  const t = useTranslations();
  const hasCustoms = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.hasCustomsBetween(flights),
  );
  return hasCustoms && <Text variant="strong">{t('NATIVE_CONNECTION_CUSTOMS')}</Text>;
};
