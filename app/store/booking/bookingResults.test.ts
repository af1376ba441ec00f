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

const createState = (booking: Partial<BookingState>, search = {}) =>
  ({
    booking: { ...initialBookingState, ...booking },
    form: { bookAFlight: { values: search } },
  }) as never;

const createOffers = (legs: readonly Leg[], isSortingFlight = false, fields = {}) =>
  ({ collection: [{ collection: legs, ...fields }], isSortingFlight }) as never;

const getTimes = (legs: readonly Leg[]) =>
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
    "the airline's own direct flights come first, then those of partners, then the shortest with a stop",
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
    'by arrival, with arrivals on the next day last',
    { sortBy: 'arrivalTime' },
    ['07:00', '09:00', '08:00', '06:00', '14:00', '23:10'],
  ],
])('%s', (_name, filters, expected) => {
  const state = createState({ detailedFares: createOffers(legs), filters: { 0: filters } });
  const filteredLegs = getBookingLegsCollectionsFiltered(state, 0);
  expect(getTimes(filteredLegs)).toEqual(expected);
  // Both pages of a round trip stay open. Selecting the legs of one must not sort those of the
  // other again.
  getBookingLegsCollectionsFiltered(state, 1);
  expect(getBookingLegsCollectionsFiltered(state, 0)).toBe(filteredLegs);
});

test("keeps the server's order, and returns no flights without a response", () => {
  const state = createState({ detailedFares: createOffers(legs, true) });
  expect(getBookingLegsCollectionsFiltered(state, 0)).toEqual(legs);
  expect(getBookingLegsCollectionsFiltered(createState({}), 0)).toEqual([]);
});

test('counts active filters and a selected order, but not the default order', () => {
  const count = (filters: FlightFilters) =>
    getBookingFiltersCount(createState({ filters: { 1: filters } }), 1);
  expect(count({ sortBy: 'recommended', nonStop: '' })).toBe(0);
  expect(count({ sortBy: 'arrivalTime', nonStop: 'nonStop' })).toBe(2);
});

test('dates selected on the results screen replace those of the search', () => {
  const search = {
    flightType: TripTypes.ROUND_TRIP,
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    departing: '2026-05-05',
    returning: '2026-05-09',
  };
  expect(getBookingItinerary(createState({ newDepartingDate: '2026-05-06' }, search))).toBe(
    'MEX_CUN_2026-05-06.CUN_MEX_2026-05-09',
  );
  const oneWay = { ...search, flightType: TripTypes.ONE_WAY };
  expect(getBookingItinerary(createState({}, oneWay))).toBe('MEX_CUN_2026-05-05');
});

test.each([
  [{ enabledTUA: true, priceTaxTUA: { TUA: 250 } }, 250],
  [{ enabledTUA: true, priceTaxTUA: {} }, null],
  [{ enabledTUA: false, priceTaxTUA: { TUA: 250 } }, null],
])('the airport fee of %j is %s', (fields, fee) => {
  const state = createState({ detailedFares: createOffers([], false, fields) });
  expect(getBookingTUAPricebyLegToSelect(state, 0)).toBe(fee);
});

test.each([
  ['2027-05-08', true],
  ['2027-05-09', false],
])(
  'isLandingOnReturnDate for an outbound landing on 8 May and a return on %s is %s',
  (returning, isLate) => {
    const fareChoices = { getLastSegment: () => ({ arrivalDateTime: '2027-05-08T21:25' }) };
    const cart = { bookingShoppingCart: { fareChoices } as never };
    expect(isLandingOnReturnDate(createState(cart, { returning }))).toBe(isLate);
    expect(isLandingOnReturnDate(createState({}, { returning }))).toBe(false);
  },
);
