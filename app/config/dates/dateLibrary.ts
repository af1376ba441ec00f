import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import 'dayjs/locale/es';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';

import { now } from '#/platform/clock';

import { isDayFirst, watchDateLocale } from './dateLocale';

dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(utc);

const english = {
  ...dayjs.Ls.en!,
  // Returns "a" or "p", as in "3:05 p". Callers that need "pm" append the "m".
  meridiem: (hour: number, _minute: number, isLowercase: boolean) => {
    const letter = hour < 12 ? 'a' : 'p';
    return isLowercase ? letter : letter.toUpperCase();
  },
};

const spanish = dayjs.Ls.es!;
// Shorter than the library's text, so that "Hace un momento" fits the first line of a card.
const relativeTime = { ...spanish.relativeTime, s: 'un momento' };
dayjs.locale({ ...spanish, relativeTime }, undefined, true);

watchDateLocale(({ language }) => {
  dayjs.locale({ ...english, weekStart: isDayFirst() ? 1 : 0 }, undefined, true);
  dayjs.locale(language);
});

export type DateInput = ConfigType;

/**
 * Creates a date in the current language, even if `date` was created in another one. Without an
 * argument, returns the current time by the app's clock.
 */
export const toDate = (date?: DateInput): Dayjs => dayjs(date ?? now()).locale(dayjs.locale());

export default dayjs;
