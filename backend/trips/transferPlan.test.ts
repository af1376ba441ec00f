import type { Flight } from '../network/flight';
import { getTotal } from '../sales/money';
import { getCredit, pointsToReturn } from './changeLeg';
import { planTransfer } from './transferPlan';
import type { Leg, Traveler, Trip } from './types';

const flight = (code: string, aircraft: string) =>
  ({ code, aircraft, operator: 'QV', origin: 'MEX', destination: 'MTY' }) as Flight;
const createSeatedTraveler = (seat: string, isPaid = true, upgradedSegments: string[] = []) =>
  ({
    details: {},
    extras: [],
    seats: new Map([['OLD', { code: seat, isPaid }]]),
    upgradedSegments: new Set(upgradedSegments),
  }) as unknown as Traveler;

const leg = { fareType: 'COACH_CL', flights: [flight('OLD', '738')] } as Leg;

const plan = (
  travelers: Traveler[],
  aircraft: string,
  takenSeats: string[] = [],
  { freePremiumSeats = 1, isOwed = false } = {},
) => {
  const inventory = {
    isSeatTaken: (_: Flight, seat: string) => takenSeats.includes(seat),
    countFreePremiumSeats: () => freePremiumSeats,
  };
  const trip = { travellers: travelers, legs: [leg], store: 'mx' } as Trip;
  return planTransfer(trip, leg, [flight('NEW', aircraft)], inventory, isOwed);
};

test.each([
  ['the same seat', '738', [], ['8A', '8B']],
  ['seats with the same letters in another row', '738', ['8A'], ['9A', '9B']],
  ['other seats next to each other', '738', ['8A', '9A', '10B', '11B', '12A'], ['8B', '8C']],
  ['better seats if the aircraft has no equivalent ones', 'E90', [], ['8A', '8B']],
])('after a change, travelers with paid seats get %s', (_, aircraft, takenSeats, codes) => {
  const transferPlan = plan(
    [createSeatedTraveler('8A'), createSeatedTraveler('8B')],
    aircraft,
    takenSeats,
  );
  expect(transferPlan?.seats.map(({ code }) => code)).toEqual(codes);
});

test('travelers from one row stay together, or as many of them as possible', () => {
  const family = [
    createSeatedTraveler('8A'),
    createSeatedTraveler('8B'),
    createSeatedTraveler('8C'),
  ];
  const listOtherSeats = (seats: string[]) =>
    [8, 9, 10, 11, 12, 4, 5, 6, 7]
      .flatMap((row) => [...'ABCDEF'].map((letter) => `${row}${letter}`))
      .filter((seat) => !seats.includes(seat));
  const getSeatsIfFree = (seats: string[]) =>
    plan(family, '738', listOtherSeats(seats))?.seats.map(({ code }) => code);
  expect(getSeatsIfFree(['8A', '9B', '10C', '11D', '11E', '11F'])).toEqual(['11D', '11E', '11F']);
  expect(getSeatsIfFree(['8A', '9B', '10C', '11E', '11F'])).toEqual(['11E', '11F', '10C']);
});

test('on additional flights, travelers sit together and do not pay again', () => {
  const inventory = { isSeatTaken: () => false, countFreePremiumSeats: () => 0 };
  const trip = {
    travellers: [createSeatedTraveler('8A'), createSeatedTraveler('8B')],
    legs: [leg],
    store: 'mx',
  } as Trip;
  const transferPlan = planTransfer(
    trip,
    leg,
    [flight('NEW', '738'), flight('NEXT', '738')],
    inventory,
  );
  expect(
    transferPlan?.seats.map(({ to, code, previousSeat }) => [to.code, code, previousSeat.isPaid]),
  ).toEqual([
    ['NEW', '8A', true],
    ['NEW', '8B', true],
    ['NEXT', '8A', false],
    ['NEXT', '8B', false],
  ]);
});

test('an upgraded traveler gets premium seats on all new flights that have some, and is refunded only once', () => {
  const getUpgradesAndCredit = (
    traveler: Traveler,
    oldCodes: string[],
    newCodes: string[],
    fullCodes: string[] = [],
  ) => {
    const flights = (codes: string[]) => codes.map((code) => flight(code, '738'));
    const inventory = {
      isSeatTaken: () => false,
      countFreePremiumSeats: ({ code }: Flight) => (fullCodes.includes(code) ? 0 : 1),
    };
    const oldLeg = { ...leg, flights: flights(oldCodes) };
    const trip = { travellers: [traveler], legs: [oldLeg], store: 'mx' } as Trip;
    const transferPlan = planTransfer(trip, oldLeg, flights(newCodes), inventory, true)!;
    return [
      transferPlan.upgrades.map(({ to, isFree }) => [to.code, isFree]),
      getCredit(transferPlan),
    ];
  };
  const ana = createSeatedTraveler('2A', false, ['OLD']);
  expect(getUpgradesAndCredit(ana, ['OLD'], ['A', 'B'])).toEqual([
    [
      ['A', false],
      ['B', true],
    ],
    0,
  ]);
  expect(getUpgradesAndCredit(ana, ['OLD'], ['A', 'B'], ['A'])).toEqual([[['B', false]], 0]);
  expect(getUpgradesAndCredit(ana, ['OLD'], ['A', 'B'], ['A', 'B'])).toEqual([[], 2400]);
  const anaWithFreeUpgrade = Object.assign(createSeatedTraveler('2A', false, ['A', 'B']), {
    freeUpgrades: new Set(['B']),
  });
  expect(getUpgradesAndCredit(anaWithFreeUpgrade, ['A', 'B'], ['C'])).toEqual([[['C', false]], 0]);
});

