import type { TranslationKey } from '#/config/texts/translationKeys';

type OrderText = Record<'title' | 'text', TranslationKey>;

/** The words for an order that bought nothing after its traveller had left. In cash nobody was about to be charged. */
export const getRejectedOrderText = (isCash = false): OrderText =>
  isCash
    ? {
        title: 'NATIVE_HOME_ORDER_CASH_REFUSED_TITLE',
        text: 'NATIVE_HOME_ORDER_CASH_REFUSED_TEXT',
      }
    : { title: 'NATIVE_HOME_ORDER_REFUSED_TITLE', text: 'NATIVE_HOME_ORDER_REFUSED_TEXT' };

/** The words for one of which the airline has yet to tell. */
export const getPendingOrderText = (isCash = false): OrderText =>
  isCash
    ? { title: 'NATIVE_HOME_ORDER_CASH_TITLE', text: 'NATIVE_HOME_ORDER_CASH_TEXT' }
    : { title: 'NATIVE_HOME_ORDER_OPEN_TITLE', text: 'NATIVE_HOME_ORDER_OPEN_TEXT' };

/** The words for one of which only the airline's people can tell. The text ends with their number. */
export const getUncertainOrderText = (isCash = false): OrderText =>
  isCash
    ? { title: 'NATIVE_PAYMENT_PERHAPS_BOOKED_TITLE', text: 'NATIVE_PAYMENT_PERHAPS_BOOKED_TEXT' }
    : {
        title: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
        text: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_SUBTITLE_APP',
      };
