import { setDateLocale } from '#/config/dates/dateLocale';
import { setClock } from '#/platform/clock';
import type { FieldError } from './fieldValidator';
import { fieldValidators as v } from './fieldValidators';

const setLanguage = (language: string) => setDateLocale({ storefront: 'mx', language });

beforeEach(() => {
  setClock('2026-12-22T10:00:00');
  setLanguage('es');
});
afterEach(() => setClock());

type Case = [name: string, result: FieldError | undefined, expected: string | undefined];

const getFailedCases = (cases: Case[]): Case[] =>
  cases.filter(([, result, expected]) => result !== expected);

it('accepts the usual spellings of names', () =>
  expect(
    getFailedCases([
      ['accents and hyphens', v.firstName('José-María'), undefined],
      ['an abbreviation', v.firstName('Ma. Guadalupe'), undefined],
      ['sign before length', v.firstName('!'), 'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL'],
      ['one letter', v.firstName('J'), 'TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS'],
      ['blank behind', v.lastName('Ruiz '), 'TRANSACT_PAX_VALIDATION_SPACES_SIDE'],
      ['comma in a last name', v.lastName('Ruiz, Jr.'), undefined],
      ['another alphabet', v.lastName('Иванов'), 'TRANSACT_PAX_VALIDATION_LAST_NAME_NO_SPECIAL'],
      [
        'comma in a first name',
        v.firstName('Ana,'),
        'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL',
      ],
    ]),
  ).toEqual([]));

it('rejects a password that is too long for the sign-in', () => {
  expect(v.password(`Aa1${'x'.repeat(22)}`)).toBeUndefined();
  expect(v.password(`Aa1${'x'.repeat(23)}`)).toBe('NATIVE_REGISTER_FIELD_PASSWORD_TOO_LONG_ERROR');
});

it('validates birth dates in the format of the language, and ages on the day of departure', () => {
  const validateBirthDate = (
    paxType: string,
    born: string,
    departureDate = '2026-12-30',
    index?: number,
  ) =>
    v.dateOfBirth(
      born,
      { paxType, departureDate, dateOfBirth: born },
      index === undefined ? undefined : { passengerIndex: index },
    );
  const dayFirst: Case = ['day first', v.dateOfBirth('31/12/2000'), undefined];
  setLanguage('en');
  const english = v.dateOfBirth('31/12/2000');
  expect(
    getFailedCases([
      dayFirst,
      ['the same in English', english, 'TRANSACT_PAX_VALIDATION_DOB'],
      ['month first', v.dateOfBirth('12/31/2000'), undefined],
      ['stored', v.dateOfBirth('2000-12-31'), undefined],
      ['no such day', v.dateOfBirth('2001-02-31'), 'TRANSACT_PAX_VALIDATION_DOB'],
      [
        'after departure',
        validateBirthDate('ADULT', '2026-12-31'),
        'NATIVE_PASSENGER_PROFILE_FORM_INVALID_DOB',
      ],
      [
        'first traveler of 14',
        validateBirthDate('ADULT', '2012-06-01', undefined, 0),
        'NATIVE_BOOKING_VALIDATION_AGE_RESTRICTION',
      ],
      ['second traveler of 14', validateBirthDate('ADULT', '2012-06-01', undefined, 1), undefined],
      ['adult of 11', validateBirthDate('ADULT', '2015-06-01'), 'TRANSACT_PAX_VALIDATION_ADULTS'],
      [
        '12 the day before',
        validateBirthDate('CHILD', '2014-12-29'),
        'TRANSACT_PAX_VALIDATION_CHILDREN',
      ],
      ['2 on the day', validateBirthDate('CHILD', '2024-12-30'), undefined],
      ['7 days old', validateBirthDate('INFANT', '2026-12-15', '2026-12-22'), undefined],
      [
        '6 days old',
        validateBirthDate('INFANT', '2026-12-16', '2026-12-22'),
        'TRANSACT_PAX_VALIDATION_INFANT_MIN',
      ],
      [
        'infant of 2',
        validateBirthDate('INFANT', '2024-12-29'),
        'TRANSACT_PAX_VALIDATION_INFANT_MAX',
      ],
    ]),
  ).toEqual([]);
});

