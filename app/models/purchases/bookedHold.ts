import type { Dayjs } from 'dayjs';

import { BaseModel } from '../base/BaseModel';
import type { BookingPurchase } from '../booking/PurchaseOrderTransformer';
import { readCashPayment, parseDeadline, readPaymentMethod } from '../booking/paymentSummary';

/** Why the airline keeps places that are not paid yet. */
export type HoldReason = 'fare-lock' | 'cash' | 'declined-card';

/** How the airline keeps a new booking that is not paid yet. */
export interface BookedHold {
  reason: HoldReason;
  /** Such as 2026-12-28T16:41:00.000Z. */
  until?: string;
}

/** So long the airline waits for another card. It tells no date. */
const DECLINED_CARD_HOLD_HOURS = 12;

const toIsoString = (moment: Dayjs): string | undefined =>
  moment.isValid() ? moment.toISOString() : undefined;

/** What the answer to the order of a new booking tells of that. Nothing for one that is paid. */
export const readBookedHold = (purchase: BookingPurchase): BookedHold | undefined => {
  if (readPaymentMethod(purchase) === 'FAILED') {
    const until = parseDeadline(purchase.receivedAt).add(DECLINED_CARD_HOLD_HOURS, 'hour');
    return { reason: 'declined-card', until: toIsoString(until) };
  }
  const lockedUntil = new BaseModel(purchase).get<string>('fareLockDateExpired');
  if (lockedUntil) return { reason: 'fare-lock', until: toIsoString(parseDeadline(lockedUntil)) };
  const inCash = readCashPayment(purchase);
  return inCash && { reason: 'cash', until: inCash.payUntil };
};
