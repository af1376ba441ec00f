import type { Dayjs } from 'dayjs';
import { type DateInput, toDate } from '#/config/dates/dateLibrary';
import { DAY_FIRST_FORMAT, parseStrictDate } from '#/models/forms/dateText';
import { toAddressLine } from '#/models/forms/toAddressLine';
import type { FormValues } from '#/models/forms/valuePath';
import { addressStateList } from '../countryOptions';
import {
  asText,
  type FieldError,
  type FieldValidator,
  isAlphanumeric,
  isAlphanumericSpace,
  isEmpty,
  noSpecialChars,
  required,
  validateBlankSpaces,
  validSpaces,
  validSpecialCharacters,
  validSpecialCharactersAll,
} from './fieldValidator';

/** Passports of Cuba and Costa Rica have numbers of 7 characters. */
const PASSPORT_NUMBER = /^(?!^0+$)[a-zA-Z0-9]{6,20}$/;
const DOCUMENT_NUMBER = /^[a-zA-Z0-9-]{4,25}$/;
const US_ZIP_CODE = /^\d{5}(-\d{4})?$/;
const INVALID_DATE = 'NATIVE_ISSUE_DATE_VALIDATION';
const MIN_MONTHS_AFTER_TRIP = 6;
const MAX_VALIDITY_YEARS = 15;

const getToday = (): Dayjs => toDate().startOf('day');

/**
 * The expiry date of a passport can be the text that the user has typed. In that case the day comes
 * first in every language.
 */
const parseExpiry = (value: unknown): Dayjs | undefined => {
  const text = asText(value);
  return text.includes('/') ? parseStrictDate(text, DAY_FIRST_FORMAT) : parseStrictDate(text);
};

const getTravelDate = (values: FormValues | undefined): Dayjs =>
  parseStrictDate(asText(values?.dateToTravel)) ?? getToday();

const endsTooSoon = (expiry: Dayjs, travelDate: Dayjs): boolean =>
  !expiry.isAfter(travelDate.add(MIN_MONTHS_AFTER_TRIP, 'month'));

const createPassportNumberValidator =
  (expiryField: 'passportExpiry' | 'passportExpiry2'): FieldValidator =>
  (value, values) => {
    if (isEmpty(value)) {
      return 'TRANSACT_PAX_VALIDATION_PASSPORT_NUMBER';
    }
    if (!PASSPORT_NUMBER.test(asText(value))) {
      return 'TRANSACT_PAX_VALIDATION_VALID_PASSPORT_NUMBER';
    }
    const expiry = parseExpiry(values?.[expiryField]);
    return expiry && endsTooSoon(expiry, getTravelDate(values))
      ? 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED'
      : undefined;
  };

const passportExpiry: FieldValidator = (value, values) => {
  if (asText(value).length !== 10) {
    return INVALID_DATE;
  }
  const expiry = parseExpiry(value);
  if (!expiry || expiry.isAfter(getToday().add(MAX_VALIDITY_YEARS, 'year'))) {
    return 'TRANSACT_REVIEW_VALIDATION_EXPIRY_VALID';
  }
  if (endsTooSoon(expiry, getTravelDate(values))) {
    return 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED';
  }
  return expiry.isBefore(getToday()) ? 'TRANSACT_REVIEW_VALIDATION_EXPIRY_VALID' : undefined;
};

const isVisaExpired = (expiry: unknown): boolean =>
  Boolean(
    parseStrictDate(asText(expiry))?.isBefore(getToday().add(MIN_MONTHS_AFTER_TRIP, 'month')),
  );

const createVisaNumberValidator =
  (expiryField: 'visaExpirationDate' | 'visaExpirationDate2'): FieldValidator =>
  (value, values) => {
    if (isVisaExpired(values?.[expiryField])) {
      return 'NATIVE_PRO_APP_TRAVELDOCS_VISA_EXPIRED';
    }
    const text = asText(value);
    return isAlphanumeric(text) && text.length >= 8 && text.length <= 20
      ? undefined
      : 'NATIVE_PRO_APP_TRAVELDOCS_VISA_INVALID_NUMBER';
  };

const profileVisaExpirationDate: FieldValidator = (value) => {
  if (!parseStrictDate(asText(value))) {
    return INVALID_DATE;
  }
  return isVisaExpired(value) ? 'NATIVE_PRO_APP_TRAVELDOCS_VISA_EXPIRED' : undefined;
};

const getDepartureDate = (values: FormValues | undefined): Dayjs => {
  const departure = values?.departureDate;
  return departure ? toDate(departure as DateInput) : toDate();
};

const visaExpirationDate: FieldValidator = (value, values) => {
  const expiry = parseStrictDate(asText(value));
  if (!expiry) {
    return INVALID_DATE;
  }
  const departure = getDepartureDate(values);
  if (expiry.isBefore(departure) || expiry.diff(departure, 'month') < MIN_MONTHS_AFTER_TRIP) {
    return 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED';
  }
  const issued = parseStrictDate(asText(values?.issueDate));
  const isTooLong =
    (issued && expiry.isAfter(issued.add(10, 'year'))) ||
    expiry.isAfter(getToday().add(10, 'year'));
  return isTooLong ? 'NATIVE_ISSUE_DATE_VISA_MAX_YEARS_VALIDATION' : undefined;
};

