import { BaseModel } from '../base/BaseModel';
import type { BookingPurchase } from '../booking/PurchaseOrderTransformer';
import { readPaymentMethod, readPaymentSummary } from '../booking/paymentSummary';

/** Why the airline keeps places that are not paid yet. */
export type HoldReason = 'fare-lock' | 'cash' | 'declined-card';

/** How the airline keeps a new booking that is not paid yet. */
export interface BookedHold {
  reason: HoldReason;
  /** Such as 2026-12-28T16:41:00.000Z. */
  until?: string;
}

/** What the answer to the order of a new booking tells of that. Nothing for one that is paid. */
export const readBookedHold = (purchase: BookingPurchase): BookedHold | undefined => {
  const method = readPaymentMethod(purchase);
  const order = new BaseModel(purchase);
  const payment = readPaymentSummary(purchase);
  if (method === 'FAILED') return { reason: 'declined-card', until: payment?.expirationDate };
  if (order.record('cart')?.get('isFareLockOfferSelected')) {
    return { reason: 'fare-lock', until: order.get<string>('fareLockDateExpired') };
  }
  return method === 'CASH' ? { reason: 'cash', until: payment?.expirationDate } : undefined;
};
