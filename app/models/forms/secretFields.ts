import {
  BOOKING_PAYMENT,
  CREDIT_CARD_FORM,
  GIFT_CARD_FORM,
  PAYMENT_FORM_ID,
} from '#/models/booking/formIds';

/** Fields that hold card numbers and security codes, by form. They are never logged, reported or stored. */
const secretFields: Record<string, RegExp> = {
  [PAYMENT_FORM_ID]: /^(cardNumber|cvc)$/,
  [CREDIT_CARD_FORM]: /^(ccNumber|cvc)$/,
  [GIFT_CARD_FORM]: /^cardCode$/,
  [BOOKING_PAYMENT]: /^cvc_/,
};

export const isSecretField = (form: string, field: string): boolean =>
  Object.hasOwn(secretFields, form) && secretFields[form].test(field);
