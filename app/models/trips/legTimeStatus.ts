import type { BookedLegUIModel } from './BookedLegUIModel';
import { EXTERNAL_STATUSES, getWindowInHours, isLegOutsideCheckinWindow } from './checkinTiming';
import { getNow } from './dates';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import {
  getDepartureMoment,
  getExpectedDepartureMoment,
  getTimeToDepartureAsObject,
} from './legMoments';
import {
  getActiveSegment,
  getIsLegFlying,
  getShouldBeVisibleInHome,
  hasLanded,
} from './legProgress';
import type { Reservation } from './Reservation';
import { TIME_CHECK_IN_STATUS, type TimeCheckInStatus } from './timeCheckInStatus';

export { getActiveSegment, getIsLegFlying, getShouldBeVisibleInHome, getTimeToDepartureAsObject };

/** How a leg stands. It holds nothing that changes by the minute, so that a card is seldom rendered again. */
export interface LegTimeStatus {
  pnrCode: string;
  legCode: string;
  timeToDepartureInDays: number;
  timeToDepartureInHours: number;
  timeToCheckinInDays: number;
  timeToCheckinInHours: number;
  /** Whether the leg left so long ago that nothing can be done for it any more. */
  hasLeft: boolean;
  shouldBeVisibleInHome: boolean;
  shouldShowHomeSegmentStatus: boolean;
  checkInStatusHome: TimeCheckInStatus;
  /** Place of the flight that is under way or next. */
  activeSegment: number;
  promoHertzInWindow: boolean;
  promoDaZaviInWindow: boolean;
  promoUpgradeInWindow: boolean;
}

const HOURS_WITH_SEGMENT_STATUS = 4;
/** How long after its departure a leg can still be acted on. */
const MINUTES_WITH_ACTIONS = 20;

/** Whether the home screen sends the traveller elsewhere to check in. It takes a status, not a leg. */
export const isExternalLeg = (checkinStatus: BookedLegUIModel['checkinStatus']): boolean =>
  checkinStatus !== LEG_CHECKIN_STATUS.CLOSED_GROUND_HANDLING_BY_LH &&
  EXTERNAL_STATUSES.includes(checkinStatus);

/** The window where the status names none. */
const USUAL_WINDOW_IN_HOURS = 24;

/** Whole hours and days until check-in opens, or none once it is open. */
export function getTimeToCheckinAsObject(leg: BookedLegUIModel): { hours: number; days: number } {
  const departure = getDepartureMoment(leg);
  if (leg.checkinStatus === LEG_CHECKIN_STATUS.OPEN || !departure) return { hours: 0, days: 0 };
  const opening = departure.subtract(getWindowInHours(leg) || USUAL_WINDOW_IN_HOURS, 'hour');
  return { hours: opening.diff(getNow(), 'hour'), days: opening.diff(getNow(), 'day') };
}

/** Whether check-in opens or opened within the hour, although its status does not say so. */
export const getShouldLegCheckinBeAvailable = (leg: BookedLegUIModel): boolean => {
  const { hours, days } = getTimeToCheckinAsObject(leg);
  return leg.checkinStatus !== LEG_CHECKIN_STATUS.OPEN && hours === 0 && days === 0;
};

/** Whole minutes until the departure, with its delay; below 0 after it. */
export const getTimeToArriveDestination = (leg: BookedLegUIModel): number =>
  getExpectedDepartureMoment(leg)?.diff(getNow(), 'minute') ?? 0;

export function getCheckinStatusHome(leg: BookedLegUIModel): TimeCheckInStatus {
  if (isExternalLeg(leg.checkinStatus)) return TIME_CHECK_IN_STATUS.EXTERNAL;
  if (getShouldLegCheckinBeAvailable(leg)) return TIME_CHECK_IN_STATUS.SHOULD_BE_OPEN_BUT_IS_NOT;
  const isAhead = getShouldBeVisibleInHome(leg) && getTimeToDepartureAsObject(leg).hours > 0;
  if (isLegOutsideCheckinWindow(leg) && isAhead) return TIME_CHECK_IN_STATUS.NOT_OPEN_YET;
  if (getIsLegFlying(leg)) return TIME_CHECK_IN_STATUS.FLYING;
  if (leg.checkinStatus === LEG_CHECKIN_STATUS.OPEN) return TIME_CHECK_IN_STATUS.OPEN;
  return hasLanded(leg) ? TIME_CHECK_IN_STATUS.LANDED : TIME_CHECK_IN_STATUS.UNKNOWN;
}

export function getLegTimeStatusModel(pnr: Reservation, leg: BookedLegUIModel): LegTimeStatus {
  const checkin = getTimeToCheckinAsObject(leg);
  const departure = getTimeToDepartureAsObject(leg);
  const shouldBeVisibleInHome = getShouldBeVisibleInHome(leg);
  const checkInStatusHome = getCheckinStatusHome(leg);
  const isAnHourAhead = departure.hours >= 1;
  return {
    pnrCode: pnr.pnrCode,
    legCode: leg.legCode,
    timeToDepartureInDays: departure.days,
    timeToDepartureInHours: departure.hours,
    timeToCheckinInDays: checkin.days,
    timeToCheckinInHours: checkin.hours,
    hasLeft: getTimeToArriveDestination(leg) <= -MINUTES_WITH_ACTIONS,
    shouldBeVisibleInHome,
    shouldShowHomeSegmentStatus: departure.hours <= HOURS_WITH_SEGMENT_STATUS,
    checkInStatusHome,
    activeSegment: getActiveSegment(leg),
    promoHertzInWindow: shouldBeVisibleInHome && isAnHourAhead,
    promoDaZaviInWindow: shouldBeVisibleInHome && isAnHourAhead,
    promoUpgradeInWindow: checkInStatusHome === TIME_CHECK_IN_STATUS.OPEN && isAnHourAhead,
  };
}
