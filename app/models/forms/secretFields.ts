import { PAYMENT_FORM_ID } from '#/models/booking/formIds';

/** Fields whose names alone do not tell that they are secret, by form. */
const secretFields: Record<string, RegExp> = {
  [PAYMENT_FORM_ID]: /^(cardNumber|ccNumber|cvc)$/,
};

const PAPER_NUMBER =
  /^(((former)?passport|visa|document|redress|knownTravell?er)Number|numberDocument|ktn)\d?$/i;

/**
 * Whether a field holds the number of a travel document, as "passportNumber2" and "ktn" do in every
 * form and record. In its own record (`owner`) a passport's or visa's number is called just "number".
 */
export const isPaperNumber = (field: string, owner?: object): boolean =>
  PAPER_NUMBER.test(field) ||
  (field === 'number' && owner !== undefined && 'expirationDate' in owner);

/** Whether a form's field holds what no action, log or report may show. */
export const isSecretField = (form: string, path: string): boolean => {
  const field = path.slice(path.lastIndexOf('.') + 1);
  return (
    isPaperNumber(field) ||
    /password/i.test(field) ||
    (Object.hasOwn(secretFields, form) && secretFields[form]!.test(field))
  );
};
