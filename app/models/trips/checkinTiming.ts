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
 * Returns how many hours before the departure check-in opens, also for partner airlines. On
 * domestic flights, it opens later for Basic fares and for standby travelers.
 */
const getCheckinWindowHours = (leg: BookedLegUIModel): number => {
  const { home, abroad, basicFare, standBy } = checkInHours;
  const isAbroad =
    leg.isInternationalFlight() ||
    leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW;
  if (isAbroad) return abroad;
  if (leg.segments[0]?.fareFamily === fareFamilyTypes.BASIC) return basicFare;
  return leg.isStandByReservation() ? standBy : home;
};

const OPEN_STATUSES: readonly (string | false | undefined)[] = [
  LEG_CHECKIN_STATUS.OPEN,
  LEG_CHECKIN_STATUS.FINAL,
  LEG_CHECKIN_STATUS.BOARDING,
];

/** Also true for standby travelers who still have to wait. */
export const isCheckinOpen = ({ checkinStatus }: BookedLegUIModel): boolean =>
  OPEN_STATUSES.includes(checkinStatus);

const EXTERNAL_STATUSES: readonly (string | false | undefined)[] = [
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_AF,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LH,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_DL,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_KL,
  LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LF,
  LEG_CHECKIN_STATUS.CLOSED_NOT_OPERATED_BY_QV,
];

export const isExternalLeg = (leg: BookedLegUIModel): boolean =>
  EXTERNAL_STATUSES.includes(leg.checkinStatus);

export const isLegOutsideCheckinWindow = ({ checkinStatus }: BookedLegUIModel): boolean =>
  checkinStatus === LEG_CHECKIN_STATUS.CLOSED_DOMESTIC_WINDOW ||
  checkinStatus === LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW;

const getCheckinOpening = (leg: BookedLegUIModel): Dayjs | undefined =>
  getDepartureMoment(leg)?.subtract(getCheckinWindowHours(leg), 'hour');

/**
 * True if check-in has opened since `moment`. A device that has not loaded the trip since then still
 * has the old status.
 */
export const hasCheckinOpenedSince = (leg: BookedLegUIModel, moment?: Dayjs | null): boolean => {
  const opening = getCheckinOpening(leg);
  return Boolean(opening?.isBefore(getNow()) && !moment?.isAfter(opening));
};

/**
 * Standby travelers still wait when check-in is already open for the others. Travelers who need
 * another flight do not wait.
 */
const isAwaitingCheckin = (leg: BookedLegUIModel): boolean =>
  !leg.needsRebooking && (isLegOutsideCheckinWindow(leg) || leg.isClosedForEarlyChk());

export const getTimeToCheckin = (leg: BookedLegUIModel): number =>
  (isAwaitingCheckin(leg) && getCheckinOpening(leg)?.diff(getNow())) || 0;

/**
 * Returns the milliseconds until check-in of the first leg opens, or 0 if a leg is not waiting for
 * that.
 */
export const getEarliestPNRShouldUpdateTimeInMilliseconds = (pnr: Reservation): number => {
  const times = pnr.getAllLegs().map(getTimeToCheckin);
  return times.length > 0 ? Math.max(Math.min(...times), 0) : 0;
};

/**
 * Returns undefined if Norvane does the check-in and has already opened it. For a partner airline,
 * the time can be in the past.
 */
const getCountdownEnd = (leg: BookedLegUIModel): Dayjs | undefined =>
  isLegOutsideCheckinWindow(leg) || isExternalLeg(leg) ? getCheckinOpening(leg) : undefined;

/**
 * Returns the time until check-in opens, rounded up, such as "2 days". Returns an empty text once
 * it is open.
 */
export const getLegCheckinCountDown = (leg: BookedLegUIModel): string => {
  const opening = getCountdownEnd(leg);
  if (!opening || opening.isBefore(getNow())) return '';
  const days = opening.diff(getNow(), 'day');
  if (days >= 1)
    return TranslateManager.get(TRANSLATION_KEYS.NATIVE_DAYS_CHECKIN, { days: days + 1 });
  const hours = Math.max(opening.diff(getNow(), 'hour'), 1);
  return TranslateManager.get(TRANSLATION_KEYS.NATIVE_HOURS_CHECKIN, { hours });
};

export const isExternalLegOutsideCheckinWindow = (leg: BookedLegUIModel): boolean =>
  isExternalLeg(leg) && (getCountdownEnd(leg)?.isAfter(getNow()) ?? false);

/** False once the travelers can check in, even if their trip can still be managed. */
export const isServedByManageBooking = (leg: BookedLegUIModel): boolean =>
  leg.shouldCallApiMYB || isExternalLegOutsideCheckinWindow(leg);

/** Analytics expect check-in to open at the same time for all fares. */
const ANALYTICS_WINDOW_HOURS = {
  [LEG_CHECKIN_STATUS.CLOSED_DOMESTIC_WINDOW]: checkInHours.home,
  [LEG_CHECKIN_STATUS.CLOSED_INTERNATIONAL_WINDOW]: checkInHours.abroad,
};

/**
 * Returns the hours or days until check-in opens, as analytics count them. If check-in is not
 * waiting to open, counts until the departure.
 */
export const getLegTimeTrackingPlan = (leg: BookedLegUIModel): number | '' => {
  const hours =
    ANALYTICS_WINDOW_HOURS[leg.checkinStatus as keyof typeof ANALYTICS_WINDOW_HOURS] ?? 0;
  const opening = getDepartureMoment(leg)?.subtract(hours, 'hour');
  if (!leg.checkinStatus || !opening) return '';
  const days = opening.diff(getNow(), 'day');
  return days < 1 ? Math.max(opening.diff(getNow(), 'hour'), 1) : days + 1;
};
