import { toDate } from '#/config/dates';

const ISO_DAY = 'YYYY-MM-DD';

interface SearchedDates {
  departing?: string;
  returning?: string;
}

/**
 * Replaces a date in the past with tomorrow. A return before the departure moves to the day of the
 * departure.
 */
export const replacePastDates = ({ departing, returning }: SearchedDates): SearchedDates => {
  const today = toDate().format(ISO_DAY);
  const replaceIfPast = (day?: string) =>
    day && day < today ? toDate().add(1, 'day').format(ISO_DAY) : day;
  const departure = replaceIfPast(departing);
  const returnDate = replaceIfPast(returning);
  return {
    departing: departure,
    returning: departure && returnDate && returnDate < departure ? departure : returnDate,
  };
};
