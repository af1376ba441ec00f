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
  /** The fare that was selected for the previous leg. */
  previouslySelectedFareType?: string | null;
  isReturnPending?: boolean;
  /** The prices include the airport fee. */
  showTUAPrice: boolean;
  /** There is an airport fee that the prices do not include. */
  showTUATag?: boolean;
  /** Number of seats that the travelers need. */
  seats?: number;
  ribbon?: FareRibbon;
  continueWithSelectedFare: (leg: Leg, fare: LegFareEstimate) => unknown;
}
