const SECRET_FIELDS = new Set([
  'password',
  'token',
  'userToken',
  'ccNumber',
  'cardNumber',
  'securityCode',
  'cvc',
  'cvcForPayment',
]);

const isSecret = (name: string): boolean => SECRET_FIELDS.has(name) || name.startsWith('cvc_');

/** What stands in the open on the device: the value without passwords, tokens and card numbers. */
export const toStoredText = (value: unknown): string =>
  JSON.stringify(value, (name, field: unknown) => (isSecret(name) ? undefined : field));
