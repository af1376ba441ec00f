import { isDocumentNumber, isSecret } from '#/models/forms/secretFields';

/** A field of this name goes to the protected storage as a whole, whatever it holds. */
export const SEALED = 'sealed';

/**
 * What stands in the open on the device: the value without passwords, tokens and card numbers, and with
 * what `hidePaper` answers for the number of a travel document.
 */
export const serializeWithoutSecrets = (
  value: unknown,
  hidePaper: (number: unknown) => string,
): string =>
  JSON.stringify(value, function (this: object, name, field: unknown) {
    if (isSecret(name)) return undefined;
    if (name === SEALED) return hidePaper(field);
    return field && typeof field !== 'object' && isDocumentNumber(name, this)
      ? hidePaper(field)
      : field;
  });