const issueDate: FieldValidator = (value) => {
  const issued = parseStrictDate(asText(value));
  return issued && issued.diff(toDate(), 'day') < 1 ? undefined : INVALID_DATE;
};

const returnDate: FieldValidator = (value) => {
  const date = parseStrictDate(asText(value));
  const today = toDate();
  return date && !date.isAfter(today.add(10, 'month')) && date.diff(today, 'day') > -1
    ? undefined
    : 'NATIVE_RETURN_DATE_VALIDATION';
};

const documentNumber: FieldValidator = (value) => {
  if (isEmpty(value)) {
    return 'NATIVE_FORM_REQUIRED_FIELD';
  }
  return DOCUMENT_NUMBER.test(asText(value))
    ? undefined
    : 'NATIVE_PRO_APP_TRAVELDOCS_VISA_INVALID_NUMBER';
};

/** Residents of the United States do not need an address there. */
const needsAddress = (values: FormValues = {}): boolean =>
  values.passportResidence !== 'US' && Boolean(values.requiredDestinationAddress);

const destinationAddress: FieldValidator = (value, values) => {
  const text = toAddressLine(asText(value));
  const isNeeded = needsAddress(values);
  if (isNeeded && isEmpty(text)) {
    return 'TRANSACT_REVIEW_VALIDATION_STREET';
  }
  return (isNeeded && !isAlphanumericSpace(text)) || validSpecialCharactersAll(text)
    ? 'TRANSACT_REVIEW_VALIDATION_STREET_NO_SPECIAL_CHARS'
    : undefined;
};

const destinationCity: FieldValidator = (value, values) => {
  const text = asText(value);
  const isNeeded = needsAddress(values);
  if (isNeeded && isEmpty(text)) {
    return 'TRANSACT_REVIEW_VALIDATION_CITY';
  }
  return (isNeeded && noSpecialChars(text)) ||
    validSpecialCharacters(text) ||
    validateBlankSpaces(text)
    ? 'TRANSACT_REVIEW_VALIDATION_CITY_NO_SPECIAL_CHARS'
    : undefined;
};

const destinationZipCode: FieldValidator = (value, values) => {
  const country = values?.destinationCountry;
  if (value === undefined || country === undefined) {
    return undefined;
  }
  const text = asText(value);
  if (isEmpty(text)) {
    return 'TRANSACT_PAX_VALIDATION_US_ZIP_CODE';
  }
  const isInvalid =
    country === 'US'
      ? !US_ZIP_CODE.test(text)
      : validSpaces(text) || (country !== 'CA' && validSpecialCharactersAll(text));
  return isInvalid ? 'TRANSACT_PAX_VALIDATION_VALID_US_ZIP_CODE' : undefined;
};

const destinationApt: FieldValidator = (value) =>
  validSpecialCharactersAll(asText(value))
    ? 'TRANSACT_REVIEW_VALIDATION_STREET_NO_SPECIAL_CHARS'
    : undefined;

const destinationState: FieldValidator = (value, values) => {
  if (!needsAddress(values)) return undefined;
  // During a transit through the United States, the form can still contain the state of another
  // country.
  const states = addressStateList(values?.isUSATransit ? 'US' : values?.destinationCountry);
  const isOfCountry = states.length === 0 || states.some((state) => state.value === value);
  return required(isOfCountry ? value : '');
};

const finalDestination: FieldValidator = (value, values) => {
  if (!values?.requiredDestinationAddress) {
    return undefined;
  }
  if (isEmpty(value)) {
    return 'NATIVE_CONTACT_TRACING_DESTINATION_TRANSIT_FINAL_DESTINATION_REQUIRED';
  }
  return noSpecialChars(asText(value))
    ? 'NATIVE_CONTACT_TRACING_DESTINATION_TRANSIT_FINAL_DESTINATION_ERROR'
    : undefined;
};

/**
 * Returns true if the traveler can continue with the document. Its expiry within six months of the
 * trip is only a warning, as long as it is valid on the day of departure. Any other error stops the
 * traveler.
 */
const expiryDateWarnings = (
  expiry: unknown,
  fieldIsValid: unknown,
  fieldError: FieldError | null | undefined,
  departureDateTime?: DateInput,
): boolean => {
  if (fieldError && fieldError !== 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED') {
    return false;
  }
  const expiryDate = parseExpiry(expiry);
  const departure = departureDateTime ? toDate(departureDateTime).startOf('day') : getToday();
  return expiryDate ? !expiryDate.isBefore(departure) : Boolean(fieldIsValid);
};

export const documentValidators = {
  passportNumber: createPassportNumberValidator('passportExpiry'),
  passportNumber2: createPassportNumberValidator('passportExpiry2'),
  passportExpiry,
  passportIssuer: required,
  passportNationality: required,
  profileVisaNumber: createVisaNumberValidator('visaExpirationDate'),
  profileVisaNumber2: createVisaNumberValidator('visaExpirationDate2'),
  profileVisaExpirationDate,
  visaExpirationDate,
  visaEmisionCountry: required,
  visaResidenceCountry: required,
  visaNumber: documentNumber,
  residenceDocument: documentNumber,
  issueDate,
  returnDate,
  destinationAddress,
  destinationApt,
  destinationCity,
  destinationState,
  destinationZipCode,
  finalDestination,
  expiryDateWarnings,
};
