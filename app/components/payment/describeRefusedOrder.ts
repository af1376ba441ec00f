import type { TranslationKey } from '#/config/texts/translationKeys';

/** The words for an order that bought nothing after its traveller had left. In cash nobody was about to be charged. */
export const describeRefusedOrder = (isCash = false): Record<'title' | 'text', TranslationKey> =>
  isCash
    ? {
        title: 'NATIVE_HOME_ORDER_CASH_REFUSED_TITLE',
        text: 'NATIVE_HOME_ORDER_CASH_REFUSED_TEXT',
      }
    : { title: 'NATIVE_HOME_ORDER_REFUSED_TITLE', text: 'NATIVE_HOME_ORDER_REFUSED_TEXT' };
