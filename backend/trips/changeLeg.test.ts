import { BRIDGE_AIRCRAFT } from '../network/bridge';
import { HOUR, MINUTE } from '../network/clock';
import { hasCanceledOrMissedFlight } from '../network/connections';
import type { Flight } from '../network/flight';
import type { SimulatedStatus } from '../network/routes';
import { Timetable } from '../network/timetable';
import { farePrice } from '../sales/fares';
import { getTotal } from '../sales/money';
import { isOnSale } from '../sales/onSale';
import { changeLeg, changePrice, getChangeFee, hasChangeFee, getRemainingLeg } from './changeLeg';
import { getCheckinStatus } from './legStatus';
import type { Leg, Traveler, Trip } from './types';

const flight = (departsAt: number, plan: SimulatedStatus = 'as-planned') =>
  ({
    origin: 'MEX',
    destination: 'CUN',
    date: '2027-02-01',
    code: `${departsAt}`,
    departsAt,
    arrivesAt: departsAt + HOUR,
    plan,
  }) as Flight;

test.each([
  ['all as planned', [flight(2 * HOUR), flight(4 * HOUR)], 'sold'],
  ['the first one late', [flight(2 * HOUR, 'delayed'), flight(4 * HOUR)], 'stranded'],
  ['late, with half an hour left', [flight(2 * HOUR, 'delayed'), flight(4.7 * HOUR)], 'not sold'],
  [
    'late before the bridge crossing',
    [flight(2 * HOUR, 'delayed'), { ...flight(3 * HOUR + 10 * MINUTE), aircraft: BRIDGE_AIRCRAFT }],
    'sold',
  ],
  ['late, with time to spare', [flight(2 * HOUR, 'delayed'), flight(9 * HOUR)], 'sold'],
  ['the second one cancelled', [flight(2 * HOUR), flight(9 * HOUR, 'cancelled')], 'stranded'],
])('a connection is disrupted, on sale, or neither: %s', (_, flights, fate) => {
  expect(hasCanceledOrMissedFlight(flights, 0)).toBe(fate === 'stranded');
  expect(isOnSale(flights, 0)).toBe(fate === 'sold');
});

