import { weakMapMemoize } from 'reselect';

import { BrandedFareUpsellMap, isFlexFare } from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareSelection } from '#/models/booking/selectFare';

import { getEstimatedPrice, getFaresToShow } from '../shared/fares';

export interface FlightFare {
  leg: Leg;
  legFare: LegFareEstimate;
}

export const toFareSelection = (
  { leg: { segments }, legFare }: FlightFare,
  { legIndex, travelers }: { legIndex: number; travelers: string },
): FareSelection => ({ legIndex, travelersCode: travelers, segments, legFare });

export interface FareCriteria {
  seats: number;
  /** After a flexible outbound fare, the return fare must be flexible, too. */
  isFlexible: boolean;
}

export const isPreferredFare = (
  { fareType }: LegFareEstimate,
  preferredTypes: readonly FareType[] | undefined,
): boolean => preferredTypes?.some((type) => type === fareType) ?? false;

/**
 * Returns the cheapest preferred fare, or the cheapest of all if none is preferred. The result is
 * cached for each leg.
 */
export const getMinimumPriceFareForLeg = weakMapMemoize(
  (
    leg: Leg,
    fareCriteria: FareCriteria,
    preferredTypes?: readonly FareType[],
  ): LegFareEstimate | undefined => {
    const preferredFares = leg
      .getAvailableFares(fareCriteria.seats)
      .filter(
        (fare) =>
          isPreferredFare(fare, preferredTypes) &&
          (!fareCriteria.isFlexible || isFlexFare(fare.fareType)),
      );
    const availableFares = getFaresToShow(leg, fareCriteria).flatMap(({ fare }) => fare ?? []);
    return (preferredFares.length > 0 ? preferredFares : availableFares).reduce<
      LegFareEstimate | undefined
    >(
      (lowest, fare) =>
        (getEstimatedPrice(fare, true) ?? Infinity) < (getEstimatedPrice(lowest, true) ?? Infinity)
          ? fare
          : lowest,
      undefined,
    );
  },
);

/** Identifies a flight across searches, which create new objects for it each time. */
export const getLegKey = ({ segments }: Leg): string =>
  segments?.collection.map(({ segmentCode }) => segmentCode).join('.') ?? '';

export const findFare = (
  leg: Leg | undefined,
  seats: number,
  fareType?: string | null,
): FlightFare | undefined => {
  const legFare = leg?.getAvailableFares(seats).find((fare) => fare.fareType === fareType);
  return leg && legFare && { leg, legFare };
};

export const findUpsellFare = ({ leg, legFare: { fareType } }: FlightFare, seats: number) => {
  const availableFares = leg.getAvailableFares(seats);
  const find = (type?: string | null) => availableFares.find((fare) => fare.fareType === type);
  const upsellType = BrandedFareUpsellMap[fareType ?? ''];
  if (!leg.hasFareAltivaOne()) return find(upsellType);
  // On a leg with the Altiva One cabin, nothing is offered without its flexible fare. That fare
  // also replaces the flexible one of the usual premium cabin.
  const altivaOneFlexFare = find(BrandedFareUpsellMap.FIRST_PO);
  return (
    altivaOneFlexFare &&
    (upsellType === altivaOneFlexFare.fareType || upsellType === 'FIRST_FF'
      ? altivaOneFlexFare
      : find(upsellType))
  );
};
