import type { Dayjs } from 'dayjs';

import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow } from './dates';
import { fareFamilyTypes } from './fareFamilies';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { getDepartureMoment } from './legMoments';
import type { Reservation } from './Reservation';

const INTERNATIONAL_WINDOW_IN_HOURS = 24;
const DOMESTIC_WINDOW_IN_HOURS = 48;
const SHORT_WINDOW_IN_HOURS = 24;

/** At home whoever has a basic fare, or stands by for a seat, checks in later than the others. */
const getDomesticWindow = (leg: BookedLegUIModel): number =>
  leg.segments[0]?.fareFamily === fareFamilyTypes.BASIC || leg.isStandByReservation()
    ? SHORT_WINDOW_IN_HOURS
    : DOMESTIC_WINDOW_IN_HOURS;

/** How long before departure a closed window opens; 0 when the leg waits for none. */
export const getWindowInHours = (leg: BookedLegUIModel): number => {
  if (leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW)
    return INTERNATIONAL_WINDOW_IN_HOURS;
  return leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_DOMESTIC_WINDOW
    ? getDomesticWindow(leg)
    : 0;
};

export const EXTERNAL_STATUSES: readonly (string | false | undefined)[] = [
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_AF,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LH,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_DL,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_KL,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LF,
  LEG_CHECKIN_STATUS.CLOSED_NOT_OPERATED_BY_QV,
];

/** Whether a partner checks the travellers of the leg in. */
export const isExternalLeg = (leg: BookedLegUIModel): boolean =>
  EXTERNAL_STATUSES.includes(leg.checkinStatus);

/** Whether check-in has yet to open. */
export const isLegOutsideCheckinWindow = (leg: BookedLegUIModel): boolean =>
  getWindowInHours(leg) > 0;

/** The moment at which the airline opens check-in: the departure when the leg waits for no window. */
const getOpening = (leg: BookedLegUIModel): Dayjs | undefined =>
  getDepartureMoment(leg)?.subtract(getWindowInHours(leg), 'hour');

/** Milliseconds until check-in opens, below 0 once it has. */
export const getLegCheckinTimeInMilliseconds = (leg: BookedLegUIModel): number =>
  leg.checkinStatus === false ? 0 : (getOpening(leg)?.diff(getNow()) ?? 0);

/** Whether check-in has opened since a trip was read: a phone without network cannot have heard of it. */
export const hasCheckinOpenedSince = (leg: BookedLegUIModel, readAt?: Dayjs | null): boolean => {
  const opening = getOpening(leg);
  return Boolean(opening?.isBefore(getNow()) && !readAt?.isAfter(opening));
};

/** Milliseconds until the first closed window of the reservation opens; 0 when a leg waits for none. */
export const getEarliestPNRShouldUpdateTimeInMilliseconds = (pnr: Reservation): number => {
  const times = pnr
    .getAllLegs()
    .map((leg) => (isLegOutsideCheckinWindow(leg) ? getLegCheckinTimeInMilliseconds(leg) : 0));
  return times.length > 0 ? Math.max(Math.min(...times), 0) : 0;
};

/** Whole minutes until check-in opens; -1 when the leg waits for no window. */
export const getLegTimeToCheckinInMinutes = (leg: BookedLegUIModel): number =>
  isLegOutsideCheckinWindow(leg) ? (getOpening(leg)?.diff(getNow(), 'minute') ?? -1) : -1;

/** The moment at which the airline or a partner opens check-in, if the leg still waits for it. */
function getCountdownEnd(leg: BookedLegUIModel): Dayjs | undefined {
  if (isLegOutsideCheckinWindow(leg)) return getOpening(leg);
  if (!isExternalLeg(leg)) return undefined;
  const hours = leg.isInternationalFlight()
    ? INTERNATIONAL_WINDOW_IN_HOURS
    : getDomesticWindow(leg);
  return getDepartureMoment(leg)?.subtract(hours, 'hour');
}

/** "1 hour", "2 days": the time until check-in opens, rounded up; the empty text once it has. */
export const getLegCheckinCountDown = (leg: BookedLegUIModel): string => {
  const opening = getCountdownEnd(leg);
  if (!opening || opening.isBefore(getNow())) return '';
  const days = opening.diff(getNow(), 'day');
  if (days >= 1)
    return TranslateManager.get(TRANSLATION_KEYS.NATIVE_DAYS_CHECKIN, { days: days + 1 });
  const hours = Math.max(opening.diff(getNow(), 'hour'), 1);
  return TranslateManager.get(TRANSLATION_KEYS.NATIVE_HOURS_CHECKIN, { hours });
};

/** Whether a partner has yet to open its check-in. */
export const isExternalLegOutsideCheckinWindow = (leg: BookedLegUIModel): boolean =>
  isExternalLeg(leg) && (getCountdownEnd(leg)?.isAfter(getNow()) ?? false);

/** Whether manage booking still serves the leg: until check-in opens, that of a partner too. */
export const isManaged = (leg: BookedLegUIModel): boolean =>
  leg.shouldCallApiMYB || isExternalLegOutsideCheckinWindow(leg);

/** The hours or days until check-in opens, as analytics count them: for basic fares like for others. */
export const getLegTimeTrackingPlan = (leg: BookedLegUIModel): number | '' => {
  const isDomestic = leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_DOMESTIC_WINDOW;
  const window = isDomestic ? DOMESTIC_WINDOW_IN_HOURS : getWindowInHours(leg);
  const opening = getDepartureMoment(leg)?.subtract(window, 'hour');
  if (!leg.checkinStatus || !opening) return '';
  const days = opening.diff(getNow(), 'day');
  return days < 1 ? Math.max(opening.diff(getNow(), 'hour'), 1) : days + 1;
};
