import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { parseStrictDate, STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';
import { asText } from './fieldValidator';
import { fieldValidators } from './fieldValidators';
import { createSchemaError, type SchemaTest, toSchemaTest } from './schema';

interface TestOptions {
  required?: boolean;
}

interface PhoneTestOptions extends TestOptions {
  countryContent: readonly CountryInfo[];
}

type TestFactory = (path: string, options?: TestOptions) => SchemaTest;

const whenRequired =
  (factory: TestFactory, requiredByDefault: boolean): TestFactory =>
  (path, { required = requiredByDefault } = {}) =>
    required ? factory(path) : () => true;

/**
 * Validates the birth date of an adult. "underage/reset" is a signal and no text: the registration
 * form locks its other fields, and the date field does not show it.
 */
const yupDateOfBirthTest: TestFactory = (path) => (value) => {
  const birth = parseStrictDate(asText(value).replace(/\D/g, '-'));
  const age = getAge(birth?.format(STORED_DATE_FORMAT));
  if (age === undefined || age > ages.oldestMember) {
    return createSchemaError(path, 'NATIVE_PASSENGER_PROFILE_FORM_INVALID_DOB');
  }
  return age >= ages.grownUpAge || { path, message: () => 'underage/reset' };
};

const yupPhoneTest =
  (path: string, { countryContent, required = false }: PhoneTestOptions): SchemaTest =>
  (_value, phone) => {
    const error = fieldValidators.registerPhoneNumber(phone, { required });
    if (!error) {
      return true;
    }
    return error === 'CONTENT_CONTACT_US_VALIDATION_PHONE_INVALID'
      ? createSchemaError(path, error, getDialCodeText(asText(phone.isoCode), countryContent))
      : createSchemaError(path, error);
  };

const getOptionValue = (option: unknown): unknown =>
  typeof option === 'object' && option !== null && 'value' in option ? option.value : option;

export const validationTests = {
  yupaddressStreet: toSchemaTest(fieldValidators.addressStreet),
  yupaddressApartment: toSchemaTest(fieldValidators.addressNumber),
  yupaddressCity: toSchemaTest(fieldValidators.addressCity),
  yupaddressZip: toSchemaTest(fieldValidators.addressZip),
  yupaddressCountry: toSchemaTest(fieldValidators.addressCountry),
  yupaddressState: toSchemaTest(fieldValidators.addressState),
  yupexpirationDate: toSchemaTest(fieldValidators.expirationDate),
  yupgiftCardNumber: toSchemaTest(fieldValidators.giftCardNumber),
  yupcreditCardNumber: whenRequired(toSchemaTest(fieldValidators.creditCardNumber), false),
  yupCvcTest: whenRequired(toSchemaTest(fieldValidators.cvc), true),
  yupcardHolderName: toSchemaTest(fieldValidators.cardholderName),
  yupFirstNameTest: toSchemaTest(fieldValidators.firstName),
  yupLastNameTest: toSchemaTest(fieldValidators.lastName),
  yupGenderTest: toSchemaTest(fieldValidators.gender),
  yupEmailTest: toSchemaTest(fieldValidators.genericEmail),
  yupPasswordTest: toSchemaTest(fieldValidators.password),
  yupConfirmPasswordTest: toSchemaTest(fieldValidators.confirmPassword),
  yupFrequentFlyerProgramTest: toSchemaTest((option, parent) =>
    fieldValidators.pnrFrequentFlyerProgram(getOptionValue(option), parent),
  ),
  yupFrequentFlyerNumberTest: toSchemaTest(fieldValidators.pnrFrequentFlyerNumber),
  yupTicketNumberTest: toSchemaTest(fieldValidators.pnrTicketNumber),
  yupLastNamePNRTest: toSchemaTest(fieldValidators.lastNamePNR),
  yupOriginTest: toSchemaTest(fieldValidators.originValidation),
  yupDestinationTest: toSchemaTest(fieldValidators.destinationValidation),
  yupFlightNumberTest: toSchemaTest(fieldValidators.flightNumberValidation),
  yupDateOfBirthTest,
  yupPhoneTest,
};
