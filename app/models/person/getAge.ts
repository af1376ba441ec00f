import { toDate } from '#/config/dates/dateLibrary';
import { parseStrictDate, STORED_DATE_FORMAT } from '#/models/forms/dateText';

/**
 * Returns the age in whole years on a day such as 2027-01-31, by default today. Returns undefined
 * if the date of birth is invalid or after that day.
 */
export const getAge = (
  dateOfBirth?: string | null,
  day = toDate().format(STORED_DATE_FORMAT),
): number | undefined => {
  if (!dateOfBirth || !parseStrictDate(dateOfBirth) || dateOfBirth > day) return undefined;
  const years = Number(day.slice(0, 4)) - Number(dateOfBirth.slice(0, 4));
  return day.slice(5) < dateOfBirth.slice(5) ? years - 1 : years;
};
