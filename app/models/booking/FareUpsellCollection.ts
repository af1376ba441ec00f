import { createRecordClass } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import type { FareUpsell } from './LegFareEstimate';

export class FareUpsellCollection extends createRecordClass<{
  type: string | null;
  collection: readonly FareUpsell[];
}>({ type: null, collection: [] }) {
  static create(data: { type?: string | null; collection?: readonly FareUpsell[] }) {
    return new FareUpsellCollection(data);
  }

  /**
   * Returns the price of all legs for one adult, without the airport fee (TUA), or null if the
   * price of a leg is unknown.
   */
  getSubTotal(): number | null {
    const prices = this.collection.map(({ legFare }) => legFare?.estimate?.currency?.subTotal);
    return prices.length > 0 && prices.every((price) => price != null) ? sumAmounts(prices) : null;
  }
}

export interface UpsellEvent {
  type?: string | null;
  event?: 'ACCEPT' | 'REJECT';
}
export interface UpsellEvents {
  collection: readonly UpsellEvent[];
}
