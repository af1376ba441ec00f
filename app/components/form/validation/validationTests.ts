import { type CountryInfo, getDialCodeText } from '#/models/forms/countries';
import { readDate, STORED_DATE } from '#/models/forms/dateText';
import { getAge } from '#/models/person/getAge';
import ages from '#/static/seeds/ages.json';
import { asText } from './fieldValidator';
import { fieldValidators } from './fieldValidators';
import { fail, type SchemaTest, testOf } from './schema';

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
 * A birth date of an adult. "underage/reset" is a signal for the form, not words for a person: the date's input
 * does not show it, and the registration form locks its other fields.
 */
const yupDateOfBirthTest: TestFactory = (path) => (value) => {
  const birth = readDate(asText(value).replace(/\D/g, '-'));
  const age = getAge(birth?.format(STORED_DATE));
  if (age === undefined || age > ages.oldestMember) {
    return fail(path, 'NATIVE_PASSENGER_PROFILE_FORM_INVALID_DOB');
  }
  return age >= ages.grownUpAge || { path, message: () => 'underage/reset' };
};

/** Stands on a phone's number and may stand on its country too; it judges the pair. */
const yupPhoneTest =
  (path: string, { countryContent, required = false }: PhoneTestOptions): SchemaTest =>
  (_value, phone) => {
    const error = fieldValidators.registerPhoneNumber(phone, { required });
    if (!error) {
      return true;
    }
    return error === 'CONTENT_CONTACT_US_VALIDATION_PHONE_INVALID'
      ? fail(path, error, getDialCodeText(asText(phone.isoCode), countryContent))
      : fail(path, error);
  };

const valueOfOption = (option: unknown): unknown =>
  typeof option === 'object' && option !== null && 'value' in option ? option.value : option;

/** The field validators as tests of schema forms, made for the path at which their error shows. */
export const validationTests = {
  yupaddressStreet: testOf(fieldValidators.addressStreet),
  yupaddressApartment: testOf(fieldValidators.addressNumber),
  yupaddressCity: testOf(fieldValidators.addressCity),
  yupaddressZip: testOf(fieldValidators.addressZip),
  yupaddressCountry: testOf(fieldValidators.addressCountry),
  yupaddressState: testOf(fieldValidators.addressState),
  yupexpirationDate: testOf(fieldValidators.expirationDate),
  yupgiftCardNumber: testOf(fieldValidators.giftCardNumber),
  yupcreditCardNumber: whenRequired(testOf(fieldValidators.creditCardNumber), false),
  yupCvcTest: whenRequired(testOf(fieldValidators.cvc), true),
  yupcardHolderName: testOf(fieldValidators.cardholderName),
  yupFirstNameTest: testOf(fieldValidators.firstName),
  yupLastNameTest: testOf(fieldValidators.lastName),
  yupGenderTest: testOf(fieldValidators.gender),
  yupEmailTest: testOf(fieldValidators.genericEmail),
  yupPasswordTest: testOf(fieldValidators.password),
  yupConfirmPasswordTest: testOf(fieldValidators.confirmPassword),
  yupFrequentFlyerProgramTest: testOf((option, parent) =>
    fieldValidators.pnrFrequentFlyerProgram(valueOfOption(option), parent),
  ),
  yupFrequentFlyerNumberTest: testOf(fieldValidators.pnrFrequentFlyerNumber),
  yupTicketNumberTest: testOf(fieldValidators.pnrTicketNumber),
  yupLastNamePNRTest: testOf(fieldValidators.lastNamePNR),
  yupOriginTest: testOf(fieldValidators.originValidation),
  yupDestinationTest: testOf(fieldValidators.destinationValidation),
  yupFlightNumberTest: testOf(fieldValidators.flightNumberValidation),
  yupDateOfBirthTest,
  yupPhoneTest,
};
