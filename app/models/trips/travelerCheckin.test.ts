import { makeLegIn, makeTrip } from './fixtures';
import { validateIfSomeoneHasCKI } from './travelerCheckin';

test.each([
  ['ends a check-in', 'ON_TIME', true],
  ['does not end the check-in for a canceled flight', 'CANCELLED', false],
])('a change of flights %s', (_, flightStatus, isEnded) => {
  const leg = makeLegIn(20, { segment: { flightStatus } });
  const travelers = [{ firstName: 'Ana', checkinStatus: true }, { firstName: 'Leo' }];
  const trip = makeTrip({ legs: [leg], travelers });
  expect(validateIfSomeoneHasCKI(trip, [leg])).toBe(isEnded);
});
