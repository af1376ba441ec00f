import type { Dayjs } from 'dayjs';

import { BaseModel } from '../base/BaseModel';
import type { BookingPurchase } from '../booking/PurchaseOrderTransformer';
import { readCashPayment, parseDeadline, readPaymentMethod } from '../booking/paymentSummary';

export type HoldReason = 'fare-lock' | 'cash' | 'declined-card';

export interface BookedHold {
  reason: HoldReason;
  /** An ISO date such as 2026-12-28T16:41:00.000Z. */
  until?: string;
}

/** How long the airline waits for another card. Its response has no deadline. */
const DECLINED_CARD_HOLD_HOURS = 12;

const toIsoString = (moment: Dayjs): string | undefined =>
  moment.isValid() ? moment.toISOString() : undefined;

export const readBookedHold = (purchase: BookingPurchase): BookedHold | undefined => {
  if (readPaymentMethod(purchase) === 'FAILED') {
    const until = parseDeadline(purchase.receivedAt).add(DECLINED_CARD_HOLD_HOURS, 'hour');
    return { reason: 'declined-card', until: toIsoString(until) };
  }
  const order = new BaseModel(purchase);
  const lockedUntil = order.get<string>('fareLockDateExpired');
  if (lockedUntil || order.get('cart.isFareLockOfferSelected'))
    return { reason: 'fare-lock', until: toIsoString(parseDeadline(lockedUntil)) };
  const cashPayment = readCashPayment(purchase);
  return cashPayment && { reason: 'cash', until: cashPayment.payUntil };
};
