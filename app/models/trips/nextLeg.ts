import relativeTime from 'dayjs/plugin/relativeTime';

import dayjs, { toDate, type DateInput } from '#/config/dates/dateLibrary';
import TranslateManager from '#/config/TranslateManager';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow } from './dates';
import { getDepartureMoment, getExpectedDepartureMoment } from './legMoments';
import { getHasLegTakenOfOrFlown, hasLanded } from './legProgress';
import type { Reservation } from './Reservation';

/** Always round down: 50 minutes are not "an hour", and an hour and a half is not "2 hours". */
dayjs.extend(relativeTime, {
  rounding: Math.floor,
  thresholds: [
    { l: 's', r: 59, d: 'second' },
    { l: 'm', r: 1 },
    { l: 'mm', r: 59, d: 'minute' },
    { l: 'h', r: 1 },
    { l: 'hh', r: 23, d: 'hour' },
    { l: 'd', r: 1 },
    { l: 'dd', r: 59, d: 'day' },
    { l: 'M', r: 1 },
    { l: 'MM', r: 11, d: 'month' },
    { l: 'y', r: 1 },
    { l: 'yy', d: 'year' },
  ],
});

/** Below this limit, the time is given in hours, even if the flight leaves tomorrow. */
const HOURS_OF_TODAY = 6;

/**
 * Returns the time until the leg leaves, such as "in 5 hours", "tomorrow" or "in 3 days". Includes
 * delays, and counts days in the local time of the airport. Returns an empty text for a canceled
 * leg.
 */
export const getTimeToLeg = (leg: BookedLegUIModel, language: string): string => {
  const departure = getExpectedDepartureMoment(leg);
  const planned = leg.firstFlight?.departureDateTime;
  if (!departure || !planned || leg.isCanceled) return '';
  const now = getNow();
  const wallClock = planned.add(departure.diff(getDepartureMoment(leg)));
  const today = wallClock.subtract(departure.diff(now)).startOf('day');
  const day = wallClock.startOf('day');
  const days = day.diff(today, 'day');
  if (days < 1 || departure.diff(now, 'hour') < HOURS_OF_TODAY) {
    return departure.locale(language).from(now);
  }
  return days === 1
    ? TranslateManager.get('NATIVE_FLIGHT_STATUS_TOMORROW')
    : day.locale(language).from(today);
};

export const getNextDeparture = (pnr: Reservation): number => {
  const leg = pnr.getAllLegs().find((candidate) => !hasLanded(candidate));
  return leg ? getDepartureValue(leg) : -Infinity;
};

export const getTimeToNextAvailableLeg = (
  pnr: Reservation,
  locale: string,
  fallback = '',
): string => {
  const leg = pnr
    .getAllLegs()
    .find((candidate) => !getHasLegTakenOfOrFlown(candidate) && !candidate.isCanceled);
  return leg ? getTimeToLeg(leg, locale) : fallback;
};

export const getLastUpdatedString = (updatedTime: DateInput, language: string): string =>
  updatedTime ? toDate(updatedTime).locale(language).from(toDate()) : '';

export const getPNRAndLegObjectSortedByAsencindgDate = <Pnr extends Reservation>(
  pnrs: readonly Pnr[],
): { pnr: Pnr; leg: BookedLegUIModel }[] =>
  pnrs
    .flatMap((pnr) => pnr.getAllLegs().map((leg) => ({ pnr, leg })))
    .sort((a, b) => getDepartureValue(a.leg) - getDepartureValue(b.leg));

const getDepartureValue = (leg: BookedLegUIModel) => getDepartureMoment(leg)?.valueOf() ?? Infinity;
