import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareTypeBenefits } from '#/services/content/fareTypeBenefits';

export interface FareRibbon {
  label?: string;
  icon?: string;
}

export interface FareOffer {
  leg: Leg;
  fareTypeBenefits?: FareTypeBenefits;
  previouslySelectedFareType?: string | null;
  isReturnPending?: boolean;
  /** The prices include the airport fee. */
  showTUAPrice: boolean;
  /** There is an airport fee that the prices do not include. */
  showTUATag?: boolean;
  seats?: number;
  ribbon?: FareRibbon;
  continueWithSelectedFare: (leg: Leg, fare: LegFareEstimate) => unknown;
}
