import {
  DAY_FIRST,
  getTypedDateFormat,
  readDate,
  showDate,
  STORED_DATE,
} from '#/models/forms/dateText';
import { imageRegex } from '#/models/forms/cards';

const digitsOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).replace(/\D/g, '') : '';

/** What the form stores for a typed date: the date once it is whole and real, until then the text as shown. */
export const formUIDateInputOutputTransformer = (text: string): string => {
  const shown = showDate(text, DAY_FIRST);
  return readDate(shown, getTypedDateFormat())?.format(STORED_DATE) ?? shown;
};

const groupsOf = (digits: string, sizes: readonly number[]): string => {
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
  return groupsOf(digitsOf(value), isAmex ? [4, 6, 5] : [4, 4, 4, 4]);
};

export const formUICreditCardOutputTransformer = (text: string): string =>
  digitsOf(text).slice(0, 16);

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
  const digits = digitsOf(expiryDigits(value));
  return [digits.slice(0, 2), digits.slice(2, 4)].filter(Boolean).join('/');
};

/** Holds no digit, so that the field shows empty and its validator refuses it. */
const NO_SUCH_MONTH = 'Invalid Date';

/** "MM-YY" once month and year are typed, until then the text without its stroke. */
export const formOutputTransformerExpireDate = (text: string): string => {
  const digits = expiryDigits(text);
  if (digits.length !== 4) {
    return digits;
  }
  return /^(0[1-9]|1[0-2])\d\d$/.test(digits)
    ? `${digits.slice(0, 2)}-${digits.slice(2)}`
    : NO_SUCH_MONTH;
};

/** A gift card's number: fifteen digits, shown in groups. */
export const showGiftCardNumber = (value: unknown): string =>
  groupsOf(digitsOf(value), [4, 4, 4, 3]);

export const readGiftCardNumber = (text: string): string => digitsOf(text).slice(0, 15);
