/** Fields that hold card numbers and security codes, by form. They are never logged, reported or stored. */
const secretFields: Record<string, RegExp> = {
  payment: /^(cardNumber|cvc)$/,
  creditCardForm: /^(ccNumber|cvc)$/,
  giftCardForm: /^cardCode$/,
  bookingPayment: /^cvc_/,
};

export const isSecretField = (form: string, field: string): boolean =>
  Object.hasOwn(secretFields, form) && secretFields[form].test(field);
