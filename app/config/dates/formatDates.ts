import { toDate, type DateInput } from './dateLibrary';

const ENGLISH = 'en';

/** "Mar 7", "7 mar" */
export const formatDateSmall = (date?: DateInput, language?: string): string =>
  language === ENGLISH ? toDate(date).format('MMM D') : toDate(date).format('D MMM').toLowerCase();

/** "Mar 7, 2024", "7 mar 2024" */
export const formatDateSmallWithYear = (date?: DateInput, language?: string): string =>
  language === ENGLISH
    ? toDate(date).format('MMM D, YYYY')
    : toDate(date).format('D MMM YYYY').toLowerCase();

/** "Thu, Mar 7", "jue. 7 mar" */
export const formatDateMedium = (date?: DateInput, language?: string): string => {
  const day = toDate(date);
  return language === ENGLISH
    ? day.format('ddd, MMM D')
    : `${day.format('ddd D')} ${day.format('MMM').toLowerCase()}`;
};

/** "03/07/2024" in storefronts with the month first, otherwise "07/03/2024" */
export const formatDateLarge = (
  date?: DateInput,
  storefront?: string,
  language?: string,
): string => {
  const isMonthFirst =
    (language === 'es' || language === ENGLISH) && (storefront === 'us' || storefront === 'eu');
  return toDate(date).format(isMonthFirst ? 'MM/DD/YYYY' : 'DD/MM/YYYY');
};

/** "March 7, 2024", "7 de marzo de 2024" */
export const formatDateXLarge = (date?: DateInput, language?: string): string => {
  const text = toDate(date).format('LL');
  return language === 'es' ? text.toLowerCase() : text;
};

export const getTomorrowDate = <Context, Result>(
  context: Context,
  formatter: (tomorrow: Date, context: Context) => Result,
): Result => formatter(toDate().add(1, 'day').toDate(), context);

export const calculateDifferentDays = (from?: DateInput, to?: DateInput): number =>
  Math.round(toDate(to).startOf('day').diff(toDate(from).startOf('day'), 'day', true));
