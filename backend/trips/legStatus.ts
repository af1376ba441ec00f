import checkInHours from '../../app/static/seeds/checkInHours.json';
import { HOUR, MINUTE } from '../network/clock';
import type { Flight } from '../network/flight';
import { DOORS_CLOSE, liveFlight } from '../network/live';
import { isDomestic } from '../network/market';
import { isPartner } from '../network/routes';
import { isBasic } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/included';
import { COMPANY_TO_GATE, isCheckedBag } from '../sales/products';
import { Refusal } from '../server/answers';
import type { LegCart } from './legCart';
import { destinationOf, firstFlightOf, type Leg, originOf, type Trip } from './types';

const BOARDING_STARTS = 60 * MINUTE;
const LAST_CALL = 25 * MINUTE;
/** Until then it takes bags, and somebody comes along to the gate. The site tells when that is. */
const COUNTER_CLOSES = HOUR;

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

/** How long before its departure check-in of a leg opens. */
function windowOf(leg: Leg): number {
  const { home, abroad, basicFare } = checkInHours;
  if (!isDomestic(originOf(leg), destinationOf(leg))) return abroad * HOUR;
  return (isBasic(leg.fareType) ? basicFare : home) * HOUR;
}

/** Travellers on stand-by check in later than the others of a flight at home. */
export const isTooEarlyForStandBy = ({ isStandBy, flights }: Leg, now: number): boolean =>
  Boolean(isStandBy) && firstFlightOf({ flights }).departsAt - now > checkInHours.standBy * HOUR;

/** Whether stand-by, if the leg is booked so, keeps nobody from checking in. */
export const canJoinStandBy = (leg: Leg, now: number): boolean =>
  !leg.isStandByFull && !isTooEarlyForStandBy(leg, now);

/** Whether nobody boards the leg any more. */
export function hasClosed(leg: Pick<Leg, 'flights'>, now: number): boolean {
  const { status, departsAt } = liveFlight(firstFlightOf(leg), now);
  return status === 'CANCELLED' || departsAt - now < DOORS_CLOSE;
}

/** Whether an extra is good for nothing any more, though people still board: the counter has closed, or the first are on board. */
export function isTooLateFor(type: string, flight: Flight, now: number): boolean {
  const { departsAt, boardsAt } = liveFlight(flight, now);
  if (isCheckedBag(type) || type === COMPANY_TO_GATE) return now > departsAt - COUNTER_CLOSES;
  return type === PRIORITY_BOARDING && now >= boardsAt;
}

export function checkinStatusOf(leg: Leg, now: number): CheckinStatus {
  const first = firstFlightOf(leg);
  // A partner's travellers are with the partner to the end.
  if (leg.handledBy) return `CLOSED_GROUND_HANDLING_BY_${leg.handledBy}`;
  if (isPartner(first)) return 'CLOSED_NOT_OPERATED_BY_QV';
  if (hasClosed(leg, now)) return 'CLOSED';
  const live = liveFlight(first, now);
  if (leg.isCheckinHeld) return 'HELD';
  if (first.departsAt - now > windowOf(leg)) {
    return isDomestic(originOf(leg), destinationOf(leg))
      ? 'CLOSED_DOMESTIC_WINDOW'
      : 'CLOSED_INTERNATIONAL_WINDOW';
  }
  if (live.departsAt - now < LAST_CALL) return 'FINAL';
  return live.departsAt - now < BOARDING_STARTS ? 'BOARDING' : 'OPEN';
}

export const isCheckinOpen = (leg: Leg, now: number): boolean =>
  ['OPEN', 'BOARDING', 'FINAL'].includes(checkinStatusOf(leg, now));

export function refuseWhenCancelled(leg: Leg, now: number) {
  if (liveFlight(firstFlightOf(leg), now).status !== 'CANCELLED') return;
  throw new Refusal(409, '22330302', 'The flight was canceled.', 'ABORT');
}

/** Whether nobody has to pay for a held trip any more: the airline does not fly all of it. */
export const isCancelledUnpaid = ({ status, legs }: Trip, now: number): boolean =>
  status !== 'PAID' &&
  legs
    .flatMap(({ flights }) => flights)
    .some((flight) => liveFlight(flight, now).status === 'CANCELLED');

/** Nobody checks in for a trip that has yet to be paid, and nobody is sold anything for flights that have closed. */
export function refuseWhenClosed({ kind, trip, legs }: LegCart, now: number) {
  if (kind === 'checkin' && trip.status !== 'PAID') {
    throw new Refusal(409, 'TRIP_UNPAID', 'The trip has yet to be paid.', 'FIX');
  }
  if (isCancelledUnpaid(trip, now)) {
    throw new Refusal(409, 'UNPAID_CANCELLED', 'A flight of the held trip was canceled.', 'ABORT');
  }
  if (!legs.every((leg) => hasClosed(leg, now))) return;
  legs.forEach((leg) => refuseWhenCancelled(leg, now));
  throw new Refusal(409, '22330304', 'Check-in for this flight has closed.', 'ABORT');
}

/** A leg is managed until its check-in opens. */
export const manageStatusOf = (leg: Leg, now: number): 'OPEN' | 'CLOSED' =>
  checkinStatusOf(leg, now).endsWith('_WINDOW') ? 'OPEN' : 'CLOSED';

export const hoursToExpire = ({ expiresAt }: Trip, now: number): number | null =>
  expiresAt === undefined ? null : (expiresAt - now) / HOUR;
