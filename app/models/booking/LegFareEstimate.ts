import { createRecordClass } from '../base/ComposableImmutable';
import type { BookingCurrencyValue } from './moneyTransformers';

export interface FareTotal {
  currency?: BookingCurrencyValue | null;
  points?: number | null;
  originalPrice?: number | null;
  /** What the fare costs more than the one it would replace. */
  upsellDifference?: number | null;
}

export interface LegFareEstimateFields {
  saleStatus: unknown;
  /** Some flights of the leg have no premium cabin left. */
  altivaPartiallyUnavailable: boolean | null;
  estimate: FareTotal | null;
  segmentCodes: unknown;
  fareId: string | null;
  fareType: string | null;
  couponCode: string | null;
  discounted: boolean | null;
  seatsRemaining: number | null;
}

/** In this order the fields are written. */
export const legFareEstimateDefaults: LegFareEstimateFields = {
  saleStatus: null,
  altivaPartiallyUnavailable: null,
  estimate: null,
  segmentCodes: null,
  fareId: null,
  fareType: null,
  couponCode: null,
  discounted: null,
  seatsRemaining: null,
};

/** The price of a fare on a leg, for one adult, before the booking is priced. */
export class LegFareEstimate extends createRecordClass(legFareEstimateDefaults) {
  static create(data: Partial<LegFareEstimateFields>): LegFareEstimate {
    return new LegFareEstimate(data);
  }

  /** It takes the place of a cheaper one. */
  isRecalculated(): boolean {
    return (this.estimate?.upsellDifference ?? 0) > 0;
  }
}

/** The offer of another fare on one leg. */
export interface FareUpsell {
  legFare: LegFareEstimate | null;
}
