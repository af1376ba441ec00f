import { preparePhoneNumbers } from '#/models/cart/transformPhoneData';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import { followProfile, listProfileTravelers } from './profileTravelers';

const callAt = (number: string) =>
  new UserProfileUIModel({
    ffNumber: 100200302,
    passengerData: { id: 7, firstName: 'Ana', contactDetails: [{ country: 'FR', number }] },
  });

test('a corrected phone reaches a booking that began before the form that knows the numbers of all countries', async () => {
  const [before, now] = [callAt('0612345678'), callAt('0687654321')];
  const traveler = new BookingTravelerSimplifiedModel(listProfileTravelers(before)[0]);
  await preparePhoneNumbers();
  expect(followProfile(traveler, before, now).phones.collection).toEqual([
    { isoCode: 'FR', phoneNumber: '687654321' },
  ]);
});
