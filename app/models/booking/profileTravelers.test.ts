import { loadPhoneNumberLibrary } from '#/models/cart/transformPhoneData';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import { isSameTraveler, listProfileTravelers, syncTravelerWithProfile } from './profileTravelers';

const createProfile = (passengerData: object) =>
  new UserProfileUIModel({
    ffNumber: 100200302,
    passengerData: { id: 7, firstName: 'Ana', ...passengerData },
  });
const createProfileWithPhone = (number: string) =>
  createProfile({ contactDetails: [{ country: 'FR', number }] });

test('applies a corrected phone to a booking that was started before the phone number library had loaded', async () => {
  const [before, now] = [
    createProfileWithPhone('0612345678'),
    createProfileWithPhone('0687654321'),
  ];
  const traveler = new BookingTravelerSimplifiedModel(listProfileTravelers(before)[0]);
  await loadPhoneNumberLibrary();
  expect(syncTravelerWithProfile(traveler, before, now).phones.collection).toEqual([
    { isoCode: 'FR', phoneNumber: '687654321' },
  ]);
});

test.each([
  [
    'applies a corrected country of residence and clears the state',
    'US',
    { countryCode: 'MX', stateCode: null },
  ],
  [
    'keeps a country that the user has entered for this booking',
    'ES',
    { countryCode: 'ES', stateCode: 'TX' },
  ],
])('%s', (_case, countryCode, expected) => {
  const before = createProfile({ countryOfResidence: 'US' });
  const traveler = { ...listProfileTravelers(before)[0], countryCode, stateCode: 'TX' };
  const now = createProfile({ countryOfResidence: 'MX' });
  const synced = syncTravelerWithProfile(new BookingTravelerSimplifiedModel(traveler), before, now);
  expect(synced).toMatchObject(expected);
});

test('applies profile corrections to a traveler who was saved from the booking, even with a new nickname', () => {
  const createProfileWithCompanion = (companion: object) =>
    new UserProfileUIModel({
      ffNumber: 100200302,
      passengerData: { id: 7, firstName: 'Ana' },
      travelers: [{ id: 12, firstName: 'Leo', lastName: 'Gil', nickname: 'Leo', ...companion }],
    });
  const traveler = { firstName: 'Leo', lastName: 'Gil', nickname: 'Leo' };
  const synced = syncTravelerWithProfile(
    new BookingTravelerSimplifiedModel(traveler),
    createProfileWithCompanion({}),
    createProfileWithCompanion({ nickname: 'Sobrino', lastName: 'Gil Sol' }),
  );
  expect(synced).toMatchObject({ lastName: 'Gil Sol', nickname: 'Sobrino' });
});

test('a correction of one traveler does not change another one with the same nickname', () => {
  const createFamily = (uncle: object) =>
    new UserProfileUIModel({
      passengerData: { id: 7, firstName: 'Ana' },
      travelers: [
        { id: 11, firstName: 'Leo', lastName: 'Gil', nickname: 'Leo', ...uncle },
        { id: 12, firstName: 'Leonardo', lastName: 'Gil', nickname: 'Leo' },
      ],
    });
  const before = createFamily({});
  const [, uncle, nephew] = listProfileTravelers(before);
  expect(isSameTraveler(uncle!, nephew)).toBe(false);
  const traveler = new BookingTravelerSimplifiedModel(nephew);
  const now = createFamily({ lastName: 'Gil Sol' });
  expect(syncTravelerWithProfile(traveler, before, now).lastName).toBe('Gil');
});

test('travelers are told apart by their nicknames if the airline sends no ids', () => {
  const travelers = [{ nickname: 'Leo' }, { nickname: 'Mia' }];
  const [, leo, mia] = listProfileTravelers(new UserProfileUIModel({ travelers }));
  expect([leo, mia].map((traveler) => isSameTraveler(leo!, traveler))).toEqual([true, false]);
});
