import type { TranslationKey } from '#/config/texts/translationKeys';

export const paymentErrors: Readonly<Record<string | number, TranslationKey | undefined>> = {
  22111311: 'NATIVE_PAYMENT_ERROR_POINTS',
  CART_PAID: 'NATIVE_PAYMENT_ERROR_PAID',
  PAYMENT_INVALID: 'NATIVE_PAYMENT_ERROR_INVALID',
  PRICE_CHANGED: 'NATIVE_PAYMENT_ERROR_PRICE',
};
