import { lazyTranslation } from '#/components/form/useFormik';
import { MAX_EMAIL_LENGTH } from '#/components/form/validation/contactValidators';
import type { FormSchema } from '#/components/form/validation/schema';
import { validationTests } from '#/components/form/validation/validationTests';
import type { CountryInfo } from '#/models/forms/countries';

export const keys = {
  firstName: 'firstName',
  lastName: 'lastName',
  gender: 'gender',
  email: 'email',
  dateOfBirth: 'dateOfBirth',
  isoCode: 'isoCode',
  phoneNumber: 'phoneNumber',
  password: 'password',
  confirmPassword: 'confirmPassword',
} as const;

export const names = { ...keys, isoCode: 'phone.isoCode', phoneNumber: 'phone.phoneNumber' };

export const labels = {
  firstName: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME'),
  lastName: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_LASTNAME'),
  gender: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_GENDER_LABEL'),
  email: lazyTranslation('NATIVE_REGISTER_EMAIL_LABEL'),
  dateOfBirth: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_BIRTHDAY'),
  isoCode: lazyTranslation('NATIVE_COUNTRY_CODE_OPTIONAL'),
  phoneNumber: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_CONTACT_NUMBER_OPTIONAL'),
  password: lazyTranslation('NATIVE_REGISTER_FIELD_CREATE_PASSWORD'),
  confirmPassword: lazyTranslation('NATIVE_REGISTER_FIELD_CONFIRMPASSWORD'),
};

export const placeholders = {
  firstName: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME_PLACEHOLDER'),
  lastName: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_LASTNAME_PLACEHOLDER'),
  email: lazyTranslation('NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMAIL_PLACEHOLDER'),
  isoCode: lazyTranslation(
    'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_COUNTRY_PLACEHOLDER',
  ),
  phoneNumber: lazyTranslation(
    'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_EMERGENCY_CONTACT_PHONE_PLACEHOLDER',
  ),
  password: lazyTranslation('NATIVE_WELCOMELOGIN_FIELD_PASSWORD_PLACEHOLDER'),
  confirmPassword: lazyTranslation('NATIVE_REGISTER_FIELD_CONFIRMPASSWORD_PLACEHOLDER'),
};

/**
 * The password has no limit: a truncated password would not be the one that the member remembers.
 */
export const max = { firstName: 54, lastName: 50, email: MAX_EMAIL_LENGTH };

export const disabledKeys = {};

export const getValidationSchema = (countryContent: readonly CountryInfo[]): FormSchema => ({
  firstName: validationTests.yupFirstNameTest(names.firstName),
  lastName: validationTests.yupLastNameTest(names.lastName),
  gender: validationTests.yupGenderTest(names.gender),
  email: validationTests.yupEmailTest(names.email),
  dateOfBirth: validationTests.yupDateOfBirthTest(names.dateOfBirth),
  phone: { phoneNumber: validationTests.yupPhoneTest(names.phoneNumber, { countryContent }) },
  password: validationTests.yupPasswordTest(names.password),
  confirmPassword: validationTests.yupConfirmPasswordTest(names.confirmPassword),
});
