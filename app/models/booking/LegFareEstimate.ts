import { createRecordClass } from '../base/ComposableImmutable';
import type { BookingCurrencyValue } from './moneyTransformers';

export interface FareTotal {
  currency?: BookingCurrencyValue | null;
  points?: number | null;
  originalPrice?: number | null;
  upsellDifference?: number | null;
}

export interface LegFareEstimateFields {
  saleStatus: unknown;
  altivaPartiallyUnavailable: boolean | null;
  estimate: FareTotal | null;
  segmentCodes: unknown;
  fareId: string | null;
  fareType: string | null;
  couponCode: string | null;
  discounted: boolean | null;
  seatsRemaining: number | null;
}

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

export class LegFareEstimate extends createRecordClass(legFareEstimateDefaults) {
  static create(data: Partial<LegFareEstimateFields>): LegFareEstimate {
    return new LegFareEstimate(data);
  }

  isRecalculated(): boolean {
    return (this.estimate?.upsellDifference ?? 0) > 0;
  }
}

export interface FareUpsell {
  legFare: LegFareEstimate | null;
}
