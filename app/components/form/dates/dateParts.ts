import { getDateHint, isDayFirst } from '#/config/dates/dateLocale';
import TranslateManager from '#/config/TranslateManager';
import { now } from '#/platform/clock';

export interface DateParts {
  day: string;
  month: string;
  year: string;
}

export type DatePart = keyof DateParts;

export const parseDateParts = (date: unknown): DateParts => {
  const [, year = '', month = '', day = ''] =
    /^(\d{4})-(\d{2})-(\d{2})$/.exec(typeof date === 'string' ? date : '') ?? [];
  return { day, month, year };
};

export const getPartOrder = (): readonly DatePart[] =>
  isDayFirst() ? ['day', 'month', 'year'] : ['month', 'day', 'year'];

export const getPartPlaceholder = (part: DatePart): string =>
  getDateHint().split('/')[getPartOrder().indexOf(part)]!;

export const getPartAccessibilityLabel = (part: DatePart): string =>
  TranslateManager.get(
    ({ day: 'NATIVE_A11Y_DAY', month: 'NATIVE_A11Y_MONTH', year: 'NATIVE_A11Y_YEAR' } as const)[
      part
    ],
  );

export const formatDateParts = (parts: DateParts): string | undefined => {
  const texts = getPartOrder().map((part) => parts[part]);
  return texts.every(Boolean) ? texts.join('/') : undefined;
};

const range = (from: number, to: number): string[] => {
  const step = from <= to ? 1 : -1;
  return Array.from({ length: Math.abs(to - from) + 1 }, (_, index) =>
    String(from + index * step).padStart(2, '0'),
  );
};

/** Returns the number of days in the selected month. February has 29 until a year is selected. */
const countDays = ({ month, year }: DateParts): number =>
  month ? new Date(Date.UTC(Number(year) || 2000, Number(month), 0)).getUTCDate() : 31;

const EXPIRY_FIELDS = /^(passportExpiry[23]?|expirationDate|visaExpirationDate2?)$/;
const EXPIRY_YEAR_COUNT = 15;
const MIN_YEAR = 1960;

export const getPartChoices = (part: DatePart, parts: DateParts, fieldName: string): string[] => {
  if (part === 'day') {
    return range(1, countDays(parts));
  }
  if (part === 'month') {
    return range(1, 12);
  }
  const thisYear = now().getFullYear();
  return EXPIRY_FIELDS.test(fieldName)
    ? range(thisYear, thisYear + EXPIRY_YEAR_COUNT - 1)
    : range(thisYear, MIN_YEAR);
};
