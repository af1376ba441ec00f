import type { BaseModel } from '#/models/base/BaseModel';
import { getDeviceTime } from '#/platform/clock';

/** Whether a booking of this status is paid. One without a status is. */
export const isPaidPNR = (status: string | null | undefined): boolean =>
  !status || status === 'PAID';

const HOUR = 60 * 60 * 1000;

/** How long the airline holds a booking that is not paid, and when it said so. */
export interface Hold {
  hoursToExpire?: number | null;
  hoursReadAt?: number;
  /** A payment for it has left and was not refused: nobody should book the same trip again. */
  hasPayment?: boolean;
}

export const readHold = (reservation: BaseModel): Hold => {
  const hoursToExpire = reservation.get<number>('hoursToExpire');
  return typeof hoursToExpire === 'number' ? { hoursToExpire, hoursReadAt: getDeviceTime() } : {};
};

/**
 * The hours that are left now, in whole ones; below 0 the time is over. An airline that tells whole hours rounds them
 * down: its 0 is up to an hour, and half an hour more than it says is the best guess.
 */
export const getHoursLeft = ({ hoursToExpire, hoursReadAt, hasPayment }: Hold): number | null => {
  if (typeof hoursToExpire !== 'number') return null;
  const passed = hoursReadAt ? (getDeviceTime() - hoursReadAt) / HOUR : 0;
  const rounding = Number.isInteger(hoursToExpire) ? 1 : 0;
  const longest = hoursToExpire + rounding - passed;
  if (longest <= 0) return hasPayment ? 0 : -1;
  return Math.max(0, Math.floor(longest - rounding / 2));
};

/** Whether nobody has paid in time. */
export const hasLapsed = (hold: Hold): boolean => (getHoursLeft(hold) ?? 0) < 0;
