/** Passwords, tokens and cards belong to their request alone: no store, action or report has them. */
const SECRET =
  /^((new|confirm)?password|(user|ff)?token|(cc|card)Number|securityCode|cvc|cvc_.*)$/i;

export const isSecret = (field: string): boolean => SECRET.test(field);

const DOCUMENT_NUMBER =
  /^(((former)?passport|visa|document|redress|knownTravell?er)Number|numberDocument|ktn)\d?$/i;

/**
 * Whether a field holds the number of a travel document, as "passportNumber2" and "ktn" do in every
 * form and record. In its own record (`owner`) a passport's or visa's number is called just "number".
 */
export const isDocumentNumber = (field: string, owner?: object): boolean =>
  DOCUMENT_NUMBER.test(field) ||
  (field === 'number' && owner !== undefined && 'expirationDate' in owner);

/** Whether a form's field holds what no action, log or report may show. */
export const isSecretField = (path: string): boolean => {
  const field = path.slice(path.lastIndexOf('.') + 1);
  return isSecret(field) || isDocumentNumber(field);
};
