import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { ActionTypes } from './asyncActionTypes';
import booking, { initialBookingState } from './booking';
import { BookingFlowActionTypes } from './bookingActionTypes';

const search = { origin: { code: 'MEX' }, destination: { code: 'CUN' } } as never;
const begun = {
  ...initialBookingState,
  recentSearches: [search],
  selectedPassengers: [{ firstName: 'Eva' }] as never,
  bookingCachedCards: [{ cardType: 'VISA' }] as never,
  cardToSave: { cardType: 'VISA' } as never,
};
const signOut = 'SIGN_OUT_USER_PROFILE_SUCCESS';

test('a booking ends but for its searches; a sign-out that nobody asked for takes the cards only', () => {
  const ended = { ...initialBookingState, recentSearches: [search] };
  expect(booking(begun, { type: BookingFlowActionTypes.RESET_BOOKING })).toEqual(ended);
  expect(booking(begun, { type: signOut })).toEqual(ended);
  expect(booking(begun, { type: BookingFlowActionTypes.LEAVE_CART, keepsPeople: true })).toEqual({
    ...ended,
    selectedPassengers: begun.selectedPassengers,
  });
  expect(booking(begun, { type: signOut, isAutomatic: true })).toEqual({
    ...ended,
    selectedPassengers: begun.selectedPassengers,
  });
});

test.each(['CREATE', 'UPDATE', 'RETRIEVE'] as const)(
  'a booking that was given up stays so when the airline answers to %s',
  (name) => {
    const { START, SUCCESS } = ActionTypes[`${name}_BOOKING_SHOPPING_CART`];
    const meta = { cartId: 'C1', cartExpirationTimeInSeconds: null, total: null };
    const result = BookingShoppingCartUIModel.create({ meta });
    const answer = { type: SUCCESS, result };
    const known =
      name === 'CREATE' ? begun : { ...begun, earlierCart: { cartId: 'C1', lastUpdate: 1 } };
    const asked = booking(known, { type: START });
    expect(booking(asked, answer).bookingShoppingCart).toBe(result);
    const left = booking(asked, { type: BookingFlowActionTypes.RESET_BOOKING });
    expect(booking(left, answer)).toEqual(left);
  },
);
