import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import type { RootState } from '#/store/asyncActions';
import { useActiveTrips } from '#/store/trips/tripHooks';

import { findOutdatedDocument } from './findOutdatedDocument';
import { useTraveler } from './TravelerContext';

/** A check-in is complete, so a document that is corrected in the profile no longer reaches it. */
export const OutdatedDocumentNotice = () => {
  const t = useTranslations();
  const trips = useActiveTrips();
  const { person } = useTraveler();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const document = findOutdatedDocument(trips, person);
  if (!document) return null;
  const { number, leg } = document;
  const city = airports.getAirportCityByCode(leg.arrivalAirportCode) || leg.arrivalAirportCode;
  return (
    <Notice kind="warning" title={t('NATIVE_OUTDATED_DOCUMENT_TITLE', { city })}>
      {t('NATIVE_OUTDATED_DOCUMENT_TEXT', { number })}
    </Notice>
  );
};