it('validates phone numbers and email addresses', () =>
  expect(
    getFailedCases([
      [
        'with blanks',
        v.validatePhoneNumber({ isoCode: 'MX', phoneNumber: '55 1234-5678' }),
        undefined,
      ],
      [
        'with a stroke, as in Germany',
        v.validatePhoneNumber({ isoCode: 'DE', phoneNumber: '0211/123 45–67' }),
        undefined,
      ],
      [
        'too short',
        v.validatePhoneNumber({ isoCode: 'MX', phoneNumber: '55 1234' }),
        'CONTENT_CONTACT_US_VALIDATION_PHONE_INVALID',
      ],
      [
        'no country',
        v.registerPhoneNumber({ phoneNumber: '5512345678' }),
        'NATIVE_PHONE_CODE_INVALID',
      ],
      ['country alone', v.registerPhoneNumber({ isoCode: 'MX' }), 'INIT_REVIEW_VALIDATION_PHONE'],
      ['nothing, optional', v.registerPhoneNumber(''), undefined],
      ['second passenger without phone', v.phoneNumber('', {}, { passengerIndex: 1 }), undefined],
      [
        'first passenger without phone',
        v.phoneNumber('', {}, { passengerIndex: 0 }),
        'INIT_REVIEW_VALIDATION_PHONE',
      ],
      ['list', v.commaSeparatedEmail('ana@norvane.mx , eva@norvane.mx'), undefined],
      [
        'semicolon',
        v.commaSeparatedEmail('ana@norvane.mx;eva@norvane.mx'),
        'TRANSACT_APP_VALIDATION_EMAIL_INVALID',
      ],
    ]),
  ).toEqual([]));

it('requires an emergency contact until the user has started to enter one or has opted out', () => {
  const required = { requiredEmergencyContact: true };
  const declined = { ...required, emergencyContactOptOut: true };
  expect(
    getFailedCases([
      [
        'nothing given',
        v.emergencyContactOptOut(undefined, required),
        'NATIVE_EMERGENCY_OPT_VALIDATION',
      ],
      [
        'a name missing',
        v.emergencyContactFirstName('', required),
        'INIT_PAX_VALIDATION_FIRST_NAME',
      ],
      ['declined', v.emergencyContactFirstName('', declined), undefined],
      ['phone declined', v.emergencyContactPhoneNumber('', declined), undefined],
      ['not asked', v.emergencyContactRelationship('', {}), undefined],
    ]),
  ).toEqual([]);
});

it('validates the whole number of a card', () =>
  expect(
    getFailedCases([
      ['visa', v.creditCardNumber('4111111111111111'), undefined],
      ['amex', v.creditCardNumber('378282246310005'), undefined],
      ['mistyped', v.creditCardNumber('4111111111111112'), 'TRANSACT_REVIEW_VALIDATION_CARD_VALID'],
      [
        'a card number behind other digits',
        v.creditCardNumber('005105105105105100'),
        'TRANSACT_REVIEW_VALIDATION_CARD_VALID',
      ],
      [
        'a blank inside',
        v.creditCardNumber('4111 111111111111'),
        'TRANSACT_REVIEW_VALIDATION_CARD_VALID',
      ],
      ['gift card', v.creditCardNumber('100000000000001'), 'TRANSACT_REVIEW_VALIDATION_CARD_VALID'],
      ['code of amex', v.cvc('1234', { cardType: 'AMEX' }), undefined],
      [
        'four digits of visa',
        v.cvc('1234', { cardType: 'VISA' }),
        'TRANSACT_REVIEW_VALIDATION_CVC_VALID',
      ],
      ['blanks in the code', v.cvc('1 2 3', { cardType: 'VISA' }), undefined],
      ['a point in the code', v.cvc('12.3', {}), 'TRANSACT_REVIEW_VALIDATION_CVC_VALID'],
      ['this month', v.expirationDate('12-26'), undefined],
      ['last month', v.expirationDate('11/26'), 'TRANSACT_REVIEW_VALIDATION_EXPIRY_VALID'],
      ['half typed', v.expirationDate('122'), 'TRANSACT_REVIEW_VALIDATION_EXPIRY_VALID'],
      ['not drawn', v.cvcPaymentForm('', { activePayment: 'other' }), undefined],
      [
        'drawn',
        v.cvcPaymentForm('', { activePayment: 'credit' }),
        'TRANSACT_REVIEW_VALIDATION_CVC',
      ],
    ]),
  ).toEqual([]));

