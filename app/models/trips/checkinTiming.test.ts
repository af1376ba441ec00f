import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';

import {
  getEarliestPNRShouldUpdateTimeInMilliseconds,
  getLegCheckinCountDown,
  getLegTimeTrackingPlan,
  getTimeToCheckin,
} from './checkinTiming';
import { formatLocalTime, makeLeg } from './fixtures';
import { PNRUIModel } from './PNRUIModel';

// Fixed values, because the airline can change the real ones.
jest.mock('#/static/seeds/checkInHours.json', () => ({
  home: 48,
  abroad: 24,
  basicFare: 24,
  standBy: 24,
}));

const HOUR = 60;
const DAY = 24 * HOUR;
const NOW = '2026-12-22T12:00:00Z';

beforeAll(() => {
  const bundles = { NATIVE: { HOURS_CHECKIN: '{hours} h', DAYS_CHECKIN: '{days} d' } };
  const store = { getState: () => ({ language: { language: 'en', bundles } }) };
  TranslateManager.getInstance().setStore(store);
});
beforeEach(() => setClock(NOW));
afterAll(() => setClock());

const createFlightOpeningIn = (
  minutes: number,
  windowInHours: number,
  rawOffset: number,
  dstOffset = 0,
) => ({
  departureDateTime: formatLocalTime(NOW, minutes + windowInHours * HOUR, rawOffset + dstOffset),
  rawOffset,
  dstOffset,
});

test.each([
  [-1, ''],
  [0, '1 h'],
  [30, '1 h'],
  [DAY - 1, '23 h'],
  [DAY, '2 d'],
  [2 * DAY - 1, '2 d'],
  [2 * DAY, '3 d'],
])('shows %s minutes until check-in opens as "%s", in every time zone', (minutes, text) => {
  for (const [rawOffset, dstOffset] of [
    [-6 * 3600, 0],
    [0, 3600],
    [9 * 3600, 0],
    [-3.5 * 3600, 3600],
  ] as const) {
    const international = makeLeg({ checkinStatus: 'CLOSED_INTERNATIONAL_WINDOW' }, [
      createFlightOpeningIn(minutes, 24, rawOffset, dstOffset),
    ]);
    const domestic = makeLeg({ checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }, [
      createFlightOpeningIn(minutes, 48, rawOffset, dstOffset),
    ]);
    expect([international, domestic].map(getLegCheckinCountDown)).toEqual([text, text]);
  }
});

test('check-in opens exactly 24 hours before the departure, even if daylight saving time starts in between', () => {
  // Madrid puts its clocks forward at 01:00 UTC on 28 March 2027.
  const leg = makeLeg({ checkinStatus: 'CLOSED_INTERNATIONAL_WINDOW' }, [
    { departureDateTime: '2027-03-28T12:00:00', rawOffset: 3600, dstOffset: 3600 },
  ]);
  setClock('2027-03-27T09:30:00Z');
  expect(getTimeToCheckin(leg)).toBe(30 * 60_000);
  setClock('2027-03-27T10:00:00Z');
  expect(getTimeToCheckin(leg)).toBe(0);
  setClock('2027-03-27T10:00:01Z');
  expect(getLegCheckinCountDown(leg)).toBe('');
});

test('check-in opens at other times for Basic fares, standby travelers and partner airlines, also for the reminder', () => {
  const flight = createFlightOpeningIn(2 * DAY, 24, 0);
  const basic = makeLeg({ checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }, [
    { ...flight, fareFamily: 'BASIC' },
  ]);
  const standBy = makeLeg({ checkinStatus: 'CLOSED_DOMESTIC_WINDOW', standByReservation: true }, [
    flight,
  ]);
  const partner = makeLeg({ checkinStatus: 'CLOSED_GROUND_HANDLING_BY_LH' }, [flight]);
  const abroad = partner.change({ marketFlight: 'INTERNATIONAL' });
  const countDowns = [basic, standBy, partner, abroad].map(getLegCheckinCountDown);
  expect(countDowns).toEqual(['3 d', '3 d', '2 d', '3 d']);
  // Check-in is already open for travelers who are not on standby.
  const later = standBy.change({ checkinStatus: 'OPEN', closedForEarlyChk: true });
  const waits = [basic, standBy, later].map((leg) => getTimeToCheckin(leg) / 60_000);
  expect(waits).toEqual([2 * DAY, 2 * DAY, 2 * DAY]);
  expect(getLegTimeTrackingPlan(basic)).toBe(2);
});

test('travelers do not wait for the check-in of a canceled flight', () => {
  const leg = makeLeg({ checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }, [
    createFlightOpeningIn(DAY, 48, 0),
  ]);
  const waits = [leg, leg.change({ flightStatus: 'CANCELLED' })].map(getTimeToCheckin);
  expect(waits).toEqual([DAY * 60_000, 0]);
});

test('returns the time until the reservation has to be refreshed', () => {
  const soon = makeLeg({ checkinStatus: 'CLOSED_DOMESTIC_WINDOW' }, [
    createFlightOpeningIn(10, 48, 9 * HOUR * 60),
  ]);
  const later = makeLeg({ checkinStatus: 'CLOSED_INTERNATIONAL_WINDOW' }, [
    createFlightOpeningIn(DAY, 24, 0),
  ]);
  const earliest = (...legs: (typeof soon)[]) =>
    getEarliestPNRShouldUpdateTimeInMilliseconds(new PNRUIModel({ legs }));
  expect(earliest(later, soon)).toBe(10 * 60_000);
  expect(earliest(later, makeLeg())).toBe(0);
  expect(earliest()).toBe(0);
  expect([soon, later].map(getLegTimeTrackingPlan)).toEqual([1, 2]);
});
