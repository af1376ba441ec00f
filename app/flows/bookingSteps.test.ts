import { NavigationService } from '#/config/NavigationService';

import { createTestStore } from '#/components/page/pageTestUtils';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { change } from '#/reducers/form';
import { leaveCart, updateSelectedPassengers } from '#/store/bookingFlowActions';

import { startBooking } from './actions/startBooking';
import { goBackInBookingFlow } from './bookingSteps';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: {
    pop: jest.fn(() => Promise.resolve()),
    dismissAllModals: jest.fn(),
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = { 2: 2, 3: 1, 5: 1 };
it.each([
  [3, 5, open, 1],
  [2, 5, open, 3],
  [2, 2, open, 1],
  [3, 3, open, 0],
  [3, 6, null, 3],
  [3, 6, {}, 0],
])('step %i lies %i steps on with %j open: %i screens close', (target, current, flow, count) => {
  jest.mocked(NavigationService.pop).mockClear();
  goBackInBookingFlow(target, 'payment', current, flow);
  jest.runAllTimers();
  expect(jest.mocked(NavigationService.pop).mock.calls).toEqual(count ? [['payment', count]] : []);
});

const search = {
  origin: { code: 'MEX' },
  destination: { code: 'CUN' },
  passengers: { ADULT: 2, CHILD: 1, INFANT: 0 },
} as Parameters<typeof startBooking>[0];

const bookingCart = BookingShoppingCartUIModel.create({
  meta: { cartId: 'C1', cartExpirationTimeInSeconds: null, total: null },
});

/** A booking whose cart the airline was told of just now. */
const beginBooking = (cart: object = { bookingShoppingCart: bookingCart }) => {
  const state = createTestStore().getState();
  const booking = { ...state.booking, shoppingCartLastUpdate: Date.now(), ...cart };
  return createTestStore({ ...state, booking });
};

it('who flies stays with a booking whose day is over, and with one that was left for as long as a cart', () => {
  const pass = (minutes: number) => jest.setSystemTime(Date.now() + minutes * 60_000);
  const begin = (cart?: object) => {
    const { dispatch, getState } = beginBooking(cart);
    const names = () => getState().booking.selectedPassengers?.map((person) => person?.firstName);
    dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
    dispatch(updateSelectedPassengers(1, { firstName: 'Leo', paxType: 'CHILD' }));
    dispatch(change('bookingEditPsxSlot2', 'firstName', 'Ivo'));
    return { dispatch, getState, names };
  };
  const { dispatch, getState, names } = begin();
  pass(24 * 60);
  dispatch(startBooking(search));
  expect(names()).toEqual(['Eva', undefined, 'Leo']);
  expect(Object.keys(getState().form)).toEqual(['bookingEditPsxSlot2']);
  pass(21);
  dispatch(startBooking({ ...search, departing: '2027-02-01' }));
  expect(names()).toBeUndefined();
  expect(getState().form).toEqual({});

  // The app was closed meanwhile, and then the country changed.
  const earlierCart = { cartId: 'C1', lastUpdate: Date.now() };
  const next = begin({ shoppingCartLastUpdate: null, earlierCart });
  next.dispatch(leaveCart(next.getState().booking.selectedPassengers));
  pass(10);
  next.dispatch(startBooking(search));
  expect(next.names()).toEqual(['Eva', undefined, 'Leo']);
});

it('whoever has a birthday before the new day takes a place of their age, where there is one', () => {
  const eva = { firstName: 'Eva', paxType: 'ADULT', dateOfBirth: '1990-01-01' };
  const leo = { firstName: 'Leo', paxType: 'INFANT', dateOfBirth: '2025-02-01' };
  const findPlaces = (party: object, people = [eva, leo]) => {
    const { dispatch, getState } = beginBooking();
    people.forEach((person, place) => dispatch(updateSelectedPassengers(place, person)));
    const passengers = { ...search.passengers, ADULT: 1, ...party };
    dispatch(startBooking({ ...search, departing: '2027-02-01', passengers }));
    return getState().booking.selectedPassengers?.map((person) => person?.firstName);
  };
  expect(findPlaces({ CHILD: 1, INFANT: 1 })).toEqual(['Eva', 'Leo']);
  expect(findPlaces({ CHILD: 0, INFANT: 1 })).toEqual(['Eva', 'Leo']);
  // The first of them is 16 at least.
  const mia = { firstName: 'Mia', paxType: 'ADULT', dateOfBirth: '2011-02-02' };
  expect(findPlaces({ ADULT: 2 }, [mia, eva])).toEqual(['Eva', 'Mia']);
});
