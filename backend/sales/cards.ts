import { HOUR } from '../network/clock';
import { ApiError } from '../server/responses';

/** What a bank does with a card. */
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

/** Test cards that lead to each failure. Every other valid number pays. */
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

/** The check digit of card numbers. */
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

/** What a card does for a trip that is booked already, which stays whatever the bank says. */
export const getPaymentStatusForTrip = (outcome: PaymentStatus): PaymentStatus =>
  ENDS_NEW_BOOKING.includes(outcome) ? 'declined' : outcome;

export const maskCard = (number: string): string => `XXXXXXXXXXXX${number.slice(-4)}`;

/** The last place on earth where a month ends does so half a day after Greenwich: until then its cards are good. */
const LAST_MONTH_ENDS = 12 * HOUR;

export const isExpired = (expiryDate: string, now: Date): boolean =>
  !/^\d{4}-\d{2}$/.test(expiryDate) ||
  expiryDate < new Date(now.getTime() - LAST_MONTH_ENDS).toISOString().slice(0, 7);

export const cardDeclinedError = () =>
  new ApiError(402, '22111310', 'The bank declined the card. Nothing was charged.', 'FIX');

/** The code of a payment of which the bank has not said what became. */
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

export function assertPaymentAccepted(outcome: PaymentStatus) {
  const refusal = PAYMENT_ERRORS[outcome];
  if (refusal) throw refusal();
}
