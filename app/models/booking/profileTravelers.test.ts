import { loadPhoneNumberLibrary } from '#/models/cart/transformPhoneData';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import { syncTravelerWithProfile, listProfileTravelers } from './profileTravelers';

const knowAna = (facts: object) =>
  new UserProfileUIModel({
    ffNumber: 100200302,
    passengerData: { id: 7, firstName: 'Ana', ...facts },
  });
const callAt = (number: string) => knowAna({ contactDetails: [{ country: 'FR', number }] });

test('a corrected phone reaches a booking that began before the form that knows the numbers of all countries', async () => {
  const [before, now] = [callAt('0612345678'), callAt('0687654321')];
  const traveler = new BookingTravelerSimplifiedModel(listProfileTravelers(before)[0]);
  await loadPhoneNumberLibrary();
  expect(syncTravelerWithProfile(traveler, before, now).phones.collection).toEqual([
    { isoCode: 'FR', phoneNumber: '687654321' },
  ]);
});

test.each([
  [
    'where somebody lives is corrected, and their state goes',
    'US',
    { countryCode: 'MX', stateCode: null },
  ],
  ['a country that was told for the flight stays', 'ES', { countryCode: 'ES', stateCode: 'TX' }],
])('%s', (_case, countryCode, expected) => {
  const before = knowAna({ countryOfResidence: 'US' });
  const traveler = { ...listProfileTravelers(before)[0], countryCode, stateCode: 'TX' };
  const now = knowAna({ countryOfResidence: 'MX' });
  const followed = syncTravelerWithProfile(
    new BookingTravelerSimplifiedModel(traveler),
    before,
    now,
  );
  expect(followed).toMatchObject(expected);
});

test('whoever was saved from the booking flies as corrected in the profile, also under a new name there', () => {
  const know = (companion: object) =>
    new UserProfileUIModel({
      ffNumber: 100200302,
      passengerData: { id: 7, firstName: 'Ana' },
      travelers: [{ id: 12, firstName: 'Leo', lastName: 'Gil', nickname: 'Leo', ...companion }],
    });
  const saved = { firstName: 'Leo', lastName: 'Gil', nickname: 'Leo' };
  const followed = syncTravelerWithProfile(
    new BookingTravelerSimplifiedModel(saved),
    know({}),
    know({ nickname: 'Sobrino', lastName: 'Gil Sol' }),
  );
  expect(followed).toMatchObject({ lastName: 'Gil Sol', nickname: 'Sobrino' });
});
