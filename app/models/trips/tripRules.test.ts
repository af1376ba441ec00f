import { setClock } from '#/platform/clock';

import { AirportsMapUIModel } from './AirportsMapUIModel';
import { toWallClock } from './dates';
import { makeLegIn, makeTrip } from './fixtures';
import {
  formatDay,
  getShownTimes,
  getActiveFlight,
  getShownTime,
  hasLiveStatus,
} from './flightTimes';
import { getReturnDate } from './itinerary';
import { getLegFlightStatus } from './legProgress';
import { chooseLookup } from './lookupChoice';
import { getNextDeparture, getTimeToLeg, getTimeToNextAvailableLeg } from './nextLeg';
import { summarizeTrip } from './tripSummary';

beforeEach(() => setClock('2026-12-22T12:00:00Z'));
afterAll(() => setClock());

const createLightTrip = (windowStatus: string, checkinStatus = 'OPEN') =>
  makeTrip({
    travelers: [],
    legs: [makeLegIn(30, { windowStatus, checkinStatus: 'CLOSED', segment: { windowStatus } })],
    passengers: [{ checkinStatusPerLegs: [{ checkinStatus }] }],
  });

test.each([
  ['the first open leg can be managed', { checkinStatus: 'CLOSED', manageStatus: 'OPEN' }, true],
  ['check-in is open too', { checkinStatus: 'OPEN', manageStatus: 'OPEN' }, false],
  ['no leg is open', { checkinStatus: 'CLOSED', manageStatus: 'CLOSED' }, false],
])('chooses the right look-up when %s', (_case, statuses, isManage) => {
  expect(chooseLookup(makeTrip({ legs: [makeLegIn(30, statuses)] })).canUseApiMYB).toBe(isManage);
});

test('chooses the look-up by the window status of a light trip', () => {
  const choices = [
    createLightTrip('MYB'),
    createLightTrip('CKI'),
    createLightTrip('CKI', 'CLOSED'),
  ].map(chooseLookup);
  expect(choices.map(({ canUseApiMYB }) => canUseApiMYB)).toEqual([true, false, true]);
});

test('summarizes the cities, the planned dates and the number of travelers', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const airports = new AirportsMapUIModel({});
  const outbound = makeLegIn(30, { segment: { estimatedDepartureTime: '2026-12-24T01:00:00' } });
  const back = makeLegIn(78, { from: 'GDL', to: 'MEX' });
  const trip = makeTrip({
    legs: [outbound, back],
    travelers: [{ firstName: 'Ana' }, { firstName: 'Luis', hasInfant: true }],
  });
  expect(summarizeTrip(trip, airports, 'en')).toMatchObject({
    departureCity: 'MEX',
    arrivalCity: 'GDL',
    isRoundTrip: true,
    departureDate: 'Wed, Dec 23',
    returnDate: 'Fri, Dec 25',
    travelers: 3,
  });
  const returnDates = trip.getAllLegs().map((leg) => getReturnDate(trip, leg));
  expect(returnDates).toEqual(['2026-12-25', undefined]);
  expect(
    summarizeTrip(makeTrip({ travelers: [], passengerNumbers: 3 }), airports, 'en'),
  ).toMatchObject({ returnDate: '', travelers: 3 });
});

test('a card shows the active flight, with the times that fit its status', () => {
  const leg = makeLegIn(71.5);
  expect(getActiveFlight(leg, { activeSegment: 1 })).toBe(leg.segments[0]);
  expect(
    [leg, makeLegIn(72.5), makeLegIn(-1)].map(({ segments }) => hasLiveStatus(segments[0])),
  ).toEqual([true, false, true]);
  const times = { estimated: '9:10', scheduled: '8:30' };
  expect(getShownTime('DELAYED', times)).toEqual({ time: '8:30', estimatedTime: '9:10' });
  expect(getShownTime('LANDED', { ...times, estimated: '' })).toEqual({ time: '8:30' });
  expect(getShownTime('CANCELLED', times)).toEqual({ time: '8:30' });
  expect(getShownTime('UNKNOWN', times)).toBeUndefined();
});

test.each([
  ['DELAYED', { time: '23:10', estimatedTime: 'jue. 24 dic, 00:25' }, 'mié. 23 dic'],
  ['FLOWN', { time: '00:25' }, 'jue. 24 dic'],
])(
  'a flight that is delayed until after midnight shows the right days: %s',
  (status, departure, day) => {
    const end = (planned: string, expected: string) => ({
      status,
      planned: toWallClock(`2026-12-23T${planned}:00`),
      expected,
    });
    const times = getShownTimes(
      end('23:10', '2026-12-24T00:25:00'),
      end('23:55', '2026-12-24T01:10:00'),
      { storefront: 'mx', language: 'es' },
    );
    expect(times).toMatchObject({ departure, plusDays: 0 });
    expect(formatDay(times.leavesAt, 'es')).toBe(day);
  },
);

