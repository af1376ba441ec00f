import passwordRules from '#/static/seeds/passwordRules.json';
import {
  asText,
  type FieldValidator,
  isEmpty,
  isName,
  required,
  validateBlankSpaces,
  validSpaces,
  validSpecialCharacters,
} from './fieldValidator';

const MINIMUM_LENGTH = 2;

const isTooShort = (text: string): boolean => text.length < MINIMUM_LENGTH;

export const isMemberNumber = (text: string): boolean => /^[0-9]{1,9}$/.test(text);

const firstName: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'INIT_PAX_VALIDATION_FIRST_NAME';
  }
  if (!isName(text) || validSpecialCharacters(text)) {
    return 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL';
  }
  if (isTooShort(text)) {
    return 'TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS';
  }
  return validateBlankSpaces(text)
    ? 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL_SPACES'
    : undefined;
};

const middleName: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return undefined;
  }
  if (!isName(text) || validSpecialCharacters(text)) {
    return 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL';
  }
  return validateBlankSpaces(text)
    ? 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL_SPACES'
    : undefined;
};

const lastName: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'INIT_PAX_VALIDATION_LAST_NAME';
  }
  if (!isName(text)) {
    return 'TRANSACT_PAX_VALIDATION_LAST_NAME_NO_SPECIAL';
  }
  if (isTooShort(text)) {
    return 'TRANSACT_PAX_VALIDATION_LAST_NAME_MIN_CHARS';
  }
  return validateBlankSpaces(text) ? 'TRANSACT_PAX_VALIDATION_SPACES_SIDE' : undefined;
};

const lastNamePNR: FieldValidator = (value) =>
  isEmpty(value) ? 'NATIVE_FORM_REQUIRED_FIELD' : lastName(value);

const contactUsFirstName: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'INIT_PAX_VALIDATION_FIRST_NAME';
  }
  if (!isName(text) || validSpecialCharacters(text)) {
    return 'CONTENT_CONTACT_US_VALIDATION_FIRST_NAME_NO_SPECIAL';
  }
  return isTooShort(text) ? 'CONTENT_CONTACT_US_VALIDATION_FIRST_NAME_MIN_CHARS' : undefined;
};

const contactUsLastName: FieldValidator = (value) => {
  const text = asText(value);
  if (isEmpty(text)) {
    return 'INIT_PAX_VALIDATION_LAST_NAME';
  }
  if (!isName(text) || validSpecialCharacters(text)) {
    return 'CONTENT_CONTACT_US_VALIDATION_LAST_NAME_NO_SPECIAL';
  }
  return isTooShort(text) || validSpaces(text)
    ? 'CONTENT_CONTACT_US_VALIDATION_LAST_NAME_MIN_CHARS'
    : undefined;
};

const gender: FieldValidator = (value) =>
  isEmpty(value) ? 'TRANSACT_PAX_VALIDATION_GENDER' : undefined;

/** Optional numbers of traveler programs in the United States. */
const travelerProgramNumber =
  (pattern: RegExp): FieldValidator =>
  (value) =>
    isEmpty(value) || pattern.test(asText(value))
      ? undefined
      : 'TRANSACT_PAX_VALIDATION_FFP_INVALID';

const ktn = travelerProgramNumber(/^[a-z0-9]{8,10}$/i);
const redress = travelerProgramNumber(/^[a-z0-9]{7,13}$/i);

const loginAccountNumber: FieldValidator = (value) =>
  isEmpty(value) || isMemberNumber(asText(value))
    ? undefined
    : 'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR';

const forbiddenPatterns = Object.entries(passwordRules) as [keyof typeof passwordRules, string][];

const password: FieldValidator = (value, values) => {
  const text = asText(value);
  if (text === '') {
    return 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD';
  }
  const failedRule = forbiddenPatterns.find(([, pattern]) => new RegExp(pattern).test(text));
  if (failedRule) {
    return failedRule[0];
  }
  const confirmation = values?.confirmPassword;
  return !isEmpty(confirmation) && confirmation !== text
    ? 'NATIVE_REGISTER_FIELD_CONFIRMPASSWORD_ERROR'
    : undefined;
};

const confirmPassword: FieldValidator = (value, values) => {
  if (asText(value) === '') {
    return 'NATIVE_SETTINGS_PASSENGER_DETAILS_ERRORS_REQUIRED_FIELD';
  }
  return value === values?.password ? undefined : 'NATIVE_REGISTER_FIELD_CONFIRMPASSWORD_ERROR';
};

const isEmptyOrFalse: FieldValidator = (value) =>
  value === false ? 'NATIVE_FORM_REQUIRED_FIELD' : required(value);

export const personValidators = {
  firstName,
  middleName,
  lastName,
  lastNamePNR,
  contactUsFirstName,
  contactUsLastName,
  gender,
  ktn,
  redress,
  loginAccountNumber,
  password,
  confirmPassword,
  required,
  isEmptyOrFalse,
};
