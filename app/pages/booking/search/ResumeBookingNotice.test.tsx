import { act, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { setClock } from '#/platform/clock';
import type { FlightSearch } from '#/reducers/bookingState';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';

import { ResumeBookingNotice } from './ResumeBookingNotice';

test('a booking from before a restart can be resumed as long as the server keeps its cart', async () => {
  const earlierCart = { cartId: 'C1', lastUpdate: Date.now(), place: 5 };
  const recentSearches = [{} as FlightSearch];
  const booking = { ...makeState().booking, earlierCart, recentSearches };
  await renderPage(ResumeBookingNotice, {}, makeState({ booking }));
  screen.getByText(texts.NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_TITLE);
  act(() => setClock(new Date(Date.now() + 21 * 60_000)));
  expect(screen.queryByText(texts.NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_TITLE)).toBeNull();
  act(() => setClock());
});
