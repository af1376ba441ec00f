import {
  BrandedFareFlexibleTypesMap,
  BrandedFareFlexRemovalMap,
  BrandedFareTypes,
  isPremiumFare,
} from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

/** A fare family on a leg, with the leg's own fare; a family that is sold out has none. */
export interface FareToShow {
  /** Of the family. */
  family: FareType;
  fare?: LegFareEstimate;
}

interface FareCriteria {
  /** For so many people there must be a seat. */
  seats?: number;
  /** After a flexible fare on the way out, the way back is flexible too. */
  isFlexible?: boolean;
}

/** The families of a leg from the plainest to the best, with the one premium family that it sells. */
export function getFaresToShow(
  leg: Leg,
  { seats = 1, isFlexible = false }: FareCriteria = {},
): readonly FareToShow[] {
  const fares = leg.getAvailableFares(seats);
  const premium = leg.hasFareAltivaOne() ? BrandedFareTypes.ALTIVA_ONE : BrandedFareTypes.ALTIVA;
  const { BASIC, CLASSIC, QV_PLUS } = BrandedFareTypes;
  return [BASIC, CLASSIC, QV_PLUS, premium].map((family) => {
    // A plain fare in front is there only for who has it already, by a seat.
    const hasPlain = !isFlexible || isPremiumFare(family);
    const types = [hasPlain && family, BrandedFareFlexibleTypesMap[family]];
    return {
      family,
      fare: fares.find(({ fareType }) => types.includes(fareType as FareType)),
    };
  });
}

export const getFareFamily = (fareType: string): string =>
  BrandedFareFlexRemovalMap[fareType] ?? fareType;

export interface FlexibleOffer {
  fare: LegFareEstimate;
  /** What it costs more. */
  price: number;
}

/** The flexible form of a fare, where the leg sells it for more than the plain one. */
export function getFlexibleOffer(leg: Leg, fareType: string, seats = 1): FlexibleOffer | undefined {
  const flexible = BrandedFareFlexibleTypesMap[fareType];
  const fare = leg.getAvailableFares(seats).find((one) => one.fareType === flexible);
  const price = leg.getFlexUpgradePrice(fareType);
  return fare && price > 0 ? { fare, price } : undefined;
}
