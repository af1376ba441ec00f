import { toDate } from '#/config/dates';
import { parseStrictDate } from '#/models/forms/dateText';

/** Many countries refuse entry if the passport expires sooner. */
const EXPIRY_WARNING_MONTHS = 6;

export const checkExpirationDocument = (expirationDate = ''): boolean => {
  const expiry = parseStrictDate(expirationDate);
  return Boolean(
    expiry && expiry.diff(toDate().startOf('day'), 'month', true) <= EXPIRY_WARNING_MONTHS,
  );
};
