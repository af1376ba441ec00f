import type { Dayjs } from 'dayjs';
import { lruMemoize } from 'reselect';
import dayjs from '#/config/dates/dateLibrary';
import { formatDateSmallWithYear } from '#/config/dates/formatDates';
import TranslateManager from '#/config/TranslateManager';

/** How forms keep a date. */
export const STORED_DATE_FORMAT = 'YYYY-MM-DD';
export const DAY_FIRST_FORMAT = 'DD/MM/YYYY';
const MONTH_FIRST_FORMAT = 'MM/DD/YYYY';

/** The order in which a person of the current language reads and types a date. */
export const getDateInputFormat = (): string =>
  TranslateManager.getInstance().getLanguage() === 'es' ? DAY_FIRST_FORMAT : MONTH_FIRST_FORMAT;

/** Typed digits in groups of two, two and four; everything but the first eight digits is dropped. */
const groupDateDigits = (text: string): string => {
  const digits = text.replace(/\D/g, '');
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/');
};

/** A form reads all its dates again with each value that changes, which would take longer than all else. */
const PARSE_CACHE_SIZE = 16;

const parseDate = lruMemoize(
  (text: string, format: string): Dayjs | undefined => {
    const date = dayjs(text, format, true);
    return date.isValid() ? date : undefined;
  },
  { maxSize: PARSE_CACHE_SIZE },
);

/** A date strictly in this format, or nothing. */
export const parseStrictDate = (
  text: string,
  format: string = STORED_DATE_FORMAT,
): Dayjs | undefined => parseDate(text, format);

/** The text that stands for a form's date: half-typed digits grouped, a stored date in the given order. */
export const formatDateInput = (value: string, format: string = getDateInputFormat()): string => {
  if (!value.includes('-')) {
    return groupDateDigits(value);
  }
  return parseStrictDate(value)?.format(format) ?? value;
};

/** The date that a form's value stands for, be it stored or as typed; nothing until it is whole and real. */
export const parseFormDate = (value: string): Dayjs | undefined =>
  value.includes('-')
    ? parseStrictDate(value)
    : parseStrictDate(groupDateDigits(value), getDateInputFormat());

/** A form's date for who only reads it: the month's name tells it from the day. What is half typed stays as it is. */
export const formatLongDate = (value: unknown): string => {
  const text = String(value ?? '');
  const date = parseFormDate(text);
  return date
    ? formatDateSmallWithYear(date, TranslateManager.getInstance().getLanguage())
    : formatDateInput(text);
};

/** What the form stores for a typed date: the date once it is whole and real, until then the text as shown. */
export const toStoredDate = (text: string): string => {
  if (parseStrictDate(text)) {
    return text;
  }
  const shown = groupDateDigits(text);
  return parseStrictDate(shown, getDateInputFormat())?.format(STORED_DATE_FORMAT) ?? shown;
};

/** Fills up "5/3/1990", typed or pasted, to "05/03/1990". What is being deleted stays as it is. */
export const padDateParts = (text: string, previous: string): string =>
  text.length > previous.length ? text.replace(/(^|\D)(\d)(?=[/. -])/g, '$10$2') : text;
