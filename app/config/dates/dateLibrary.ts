import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import 'dayjs/locale/es';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';

import { now } from '#/platform/clock';

dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(utc);

const english = {
  ...dayjs.Ls.en!,
  // English writes "3:05 p"; whoever wants "pm" adds the letter.
  meridiem: (hour: number, _minute: number, isLowercase: boolean) => {
    const letter = hour < 12 ? 'a' : 'p';
    return isLowercase ? letter : letter.toUpperCase();
  },
};
dayjs.locale(english, undefined, true);

const spanish = dayjs.Ls.es!;
// "Hace un momento" fits a card's first line.
const relativeTime = { ...spanish.relativeTime, s: 'un momento' };
dayjs.locale({ ...spanish, relativeTime }, undefined, true);

export type DateInput = ConfigType;

/**
 * A date of the app's one date library; nothing given means this moment by the app's clock. It writes
 * months and weekdays in the language of now, also where it was made under another one.
 */
export const toDate = (date?: DateInput): Dayjs => dayjs(date ?? now()).locale(dayjs.locale());

/** Months and weekdays are written in this language from now on. */
export const setDateLocale = (language: string): void => {
  dayjs.locale(language);
};

export default dayjs;
