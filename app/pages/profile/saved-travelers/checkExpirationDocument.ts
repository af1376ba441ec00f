import { toDate } from '#/config/dates';
import { readDate } from '#/models/forms/dateText';

/** Many countries let nobody in whose passport ends sooner. */
const MONTHS_TO_GO = 6;

/** Whether a paper has ended or soon will; never for one without a date. */
export const checkExpirationDocument = (expirationDate = ''): boolean => {
  const expiry = readDate(expirationDate);
  return Boolean(expiry && expiry.diff(toDate().startOf('day'), 'month', true) <= MONTHS_TO_GO);
};
