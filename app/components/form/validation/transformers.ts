import {
  DAY_FIRST_FORMAT,
  getDateInputFormat,
  parseStrictDate,
  formatDateInput,
  STORED_DATE_FORMAT,
} from '#/models/forms/dateText';
import { imageRegex } from '#/models/forms/cards';
import { getDigits } from '#/models/forms/getDigits';

/**
 * Returns the date in the stored format. While it is incomplete or impossible, returns the
 * displayed text.
 */
export const formUIDateInputOutputTransformer = (text: string): string => {
  const displayedText = formatDateInput(text, DAY_FIRST_FORMAT);
  return (
    parseStrictDate(displayedText, getDateInputFormat())?.format(STORED_DATE_FORMAT) ??
    displayedText
  );
};

const groupDigits = (digits: string, sizes: readonly number[]): string => {
  const groups: string[] = [];
  let start = 0;
  for (const size of sizes) {
    groups.push(digits.slice(start, start + size));
    start += size;
  }
  return groups.filter(Boolean).join(' ');
};

export const formUICreditCardInputTransformer = (value: unknown): string => {
  const isAmex = imageRegex.AMEX.test(String(value ?? ''));
  return groupDigits(getDigits(value), isAmex ? [4, 6, 5] : [4, 4, 4, 4]);
};

export const formUICreditCardOutputTransformer = (text: string): string =>
  getDigits(text).slice(0, 16);

/** Adds the missing zero of "1/29" or "5", and shortens a year with four digits. */
export const normalizeExpiry = (text: string): string =>
  text
    .trimStart()
    .replace(/^(?:\d(?=\D)|[2-9])/, '0$&')
    .replace(/^(\d\d\D+)20(\d)$/, '$1$2');

/** Returns month and two-digit year without a separator. Users and browsers may enter "12/2029". */
const expiryDigits = (text: string): string =>
  text.replace(/^(\d{2})\s*[-/]\s*20(\d{2})$/, '$1$2').replace('/', '');

/** Returns "MM/YY", or the part of it that has been entered. */
export const formInputTransformerExpireDate = (value: string): string => {
  if (!value) {
    return value;
  }
  const digits = getDigits(expiryDigits(value));
  return [digits.slice(0, 2), digits.slice(2, 4)].filter(Boolean).join('/');
};

/** Contains no digits, so that the field is empty and the validator rejects the value. */
const INVALID_EXPIRY = 'Invalid Date';

/** Returns "MM-YY", or the entered digits while month or year are incomplete. */
export const formOutputTransformerExpireDate = (text: string): string => {
  const digits = expiryDigits(text);
  if (digits.length !== 4) {
    return digits;
  }
  return /^(0[1-9]|1[0-2])\d\d$/.test(digits)
    ? `${digits.slice(0, 2)}-${digits.slice(2)}`
    : INVALID_EXPIRY;
};

export const formatGiftCardNumber = (value: unknown): string =>
  groupDigits(getDigits(value), [4, 4, 4, 4]);
