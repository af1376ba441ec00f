import { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { findOutdatedDocument } from './findOutdatedDocument';

const person = new UserProfilePassengerUIModel({
  id: 1,
  action: null,
  firstName: 'Ana',
  lastName: 'Luna',
  passports: [{ number: 'G2' }],
});

test.each([
  ['was replaced since the check-in', 'G1', {}, 20, 'G1'],
  ['is still in the profile', 'G2', {}, 20, undefined],
  ['can still be changed at check-in', 'G1', { checkinStatus: false }, 20, undefined],
  ['belongs to somebody else', 'G1', { firstName: 'Leo' }, 20, undefined],
  ['was used for a flight that has left', 'G1', {}, -1, undefined],
])(
  'warns of a passport only if it %s',
  (_name, documentNumber, changes, departsInHours, expected) => {
    const traveler = {
      firstName: 'Ana',
      lastName: 'Luna',
      checkinStatus: true,
      travelDocument: { documentNumber },
      ...changes,
    };
    const trip = makeTrip({ legs: [makeLegIn(departsInHours)], travelers: [traveler] });
    expect(findOutdatedDocument([trip], person)?.number).toBe(expected);
  },
);
