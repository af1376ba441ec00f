import { dayjs, toDate } from '#/config/dates';

/** Whole years since a birth; nothing when the date cannot be read or is still to come. */
export const getAge = (dateOfBirth?: string | null): number | undefined => {
  const birth = dayjs(dateOfBirth ?? '', 'YYYY-MM-DD');
  const today = toDate();
  return birth.isValid() && !birth.isAfter(today) ? today.diff(birth, 'year') : undefined;
};