test('priority boarding is refunded if only other airlines operate the new flights, unless it was free', () => {
  const getPricesAfter = (operators: Flight['operator'][], isIncluded?: boolean) => {
    const traveler = Object.assign(createSeatedTraveler('8A', false), {
      extras: [{ type: 'PRI', quantity: 1, segmentCode: 'OLD', isIncluded }],
    });
    const trip = { travellers: [traveler], legs: [leg], store: 'mx' } as Trip;
    const inventory = { isSeatTaken: () => false, countFreePremiumSeats: () => 0 };
    const flights = operators.map((operator) => ({ ...flight('NEW', '738'), operator }));
    return planTransfer(trip, leg, flights, inventory)!.lostPurchases.map(({ price }) =>
      getTotal(price),
    );
  };
  expect(getPricesAfter(['DL'])).toEqual([180]);
  expect(getPricesAfter(['DL', 'QV'])).toEqual([]);
  expect(getPricesAfter(['DL'], true)).toEqual([]);
});

test('flights that lack a paid seat or upgrade are not available for a change, but a free seat can be lost', () => {
  expect(plan([createSeatedTraveler('8A')], 'AT7')).toBeUndefined();
  expect(plan([createSeatedTraveler('8A', false)], 'AT7')?.seats).toEqual([]);
  const upgraded = createSeatedTraveler('2A', false, ['OLD']);
  expect(plan([upgraded], 'AT7')).toBeUndefined();
  expect(plan([upgraded], 'E90')).toMatchObject({ upgrades: [{ to: { code: 'NEW' } }] });
  expect(plan([upgraded], 'E90', [], { freePremiumSeats: 0 })).toBeUndefined();
});

test.each([
  [
    'a preferred seat, if the new aircraft has no seat map',
    createSeatedTraveler('8A'),
    'AT7',
    340,
    undefined,
  ],
  [
    'an upgrade, if the premium cabin is full',
    createSeatedTraveler('2A', false, ['OLD']),
    '738',
    2400,
    '15A',
  ],
])(
  'after a free change, the traveler gets a refund for %s',
  (_, traveler, aircraft, paid, seat) => {
    const transferPlan = plan([traveler], aircraft, [], { freePremiumSeats: 0, isOwed: true })!;
    expect(transferPlan.lostPurchases.map(({ price }) => getTotal(price))).toEqual([paid]);
    expect(transferPlan.seats[0]?.code).toBe(seat);
  },
);

test('an upgraded traveler with a QV Plus fare gets a QV Plus seat if the premium cabin is full', () => {
  const upgraded = createSeatedTraveler('2A', false, ['OLD']);
  const oldLeg = { ...leg, fareType: 'COACH_QV' } as Leg;
  const trip = { travellers: [upgraded], legs: [oldLeg], store: 'mx' } as Trip;
  const inventory = { isSeatTaken: () => false, countFreePremiumSeats: () => 0 };
  const transferPlan = planTransfer(trip, oldLeg, [flight('NEW', '738')], inventory, true);
  expect(transferPlan?.seats.map(({ code }) => code)).toEqual(['4A']);
});

test('a paid seat is refunded even if the member’s tier now includes such seats', () => {
  const ana = Object.assign(createSeatedTraveler('8A'), { tier: 'GOLD' });
  Object.assign(ana.seats.get('OLD')!, { price: { base: 342, taxes: {} } });
  const transferPlan = plan([ana], 'AT7', [], { isOwed: true })!;
  expect(getCredit(transferPlan)).toBe(342);
});

test('an upgraded traveler gets refunds for the upgrade and the previous paid seat if neither is available', () => {
  const ana = createSeatedTraveler('2A', false, ['OLD']);
  const price = { base: 690, taxes: {} };
  Object.assign(ana.seats.get('OLD')!, { left: { code: '4A', isPaid: true, price } });
  expect(getCredit(plan([ana], 'AT7', [], { isOwed: true })!)).toBe(3090);
  expect(plan([ana], '738')?.lostPurchases).toEqual([]);
});

test('points that paid for a seat go back to the member who spent them, and no money', () => {
  const ana = createSeatedTraveler('8A');
  Object.assign(ana.seats.get('OLD')!, { pointsOf: '100200300' });
  const transferPlan = plan([ana], 'AT7', [], { isOwed: true })!;
  expect(pointsToReturn({ store: 'mx' } as Trip, transferPlan)).toEqual(
    new Map([['100200300', 1360]]),
  );
  expect(getCredit(transferPlan)).toBe(0);
});
