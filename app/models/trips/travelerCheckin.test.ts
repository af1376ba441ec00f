import { makeLegIn, makeTrip } from './fixtures';
import { validateIfSomeoneHasCKI } from './travelerCheckin';

test.each([
  ['ends a check-in', 'ON_TIME', true],
  ['ends none for a flight that is cancelled', 'CANCELLED', false],
])('a change of flights %s', (_, flightStatus, isEnded) => {
  const leg = makeLegIn(20, { segment: { flightStatus } });
  const travelers = [{ firstName: 'Ana', checkinStatus: true }, { firstName: 'Leo' }];
  const trip = makeTrip({ legs: [leg], travelers });
  expect(validateIfSomeoneHasCKI(trip, [leg])).toBe(isEnded);
});
