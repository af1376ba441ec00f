import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ValidationContext } from '#/models/forms/dateOfBirth';
import type { FormValues } from '#/models/forms/valuePath';

/** Why a value is wrong: the key of its text, or a key and the word to put into the text. */
export type FieldError = TranslationKey | { copyID: TranslationKey; data: string };

/** Looks at a value, and where needed at the whole form. Answers nothing when the value is good. */
export type FieldValidator = (
  value: unknown,
  values?: FormValues,
  context?: ValidationContext,
) => FieldError | undefined;

/** A phone as forms keep it. */
export interface PhoneValue {
  phoneNumber?: string | null;
  isoCode?: string | null;
}

/** The value of a text field as text; anything else counts as empty. */
export const asText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

export const asPhone = (value: unknown): PhoneValue =>
  typeof value === 'object' && value !== null ? value : {};

/** True for nothing, for a text without any letter or digit to see, and for a record without entries. */
export const isEmpty = (value: unknown): boolean => {
  if (typeof value === 'string') {
    return value.trim() === '';
  }
  if (typeof value === 'object' && value !== null) {
    return !(value instanceof Date) && Object.keys(value).length === 0;
  }
  return value === undefined || value === null;
};

/** A required text or choice. */
export const required: FieldValidator = (value) =>
  isEmpty(value) ? 'NATIVE_FORM_REQUIRED_FIELD' : undefined;

/** For a field that nobody has to fill in: what is given has to be right. */
export const optional =
  (validate: FieldValidator): FieldValidator =>
  (value, ...others) =>
    isEmpty(value) ? undefined : validate(value, ...others);

export const isAlphanumeric = (text: unknown): boolean => /^[a-z0-9]+$/i.test(asText(text));

/** A name as tickets can hold it: Latin letters, blanks, and what stands between or behind names. */
export const isName = (text: string): boolean =>
  /^(?=.*\p{L})[\p{Script=Latin}\p{M}\s'’.,-]+$/u.test(text);

export const isAlphanumericSpace = (text: string): boolean => /^[\p{L}\p{M}\p{N}\s]+$/u.test(text);

export const isNumbersOnly = (text: string): boolean => /^\d+$/.test(text);

/** True for a character that no name of a person or city has. */
export const validSpecialCharacters = (text: string): boolean =>
  /[^\p{L}\p{M}\p{N}\s'’.-]/u.test(text);

/** True for a character that free texts (the name on a card, a city) may not hold. */
export const noSpecialChars = (text: string): boolean => /[^\p{L}\p{M}\p{N}\s'’.,-]/u.test(text);

/** True for a character that even a street has no use for. */
export const validSpecialCharactersAll = (text: string): boolean =>
  /[!"$%*+:;<=>?@\\[\]^_`{|}~¡¿]/.test(text);

export const validateBlankSpaces = (text: string): boolean => text !== text.trim();

/** True for a blank at an end, or for two in a row. */
export const validSpaces = (text: string): boolean =>
  validateBlankSpaces(text) || /\s{2}/.test(text);
