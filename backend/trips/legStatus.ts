import { HOUR, MINUTE } from '../network/clock';
import { liveFlight } from '../network/live';
import { isDomestic } from '../network/market';
import { FARES } from '../sales/fares';
import { destinationOf, type Leg, originOf, type Trip } from './types';

const BOARDING_STARTS = 60 * MINUTE;
const DOORS_CLOSE = 10 * MINUTE;

export type CheckinStatus =
  | 'OPEN'
  | 'BOARDING'
  | 'CLOSED'
  | 'CLOSED_DOMESTIC_WINDOW'
  | 'CLOSED_INTERNATIONAL_WINDOW'
  | `CLOSED_GROUND_HANDLING_BY_${'AF' | 'DL' | 'KL' | 'LH'}`;

/** Check-in opens 48 hours ahead at home, and 24 hours abroad and on the basic fare. */
function windowOf(leg: Leg): number {
  const isShort =
    !isDomestic(originOf(leg), destinationOf(leg)) || FARES[leg.fareType].family === 'BASIC';
  return isShort ? 24 * HOUR : 48 * HOUR;
}

const partnerOf = (leg: Leg) =>
  leg.handledBy ?? (leg.flights[0]!.operator === 'DL' ? 'DL' : undefined);

export function checkinStatusOf(leg: Leg, now: number): CheckinStatus {
  const live = liveFlight(leg.flights[0]!, now);
  if (live.status === 'CANCELLED' || live.departsAt - now < DOORS_CLOSE) return 'CLOSED';
  const partner = partnerOf(leg);
  if (partner) return `CLOSED_GROUND_HANDLING_BY_${partner}`;
  if (leg.flights[0]!.departsAt - now > windowOf(leg)) {
    return isDomestic(originOf(leg), destinationOf(leg))
      ? 'CLOSED_DOMESTIC_WINDOW'
      : 'CLOSED_INTERNATIONAL_WINDOW';
  }
  return live.departsAt - now < BOARDING_STARTS ? 'BOARDING' : 'OPEN';
}

export const isCheckinOpen = (leg: Leg, now: number): boolean =>
  ['OPEN', 'BOARDING'].includes(checkinStatusOf(leg, now));

/** A leg is managed until its check-in opens. */
export const manageStatusOf = (leg: Leg, now: number): 'OPEN' | 'CLOSED' =>
  checkinStatusOf(leg, now).endsWith('_WINDOW') ? 'OPEN' : 'CLOSED';

export const hoursToExpire = ({ expiresAt }: Trip, now: number): number | null =>
  expiresAt === undefined ? null : Math.max(0, Math.floor((expiresAt - now) / HOUR));
