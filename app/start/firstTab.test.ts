import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { TabIndex } from '#/config/tabs';
import { getFirstTab } from './firstTab';

const { booking } = makeState();
const search = { passengers: {} } as (typeof booking.recentSearches)[number];
const unfinishedBooking = {
  ...booking,
  recentSearches: [search],
  earlierCart: { cartId: 'C1', lastUpdate: Date.now() - 10 * 60_000 },
};

test.each([
  ['there is no trip', [], TabIndex.BOOK_A_FLIGHT],
  ['a flight leaves today', [makeLegIn(5)], 0],
  ['a flight leaves in some days', [makeLegIn(72)], TabIndex.BOOK_A_FLIGHT],
  ['today’s flight has left', [makeLegIn(-1)], TabIndex.BOOK_A_FLIGHT],
  [
    'today’s flight is canceled',
    [makeLegIn(5, { segment: { flightStatus: 'CANCELLED' } })],
    TabIndex.BOOK_A_FLIGHT,
  ],
])(
  'an unfinished booking opens the search, unless the user needs a boarding pass: %s',
  (_case, legs, tab) => {
    const trips = legs.length ? [makeTrip({ legs })] : [];
    expect(getFirstTab(makeState({ booking: unfinishedBooking, trips }))).toBe(tab);
  },
);
