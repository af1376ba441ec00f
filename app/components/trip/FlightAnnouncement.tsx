import { ChangeAnnouncement, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import {
  formatBoardingFlightGate,
  getBoardingTime,
  getExpectedDeparture,
} from '#/models/trips/boardingTexts';
import { getActiveFlight } from '#/models/trips/flightTimes';
import { getLegFlightStatus } from '#/models/trips/legProgress';
import type { LegTimeStatus } from '#/models/trips/legTimeStatus';
import { useConfig } from '#/store/storeHooks';

import { getStatusText } from './FlightStatusBadge';

interface Props {
  leg: BookedLegUIModel;
  times: LegTimeStatus;
}

/** Lets screen readers announce when boarding begins, and a new time or gate. */
export const FlightAnnouncement = ({ leg, times }: Props) => {
  const t = useTranslations();
  const { storefront, language } = useConfig();
  const flight = getActiveFlight(leg, times);
  const flightStatus = getLegFlightStatus(leg, times.activeSegment);
  // A notice announces that a flight was canceled.
  if (!flight || (flightStatus !== 'ON_TIME' && flightStatus !== 'DELAYED')) return null;
  const departure = getExpectedDeparture(flight);
  const news = [
    `${flight.departureAirport} → ${flight.arrivalAirport}`,
    ...(times.status ? [t(getStatusText(times.status))] : []),
    `${t('NATIVE_HOME_CARD_BOARDING')} ${getBoardingTime(flight, storefront)}`,
    ...(departure
      ? [
          `${t('TRANSACT_APP_DEPARTING')} ${handleFormat({ date: departure, storefront, language })}`,
        ]
      : []),
    `${t('NATIVE_HOME_CARD_GATE')} ${formatBoardingFlightGate(flight.boardingGate)}`,
  ];
  return <ChangeAnnouncement message={news.join('. ')} />;
};
