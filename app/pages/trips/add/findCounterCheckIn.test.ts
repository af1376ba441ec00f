import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { findCounterCheckIn } from './findCounterCheckIn';

const withPet = { firstName: 'Ana', ssrRemarks: { ssrCodes: ['PETC'] } };

test.each([
  ['has yet to check in', makeLegIn(20), withPet, 'PETC'],
  ['is checked in', makeLegIn(20), { ...withPet, checkinStatus: true }, undefined],
  ['has a canceled flight', makeLegIn(20, { flightStatus: 'CANCELLED' }), withPet, undefined],
  ['has landed', makeLegIn(-5), withPet, undefined],
])('a traveler with a pet who %s is sent to the counter: %#', (_case, leg, traveler, ssrCode) => {
  const trip = makeTrip({ legs: [leg], travelers: [traveler] });
  expect(findCounterCheckIn(trip)?.service.ssrCode).toBe(ssrCode);
});

test('after the outbound flight, the counter is that of the return flight', () => {
  const legs = [makeLegIn(-5), makeLegIn(50)];
  expect(findCounterCheckIn(makeTrip({ legs, travelers: [withPet] }))?.leg).toBe(legs[1]);
});
