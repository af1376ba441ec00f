import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareTypeBenefits } from '#/services/content/fareTypeBenefits';

/** Label and icon with which the market marks fares on sale. */
export interface FareRibbon {
  label?: string;
  icon?: string;
}

/** What all fare cards of a leg have in common. */
export interface FareOffer {
  leg: Leg;
  /** Undefined until the benefits have loaded. */
  fareTypeBenefits?: FareTypeBenefits;
  /** The fare that was selected for the previous leg. */
  previouslySelectedFareType?: string | null;
  /** The user still has to select a return flight. */
  isReturnPending?: boolean;
  /** The prices include the airport fee. */
  showTUAPrice: boolean;
  /** There is an airport fee that the prices do not include. */
  showTUATag?: boolean;
  /** Number of seats that the travelers need. */
  seats?: number;
  ribbon?: FareRibbon;
  /** Runs when the user selects the fare for the leg. */
  continueWithSelectedFare: (leg: Leg, fare: LegFareEstimate) => unknown;
}
