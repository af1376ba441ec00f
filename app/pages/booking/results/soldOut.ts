import type { Leg } from '#/models/booking/Leg';
import { getDepartureDateTime } from '#/models/booking/sortLegs';
import { type Failure, isFailure } from '#/store/asyncActions';

import { type FareCriteria, getLegKey, getMinimumPriceFareForLeg, type FlightFare } from './fares';

const SOLD_OUT_CODES = ['11330201', '11330206'];

export const isSoldOut = (result: unknown): result is Failure =>
  isFailure(result) && SOLD_OUT_CODES.includes(String(result.incident.code));

const getTimeDifference = (a: Leg, b: Leg): number =>
  Math.abs(Date.parse(getDepartureDateTime(a)) - Date.parse(getDepartureDateTime(b)));

/**
 * Returns the closest alternative to a sold-out fare: another fare of the same flight, or else of
 * the flight nearest in time.
 */
export const findClosestFare = (
  legs: readonly Leg[],
  soldOutFare: FlightFare,
  fareCriteria: FareCriteria,
): FlightFare | undefined => {
  const soldKey = getLegKey(soldOutFare.leg);
  const getDistance = (leg: Leg) =>
    getLegKey(leg) === soldKey ? -1 : getTimeDifference(leg, soldOutFare.leg);
  return [...legs]
    .sort((a, b) => getDistance(a) - getDistance(b))
    .map((leg) => ({ leg, legFare: getMinimumPriceFareForLeg(leg, fareCriteria) }))
    .find((offer): offer is FlightFare => offer.legFare !== undefined);
};
