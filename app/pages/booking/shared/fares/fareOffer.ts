import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareTypeBenefits } from '#/services/content/fareTypeBenefits';

/** The market's words for fares on sale, and the kind of their sign. */
export interface FareRibbon {
  label?: string;
  icon?: string;
}

/** What a card needs to know beside its own fare. */
export interface FareOffer {
  leg: Leg;
  /** What each fare has and lacks, once that is known. */
  fareTypeBenefits?: FareTypeBenefits;
  /** Of the leg before this one. */
  previouslySelectedFareType?: string | null;
  /** A way back is still to be chosen. */
  isReturnPending?: boolean;
  /** The prices hold the airport fee. */
  showTUAPrice: boolean;
  /** There is a fee, and they leave it out. */
  showTUATag?: boolean;
  /** How many seats the party takes. */
  seats?: number;
  ribbon?: FareRibbon;
  /** Takes this fare for the leg. */
  continueWithSelectedFare: (leg: Leg, fare: LegFareEstimate) => unknown;
}
