import booking from './booking';
import { initialBookingState } from './bookingState';
import { BookingFlowActionTypes } from './bookingActionTypes';

const search = { origin: { code: 'MEX' }, destination: { code: 'CUN' } } as never;
const bookingInProgress = {
  ...initialBookingState,
  recentSearches: [search],
  selectedPassengers: [{ firstName: 'Eva' }] as never,
  bookingCachedCards: [{ cardType: 'VISA' }] as never,
};

test('resetting a booking keeps the recent searches, and the end of a session removes only the cards', () => {
  const ended = { ...initialBookingState, recentSearches: [search] };
  expect(booking(bookingInProgress, { type: BookingFlowActionTypes.RESET_BOOKING })).toEqual(ended);
  expect(booking(bookingInProgress, { type: 'SESSION_ENDED' })).toEqual({
    ...ended,
    selectedPassengers: bookingInProgress.selectedPassengers,
  });
});
