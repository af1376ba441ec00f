import { createRecordClass } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import type { FareUpsell } from './LegFareEstimate';
import type { BookingCurrencyValue } from './moneyTransformers';

/** The offer of other fares for the whole trip, one for each leg. */
export class FareUpsellCollection extends createRecordClass<{
  type: string | null;
  collection: readonly FareUpsell[];
}>({ type: null, collection: [] }) {
  static create(data: { type?: string | null; collection?: readonly FareUpsell[] }) {
    return new FareUpsellCollection(data);
  }

  private getPrice(legIndex: number): BookingCurrencyValue | null {
    return this.collection[legIndex]?.legFare?.estimate?.currency ?? null;
  }

  /** What one adult pays for all legs, without the airport fee. */
  getSubTotal(): number {
    return sumAmounts(this.collection.map((_, legIndex) => this.getPrice(legIndex)?.subTotal));
  }
}

/** What the traveller answered to an offer. */
export interface UpsellEvent {
  type?: string | null;
  event?: 'ACCEPT' | 'REJECT';
}
export interface UpsellEvents {
  collection: readonly UpsellEvent[];
}
