import type { Leg } from '#/models/booking/Leg';
import { getDepartureDateTime } from '#/models/booking/sortLegs';
import { type Failure, isFailure } from '#/store/asyncActions';

import { type FareCriteria, getLegKey, getMinimumPriceFareForLeg, type FlightFare } from './fares';

/** The airline sells the flight or its fare no more. */
const SOLD_OUT_CODES = ['11330201', '11330206'];

export const isSoldOut = (answer: unknown): answer is Failure =>
  isFailure(answer) && SOLD_OUT_CODES.includes(String(answer.incident.code));

const getTimeDifference = (one: Leg, other: Leg): number =>
  Math.abs(Date.parse(getDepartureDateTime(one)) - Date.parse(getDepartureDateTime(other)));

/** What comes closest to a fare that is sold out: another one of the flight, or else the flight nearest in time. */
export const findClosestFare = (
  legs: readonly Leg[],
  sold: FlightFare,
  buyer: FareCriteria,
): FlightFare | undefined => {
  const soldKey = getLegKey(sold.leg);
  const distanceOf = (leg: Leg) =>
    getLegKey(leg) === soldKey ? -1 : getTimeDifference(leg, sold.leg);
  return [...legs]
    .sort((a, b) => distanceOf(a) - distanceOf(b))
    .map((leg) => ({ leg, legFare: getMinimumPriceFareForLeg(leg, buyer) }))
    .find((offer): offer is FlightFare => offer.legFare !== undefined);
};
