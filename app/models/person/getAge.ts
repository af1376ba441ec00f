import { toDate } from '#/config/dates/dateLibrary';
import { parseStrictDate, STORED_DATE_FORMAT } from '#/models/forms/dateText';

/**
 * Whole years on a day such as 2027-01-31, today unless one is given; nothing when the birth date cannot be read or is
 * still to come.
 */
export const getAge = (
  dateOfBirth?: string | null,
  day = toDate().format(STORED_DATE_FORMAT),
): number | undefined => {
  if (!dateOfBirth || !parseStrictDate(dateOfBirth) || dateOfBirth > day) return undefined;
  const years = Number(day.slice(0, 4)) - Number(dateOfBirth.slice(0, 4));
  return day.slice(5) < dateOfBirth.slice(5) ? years - 1 : years;
};
