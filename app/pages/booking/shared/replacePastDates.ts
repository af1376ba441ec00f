import { toDate } from '#/config/dates';

const ISO_DAY = 'YYYY-MM-DD';

interface SearchedDates {
  departing?: string;
  returning?: string;
}

/**
 * The days of a search as they can still be flown: one that is over becomes tomorrow, and nobody returns before they
 * have left.
 */
export const replacePastDates = ({ departing, returning }: SearchedDates): SearchedDates => {
  const today = toDate().format(ISO_DAY);
  const renew = (day?: string) =>
    day && day < today ? toDate().add(1, 'day').format(ISO_DAY) : day;
  const departure = renew(departing);
  const way = renew(returning);
  return {
    departing: departure,
    returning: departure && way && way < departure ? departure : way,
  };
};