test('check-in closes with the flight, not with the bridge crossing before it', () => {
  const walk = { ...flight(2 * HOUR), aircraft: BRIDGE_AIRCRAFT, origin: 'TJX' };
  const leg = {
    fareType: 'COACH_CL',
    flights: [walk, { ...flight(5 * HOUR), operator: 'QV', destination: 'GDL' }],
  } as Leg;
  const statuses = [3 * HOUR, 5 * HOUR - MINUTE].map((now) => getCheckinStatus(leg, now));
  expect(statuses).toEqual(['OPEN', 'CLOSED']);
  expect(getRemainingLeg(leg, 3 * HOUR).flights).toHaveLength(2);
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

test.each([
  ['both travelers before the outbound flight leaves', 'as-planned', HOUR, 2],
  ['only the traveler who took the outbound flight', 'as-planned', 3 * HOUR, 1],
  ['both travelers if the outbound flight was canceled', 'cancelled', 3 * HOUR, 2],
] as const)('a change of the return flight has a fee for %s', (_, plan, now, payerCount) => {
  const [outbound, home] = [flight(2 * HOUR, plan), flight(9 * HOUR)].map(
    (booked) => ({ code: booked.code, fareType: 'COACH_CL', flights: [booked] }) as Leg,
  );
  const travellers = [[outbound!.code], []].map(
    (checkedInLegs) => ({ details: {}, checkedInLegs: new Set(checkedInLegs) }) as Traveler,
  );
  const trip = { store: 'mx', legs: [outbound, home], travellers } as Trip;
  const fee = getChangeFee({ ...trip, travellers: travellers.slice(0, 1) }, home!, now);
  expect(getChangeFee(trip, home!, now)).toBe(payerCount * fee);
});

test('after several changes, each fare difference was paid only once', () => {
  const adult = { paxType: 'ADULT', extras: [], seats: new Map(), upgradedSegments: new Set() };
  const traveler = { ...adult, checkedInLegs: new Set() } as unknown as Traveler;
  const now = Date.parse('2027-03-24T18:00:00Z');
  const onSale = ['2027-04-27', '2027-03-25', '2027-04-28', '2027-03-26'].map(
    (date) => new Timetable().onRoute('MEX', 'CUN', date)[2]!,
  );
  const fares = onSale.map((flight) =>
    getTotal(farePrice({ journey: [flight], fareType: 'COACH_CF', currency: 'MXN', now })),
  );
  const leg = { code: '', fareType: 'COACH_CF', flights: [onSale[0]] } as Leg;
  const trip = { store: 'mx', createdAt: now, legs: [leg], travellers: [traveler] } as Trip;
  const transferPlan = {
    seats: [],
    upgrades: [],
    flightsWithoutPremiumSeats: new Set<Flight>(),
    cabinChanges: [],
    lostPurchases: [],
  };
  const paid = onSale.slice(1).map((flight) => {
    const price = changePrice(trip, leg, [flight], transferPlan, now);
    changeLeg(trip, leg, [flight], transferPlan, { now, tripRepository: { assignSeat: () => {} } });
    return price;
  });
  expect(paid[0]).toBeGreaterThan(0);
  const sum = paid.reduce((all, price) => all + price, fares[0]!);
  expect(sum).toBeCloseTo(Math.max(...fares), 5);
});

test('obstacles to check-in for the old flight do not apply to the new one', () => {
  const ownFlight = { ...flight(9 * HOUR), operator: 'QV' } as Flight;
  const special: Partial<Leg>[] = [{ handledBy: 'DL' }, { isCheckinHeld: true }];
  const statuses = special.map((obstacle) => {
    const leg: Leg = {
      code: ownFlight.code,
      fareType: 'COACH_CL',
      flights: [ownFlight],
      ...obstacle,
    };
    const trip = { legs: [leg], travellers: [] as Traveler[] } as Trip;
    const transferPlan = {
      seats: [],
      upgrades: [],
      flightsWithoutPremiumSeats: new Set<Flight>(),
      cabinChanges: [],
      lostPurchases: [],
    };
    const before = getCheckinStatus(leg, 0);
    changeLeg(trip, leg, [ownFlight], transferPlan, {
      now: 0,
      tripRepository: { assignSeat: () => {} },
    });
    return [before, getCheckinStatus(leg, 0)];
  });
  expect(statuses).toEqual([
    ['CLOSED_GROUND_HANDLING_BY_DL', 'OPEN'],
    ['HELD', 'OPEN'],
  ]);
});

test('priority boarding for one flight is valid on all flights of the airline that replace it', () => {
  const before = flight(9 * HOUR);
  const first: Flight = { ...flight(3 * HOUR), operator: 'QV' };
  const ofPartner: Flight = { ...flight(5 * HOUR), operator: 'DL' };
  const second: Flight = { ...flight(8 * HOUR), operator: 'QV' };
  const traveler = {
    extras: [{ type: 'PRI', quantity: 1, segmentCode: before.code }],
    seats: new Map(),
    upgradedSegments: new Set(),
    checkedInLegs: new Set(),
    paxType: 'ADULT',
  } as unknown as Traveler;
  const leg = { code: before.code, fareType: 'COACH_CL', flights: [before] } as Leg;
  const trip = { legs: [leg], travellers: [traveler], createdAt: 0 } as Trip;
  const transferPlan = {
    seats: [],
    upgrades: [],
    flightsWithoutPremiumSeats: new Set<Flight>(),
    cabinChanges: [],
    lostPurchases: [],
  };
  changeLeg(trip, leg, [first, ofPartner, second], transferPlan, {
    now: 0,
    tripRepository: { assignSeat: () => {} },
  });
  expect(traveler.extras.map(({ segmentCode, isIncluded }) => [segmentCode, isIncluded])).toEqual([
    [first.code, undefined],
    [second.code, true],
  ]);
});
