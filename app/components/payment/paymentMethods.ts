import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ImageKey } from '#/config/theme/images';
import { keyMirror } from '#/models/base/keyMirror';

export const PaymentMethodsTypesEnum = keyMirror(
  'CARD',
  'UATP',
  'POINTS',
  'MIXED_CARD_POINTS',
  'MIXED_UATP_POINTS',
);
export type PaymentMethod = keyof typeof PaymentMethodsTypesEnum;

export const PaymentTypesTitleKeyEnum: Readonly<Record<PaymentMethod, TranslationKey>> = {
  CARD: 'NATIVE_CHECKOUT_CREDIT_DEBIT',
  UATP: 'NATIVE_CHECKOUT_UATP',
  POINTS: 'NATIVE_CHECKOUT_POINTS',
  MIXED_CARD_POINTS: 'NATIVE_CHECKOUT_CARD_POINTS',
  MIXED_UATP_POINTS: 'NATIVE_CHECKOUT_UATP_POINTS',
};

export const PaymentCardsImagesEnum: Readonly<Record<string, ImageKey | undefined>> = {
  VISA: 'PAYMENT_METHOD_VISA',
  AMEX: 'PAYMENT_METHOD_AMEX',
  MASTER: 'PAYMENT_METHOD_MASTER',
  CARNET: 'PAYMENT_METHOD_CARNET',
  UATP: 'UATP_LOGO_LARGE',
};

/** Also has vouchers of the airline, which can pay but aren't offered as a card. */
export const PaidCardsImagesEnum: typeof PaymentCardsImagesEnum = {
  ...PaymentCardsImagesEnum,
  MCO: 'PAYMENT_CARD_MCO',
};

export const isGiftCardMethod = (method: PaymentMethod): boolean =>
  method === 'UATP' || method === 'MIXED_UATP_POINTS';

interface MethodCriteria {
  total: number;
  points: number;
  acceptsCards: boolean;
}

export const getOfferedMethods = ({
  total,
  points,
  acceptsCards,
}: MethodCriteria): PaymentMethod[] => {
  if (total <= 0) return points > 0 ? ['POINTS'] : [];
  const [card, giftCard]: [PaymentMethod, PaymentMethod] =
    points > 0 ? ['MIXED_CARD_POINTS', 'MIXED_UATP_POINTS'] : ['CARD', 'UATP'];
  return acceptsCards ? [card, giftCard] : [giftCard];
};
