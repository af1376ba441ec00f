/*
 * Calculates how long an unpaid booking can be held, and whether that is long enough to pay later.
 */
import { DAY, HOUR } from '../network/clock';
import { SALE_CLOSING_LEAD_TIME_MS } from '../sales/onSale';
import { ApiError } from '../server/responses';
import type { BookingCart } from './bookingCart';

export const CASH_PAYMENT_WINDOW_MS = DAY;
export const PAYMENT_RETRY_WINDOW_MS = DAY / 2;
/** In less time, travelers would not get to a store or find another card. */
const MIN_HOLD_MS = HOUR;

export const getFareLockDuration = ({ store }: BookingCart): number =>
  (store === 'us' ? 3 : 2) * DAY;

/**
 * The earliest limit wins: with a duration of 24 hours and a leg whose sale closes in 5 hours, the
 * hold ends in 5 hours.
 */
export const getHoldExpiry = (
  { legs }: Pick<BookingCart, 'legs'>,
  now: Date,
  duration: number,
): number =>
  Math.min(
    now.getTime() + duration,
    ...legs.map(({ flights }) => flights[0]!.departsAt - SALE_CLOSING_LEAD_TIME_MS),
  );

/**
 * Exactly one hour is still enough.
 */
export const canBePaidLater = (cart: Pick<BookingCart, 'legs'>, now: Date): boolean =>
  getHoldExpiry(cart, now, DAY) >= now.getTime() + MIN_HOLD_MS;

export const tooLateForCashError = () =>
  new ApiError(409, 'CASH_TOO_LATE', 'The flight leaves too soon to be paid in a shop.', 'FIX');
