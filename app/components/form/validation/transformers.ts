import {
  DAY_FIRST_FORMAT,
  getDateInputFormat,
  parseStrictDate,
  formatDateInput,
  STORED_DATE_FORMAT,
} from '#/models/forms/dateText';
import { imageRegex } from '#/models/forms/cards';

const getDigits = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).replace(/\D/g, '') : '';

/** What the form stores for a typed date: the date once it is whole and real, until then the text as shown. */
export const formUIDateInputOutputTransformer = (text: string): string => {
  const shown = formatDateInput(text, DAY_FIRST_FORMAT);
  return parseStrictDate(shown, getDateInputFormat())?.format(STORED_DATE_FORMAT) ?? shown;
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

/** A card number as it is printed on the card. */
export const formUICreditCardInputTransformer = (value: unknown): string => {
  const isAmex = imageRegex.AMEX.test(String(value ?? ''));
  return groupDigits(getDigits(value), isAmex ? [4, 6, 5] : [4, 4, 4, 4]);
};

export const formUICreditCardOutputTransformer = (text: string): string =>
  getDigits(text).slice(0, 16);

/** Puts a typed or filled-in expiry in order: "1/29" and "5" lack the zero, and a year may be typed whole. */
export const normalizeExpiry = (text: string): string =>
  text
    .trimStart()
    .replace(/^(?:\d(?=\D)|[2-9])/, '0$&')
    .replace(/^(\d\d\D+)20(\d)$/, '$1$2');

/** Month and two-digit year without a stroke; browsers and people may give the year whole ("12/2029"). */
const expiryDigits = (text: string): string =>
  text.replace(/^(\d{2})\s*[-/]\s*20(\d{2})$/, '$1$2').replace('/', '');

/** "MM/YY" of a stored or half-typed expiry. */
export const formInputTransformerExpireDate = (value: string): string => {
  if (!value) {
    return value;
  }
  const digits = getDigits(expiryDigits(value));
  return [digits.slice(0, 2), digits.slice(2, 4)].filter(Boolean).join('/');
};

/** Holds no digit, so that the field shows empty and its validator refuses it. */
const INVALID_EXPIRY = 'Invalid Date';

/** "MM-YY" once month and year are typed, until then the text without its stroke. */
export const formOutputTransformerExpireDate = (text: string): string => {
  const digits = expiryDigits(text);
  if (digits.length !== 4) {
    return digits;
  }
  return /^(0[1-9]|1[0-2])\d\d$/.test(digits)
    ? `${digits.slice(0, 2)}-${digits.slice(2)}`
    : INVALID_EXPIRY;
};

/** A gift card's number: fifteen digits, shown in groups. */
export const formatGiftCardNumber = (value: unknown): string =>
  groupDigits(getDigits(value), [4, 4, 4, 3]);

export const parseGiftCardNumber = (text: string): string => getDigits(text).slice(0, 15);
