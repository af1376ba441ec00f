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
])('a leg with the times %p is visible on Home: %s', ({ departure, arrival }, isVisible) => {
  expect(getShouldBeVisibleInHome(makeTrip(), makeLeg({}, [flight(departure, arrival)]))).toBe(
    isVisible,
  );
});

test('a flight that is hours late stays on Home, with its actions', () => {
  const estimatedDepartureTime = formatLocalTime(NOW, 30, TOKYO);
  const lateFlight = { ...flight(-4 * HOUR, -3 * HOUR), estimatedDepartureTime };
  const leg = makeLeg({ estimatedDepartureTime }, [lateFlight]);
  expect(
    getLegTimeStatusModel(new PNRUIModel({ pnrCode: 'ABC123', legs: [leg] }), leg),
  ).toMatchObject({ shouldBeVisibleInHome: true, hasLeft: false });
});

test('a diverted flight that left on time has not landed before its new arrival time', () => {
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
  'when the first of two flights is %s and lands in %s minutes, the active flight has the index %i',
  (flightStatus, arrival, index) => {
    const segments = [{ ...flight(-3 * HOUR, arrival), flightStatus }, flight(2 * HOUR)];
    expect(getActiveSegment(makeLeg({}, segments))).toBe(index);
    expect(getActiveSegment(makeLeg({}, segments.slice(0, 1)))).toBe(0);
  },
);

test('a first flight that is hours late stays active, even if the second one leaves earlier', () => {
  const lateFlight = {
    ...flight(-3 * HOUR, -HOUR),
    estimatedDepartureTime: formatLocalTime(NOW, 20, TOKYO),
  };
  const next = flight(10);
  expect(getActiveSegment(makeLeg({}, [lateFlight, next]))).toBe(0);
});

test('returns the status of a leg that is under way', () => {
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

test('a walk across the border bridge is never the active flight', () => {
  const bridge = { departureAirport: 'TJX', arrivalAirport: 'TIJ' };
  const crossing = { ...flight(-HOUR, -HOUR / 2), ...bridge };
  expect(getActiveSegment(makeLeg({}, [crossing, flight(2 * HOUR)]))).toBe(1);
  const landed = { ...flight(-3 * HOUR, -HOUR), flightStatus: 'ARRIVED' };
  expect(getActiveSegment(makeLeg({}, [landed, crossing]))).toBe(0);
});
