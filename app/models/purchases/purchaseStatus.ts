import { now } from '#/platform/clock';

import { getHoldExpiry, isHoldExpired, type Hold, isPaidPNR } from '../trips/onHold';
import type { BookedHold, HoldReason } from './bookedHold';

/** What became of a purchase. */
export type PurchaseStatus =
  | {
      kind:
        | 'paid'
        /** The app is finding out whether a payment was charged. The user must not pay again. */
        | 'being-paid'
        /** The airline can't tell whether a payment was charged. The user has to call. */
        | 'unresolved'
        | 'refused'
        /** The airline doesn't fly it, and nobody has paid. */
        | 'cancelled'
        /** It is neither on this device nor was it ordered here. */
        | 'unknown';
    }
  /** Its places are kept, and it can be paid. */
  | {
      kind: 'held';
      /** Nothing where only the reservation tells of it: it doesn't know a declined card from cash. */
      reason?: HoldReason;
      /** In whole ones; 0 in the last hour. */
      hoursLeft?: number;
      /** In milliseconds; nothing where the airline has told hours alone. */
      until?: number;
    }
  /** The time to pay is over, and the airline has yet to say whether somebody has paid. */
  | { kind: 'overdue'; reason?: HoldReason }
  /** Nobody has paid in time. */
  | { kind: 'lapsed'; reason?: HoldReason };

/** Whether nothing comes of it any more: nobody has paid, and nobody can. */
export const isPurchaseVoid = ({ kind }: PurchaseStatus): boolean =>
  kind === 'lapsed' || kind === 'cancelled';

/** All that a device may know of the purchase of a trip. */
export interface PurchaseInfo {
  /** What the airline says of the trip now. */
  reservation?: Hold & { status: string; isCanceled: boolean };
  /** What it answered when the trip was booked on this device. */
  booked?: { hold?: BookedHold; isSettled?: boolean };
  /** How far a payment for the trip has come. */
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
  const told = Date.parse(booked?.hold?.until ?? '') || undefined;
  const end = (reservation && getHoldExpiry(reservation)) ?? (told && { until: told });
  if (!end) return { kind: 'held', reason };
  const { until, isRounded = false } = end;
  // The places of a flight that leaves soon are kept for less time than others.
  const isToldEnd = told !== undefined && told - until < MINUTE;
  const timeLeft = until - now().getTime();
  if (timeLeft <= 0) {
    // Of a settled booking without a reservation the airline has said that it is gone.
    const isGone = reservation ? isHoldExpired(reservation) : booked?.isSettled;
    return { kind: isGone ? 'lapsed' : 'overdue', reason };
  }
  return {
    kind: 'held',
    reason,
    // Half an hour more than whole hours say is the best guess.
    hoursLeft: Math.max(0, Math.floor(timeLeft / HOUR - (isRounded ? 0.5 : 0))),
    until: isToldEnd ? told : isRounded ? undefined : until,
  };
};

/** The one answer that all of it gives together, at this moment. */
export const derivePurchaseStatus = (news: PurchaseInfo): PurchaseStatus => {
  const { reservation, booked, payment } = news;
  if (reservation && isPaidPNR(reservation.status)) return { kind: 'paid' };
  if (payment && payment !== 'refused') return { kind: payment };
  if (reservation?.isCanceled) return { kind: 'cancelled' };
  if (reservation || booked?.hold) return deriveHoldStatus(news);
  return { kind: booked ? 'paid' : 'unknown' };
};
