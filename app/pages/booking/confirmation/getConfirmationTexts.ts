import { getHoldOffer } from '#/components/trip/hold/getHoldOffer';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { HoldReason } from '#/models/purchases/bookedHold';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';

interface ConfirmationTexts {
  title: TranslationKey;
  text?: TranslationKey;
}

const HOLD_TEXTS: Readonly<Record<HoldReason, Required<ConfirmationTexts>>> = {
  'declined-card': {
    title: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_FAILED_TITLE',
    text: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_FAILED_HEADER_COPY',
  },
  'fare-lock': {
    title: 'NATIVE_BKN_FLOCK_RESERVATION_TRIP_ASIDE',
    text: 'NATIVE_BKN_FLOCK_RESERVATION_SECTION_UNTIL',
  },
  cash: {
    title: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_TITLE',
    text: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_HEADER_COPY',
  },
};

export const getConfirmationTexts = (status: PurchaseStatus): ConfirmationTexts => {
  if (status.kind === 'paid') return { title: 'NATIVE_BOOKING_CONFIRMATION_PAYMENT_SUCCESS_TITLE' };
  if (status.kind !== 'held') return getHoldOffer(status);
  const { title, text } = HOLD_TEXTS[status.reason ?? 'fare-lock'];
  return status.until === undefined ? { title } : { title, text };
};
