import { HOUR } from '../network/clock';
import { ApiError } from '../server/responses';

export type PaymentStatus =
  | 'pays'
  | 'declined'
  | 'perhaps-charged'
  | 'deferred'
  | 'reservation-cancelled'
  | 'payment-not-completed'
  | 'declined-and-cancelled'
  | 'declined-and-held'
  | 'slow';

/** Test cards for each response of the bank. All other valid numbers pay. */
export const TEST_CARDS: Record<string, PaymentStatus> = {
  '4111111111111111': 'pays',
  '5555555555554444': 'pays',
  '378282246310005': 'pays',
  '4000000000000002': 'declined',
  '4000000000000119': 'perhaps-charged',
  '4000000000003220': 'deferred',
  '4000000000000069': 'reservation-cancelled',
  '4000000000000341': 'payment-not-completed',
  '4000000000009995': 'declined-and-cancelled',
  '4000000000000127': 'declined-and-held',
  '4000000000000259': 'slow',
};

export const getPaymentStatus = (number: string): PaymentStatus => TEST_CARDS[number] ?? 'pays';

/** True for 13 to 19 digits with a valid Luhn check digit. */
export function isCardNumber(number: string): boolean {
  if (!/^\d{13,19}$/.test(number)) return false;
  const digits = [...number].toReversed().map(Number);
  const sum = digits.reduce((total, digit, index) => {
    const value = index % 2 === 1 ? digit * 2 : digit;
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

const ENDS_NEW_BOOKING: readonly PaymentStatus[] = [
  'reservation-cancelled',
  'declined-and-cancelled',
];

/** A trip that is already booked stays booked, even if the bank would cancel a new reservation. */
export const getPaymentStatusForTrip = (status: PaymentStatus): PaymentStatus =>
  ENDS_NEW_BOOKING.includes(status) ? 'declined' : status;

export const maskCard = (number: string): string => `XXXXXXXXXXXX${number.slice(-4)}`;

/** A card is valid until its month has ended in every time zone, which is 12 hours after UTC. */
const LAST_TIME_ZONE_OFFSET = 12 * HOUR;

export const isExpired = (expiryDate: string, now: Date): boolean =>
  !/^\d{4}-\d{2}$/.test(expiryDate) ||
  expiryDate < new Date(now.getTime() - LAST_TIME_ZONE_OFFSET).toISOString().slice(0, 7);

export const cardDeclinedError = () =>
  new ApiError(402, '22111310', 'The bank declined the card. Nothing was charged.', 'FIX');

export const POSSIBLY_CHARGED = '22111322';

const PAYMENT_ERRORS: Partial<Record<PaymentStatus, () => ApiError>> = {
  declined: cardDeclinedError,
  'declined-and-held': cardDeclinedError,
  'perhaps-charged': () =>
    new ApiError(
      502,
      POSSIBLY_CHARGED,
      'The bank did not say whether it charged the card.',
      'ABORT',
    ),
  'reservation-cancelled': () =>
    new ApiError(409, '11333801', 'The reservation was canceled and nothing was charged.', 'ABORT'),
  'payment-not-completed': () =>
    new ApiError(402, '11333802', 'The payment was not completed.', 'FIX'),
  'declined-and-cancelled': () =>
    new ApiError(
      402,
      '11333803',
      'The bank declined the card and the reservation is gone.',
      'ABORT',
    ),
};

export function assertPaymentAccepted(status: PaymentStatus) {
  const createError = PAYMENT_ERRORS[status];
  if (createError) throw createError();
}
