import {
  BrandedFareFlexibleTypesMap,
  BrandedFareFlexRemovalMap,
  BrandedFareTypes,
  isPremiumFare,
} from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

/** A fare family on a leg, with the fare that the leg sells. A sold-out family has none. */
export interface FareToShow {
  family: FareType;
  fare?: LegFareEstimate;
}

interface FareCriteria {
  seats?: number;
  /** After a flexible outbound fare, the return fare must be flexible, too. */
  isFlexible?: boolean;
}

/**
 * Returns the fare families of a leg, from the most basic one to the premium family that it sells.
 */
export function getFaresToShow(
  leg: Leg,
  { seats = 1, isFlexible = false }: FareCriteria = {},
): readonly FareToShow[] {
  const fares = leg.getAvailableFares(seats);
  const premium = leg.hasFareAltivaOne() ? BrandedFareTypes.ALTIVA_ONE : BrandedFareTypes.ALTIVA;
  const { BASIC, CLASSIC, QV_PLUS } = BrandedFareTypes;
  return [BASIC, CLASSIC, QV_PLUS, premium].map((family) => {
    // A plain premium fare is sold only to travelers who already have it because of a seat.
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
  price: number;
}

export function getFlexibleOffer(leg: Leg, fareType: string, seats = 1): FlexibleOffer | undefined {
  const flexible = BrandedFareFlexibleTypesMap[fareType];
  const fare = leg.getAvailableFares(seats).find((available) => available.fareType === flexible);
  const price = leg.getFlexUpgradePrice(fareType, seats);
  return fare && price > 0 ? { fare, price } : undefined;
}
