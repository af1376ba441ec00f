/*
 * Validates a passenger's date of birth and returns the text key of the first rule it breaks.
 * Missing, invalid and future dates are rejected first, so the age rules work with a real birth
 * date that is not after departure. All days are compared in UTC, which keeps the device's time
 * zone from shifting them.
 */
import dayjs, { toDate } from '#/config/dates/dateLibrary';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';
import { parseFormDate, STORED_DATE_FORMAT } from './dateText';
import type { FormValues } from './valuePath';

const MAXIMUM_AGE = 120;

export interface ValidationContext {
  passengerIndex?: number;
}

/** Returns the calendar day, independent of the time zone. Without a value, returns today. */
const readDay = (value?: unknown): dayjs.Dayjs =>
  value ? dayjs.utc(value as dayjs.ConfigType) : toDate().utc(true);

const checkAge = (
  birth: dayjs.Dayjs,
  departure: dayjs.Dayjs,
  paxType: unknown,
  context: ValidationContext | undefined,
): TranslationKey | undefined => {
  const age = getAge(birth.format(STORED_DATE_FORMAT), departure.format(STORED_DATE_FORMAT)) ?? 0;
  if (age > MAXIMUM_AGE) {
    return 'TRANSACT_PAX_VALIDATION_YEAR_MIN';
  }
  if (paxType === 'ADULT' && age < ages.adultAge) {
    return 'TRANSACT_PAX_VALIDATION_ADULTS';
  }
  // Applies to the first passenger only, and is skipped if no context is given.
  if (paxType === 'ADULT' && age < ages.aloneAge && context?.passengerIndex === 0) {
    return 'NATIVE_BOOKING_VALIDATION_AGE_RESTRICTION';
  }
  // A child may be exactly childAge but must be younger than adultAge.
  if (paxType === 'CHILD' && (age < ages.childAge || age >= ages.adultAge)) {
    return 'TRANSACT_PAX_VALIDATION_CHILDREN';
  }
  if (paxType === 'INFANT' && age >= ages.childAge) {
    return 'TRANSACT_PAX_VALIDATION_INFANT_MAX';
  }
  // If infantDays were 8, a departure on March 10 would allow births up to March 2.
  if (paxType === 'INFANT' && birth.isAfter(departure.subtract(ages.infantDays, 'day'))) {
    return 'TRANSACT_PAX_VALIDATION_INFANT_MIN';
  }
  return undefined;
};

/**
 * Checks a date of birth for the type of passenger in `values.paxType`, on the day of
 * `values.departureDate` or today. Returns the text key of the error, or undefined.
 */
export const dateOfBirth = (
  value: unknown,
  values: FormValues = {},
  context?: ValidationContext,
): TranslationKey | undefined => {
  // Passing true keeps the calendar day and only relabels it as UTC. A value that is not text is
  // treated as empty.
  const birth = parseFormDate(typeof value === 'string' ? value : '')?.utc(true);
  if (!birth || values.dateOfBirth === null) {
    return 'TRANSACT_PAX_VALIDATION_DOB';
  }
  const departure = readDay(values.departureDate);
  // Without values.dateOfBirth, both sides are today and the difference is 0.
  const isInTheFuture = readDay(values.dateOfBirth).diff(readDay(), 'day') >= 1;
  if (isInTheFuture || birth.isAfter(departure)) {
    return 'NATIVE_PASSENGER_PROFILE_FORM_INVALID_DOB';
  }
  return checkAge(birth, departure, values.paxType, context);
};
