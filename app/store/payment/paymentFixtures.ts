import type { PaymentEntry } from './paymentEntry';

/** Pays with a new card. The local airline lists which numbers are declined. */
export const createCardEntry = (ccNumber = '4111111111111111') =>
  ({
    kind: 'new-card',
    shouldSaveCard: false,
    card: {
      ccNumber,
      cvc: '123',
      expiryDate: '09-35',
      cardType: 'VISA',
      cardHolderName: 'Ana Rivera',
      email: 'ana@example.com',
      billingAddress: {},
      phone: {},
    },
  }) satisfies PaymentEntry;
