import bagDrop from '../../app/static/seeds/bagDrop.json';
import checkInHours from '../../app/static/seeds/checkInHours.json';
import { HOUR, MINUTE } from '../network/clock';
import type { Flight } from '../network/flight';
import { DOOR_CLOSING_LEAD_TIME_MS, liveFlight } from '../network/liveFlight';
import { isDomestic } from '../network/market';
import { isPartner } from '../network/routes';
import { isBasic } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { AIRPORT_ASSISTANCE, isCheckedBag } from '../sales/products';
import { ApiError } from '../server/responses';
import type { TripCart } from './tripCart';
import { getDestination, getFirstFlight, type Leg, getOrigin, type Trip } from './types';

const BOARDING_STATUS_LEAD_TIME_MS = 60 * MINUTE;
const FINAL_CALL_LEAD_TIME_MS = 25 * MINUTE;
/** The counter accepts bags and provides airport assistance until then. */
const COUNTER_CLOSING_LEAD_TIME_MS = bagDrop.minutesBeforeDeparture * MINUTE;

type CheckinStatus =
  | 'OPEN'
  | 'BOARDING'
  | 'FINAL'
  | 'HELD'
  | 'CLOSED'
  | 'CLOSED_DOMESTIC_WINDOW'
  | 'CLOSED_INTERNATIONAL_WINDOW'
  | 'CLOSED_NOT_OPERATED_BY_QV'
  | `CLOSED_GROUND_HANDLING_BY_${NonNullable<Leg['handledBy']>}`;

function getCheckinWindow(leg: Leg): number {
  const { home, abroad, basicFare } = checkInHours;
  if (!isDomestic(getOrigin(leg), getDestination(leg))) return abroad * HOUR;
  return (isBasic(leg.fareType) ? basicFare : home) * HOUR;
}

/** Standby travelers check in later than others. */
export const isTooEarlyForStandBy = ({ isStandBy, flights }: Leg, now: number): boolean =>
  Boolean(isStandBy) && getFirstFlight({ flights }).departsAt - now > checkInHours.standBy * HOUR;

/** Also true for legs without standby. */
export const canJoinStandBy = (leg: Leg, now: number): boolean =>
  !leg.isStandByFull && !isTooEarlyForStandBy(leg, now);

/** Also true if the first flight is canceled. */
export function isBoardingClosed(leg: Pick<Leg, 'flights'>, now: number): boolean {
  const { status, departsAt } = liveFlight(getFirstFlight(leg), now);
  return status === 'CANCELLED' || departsAt - now < DOOR_CLOSING_LEAD_TIME_MS;
}

/**
 * True if an ancillary is no longer useful although passengers can still board: the counter has
 * closed, or boarding has begun.
 */
export function isTooLateToBuy(type: string, flight: Flight, now: number): boolean {
  const { departsAt, boardsAt } = liveFlight(flight, now);
  if (isCheckedBag(type) || type === AIRPORT_ASSISTANCE)
    return now > departsAt - COUNTER_CLOSING_LEAD_TIME_MS;
  return type === PRIORITY_BOARDING && now >= boardsAt;
}

export function getCheckinStatus(leg: Leg, now: number): CheckinStatus {
  const first = getFirstFlight(leg);
  // This comes first, because a partner airline handles its passengers until the departure.
  if (leg.handledBy) return `CLOSED_GROUND_HANDLING_BY_${leg.handledBy}`;
  if (isPartner(first)) return 'CLOSED_NOT_OPERATED_BY_QV';
  if (isBoardingClosed(leg, now)) return 'CLOSED';
  const live = liveFlight(first, now);
  if (leg.isCheckinHeld) return 'HELD';
  if (first.departsAt - now > getCheckinWindow(leg)) {
    return isDomestic(getOrigin(leg), getDestination(leg))
      ? 'CLOSED_DOMESTIC_WINDOW'
      : 'CLOSED_INTERNATIONAL_WINDOW';
  }
  if (live.departsAt - now < FINAL_CALL_LEAD_TIME_MS) return 'FINAL';
  return live.departsAt - now < BOARDING_STATUS_LEAD_TIME_MS ? 'BOARDING' : 'OPEN';
}

export const isCheckinOpen = (leg: Leg, now: number): boolean =>
  ['OPEN', 'BOARDING', 'FINAL'].includes(getCheckinStatus(leg, now));

export function assertNotCanceled(leg: Leg, now: number) {
  if (liveFlight(getFirstFlight(leg), now).status !== 'CANCELLED') return;
  throw new ApiError(409, '22330302', 'The flight was canceled.', 'ABORT');
}

/** An unpaid hold ends when the airline cancels one of its flights. */
export const isHoldCanceled = ({ status, legs }: Trip, now: number): boolean =>
  status !== 'PAID' &&
  legs
    .flatMap(({ flights }) => flights)
    .some((flight) => liveFlight(flight, now).status === 'CANCELLED');

/** Check-in needs a paid trip. Nothing is sold once all flights have closed. */
export function assertCartOpen({ kind, trip, legs }: TripCart, now: number) {
  if (kind === 'checkin' && trip.status !== 'PAID') {
    throw new ApiError(409, 'TRIP_UNPAID', 'The trip has yet to be paid.', 'FIX');
  }
  if (isHoldCanceled(trip, now)) {
    throw new ApiError(409, 'UNPAID_CANCELLED', 'A flight of the held trip was canceled.', 'ABORT');
  }
  if (!legs.every((leg) => isBoardingClosed(leg, now))) return;
  legs.forEach((leg) => assertNotCanceled(leg, now));
  throw new ApiError(409, '22330304', 'Check-in for this flight has closed.', 'ABORT');
}

/** A leg can be managed until its check-in opens. */
export const getManageStatus = (leg: Leg, now: number): 'OPEN' | 'CLOSED' =>
  getCheckinStatus(leg, now).endsWith('_WINDOW') ? 'OPEN' : 'CLOSED';

export const hoursToExpire = ({ expiresAt }: Trip, now: number): number | null =>
  expiresAt === undefined ? null : (expiresAt - now) / HOUR;
