import relativeTime from 'dayjs/plugin/relativeTime';

import dayjs, { toDate, type DateInput } from '#/config/dates/dateLibrary';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow, type WallClock } from './dates';
import { getDepartureMoment, getTimeToDepartureAsObject } from './legMoments';
import type { Reservation } from './Reservation';

dayjs.extend(relativeTime);

/** "in 3 days", "en 3 días": the time until the leg departs. */
export const getTimeToLeg = (leg: BookedLegUIModel, language: string): string =>
  getDepartureMoment(leg)?.locale(language).from(getNow()) ?? '';

/** When the next leg departs by the clock of its airport; one that left within the hour counts. */
export const getTimeToNextAvailableLegAsMoment = (pnr: Reservation): WallClock | undefined =>
  pnr.getAllLegs().find((leg) => getTimeToDepartureAsObject(leg).hours > -1)?.departureDateTime;

/** The moment at which the next leg departs, in milliseconds; -Infinity for who is on the last one. */
export const getNextDeparture = (pnr: Reservation): number => {
  const leg = pnr.getAllLegs().find((each) => getTimeToDepartureAsObject(each).hours > -1);
  return leg ? getDepartureValue(leg) : -Infinity;
};

/** The time until the next leg departs, if that is an hour or more. */
export const getTimeToNextAvailableLeg = (
  pnr: Reservation,
  locale: string,
  fallback = '',
): string => {
  const leg = pnr.getAllLegs().find((each) => getTimeToDepartureAsObject(each).hours > 0);
  return leg ? getTimeToLeg(leg, locale) : fallback;
};

/** "5 minutes ago": when the data of a reservation was refreshed. */
export const getLastUpdatedString = (updatedTime: DateInput, language: string): string =>
  updatedTime ? toDate(updatedTime).locale(language).from(toDate()) : '';

/** Every leg with its reservation, the earliest departure first. */
export const getPNRAndLegObjectSortedByAsencindgDate = <Pnr extends Reservation>(
  pnrs: readonly Pnr[],
): { pnr: Pnr; leg: BookedLegUIModel }[] =>
  pnrs
    .flatMap((pnr) => pnr.getAllLegs().map((leg) => ({ pnr, leg })))
    .sort((one, other) => getDepartureValue(one.leg) - getDepartureValue(other.leg));

const getDepartureValue = (leg: BookedLegUIModel) => getDepartureMoment(leg)?.valueOf() ?? Infinity;