test.each([
  ['also leaves after midnight', '23:25', '2026-12-24T00:35:00', '2026-12-24T02:40:00', 0],
  ['still leaves before midnight', '22:25', '2026-12-23T23:35:00', '2026-12-24T02:40:00', 1],
  ['lands a day later than planned', '22:25', '2026-12-23T23:35:00', '2026-12-25T00:10:00', 0],
])(
  'a screen reader counts each additional day once for a late flight that %s',
  (_, leaves, left, landed, days) => {
    const times = getShownTimes(
      { status: 'DELAYED', planned: toWallClock(`2026-12-23T${leaves}:00`), expected: left },
      { status: 'DELAYED', planned: toWallClock('2026-12-24T01:30:00'), expected: landed },
      { storefront: 'us', language: 'en' },
    );
    expect(times).toMatchObject({ plusDays: 1, accessiblePlusDays: days });
  },
);

test('a flight that leaves early shows its new times, although its status is on time', () => {
  const end = (planned: string, expected: string) => ({
    status: 'ON_TIME',
    planned: toWallClock(`2026-12-23T${planned}:00`),
    expected: `2026-12-23T${expected}:00`,
  });
  const market = { storefront: 'mx', language: 'es' };
  expect(getShownTimes(end('15:00', '14:30'), end('16:00', '15:30'), market)).toMatchObject({
    departure: { time: '15:00', estimatedTime: '14:30' },
    arrival: { time: '16:00', estimatedTime: '15:30' },
  });
  expect(getTimeToLeg(makeLegIn(3, { estimatedDepartureTime: '2026-12-22T08:30:00' }), 'en')).toBe(
    'in 2 hours',
  );
});

test('a flight that leaves on time and lands early shows its new arrival time', () => {
  const end = (planned: string, expected: string) => ({
    status: 'ON_TIME',
    planned: toWallClock(`2026-12-23T${planned}:00`),
    expected: `2026-12-23T${expected}:00`,
  });
  const market = { storefront: 'mx', language: 'es' };
  expect(getShownTimes(end('15:00', '15:00'), end('16:00', '15:40'), market)).toMatchObject({
    departure: { time: '15:00' },
    arrival: { time: '16:00', estimatedTime: '15:40' },
  });
});

test('a late flight is still ahead when its planned time has passed', () => {
  const planned = makeLegIn(-0.25);
  const newTime = planned.departureDateTime!.add(1, 'hour').format('YYYY-MM-DDTHH:mm:ss');
  const lateLeg = planned.change({ estimatedDepartureTime: newTime });
  expect([planned, lateLeg].map((leg) => getTimeToLeg(leg, 'en'))).toEqual([
    '15 minutes ago',
    'in 45 minutes',
  ]);
});

test('the time to the next leg is that of a late outbound leg, and not of the return leg', () => {
  const lateLeg = makeLegIn(-0.5, {
    segment: { flightStatus: 'DELAYED' },
    estimatedDepartureTime: '2026-12-22T07:00:00',
  });
  const back = makeLegIn(90, { from: 'GDL', to: 'MEX' });
  const isLate = makeTrip({ legs: [lateLeg, back] });
  expect(getTimeToNextAvailableLeg(isLate, 'en')).toBe('in an hour');
  const isInTheAir = makeTrip({ legs: [makeLegIn(-1.5), back] });
  expect(getTimeToNextAvailableLeg(isInTheAir, 'en')).toBe('in 4 days');
  const cancelled = makeLegIn(5, { segment: { flightStatus: 'CANCELLED' } });
  expect(getTimeToLeg(cancelled, 'en')).toBe('');
  expect(getTimeToNextAvailableLeg(makeTrip({ legs: [cancelled, back] }), 'en')).toBe('in 4 days');
  expect(getNextDeparture(isInTheAir)).toBeLessThan(getNextDeparture(makeTrip({ legs: [20] })));
});

test.each([
  ['on time', 0.5, 'ON_TIME', 'ON_TIME'],
  ['a few minutes late, without a new status', -0.1, 'ON_TIME', 'ON_TIME'],
  ['in the air, without a network', -1, 'ON_TIME', 'FLOWN'],
  ['in the air, as the server reports', -1, 'IN_THE_AIR', 'FLOWN'],
  ['in the air, without any status', -1, undefined, 'FLOWN'],
  ['in the air, with an unknown status', -1, 'OUT_GATE', 'FLOWN'],
  ['on the ground, without a network', -3, 'FLOWN', 'ARRIVED'],
  ['on the ground early', -1, 'ARRIVED', 'ARRIVED'],
  ['cancelled', -3, 'CANCELLED', 'CANCELLED'],
  ['canceled', 1, 'CANCELED', 'CANCELLED'],
])('returns the status of a flight that is %s', (_case, hours, flightStatus, expected) => {
  expect(getLegFlightStatus(makeLegIn(hours, { segment: { flightStatus } }), 0)).toBe(expected);
});
