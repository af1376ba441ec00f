import type { BaseModel } from '#/models/base/BaseModel';
import type { Installment } from '#/models/booking/bookingFormsOfPayment';
import type { AddressRecord } from '#/models/cart/AddressUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { CREDIT_CARD_SOURCE, PAYMENT_REQUEST_CLASSES } from '#/models/cart/paymentClasses';
import type { PaymentInfo } from '#/models/cart/PurchaseOrderUIModel';
import { formatCardExpDateToApidDate } from '#/models/profile/cardHelpers';
import type { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';

export interface NewCard {
  ccNumber: string;
  cardHolderName: string;
  /** Written as "MM-YY". */
  expiryDate: string;
  cvc: string;
  cardType: string;
  /** Only some markets ask for the email address, the billing address, and the phone number. */
  email: string;
  billingAddress: AddressRecord;
  phone: { isoCode?: string; phoneNumber?: string };
}

interface Financing {
  bank?: string;
  installments?: Installment;
}

/**
 * How the user pays, complete and valid. It contains card numbers, so it must only be passed from
 * the form to the request, and never to an action, the store, or a log.
 */
export type PaymentEntry =
  | ({ kind: 'new-card'; card: NewCard; shouldSaveCard: boolean } & Financing)
  | ({ kind: 'saved-card'; card: UserProfileCreditCardUIModel; securityCode: string } & Financing)
  | { kind: 'gift-card'; cardCode: string; expiryDate: string; email: string; isSaved?: boolean }
  | { kind: 'cash'; fee?: BaseModel | null };

const toCardInfo = ({ card }: Extract<PaymentEntry, { kind: 'new-card' }>) => ({
  cardType: card.cardType,
  cardNumber: card.ccNumber,
  cvc: card.cvc,
  nameOnCard: card.cardHolderName,
  expirationDate: formatCardExpDateToApidDate(card.expiryDate),
  billingEmail: card.email,
  addressStreet: card.billingAddress.addressOne,
  addressApartment: card.billingAddress.addressTwo,
  addressCity: card.billingAddress.city,
  addressCountry: card.billingAddress.country,
  addressZip: card.billingAddress.zipCode,
  state: card.billingAddress.state,
});

export const toPaymentInfo = (entry: PaymentEntry, cart: CartPNR): PaymentInfo | undefined => {
  switch (entry.kind) {
    case 'new-card':
      return {
        paymentType: PAYMENT_REQUEST_CLASSES.CREDIT,
        creditCardSource: CREDIT_CARD_SOURCE.NEW,
        creditCardInfo: toCardInfo(entry),
      };
    case 'saved-card':
      return {
        paymentType: PAYMENT_REQUEST_CLASSES.CREDIT,
        creditCardSource: CREDIT_CARD_SOURCE.SAVED,
        creditCardInfo: {
          ...entry.card,
          cardId: String(entry.card.id),
          securityCode: entry.securityCode,
        },
      };
    case 'gift-card':
      return {
        paymentType: PAYMENT_REQUEST_CLASSES.UATP,
        giftCardInfo: {
          cardType: 'UATP',
          giftCardNumber: entry.cardCode,
          expirationDate: formatCardExpDateToApidDate(entry.expiryDate),
          billingEmail: entry.email,
          paymentAmount: cart.currencyTotal,
        },
      };
    case 'cash':
      return undefined;
  }
};
