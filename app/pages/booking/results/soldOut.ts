import type { Leg } from '#/models/booking/Leg';
import { getDepartureDateTime } from '#/models/booking/legOrder';
import { type Failure, isFailure } from '#/store/asyncActions';

import { type Buyer, getLegKey, getMinimumPriceFareForLeg, type PickedFare } from './fares';

/** The airline sells the flight or its fare no more. */
const NOT_ON_SALE = ['11330201', '11330206'];

export const isSoldOut = (answer: unknown): answer is Failure =>
  isFailure(answer) && NOT_ON_SALE.includes(String(answer.incident.code));

const getDistance = (one: Leg, other: Leg): number =>
  Math.abs(Date.parse(getDepartureDateTime(one)) - Date.parse(getDepartureDateTime(other)));

/** What comes closest to a fare that is sold out: another one of the flight, or else the flight nearest in time. */
export const findNextBest = (
  legs: readonly Leg[],
  sold: PickedFare,
  buyer: Buyer,
): PickedFare | undefined => {
  const soldKey = getLegKey(sold.leg);
  const distanceOf = (leg: Leg) => (getLegKey(leg) === soldKey ? -1 : getDistance(leg, sold.leg));
  return [...legs]
    .sort((a, b) => distanceOf(a) - distanceOf(b))
    .map((leg) => ({ leg, legFare: getMinimumPriceFareForLeg(leg, buyer) }))
    .find((offer): offer is PickedFare => offer.legFare !== undefined);
};
