import {
  type BookingState,
  type FlightFilters,
  initialBookingState,
} from '#/reducers/bookingState';
import { makeFare, makeLeg } from '#/models/booking/legFixtures';
import type { Leg } from '#/models/booking/Leg';
import { TripTypes } from '#/models/booking/tripTypes';

import {
  getBookingFiltersCount,
  getBookingItinerary,
  getBookingLegsCollectionsFiltered,
  getBookingTUAPricebyLegToSelect,
  isLandingOnReturnDate,
} from './bookingResults';

const stateOf = (booking: Partial<BookingState>, search = {}) =>
  ({
    booking: { ...initialBookingState, ...booking },
    form: { bookAFlight: { values: search } },
  }) as never;

const found = (legs: readonly Leg[], isSortingFlight = false, fields = {}) =>
  ({ collection: [{ collection: legs, ...fields }], isSortingFlight }) as never;

const timesOf = (legs: readonly Leg[]) =>
  legs.map(({ segments }) => segments?.collection[0]?.departureDateTime?.slice(11, 16));

const legs = [
  makeLeg('MEX 14:00 CUN 16:10'),
  makeLeg('MEX 09:00 CUN 11:10', { operatingCarrier: 'Q7' }),
  makeLeg('MEX 06:00 MTY 07:30 | MTY 12:00 CUN 14:00'),
  makeLeg('MEX 07:00 CUN 09:10', { fares: [makeFare('COACH_CF')] }),
  makeLeg('MEX 08:00 MTY 09:30 | MTY 10:30 CUN 12:30', { operatingCarrier: 'DL' }),
  makeLeg('MEX 23:10 CUN 01:20+1'),
];

test.each<[string, FlightFilters | undefined, string[]]>([
  [
    'the own direct flights come first, then those of others, then the shortest with a stop',
    undefined,
    ['07:00', '14:00', '23:10', '09:00', '08:00', '06:00'],
  ],
  ['without stops', { nonStop: 'nonStop' }, ['07:00', '14:00', '23:10', '09:00']],
  [
    'flown by the airline itself',
    { QVLeg: 'QVLeg' },
    ['07:00', '14:00', '23:10', '09:00', '06:00'],
  ],
  ['with a fare of the family', { fareFamily: 'CLASSIC' }, ['07:00']],
  [
    'by departure',
    { sortBy: 'departureTime' },
    ['06:00', '07:00', '08:00', '09:00', '14:00', '23:10'],
  ],
  [
    'by arrival, whatever the clock says on the next day',
    { sortBy: 'arrivalTime' },
    ['07:00', '09:00', '08:00', '06:00', '14:00', '23:10'],
  ],
])('%s', (_name, filters, expected) => {
  const state = stateOf({ detailedFares: found(legs), filters: { 0: filters } });
  const shown = getBookingLegsCollectionsFiltered(state, 0);
  expect(timesOf(shown)).toEqual(expected);
  // Both pages of a round trip stay open: none may sort anew because the other one has asked.
  getBookingLegsCollectionsFiltered(state, 1);
  expect(getBookingLegsCollectionsFiltered(state, 0)).toBe(shown);
});

test('an order that the airline has given is kept, and no answer is no flight', () => {
  const state = stateOf({ detailedFares: found(legs, true) });
  expect(getBookingLegsCollectionsFiltered(state, 0)).toEqual(legs);
  expect(getBookingLegsCollectionsFiltered(stateOf({}), 0)).toEqual([]);
});

test('counts what narrows or orders the list, not the usual order', () => {
  const count = (filters: FlightFilters) =>
    getBookingFiltersCount(stateOf({ filters: { 1: filters } }), 1);
  expect(count({ sortBy: 'recommended', nonStop: '' })).toBe(0);
  expect(count({ sortBy: 'arrivalTime', nonStop: 'nonStop' })).toBe(2);
});

test('the days chosen on the results replace those of the search', () => {
  const search = {
    flightType: TripTypes.ROUND_TRIP,
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    departing: '2026-05-05',
    returning: '2026-05-09',
  };
  expect(getBookingItinerary(stateOf({ newDepartingDate: '2026-05-06' }, search))).toBe(
    'MEX_CUN_2026-05-06.CUN_MEX_2026-05-09',
  );
  const oneWay = { ...search, flightType: TripTypes.ONE_WAY };
  expect(getBookingItinerary(stateOf({}, oneWay))).toBe('MEX_CUN_2026-05-05');
});

test.each([
  [{ enabledTUA: true, priceTaxTUA: { TUA: 250 } }, 250],
  [{ enabledTUA: true, priceTaxTUA: {} }, null],
  [{ enabledTUA: false, priceTaxTUA: { TUA: 250 } }, null],
])('the airport fee of %j is %s', (fields, fee) => {
  const state = stateOf({ detailedFares: found([], false, fields) });
  expect(getBookingTUAPricebyLegToSelect(state, 0)).toBe(fee);
});

test.each([
  ['2027-05-08', true],
  ['2027-05-09', false],
])('who lands on 8 May and goes back on %s: %s', (returning, isLate) => {
  const fareChoices = { getLastSegment: () => ({ arrivalDateTime: '2027-05-08T21:25' }) };
  const cart = { bookingShoppingCart: { fareChoices } as never };
  expect(isLandingOnReturnDate(stateOf(cart, { returning }))).toBe(isLate);
  expect(isLandingOnReturnDate(stateOf({}, { returning }))).toBe(false);
});
