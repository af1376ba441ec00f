import type { Dayjs } from 'dayjs';

import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import checkInHours from '#/static/seeds/checkInHours.json';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow } from './dates';
import { fareFamilyTypes } from './fareFamilies';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { getDepartureMoment } from './legMoments';
import type { Reservation } from './Reservation';

/**
 * How long before its departure check-in of a leg opens, for a partner's flight too. At home whoever has a basic fare,
 * or stands by for a seat, checks in later than the others.
 */
const getCheckinWindowHours = (leg: BookedLegUIModel): number => {
  const { home, abroad, basicFare, standBy } = checkInHours;
  if (leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW) return abroad;
  if (isExternalLeg(leg) && leg.isInternationalFlight()) return abroad;
  if (leg.segments[0]?.fareFamily === fareFamilyTypes.BASIC) return basicFare;
  return leg.isStandByReservation() ? standBy : home;
};

const EXTERNAL_STATUSES: readonly (string | false | undefined)[] = [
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
export const isLegOutsideCheckinWindow = ({ checkinStatus }: BookedLegUIModel): boolean =>
  checkinStatus === LEG_CHECKIN_STATUS.CLOSED_DOMESTIC_WINDOW ||
  checkinStatus === LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW;

/** The moment at which the airline or a partner opens check-in. */
const getCheckinOpening = (leg: BookedLegUIModel): Dayjs | undefined =>
  getDepartureMoment(leg)?.subtract(getCheckinWindowHours(leg), 'hour');

/** Whether check-in has opened since a trip was read: a phone without network cannot have heard of it. */
export const hasCheckinOpenedSince = (leg: BookedLegUIModel, readAt?: Dayjs | null): boolean => {
  const opening = getCheckinOpening(leg);
  return Boolean(opening?.isBefore(getNow()) && !readAt?.isAfter(opening));
};

/**
 * Whether the travellers wait for check-in to open: those on stand-by do so while it is open for the others. Whoever has
 * lost a flight waits for none.
 */
const isAwaitingCheckin = (leg: BookedLegUIModel): boolean =>
  !leg.needsRebooking && (isLegOutsideCheckinWindow(leg) || leg.isClosedForEarlyChk());

/** Milliseconds until check-in opens; none when the leg waits for no window. */
export const getTimeToCheckin = (leg: BookedLegUIModel): number =>
  (isAwaitingCheckin(leg) && getCheckinOpening(leg)?.diff(getNow())) || 0;

/** Milliseconds until the first closed window of the reservation opens; 0 when a leg waits for none. */
export const getEarliestPNRShouldUpdateTimeInMilliseconds = (pnr: Reservation): number => {
  const times = pnr.getAllLegs().map(getTimeToCheckin);
  return times.length > 0 ? Math.max(Math.min(...times), 0) : 0;
};

/** When check-in opens, if the leg waits for it here or by a partner. */
const getCountdownEnd = (leg: BookedLegUIModel): Dayjs | undefined =>
  isLegOutsideCheckinWindow(leg) || isExternalLeg(leg) ? getCheckinOpening(leg) : undefined;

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
export const isServedByManageBooking = (leg: BookedLegUIModel): boolean =>
  leg.shouldCallApiMYB || isExternalLegOutsideCheckinWindow(leg);

/** How long before the departure analytics take check-in to open: for basic fares like for others. */
const ANALYTICS_WINDOW_HOURS = {
  [LEG_CHECKIN_STATUS.CLOSED_DOMESTIC_WINDOW]: checkInHours.home,
  [LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW]: checkInHours.abroad,
};

/** The hours or days until check-in opens, as analytics count them; until the departure where nothing opens. */
export const getLegTimeTrackingPlan = (leg: BookedLegUIModel): number | '' => {
  const hours =
    ANALYTICS_WINDOW_HOURS[leg.checkinStatus as keyof typeof ANALYTICS_WINDOW_HOURS] ?? 0;
  const opening = getDepartureMoment(leg)?.subtract(hours, 'hour');
  if (!leg.checkinStatus || !opening) return '';
  const days = opening.diff(getNow(), 'day');
  return days < 1 ? Math.max(opening.diff(getNow(), 'hour'), 1) : days + 1;
};
