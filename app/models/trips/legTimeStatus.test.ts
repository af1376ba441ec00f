import { setClock } from '#/platform/clock';

import { formatLocalTime, makeLeg, makeTrip } from './fixtures';
import { getActiveSegment, getShouldBeVisibleInHome, hasLanded } from './legProgress';
import { getLegTimeStatusModel } from './legTimeStatus';
import { PNRUIModel } from './PNRUIModel';

const HOUR = 60;
const DAY = 24 * HOUR;
const NOW = '2026-12-22T12:00:00Z';

beforeEach(() => setClock(NOW));
afterAll(() => setClock());

const TOKYO = 9 * 3600;
const MEXICO_CITY = -6 * 3600;

/** A flight that departs and arrives so many minutes from now, between airports of different zones. */
const flight = (departure: number, arrival = departure + 2 * HOUR) => ({
  departureDateTime: formatLocalTime(NOW, departure, TOKYO),
  arrivalDateTime: formatLocalTime(NOW, arrival, MEXICO_CITY),
  rawOffset: TOKYO,
  arrivalRawOffset: MEXICO_CITY,
});

test.each([
  [{ departure: -4 * HOUR, arrival: -2 * HOUR + 1 }, true],
  [{ departure: -4 * HOUR, arrival: -2 * HOUR }, false],
  [{ departure: 8 * DAY - 1, arrival: 8 * DAY + HOUR }, true],
  [{ departure: 8 * DAY, arrival: 8 * DAY + HOUR }, false],
])('a leg of %p is on the home screen: %s', ({ departure, arrival }, isVisible) => {
  expect(getShouldBeVisibleInHome(makeTrip(), makeLeg({}, [flight(departure, arrival)]))).toBe(
    isVisible,
  );
});

test('a flight that is hours late stays on Home, with all that can be done for it', () => {
  const estimatedDepartureTime = formatLocalTime(NOW, 30, TOKYO);
  const late = { ...flight(-4 * HOUR, -3 * HOUR), estimatedDepartureTime };
  const leg = makeLeg({ estimatedDepartureTime }, [late]);
  expect(
    getLegTimeStatusModel(new PNRUIModel({ pnrCode: 'ABC123', legs: [leg] }), leg),
  ).toMatchObject({ shouldBeVisibleInHome: true, hasLeft: false });
});

test('a flight that left on time and is led elsewhere on the way has not landed before it does', () => {
  const diverted = {
    ...flight(-5 * HOUR, -3 * HOUR),
    estimatedDepartureTime: formatLocalTime(NOW, -5 * HOUR, TOKYO),
    estimatedArrivalTime: formatLocalTime(NOW, 30, MEXICO_CITY),
    flightStatus: 'FLOWN',
  };
  const leg = makeLeg({}, [diverted]);
  expect([hasLanded(leg), getShouldBeVisibleInHome(makeTrip(), leg)]).toEqual([false, true]);
});

test.each([
  ['FLOWN', HOUR, 0],
  ['FLOWN', -HOUR, 1],
  ['ARRIVED', HOUR, 1],
])(
  'halfway, with a first flight that is %s and lands in %s minutes, the flight at place %i counts',
  (flightStatus, arrival, place) => {
    const segments = [{ ...flight(-3 * HOUR, arrival), flightStatus }, flight(2 * HOUR)];
    expect(getActiveSegment(makeLeg({}, segments))).toBe(place);
    expect(getActiveSegment(makeLeg({}, segments.slice(0, 1)))).toBe(0);
  },
);

test('a first flight that is hours late is boarded before the second one, whenever that leaves', () => {
  const late = {
    ...flight(-3 * HOUR, -HOUR),
    estimatedDepartureTime: formatLocalTime(NOW, 20, TOKYO),
  };
  const next = flight(10);
  expect(getActiveSegment(makeLeg({}, [late, next]))).toBe(0);
});

test('sums up how a leg stands', () => {
  const leg = makeLeg({}, [flight(-HOUR), flight(20), flight(5 * HOUR)]);
  expect(getLegTimeStatusModel(new PNRUIModel({ pnrCode: 'ABC123', legs: [leg] }), leg)).toEqual({
    pnrCode: 'ABC123',
    legCode: leg.legCode,
    hasLeft: true,
    shouldBeVisibleInHome: true,
    shouldShowHomeSegmentStatus: true,
    activeSegment: 1,
    status: 'BOARDING',
    hasTimeForOffers: false,
  });
});

test('the way over the border bridge is no flight to board', () => {
  const bridge = { departureAirport: 'TJX', arrivalAirport: 'TIJ' };
  const crossing = { ...flight(-HOUR, -HOUR / 2), ...bridge };
  expect(getActiveSegment(makeLeg({}, [crossing, flight(2 * HOUR)]))).toBe(1);
  const landed = { ...flight(-3 * HOUR, -HOUR), flightStatus: 'ARRIVED' };
  expect(getActiveSegment(makeLeg({}, [landed, crossing]))).toBe(0);
});
