import { NavigationService } from '#/config/NavigationService';

import { createTestStore } from '#/components/page/pageTestUtils';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { change } from '#/reducers/form';
import { leaveCart, updateSelectedPassengers } from '#/store/booking/bookingFlowActions';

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
  [3, 5, { 3: 1, 4: 1, 5: 2 }, 3],
  [3, 6, null, 3],
  [3, 6, {}, 0],
])(
  'going back to step %i from step %i with the open screens %j closes %i of them',
  (target, current, flow, count) => {
    jest.mocked(NavigationService.pop).mockClear();
    goBackInBookingFlow(target, 'payment', current, flow);
    jest.runAllTimers();
    expect(jest.mocked(NavigationService.pop).mock.calls).toEqual(
      count ? [['payment', count]] : [],
    );
  },
);

const search = {
  origin: { code: 'MEX' },
  destination: { code: 'CUN' },
  passengers: { ADULT: 2, CHILD: 1, INFANT: 0 },
} as Parameters<typeof startBooking>[0];

const bookingCart = BookingShoppingCartUIModel.create({
  meta: { cartId: 'C1', cartExpirationTimeInSeconds: null, total: null },
});

const createBookingStore = (cart: object = { bookingShoppingCart: bookingCart }) => {
  const state = createTestStore().getState();
  const booking = { ...state.booking, shoppingCartLastUpdate: Date.now(), ...cart };
  return createTestStore({ ...state, booking });
};

it('the travelers stay for a new search after the cart has expired, and for as long as a cart is valid after the user has left it', () => {
  const advanceTime = (minutes: number) => jest.setSystemTime(Date.now() + minutes * 60_000);
  const begin = (cart?: object) => {
    const { dispatch, getState } = createBookingStore(cart);
    const names = () => getState().booking.selectedPassengers?.map((person) => person?.firstName);
    dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
    dispatch(updateSelectedPassengers(1, { firstName: 'Leo', paxType: 'CHILD' }));
    dispatch(change('bookingEditPsxSlot2', 'firstName', 'Ivo'));
    return { dispatch, getState, names };
  };
  const { dispatch, getState, names } = begin();
  advanceTime(24 * 60);
  dispatch(startBooking(search));
  expect(names()).toEqual(['Eva', undefined, 'Leo']);
  expect(Object.keys(getState().form)).toEqual(['bookingEditPsxSlot2']);
  advanceTime(21);
  dispatch(startBooking({ ...search, departing: '2027-02-01' }));
  expect(names()).toBeUndefined();
  expect(getState().form).toEqual({});

  // The app was closed meanwhile, and then the market changed.
  const earlierCart = { cartId: 'C1', lastUpdate: Date.now() };
  const next = begin({ shoppingCartLastUpdate: null, earlierCart });
  next.dispatch(leaveCart(next.getState().booking.selectedPassengers));
  advanceTime(10);
  next.dispatch(startBooking(search));
  expect(next.names()).toEqual(['Eva', undefined, 'Leo']);
});

it('a traveler with a birthday before the new date gets a slot for their new age, if there is one', () => {
  const eva = { firstName: 'Eva', paxType: 'ADULT', dateOfBirth: '1990-01-01' };
  const leo = { firstName: 'Leo', paxType: 'INFANT', dateOfBirth: '2025-02-01' };
  const getAssignedNames = (counts: object, travelers = [eva, leo]) => {
    const { dispatch, getState } = createBookingStore();
    travelers.forEach((traveler, slot) => dispatch(updateSelectedPassengers(slot, traveler)));
    const passengers = { ...search.passengers, ADULT: 1, ...counts };
    dispatch(startBooking({ ...search, departing: '2027-02-01', passengers }));
    return getState().booking.selectedPassengers?.map((person) => person?.firstName);
  };
  expect(getAssignedNames({ CHILD: 1, INFANT: 1 })).toEqual(['Eva', 'Leo']);
  expect(getAssignedNames({ CHILD: 0, INFANT: 1 })).toEqual(['Eva', 'Leo']);
  const mia = { firstName: 'Mia', paxType: 'ADULT', dateOfBirth: '2011-02-02' };
  expect(getAssignedNames({ ADULT: 2 }, [mia, eva])).toEqual(['Eva', 'Mia']);
});
