import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PaidBooking } from '#/models/booking/paidBooking';

interface Outcome {
  /** Names the destination. */
  title: TranslationKey;
  /** Until when something is to be paid. */
  deadline?: TranslationKey;
  isPaid: boolean;
  /** Its fare is kept, and paid later. */
  isHeld?: boolean;
}

const PAID: Outcome = {
  title: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_SUCCESS_TITLE',
  isPaid: true,
};

/** What became of the order of a new booking. */
export const describeOutcome = ({ method, cart }: PaidBooking): Outcome => {
  if (method === 'FAILED') {
    return {
      title: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_FAILED_TITLE',
      deadline: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_FAILED_HEADER_COPY',
      isPaid: false,
    };
  }
  if (cart.isFareLockOfferSelected) {
    return {
      title: 'NATIVE_BKN_FLOCK_RESERVATION_TRIP_ASIDE',
      deadline: 'NATIVE_BKN_FLOCK_RESERVATION_SECTION_UNTIL',
      isPaid: false,
      isHeld: true,
    };
  }
  if (method === 'CASH') {
    return {
      title: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_TITLE',
      deadline: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_HEADER_COPY',
      isPaid: false,
    };
  }
  return PAID;
};
