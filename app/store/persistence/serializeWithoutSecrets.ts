import { isDocumentNumber, isSecret } from '#/models/forms/secretFields';

/** A field with this name is stored in protected storage as a whole. */
export const SEALED = 'sealed';

/**
 * Returns the text for unprotected storage. It contains no passwords, tokens and card numbers, and
 * the result of `hideNumber` in place of each document number.
 */
export const serializeWithoutSecrets = (
  value: unknown,
  hideNumber: (number: unknown) => string,
): string =>
  JSON.stringify(value, function (this: object, name, field: unknown) {
    if (isSecret(name)) return undefined;
    if (name === SEALED) return hideNumber(field);
    return field && typeof field !== 'object' && isDocumentNumber(name, this)
      ? hideNumber(field)
      : field;
  });
