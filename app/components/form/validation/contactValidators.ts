import type { TranslationKey } from '#/config/texts/translationKeys';
import { getDigits } from '#/models/forms/getDigits';
import type { FormValues } from '#/models/forms/valuePath';
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';
import {
  asPhone,
  asText,
  type FieldError,
  type FieldValidator,
  isEmpty,
  isName,
  type PhoneValue,
  validateBlankSpaces,
  validSpecialCharacters,
} from './fieldValidator';

export const MAX_EMAIL_LENGTH = 254;

const PHONE_INVALID = 'CONTENT_CONTACT_US_VALIDATION_PHONE_INVALID';

/** Number of digits, for countries in which all phone numbers have the same length. */
const digitsByCountry: Readonly<Record<string, number | undefined>> = {
  MX: 10,
  US: 10,
  CA: 10,
  ES: 9,
};

const hasRightLength = (isoCode: string, digits: number): boolean => {
  const exact = digitsByCountry[isoCode.toUpperCase()];
  return exact ? digits === exact : digits >= 6 && digits <= 14;
};

const validatePhoneNumber = (
  phone: unknown,
  key: TranslationKey = PHONE_INVALID,
): TranslationKey | undefined => {
  const { phoneNumber, isoCode } = asPhone(phone);
  const text = asText(phoneNumber);
  const digits = getDigits(text);
  return /^[\d\s()./\p{Pd}]+$/u.test(text) && hasRightLength(asText(isoCode), digits.length)
    ? undefined
    : key;
};

const registerPhoneNumber = (
  phone: unknown,
  { required = false }: { required?: boolean } = {},
): TranslationKey | undefined => {
  const { phoneNumber, isoCode } = asPhone(phone);
  const hasNumber = !isEmpty(phoneNumber);
  const hasCountry = !isEmpty(isoCode);
  if (hasNumber) {
    return hasCountry ? validatePhoneNumber(phone) : 'NATIVE_PHONE_CODE_INVALID';
  }
  return required || hasCountry ? 'INIT_REVIEW_VALIDATION_PHONE' : undefined;
};

interface PhoneRequirement {
  isPrimaryTraveler?: unknown;
  passengerIndex?: number;
}

const checkPhone = (phone: unknown, isRequired: boolean): TranslationKey | undefined => {
  const { phoneNumber, isoCode } = asPhone(phone);
  if (isEmpty(phoneNumber)) {
    return isRequired ? 'INIT_REVIEW_VALIDATION_PHONE' : undefined;
  }
  return isEmpty(isoCode) ? 'NATIVE_PHONE_CODE_INVALID' : validatePhoneNumber(phone);
};

/** Only the member and the first passenger of a booking have to enter a phone. */
const phoneNumber = (
  phone: unknown,
  { isPrimaryTraveler }: PhoneRequirement = {},
  context: PhoneRequirement = {},
): TranslationKey | undefined =>
  checkPhone(phone, Boolean(isPrimaryTraveler) || context.passengerIndex === 0);

const phoneNumbers = (
  entries: Readonly<Record<string, PhoneValue>> | null | undefined,
  values: FormValues = {},
): Record<string, string> | undefined => {
  const names = Object.keys(entries ?? {}).sort();
  const [first] = names;
  const isPrimary = Boolean(values.isPrimaryTraveler);
  if (isPrimary && (!first || entries?.[first]?.phoneNumber === '')) {
    return { phoneNumber0: 'PAX_VALIDATION_PHONE_EMPTY' };
  }
  const errors: Record<string, string> = {};
  for (const name of names) {
    const error = phoneNumber(entries?.[name], {
      isPrimaryTraveler: isPrimary && name === 'phoneNumber0',
    });
    if (error) {
      errors[name] = error;
    }
  }
  return names.some((name) => errors[name]) ? errors : undefined;
};

const checkEmail = (value: unknown): TranslationKey | undefined => {
  const text = asText(value).trim();
  if (!REGEX_PATTERNS.IS_EMAIL.test(text)) {
    return 'TRANSACT_APP_VALIDATION_EMAIL_INVALID';
  }
  return text.length > MAX_EMAIL_LENGTH ? 'TRANSACT_APP_VALIDATION_EMAIL_LENGTH' : undefined;
};

