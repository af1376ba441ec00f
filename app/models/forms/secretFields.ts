/**
 * Passwords, tokens and card data may only be in their request, never in the store, an action or a
 * report.
 */
const SECRET =
  /^((new|confirm)?password|(user|ff)?token|(cc|card)Number|securityCode|cvc|cvc_.*)$/i;

export const isSecret = (field: string): boolean => SECRET.test(field);

const DOCUMENT_NUMBER =
  /^(((former)?passport|visa|document|redress|knownTravell?er)Number|numberDocument|ktn)\d?$/i;

/**
 * True for fields with the number of a travel document, such as "passportNumber2" or "ktn". In the
 * record of a passport or visa (`owner`), this field is just called "number".
 */
export const isDocumentNumber = (field: string, owner?: object): boolean =>
  DOCUMENT_NUMBER.test(field) ||
  (field === 'number' && owner !== undefined && 'expirationDate' in owner);

export const isSecretField = (path: string): boolean => {
  const field = path.slice(path.lastIndexOf('.') + 1);
  return isSecret(field) || isDocumentNumber(field);
};
