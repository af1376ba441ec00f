import { toDate } from '#/config/dates';
import { parseStrictDate } from '#/models/forms/dateText';

/** Many countries let nobody in whose passport ends sooner. */
const EXPIRY_WARNING_MONTHS = 6;

/** Whether a paper has ended or soon will; never for one without a date. */
export const checkExpirationDocument = (expirationDate = ''): boolean => {
  const expiry = parseStrictDate(expirationDate);
  return Boolean(
    expiry && expiry.diff(toDate().startOf('day'), 'month', true) <= EXPIRY_WARNING_MONTHS,
  );
};
