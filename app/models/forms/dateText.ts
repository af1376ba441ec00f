import type { Dayjs } from 'dayjs';
import { lruMemoize } from 'reselect';
import dayjs from '#/config/dates/dateLibrary';
import { isDayFirst } from '#/config/dates/dateLocale';
import { formatDateSmallWithYear } from '#/config/dates/formatDates';
import TranslateManager from '#/config/TranslateManager';
import { getDigits } from './getDigits';

export const STORED_DATE_FORMAT = 'YYYY-MM-DD';
export const DAY_FIRST_FORMAT = 'DD/MM/YYYY';
const MONTH_FIRST_FORMAT = 'MM/DD/YYYY';

export const getDateInputFormat = (): string =>
  isDayFirst() ? DAY_FIRST_FORMAT : MONTH_FIRST_FORMAT;

const groupDateDigits = (text: string): string => {
  const digits = getDigits(text);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/');
};

/**
 * After every change, a form parses all its dates again. Without this cache, that takes longer than
 * everything else.
 */
const PARSE_CACHE_SIZE = 16;

const parseDate = lruMemoize(
  (text: string, format: string): Dayjs | undefined => {
    const date = dayjs(text, format, true);
    return date.isValid() ? date : undefined;
  },
  { maxSize: PARSE_CACHE_SIZE },
);

export const parseStrictDate = (
  text: string,
  format: string = STORED_DATE_FORMAT,
): Dayjs | undefined => parseDate(text, format);

/**
 * Returns a date as its field shows it: a stored date in this format, an incomplete one as grouped
 * digits.
 */
export const formatDateInput = (value: string, format: string = getDateInputFormat()): string => {
  if (!value.includes('-')) {
    return groupDateDigits(value);
  }
  return parseStrictDate(value)?.format(format) ?? value;
};

/**
 * Accepts a stored date, or one as the user enters it. Returns undefined until the date is complete
 * and valid.
 */
export const parseFormDate = (value: string): Dayjs | undefined =>
  value.includes('-')
    ? parseStrictDate(value)
    : parseStrictDate(groupDateDigits(value), getDateInputFormat());

/**
 * Returns a date for reading, with the name of the month, so that month and day cannot be confused.
 * An incomplete date is returned as its field shows it.
 */
export const formatLongDate = (value: unknown): string => {
  const text = String(value ?? '');
  const date = parseFormDate(text);
  return date
    ? formatDateSmallWithYear(date, TranslateManager.getInstance().getLanguage())
    : formatDateInput(text);
};

/**
 * Returns the value to store for an entered date: the date once it is complete and valid, until
 * then the text that the field shows.
 */
export const toStoredDate = (text: string): string => {
  if (parseStrictDate(text)) {
    return text;
  }
  const displayed = groupDateDigits(text);
  return parseStrictDate(displayed, getDateInputFormat())?.format(STORED_DATE_FORMAT) ?? displayed;
};

/**
 * Adds missing zeros, so that "5/3/1990" becomes "05/03/1990". Does nothing while the user deletes
 * characters.
 */
export const padDateParts = (text: string, previous: string): string =>
  text.length > previous.length ? text.replace(/(^|\D)(\d)(?=[/. -])/g, '$10$2') : text;
