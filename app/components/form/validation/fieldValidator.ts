import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ValidationContext } from '#/models/forms/dateOfBirth';
import type { FormValues } from '#/models/forms/valuePath';

export type FieldError = TranslationKey | { copyID: TranslationKey; data: string };

export type FieldValidator = (
  value: unknown,
  values?: FormValues,
  context?: ValidationContext,
) => FieldError | undefined;

export interface PhoneValue {
  phoneNumber?: string | null;
  isoCode?: string | null;
}

export const asText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

export const asPhone = (value: unknown): PhoneValue =>
  typeof value === 'object' && value !== null ? value : {};

/** True for undefined, null, texts without a visible character and empty objects. */
export const isEmpty = (value: unknown): boolean => {
  if (typeof value === 'string') {
    return value.trim() === '';
  }
  if (typeof value === 'object' && value !== null) {
    return !(value instanceof Date) && Object.keys(value).length === 0;
  }
  return value === undefined || value === null;
};

export const required: FieldValidator = (value) =>
  isEmpty(value) ? 'NATIVE_FORM_REQUIRED_FIELD' : undefined;

export const optional =
  (validate: FieldValidator): FieldValidator =>
  (value, ...others) =>
    isEmpty(value) ? undefined : validate(value, ...others);

export const isAlphanumeric = (text: unknown): boolean => /^[a-z0-9]+$/i.test(asText(text));

/** Tickets can only contain Latin letters, spaces and the punctuation of names. */
export const isName = (text: string): boolean =>
  /^(?=.*\p{L})[\p{Script=Latin}\p{M}\s'’.,-]+$/u.test(text);

export const isAlphanumericSpace = (text: string): boolean => /^[\p{L}\p{M}\p{N}\s]+$/u.test(text);

export const isNumbersOnly = (text: string): boolean => /^\d+$/.test(text);

/** True if the text contains a character that names of people and cities never have. */
export const validSpecialCharacters = (text: string): boolean =>
  /[^\p{L}\p{M}\p{N}\s'’.-]/u.test(text);

/** True if the text contains a character that is invalid in a cardholder's name or a city. */
export const noSpecialChars = (text: string): boolean => /[^\p{L}\p{M}\p{N}\s'’.,&-]/u.test(text);

/** True if the text contains a character that is invalid in a street address. */
export const validSpecialCharactersAll = (text: string): boolean =>
  /[!"$%*+:;<=>?@\\[\]^_`{|}~¡¿]/.test(text);

/** True if the text begins or ends with a space. */
export const validateBlankSpaces = (text: string): boolean => text !== text.trim();

/** True if the text begins or ends with a space, or has two in a row. */
export const validSpaces = (text: string): boolean =>
  validateBlankSpaces(text) || /\s{2}/.test(text);