/** Only the first passenger of a booking has to enter an email address. */
const email: FieldValidator = (value, _values, context) =>
  isEmpty(value) && context?.passengerIndex !== 0 ? undefined : checkEmail(value);

const genericEmail: FieldValidator = (value) =>
  isEmpty(value) ? 'NATIVE_FORM_REQUIRED_FIELD' : checkEmail(value);

const commaSeparatedEmail: FieldValidator = (value) => {
  const text = asText(value).replace(/\s/g, '');
  if (text === '') {
    return undefined;
  }
  if (!REGEX_PATTERNS.IS_COMMA_SEPARATED_EMAIL.test(text)) {
    return 'TRANSACT_APP_VALIDATION_EMAIL_INVALID';
  }
  return text.split(',').some((address) => address.length > MAX_EMAIL_LENGTH)
    ? 'TRANSACT_APP_VALIDATION_EMAIL_LENGTH'
    : undefined;
};

/**
 * Country and relationship do not count, because the user cannot clear them once they are selected.
 */
const hasStartedContact = (values: FormValues): boolean =>
  !isEmpty(values.emergencyContactFirstName) ||
  !isEmpty(values.emergencyContactLastName) ||
  !isEmpty(asPhone(values.emergencyContactPhoneNumber).phoneNumber);

/**
 * True if all fields of the emergency contact are required, because the trip needs a contact or the
 * user has started to enter one. False if the user has opted out.
 */
const needsContact = (values: FormValues): boolean =>
  !values.emergencyContactOptOut &&
  (Boolean(values.requiredEmergencyContact) || hasStartedContact(values));

const whenContactIsNeeded =
  (validate: (text: string, value: unknown) => FieldError | undefined): FieldValidator =>
  (value, values = {}) =>
    needsContact(values) ? validate(asText(value), value) : undefined;

const emergencyContactFirstName = whenContactIsNeeded((text) => {
  if (isEmpty(text)) {
    return 'INIT_PAX_VALIDATION_FIRST_NAME';
  }
  if (text.length < 2) {
    return 'TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS';
  }
  if (!isName(text) || validSpecialCharacters(text)) {
    return 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL';
  }
  return validateBlankSpaces(text) ? 'TRANSACT_PAX_VALIDATION_SPACES_SIDE' : undefined;
});

const emergencyContactLastName = whenContactIsNeeded((text) => {
  if (isEmpty(text)) {
    return 'INIT_PAX_VALIDATION_LAST_NAME';
  }
  if (text.length < 2) {
    return 'TRANSACT_PAX_VALIDATION_LAST_NAME_MIN_CHARS';
  }
  if (!isName(text)) {
    return 'TRANSACT_PAX_VALIDATION_LAST_NAME_NO_SPECIAL';
  }
  return validateBlankSpaces(text) ? 'TRANSACT_PAX_VALIDATION_SPACES_SIDE' : undefined;
});

const requiredChoice = whenContactIsNeeded((text) =>
  isEmpty(text) ? 'NATIVE_FORM_REQUIRED_FIELD' : undefined,
);

const emergencyContactPhoneNumber = whenContactIsNeeded((_text, phone) => checkPhone(phone, true));

const emergencyContactOptOut: FieldValidator = (_value, values = {}) => {
  const isStarted =
    !isEmpty(asPhone(values.emergencyContactPhoneNumber).phoneNumber) ||
    values.emergencyContactRelationship ||
    values.emergencyContactCountry ||
    values.emergencyContactLastName ||
    values.emergencyContactFirstName ||
    values.emergencyContactOptOut;
  return values.requiredEmergencyContact && !isStarted
    ? 'NATIVE_EMERGENCY_OPT_VALIDATION'
    : undefined;
};

export const contactValidators = {
  validatePhoneNumber,
  registerPhoneNumber,
  phoneNumber,
  phoneNumbers,
  email,
  genericEmail,
  commaSeparatedEmail,
  emergencyContactFirstName,
  emergencyContactLastName,
  emergencyContactPhoneNumber,
  emergencyContactCountry: requiredChoice,
  emergencyContactRelationship: requiredChoice,
  emergencyContactOptOut,
};