it('validates travel documents for the dates of the trip', () =>
  expect(
    getFailedCases([
      ['zeros', v.passportNumber('00000000'), 'TRANSACT_PAX_VALIDATION_VALID_PASSPORT_NUMBER'],
      [
        'six months after the trip',
        v.passportExpiry('2027-07-10', { dateToTravel: '2027-01-10' }),
        'NATIVE_PROFILE_APP_PASSPORT_EXPIRED',
      ],
      ['yesterday', v.passportExpiry('2026-12-21'), 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED'],
      ['a day more', v.passportExpiry('2027-07-11', { dateToTravel: '2027-01-10' }), undefined],
      [
        'on the number too',
        v.passportNumber('G12345678', { passportExpiry: '2027-07-10', dateToTravel: '2027-01-10' }),
        'NATIVE_PROFILE_APP_PASSPORT_EXPIRED',
      ],
      [
        'the second by its own date',
        v.passportNumber2('G12345678', { passportExpiry: '2027-01-10' }),
        undefined,
      ],
      ['typed, day first', v.passportExpiry('31/12/2030'), undefined],
      ['16 years ahead', v.passportExpiry('2042-12-30'), 'TRANSACT_REVIEW_VALIDATION_EXPIRY_VALID'],
      [
        'visa before its number',
        v.profileVisaNumber('1234567', { visaExpirationDate: '2027-05-01' }),
        'NATIVE_PRO_APP_TRAVELDOCS_VISA_EXPIRED',
      ],
      [
        'visa of ten years and a day',
        v.visaExpirationDate('2030-01-02', {
          issueDate: '2020-01-01',
          departureDate: '2027-01-10',
        }),
        'NATIVE_ISSUE_DATE_VISA_MAX_YEARS_VALIDATION',
      ],
      ['issued tomorrow', v.issueDate('2026-12-23'), undefined],
      ['issued the day after', v.issueDate('2026-12-24'), 'NATIVE_ISSUE_DATE_VALIDATION'],
      ['of no calendar', v.visaExpirationDate('31/02/2030'), 'NATIVE_ISSUE_DATE_VALIDATION'],
      ['back yesterday', v.returnDate('2026-12-21'), 'NATIVE_RETURN_DATE_VALIDATION'],
      ['back today', v.returnDate('2026-12-22'), undefined],
      ['a passport of Cuba', v.passportNumber('K123456'), undefined],
      [
        'a street as people write it',
        v.destinationAddress('350 5th Ave., Apt #4-B', { requiredDestinationAddress: true }),
        undefined,
      ],
      [
        'resident without a street',
        v.destinationAddress('', { passportResidence: 'US', requiredDestinationAddress: true }),
        undefined,
      ],
      [
        'a ZIP code without its last digit',
        v.destinationZipCode('9015', { destinationCountry: 'US' }),
        'TRANSACT_PAX_VALIDATION_VALID_US_ZIP_CODE',
      ],
      [
        'a ZIP code with the number of a block',
        v.destinationZipCode('90045-1234', { destinationCountry: 'US' }),
        undefined,
      ],
      ['a code abroad', v.destinationZipCode('SW1A 1AA', { destinationCountry: 'GB' }), undefined],
      [
        'a state of the country before, on a transit through the United States',
        v.destinationState('JAL', {
          requiredDestinationAddress: true,
          destinationCountry: 'MX',
          isUSATransit: true,
        }),
        'NATIVE_FORM_REQUIRED_FIELD',
      ],
    ]),
  ).toEqual([]));

it('accepts a passport that expires soon but is valid on the day of departure, and no other error', () => {
  const soon = 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED';
  expect(v.expiryDateWarnings('2027-03-01', false, soon, '2027-01-10T08:00:00')).toBe(true);
  expect(v.expiryDateWarnings('2027-01-09', false, soon, '2027-01-10T08:00:00')).toBe(false);
  expect(v.expiryDateWarnings('2030-01-01', true, 'TRANSACT_PAX_VALIDATION_PASSPORT_NUMBER')).toBe(
    false,
  );
});

it('validates member numbers by program', () => {
  const ticket = { lookupType: 'TICKET' };
  expect(
    getFailedCases([
      [
        'own, ten digits',
        v.frequentFlyerNumber('1234567890', { frequentFlyerProgram: 'QV' }),
        'NATIVE_LOGIN_ACCOUNT_NUMBER_LENGTH_ERROR',
      ],
      [
        'own, corporate given',
        v.frequentFlyerNumber('', {
          frequentFlyerProgram: 'QV',
          corporateFrequentFlyerNumber: '12',
        }),
        undefined,
      ],
      [
        'other, empty',
        v.frequentFlyerNumber('', { frequentFlyerProgram: 'AF' }),
        'TRANSACT_PAX_VALIDATION_FFP_EMPTY',
      ],
      ['code', v.pnrTicketNumber('K7TQ2M', ticket), undefined],
      [
        '12 characters',
        v.pnrTicketNumber('123456789012', ticket),
        'TRANSACT_CHECK_IN_VALIDATION_TICKET_INCORRECT',
      ],
      ['another look-up', v.pnrTicketNumber('1', { lookupType: 'FREQUENT_FLYER' }), undefined],
    ]),
  ).toEqual([]);
});

it('returns the first error of each field', () => {
  const validate = v.createValidator({
    lastName: [v.required, v.lastName],
    dateOfBirth: [],
    email: [v.email],
  });
  expect(validate({ lastName: '', email: 'ana' })).toEqual({
    lastName: 'NATIVE_FORM_REQUIRED_FIELD',
    email: 'TRANSACT_APP_VALIDATION_EMAIL_INVALID',
  });
});
