import { toDate } from '#/config/dates';

interface SearchedDates {
  departing?: string;
  returning?: string;
}

/** Clears both dates if the departure has passed, and a return before the departure. */
export const clearPastDates = ({ departing, returning }: SearchedDates): SearchedDates => {
  if (departing && departing < toDate().format('YYYY-MM-DD')) {
    return { departing: '', returning: '' };
  }
  const isInOrder = !departing || !returning || departing <= returning;
  return { departing, returning: isInOrder ? returning : '' };
};
