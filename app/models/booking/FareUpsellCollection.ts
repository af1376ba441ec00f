import { createRecordClass } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import type { FareUpsell } from './LegFareEstimate';
import type { BookingCurrencyValue } from './moneyTransformers';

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

  /** Returns the price of all legs for one adult, without the airport fee (TUA). */
  getSubTotal(): number {
    return sumAmounts(this.collection.map((_, legIndex) => this.getPrice(legIndex)?.subTotal));
  }
}

export interface UpsellEvent {
  type?: string | null;
  event?: 'ACCEPT' | 'REJECT';
}
export interface UpsellEvents {
  collection: readonly UpsellEvent[];
}
