import { listProfileTravelers } from '#/models/booking/profileTravelers';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { makeCart } from '#/models/trips/fixtures';

import { toEntries } from './entries';

test('travelers without a frequent flyer number get the one that the profile has', () => {
  const member = new UserProfileUIModel({
    ffNumber: '100200302',
    passengerData: { firstName: 'Ana', lastName: 'Rivera' },
    travelers: [
      {
        firstName: 'Luis',
        lastName: 'Rivera',
        frequentFlyerPrograms: [{ id: '9012345678', name: 'DL' }],
      },
    ],
  });
  const booked = { frequentFlyerProgram: 'AF', frequentFlyerNumber: '1234567890' };
  const travelers = makeCart([
    { firstName: 'Ana', lastName: 'Rivera' },
    { firstName: 'Luis', lastName: 'Rivera', ...booked },
    { firstName: 'Eva', lastName: 'Sol' },
  ])
    .getAllTravelers()
    .toArray();
  const entries = Object.values(toEntries(travelers, listProfileTravelers(member)));
  expect(entries.map((entry) => entry?.number)).toEqual(['100200302', '1234567890', undefined]);
});
