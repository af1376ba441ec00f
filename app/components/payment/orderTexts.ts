import type { TranslationKey } from '#/config/texts/translationKeys';

type OrderText = Record<'title' | 'text', TranslationKey>;

/** Texts for an order that was not charged. An order in cash has never been about to be charged. */
export const getRejectedOrderText = (isCash = false): OrderText =>
  isCash
    ? {
        title: 'NATIVE_HOME_ORDER_CASH_REFUSED_TITLE',
        text: 'NATIVE_HOME_ORDER_CASH_REFUSED_TEXT',
      }
    : { title: 'NATIVE_HOME_ORDER_REFUSED_TITLE', text: 'NATIVE_HOME_ORDER_REFUSED_TEXT' };

export const getPendingOrderText = (isCash = false): OrderText =>
  isCash
    ? { title: 'NATIVE_HOME_ORDER_CASH_TITLE', text: 'NATIVE_HOME_ORDER_CASH_TEXT' }
    : { title: 'NATIVE_HOME_ORDER_OPEN_TITLE', text: 'NATIVE_HOME_ORDER_OPEN_TEXT' };

/**
 * Texts for an order whose result the airline itself can't tell. The text ends with a phone number.
 */
export const getUncertainOrderText = (isCash = false): OrderText =>
  isCash
    ? { title: 'NATIVE_PAYMENT_PERHAPS_BOOKED_TITLE', text: 'NATIVE_PAYMENT_PERHAPS_BOOKED_TEXT' }
    : {
        title: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
        text: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_SUBTITLE_APP',
      };
