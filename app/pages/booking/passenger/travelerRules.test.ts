import { bookingPassengerValidation, type TravelerFormOptions } from './travelerRules';

const facts: TravelerFormOptions = {
  passengerIndex: 1,
  passengerType: 'ADULT',
  departureDate: '2027-01-10',
  needsResidence: false,
  needsCubaTravelPurpose: false,
  nicknames: ['Papá'],
};
const ana = { firstName: 'Ana', lastName: 'Ruiz', gender: 'F', dateOfBirth: '1990-05-04' };
const findWrong = (values: object, others: Partial<TravelerFormOptions> = {}) =>
  Object.keys(bookingPassengerValidation({ ...ana, ...values }, { ...facts, ...others }));

test('only the first traveller has to be reached, and every given address is checked', () => {
  expect(findWrong({})).toEqual([]);
  expect(findWrong({}, { passengerIndex: 0 })).toEqual(['email', 'phone']);
  expect(findWrong({ email: 'ana' })).toEqual(['email']);
});

test('ages are those of the day of the flight, and the first traveller is 16 at least', () => {
  const eleven = { dateOfBirth: '2015-01-11' };
  expect(findWrong(eleven)).toEqual(['dateOfBirth']);
  expect(findWrong(eleven, { passengerType: 'CHILD' })).toEqual([]);
  const fifteen = { dateOfBirth: '2011-06-01' };
  expect(findWrong(fifteen)).toEqual([]);
  expect(findWrong(fifteen, { passengerIndex: 0 })).toContain('dateOfBirth');
});

test('some are asked where they live, why they travel to Cuba, or how the profile shall call them', () => {
  const us = { needsResidence: true };
  expect(findWrong({}, us)).toEqual(['countryCode']);
  expect(findWrong({ countryCode: 'US' }, us)).toEqual(['stateCode']);
  expect(findWrong({ countryCode: 'MX' }, us)).toEqual([]);
  const cuba = { needsCubaTravelPurpose: true };
  expect(findWrong({}, cuba)).toEqual(['restrictionsHabanaId', 'cubanAssetsControlRegulations']);
  expect(findWrong({ restrictionsHabanaId: 0, cubanAssetsControlRegulations: true }, cuba)).toEqual(
    [],
  );
  const joins = { profileStatus: 'new' as const };
  expect(findWrong({ save: true }, joins)).toEqual(['nickname']);
  expect(findWrong({ save: true, nickname: 'Papá' }, joins)).toEqual(['nickname']);
  expect(findWrong({ save: true, nickname: 'Ana' }, joins)).toEqual([]);
  expect(findWrong({ save: false }, joins)).toEqual([]);
});
