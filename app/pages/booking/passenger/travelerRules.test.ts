import { bookingPassengerValidation, type TravelerFormOptions } from './travelerRules';

const defaultOptions: TravelerFormOptions = {
  passengerIndex: 1,
  passengerType: 'ADULT',
  departureDate: '2027-01-10',
  needsResidence: false,
  needsCubaTravelPurpose: false,
  nicknames: ['Papá'],
};
const ana = { firstName: 'Ana', lastName: 'Ruiz', gender: 'F', dateOfBirth: '1990-05-04' };
const findInvalidFields = (values: object, options: Partial<TravelerFormOptions> = {}) =>
  Object.keys(bookingPassengerValidation({ ...ana, ...values }, { ...defaultOptions, ...options }));

test('only the first traveler needs contact details, and each entered email is checked', () => {
  expect(findInvalidFields({})).toEqual([]);
  expect(findInvalidFields({}, { passengerIndex: 0 })).toEqual(['email', 'phone']);
  expect(findInvalidFields({ email: 'ana' })).toEqual(['email']);
});

test('the age on the day of the flight counts, and the first traveler must be at least 16', () => {
  const eleven = { dateOfBirth: '2015-01-11' };
  expect(findInvalidFields(eleven)).toEqual(['dateOfBirth']);
  expect(findInvalidFields(eleven, { passengerType: 'CHILD' })).toEqual([]);
  const fifteen = { dateOfBirth: '2011-06-01' };
  expect(findInvalidFields(fifteen)).toEqual([]);
  expect(findInvalidFields(fifteen, { passengerIndex: 0 })).toContain('dateOfBirth');
});

test('requires the residence, the purpose of a trip to Cuba or a nickname only where they are needed', () => {
  const us = { needsResidence: true };
  expect(findInvalidFields({}, us)).toEqual(['countryCode']);
  expect(findInvalidFields({ countryCode: 'US' }, us)).toEqual(['stateCode']);
  expect(findInvalidFields({ countryCode: 'MX' }, us)).toEqual([]);
  const cuba = { needsCubaTravelPurpose: true };
  expect(findInvalidFields({}, cuba)).toEqual([
    'restrictionsHabanaId',
    'cubanAssetsControlRegulations',
  ]);
  expect(
    findInvalidFields({ restrictionsHabanaId: 0, cubanAssetsControlRegulations: true }, cuba),
  ).toEqual([]);
  const newTraveler = { profileStatus: 'new' as const };
  expect(findInvalidFields({ save: true }, newTraveler)).toEqual(['nickname']);
  expect(findInvalidFields({ save: true, nickname: 'Papá' }, newTraveler)).toEqual(['nickname']);
  expect(findInvalidFields({ save: true, nickname: 'Ana' }, newTraveler)).toEqual([]);
  expect(findInvalidFields({ save: false }, newTraveler)).toEqual([]);
});
