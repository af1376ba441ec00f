import { keyMirror } from '#/models/base/keyMirror';

/** What a card offers in place of check-in for a booking that may not be paid. */
export const OnHoldStatus = keyMirror('Valid', 'CheckIn', 'MYB', 'Expired', 'Invalid');
export type OnHoldCase = keyof typeof OnHoldStatus;

interface HeldBooking {
  hoursToExpireOnHold?: number | null;
  manageStatus?: string;
  checkinStatus?: string | false;
  isPaid: boolean;
  /** Home never tells it, so that there only `MYB` and `CheckIn` occur. */
  isLoggedIn?: boolean;
}

export function validationOnHold({
  hoursToExpireOnHold: hours,
  manageStatus,
  checkinStatus,
  isPaid,
  isLoggedIn = false,
}: HeldBooking): OnHoldCase {
  const isManageable = manageStatus === 'OPEN';
  if (isManageable && (isPaid || !isLoggedIn)) return OnHoldStatus.MYB;
  if (!isLoggedIn || checkinStatus === 'OPEN') return OnHoldStatus.CheckIn;
  if (isManageable && checkinStatus === 'CLOSED') {
    if (!hours) return OnHoldStatus.MYB;
    if (hours > 0) return OnHoldStatus.Valid;
  }
  return hours ? OnHoldStatus.Invalid : OnHoldStatus.Expired;
}

/** Whether there is a card for the case. */
export const isOnHOLD = (onHoldCase?: OnHoldCase): boolean => onHoldCase !== OnHoldStatus.Invalid;

/** Whether a booking of this status is paid. One without a status is. */
export const isPaidPNR = (status: string | null | undefined): boolean =>
  !status || status === 'PAID';

/** How much of a fare lock is left: 1 over 12 hours, 2 over one hour, 3 an hour, 4 less or nothing. */
export const validationFareLock = (hours: number | null): 1 | 2 | 3 | 4 => {
  if (hours === null || hours < 1) return 4;
  if (hours === 1) return 3;
  return hours > 12 ? 1 : 2;
};
