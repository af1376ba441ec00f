import { BRIDGE_AIRCRAFT } from '../network/bridge';
import { HOUR, MINUTE } from '../network/clock';
import type { Flight } from '../network/flight';
import type { Plan } from '../network/routes';
import { changeLeg, hasChangeFee, isBroken, legAhead } from './changeLeg';
import { checkinStatusOf } from './legStatus';
import type { Leg, Traveller, Trip } from './types';

const flight = (departsAt: number, plan: Plan = 'as-planned') =>
  ({ code: `${departsAt}`, departsAt, arrivesAt: departsAt + HOUR, plan }) as Flight;

test.each([
  ['all as planned', [flight(2 * HOUR), flight(3 * HOUR + 10 * MINUTE)], false],
  ['the first one late', [flight(2 * HOUR, 'delayed'), flight(3 * HOUR + 10 * MINUTE)], true],
  [
    'late before the way over the bridge',
    [flight(2 * HOUR, 'delayed'), { ...flight(3 * HOUR + 10 * MINUTE), aircraft: BRIDGE_AIRCRAFT }],
    false,
  ],
  ['late, with time to spare', [flight(2 * HOUR, 'delayed'), flight(9 * HOUR)], false],
  ['the second one cancelled', [flight(2 * HOUR), flight(9 * HOUR, 'cancelled')], true],
])('flights strand their travellers or not: %s', (_, flights, isStranded) => {
  expect(isBroken(flights, 0)).toBe(isStranded);
});

test('check-in closes with the flight, and not with the way over the bridge to it', () => {
  const walk = { ...flight(2 * HOUR), aircraft: BRIDGE_AIRCRAFT, origin: 'TJX' };
  const leg = {
    fareType: 'COACH_CL',
    flights: [walk, { ...flight(5 * HOUR), operator: 'QV', destination: 'GDL' }],
  } as Leg;
  const statuses = [3 * HOUR, 5 * HOUR - MINUTE].map((now) => checkinStatusOf(leg, now));
  expect(statuses).toEqual(['OPEN', 'CLOSED']);
  expect(legAhead(leg, 3 * HOUR).flights).toHaveLength(2);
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

test('priority boarding that was bought for one flight is good for both that take its place', () => {
  const [before, first, second] = [flight(9 * HOUR), flight(5 * HOUR), flight(8 * HOUR)] as const;
  const traveller = {
    extras: [{ type: 'PRI', quantity: 1, segmentCode: before.code }],
    seats: new Map(),
    upgradedSegments: new Set(),
    checkedInLegs: new Set(),
  } as unknown as Traveller;
  const leg = { code: before.code, flights: [before] } as Leg;
  const trip = { legs: [leg], travellers: [traveller] } as Trip;
  const move = { seats: [], upgrades: [], fullInFront: new Set<Flight>(), losses: [] };
  changeLeg(trip, leg, [first, second], move, { now: 0, book: { holdSeat: () => {} } });
  expect(traveller.extras.map(({ segmentCode, isIncluded }) => [segmentCode, isIncluded])).toEqual([
    [first.code, undefined],
    [second.code, true],
  ]);
});
