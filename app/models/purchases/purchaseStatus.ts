import { now } from '#/platform/clock';

import {
  getHoldExpiry,
  hasReservationEnded,
  type Hold,
  isHoldExpired,
  isPaidPNR,
  isPaymentConfirmed,
} from '../trips/onHold';
import type { BookedHold, HoldReason } from './bookedHold';

export type PurchaseStatus =
  | {
      kind:
        | 'paid'
        /** The app is finding out whether a payment was charged. The user must not pay again. */
        | 'being-paid'
        /** The airline can't tell whether a payment was charged. The user has to call. */
        | 'unresolved'
        | 'refused'
        /** The flight was canceled before anyone paid. */
        | 'cancelled'
        /** The trip is not on this device and was not ordered here. */
        | 'unknown';
    }
  | {
      kind: 'held';
      /**
       * Unknown if only the reservation is known: it doesn't distinguish a declined card from cash.
       */
      reason?: HoldReason;
      /** Whole hours; 0 in the last hour. */
      hoursLeft?: number;
      /** In milliseconds. Missing if the airline returns only whole hours. */
      until?: number;
    }
  /** The deadline has passed, and the airline hasn't said yet whether the booking was paid for. */
  | { kind: 'overdue'; reason?: HoldReason }
  /** The deadline has passed without a payment. */
  | { kind: 'expired'; reason?: HoldReason };

/**
 * True if the booking was not paid for in time and can't be any more. A shop can report a payment
 * after the deadline, so a booking that was to be paid in cash may have been paid for.
 */
export const isPurchaseVoid = (status: PurchaseStatus): boolean =>
  status.kind === 'cancelled' || (status.kind === 'expired' && status.reason !== 'cash');

export interface PurchaseInfo {
  reservation?: Hold & { status: string; isCanceled: boolean };
  booked?: { hold?: BookedHold; isSettled?: boolean };
  payment?: 'being-paid' | 'unresolved' | 'paid' | 'refused';
  hasCashReferences?: boolean;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const deriveHoldStatus = ({
  reservation,
  booked,
  hasCashReferences,
}: PurchaseInfo): PurchaseStatus => {
  const isLocked = reservation?.status === 'ON_HOLD_FARELOCK';
  const reason =
    booked?.hold?.reason ?? (isLocked ? 'fare-lock' : hasCashReferences ? 'cash' : undefined);
  const bookedUntil = Date.parse(booked?.hold?.until ?? '') || undefined;
  const expiry =
    (reservation && getHoldExpiry(reservation)) ?? (bookedUntil && { until: bookedUntil });
  if (!expiry) return { kind: 'held', reason };
  const { until, isRounded = false } = expiry;
  // Bookings of flights that leave soon are held for less time.
  const endsAsBooked = bookedUntil !== undefined && bookedUntil - until < MINUTE;
  const timeLeft = until - now().getTime();
  if (timeLeft <= 0) {
    // A trip that was loaded before and now has no reservation has been removed by the airline.
    const isGone = reservation ? isHoldExpired(reservation) : booked?.isSettled;
    return { kind: isGone ? 'expired' : 'overdue', reason };
  }
  return {
    kind: 'held',
    reason,
    // The airline returns whole hours, so half an hour more is the best estimate.
    hoursLeft: Math.max(0, Math.floor(timeLeft / HOUR - (isRounded ? 0.5 : 0))),
    until: endsAsBooked ? bookedUntil : isRounded ? undefined : until,
  };
};

export const derivePurchaseStatus = (info: PurchaseInfo): PurchaseStatus => {
  const { reservation, booked, payment } = info;
  // Until its trip is loaded, a held booking is unpaid unless the airline says otherwise.
  const isPaid = booked?.hold && !booked.isSettled ? isPaymentConfirmed : isPaidPNR;
  if (reservation && isPaid(reservation.status)) return { kind: 'paid' };
  if (payment && payment !== 'refused') return { kind: payment };
  if (reservation?.isCanceled) return { kind: 'cancelled' };
  if (hasReservationEnded(reservation?.status))
    return { kind: 'expired', reason: booked?.hold?.reason };
  if (reservation || booked?.hold) return deriveHoldStatus(info);
  return { kind: booked ? 'paid' : 'unknown' };
};
