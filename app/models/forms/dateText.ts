import type { Dayjs } from 'dayjs';
import { lruMemoize } from 'reselect';
import dayjs from '#/config/dates/dateLibrary';
import { formatDateSmallWithYear } from '#/config/dates/formatDates';
import TranslateManager from '#/config/TranslateManager';

/** How forms keep a date. */
export const STORED_DATE = 'YYYY-MM-DD';
export const DAY_FIRST = 'DD/MM/YYYY';
const MONTH_FIRST = 'MM/DD/YYYY';

/** The order in which a person of the current language reads and types a date. */
export const getTypedDateFormat = (): string =>
  TranslateManager.getInstance().getLanguage() === 'es' ? DAY_FIRST : MONTH_FIRST;

/** Typed digits in groups of two, two and four; everything but the first eight digits is dropped. */
const groupDateDigits = (text: string): string => {
  const digits = text.replace(/\D/g, '');
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/');
};

/** A form reads all its dates again with each value that changes, which would take longer than all else. */
const DATES_OF_A_FORM = 16;

const parseDate = lruMemoize(
  (text: string, format: string): Dayjs | undefined => {
    const date = dayjs(text, format, true);
    return date.isValid() ? date : undefined;
  },
  { maxSize: DATES_OF_A_FORM },
);

/** A date strictly in this format, or nothing. */
export const readDate = (text: string, format: string = STORED_DATE): Dayjs | undefined =>
  parseDate(text, format);

/** The text that stands for a form's date: half-typed digits grouped, a stored date in the given order. */
export const showDate = (value: string, format: string = getTypedDateFormat()): string => {
  if (!value.includes('-')) {
    return groupDateDigits(value);
  }
  return readDate(value)?.format(format) ?? value;
};

/** The date that a form's value stands for, be it stored or as typed; nothing until it is whole and real. */
export const readFormDate = (value: string): Dayjs | undefined =>
  value.includes('-') ? readDate(value) : readDate(groupDateDigits(value), getTypedDateFormat());

/** A form's date for who only reads it: the month's name tells it from the day. What is half typed stays as it is. */
export const spellDate = (value: unknown): string => {
  const text = String(value ?? '');
  const date = readFormDate(text);
  return date
    ? formatDateSmallWithYear(date, TranslateManager.getInstance().getLanguage())
    : showDate(text);
};

/** What the form stores for a typed date: the date once it is whole and real, until then the text as shown. */
export const storeTypedDate = (text: string): string => {
  if (readDate(text)) {
    return text;
  }
  const shown = groupDateDigits(text);
  return readDate(shown, getTypedDateFormat())?.format(STORED_DATE) ?? shown;
};

/** Fills up "5/3/1990", typed or pasted, to "05/03/1990". What is being deleted stays as it is. */
export const fillUpDateParts = (text: string, previous: string): string =>
  text.length > previous.length ? text.replace(/(^|\D)(\d)(?=[/. -])/g, '$10$2') : text;
