import { HOUR, MINUTE } from '../network/clock';
import type { Flight } from '../network/flight';
import type { Plan } from '../network/routes';
import { hasChangeFee, isBroken } from './changeLeg';
import type { Leg, Trip } from './types';

const flight = (departsAt: number, plan: Plan = 'as-planned') =>
  ({ code: `${departsAt}`, departsAt, arrivesAt: departsAt + HOUR, plan }) as Flight;

test.each([
  ['all as planned', [flight(2 * HOUR), flight(3 * HOUR + 10 * MINUTE)], false],
  ['the first one late', [flight(2 * HOUR, 'delayed'), flight(3 * HOUR + 10 * MINUTE)], true],
  ['late, with time to spare', [flight(2 * HOUR, 'delayed'), flight(9 * HOUR)], false],
  ['the second one cancelled', [flight(2 * HOUR), flight(9 * HOUR, 'cancelled')], true],
])('flights strand their travellers or not: %s', (_, flights, isStranded) => {
  expect(isBroken(flights, 0)).toBe(isStranded);
});

test.each([
  ['LAX', 'CUN', false, false],
  ['LAX', 'CUN', true, true],
  ['CUN', 'LAX', false, true],
])(
  'from %s to %s, changed before: %s, a change has a fee: %s',
  (origin, destination, hasChanged, hasFee) => {
    const leg = { fareType: 'COACH_CL', flights: [{ origin, destination }] } as Leg;
    expect(hasChangeFee({ legs: [leg], hasChanged } as Trip, leg)).toBe(hasFee);
  },
);
