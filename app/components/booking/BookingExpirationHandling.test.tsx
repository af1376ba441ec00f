import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { createFormRecord } from '#/models/forms/formRecord';
import { setClock } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';
import { setBookingCart } from '#/store/api/bookingActions';
import { ActionTypes } from '#/store/asyncActions';

import { BookingExpirationHandling } from './BookingExpirationHandling';

const START = Date.parse('2027-03-01T12:00:00Z');
const WARNING = say.NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_TITLE;
const EXPIRED = say.NATIVE_BOOKING_MODAL_EXPIRED_SESSION_TITLE;

jest.useFakeTimers();
afterEach(() => act(() => setClock()));

const at = (minute: number) => {
  act(() => {
    setClock(new Date(START + minute * 60_000));
    jest.advanceTimersByTime(1000);
  });
};

const open = async (showsPrices: boolean, departing = '') => {
  const actions = { repeatSearch: jest.fn(), abort: jest.fn() };
  const { booking } = makeState();
  const bookingShoppingCart = BookingShoppingCartUIModel.create({
    meta: { cartId: 'C1', cartExpirationTimeInSeconds: null, total: null },
  });
  const earlierCart = { cartId: 'C1', lastUpdate: START };
  const form = { bookAFlight: createFormRecord({ departing }) };
  const state = makeState({
    form,
    booking: { ...booking, bookingShoppingCart, earlierCart, shoppingCartLastUpdate: START },
  });
  setClock(new Date(START));
  const { store } = await renderPage(BookingExpirationHandling, { showsPrices, ...actions }, state);
  const result = new BookingShoppingCartUIModel();
  const { SUCCESS } = ActionTypes.UPDATE_BOOKING_SHOPPING_CART;
  return {
    ...actions,
    saveCart: () => act(() => void store.dispatch({ type: SUCCESS, result })),
    /** The airline does not hear of it. */
    changeCart: () => act(() => void store.dispatch(setBookingCart(result))),
    pay: (step: 'START' | 'FAIL', code?: string) => {
      const { [step]: type } = ActionTypes.SUBMIT_BOOKING_PAYMENT;
      const order = { cartId: 'C1', isPayment: true };
      act(() => void store.dispatch({ type, order, incident: { code } }));
    },
  };
};

test('warns ten minutes after the airline has answered last, and ends the booking after twenty', async () => {
  const { saveCart, changeCart, repeatSearch, abort } = await open(false);
  at(9);
  expect(screen.queryByText(WARNING)).toBeNull();
  saveCart();
  at(11);
  expect(screen.queryByText(WARNING)).toBeNull();
  changeCart();
  at(19);
  screen.getByText(WARNING);
  // It changed after nine minutes, and the clock of the phone tells when it ends.
  screen.getByText(/:29\b/);
  fireEvent.press(screen.getByText(say.NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA));
  at(20);
  expect(screen.queryByText(WARNING)).toBeNull();

  at(29);
  fireEvent.press(screen.getByText(say.NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT));
  expect(abort).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText(say.NATIVE_BOOKING_MODAL_EXPIRED_SESSION_CTA));
  expect(repeatSearch).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});

test('a press beside the notice that the booking has expired leads to the prices of today, and gives nothing up', async () => {
  const { repeatSearch, abort } = await open(false);
  at(20);
  fireEvent.press(screen.getByTestId('overlay-ground', { includeHiddenElements: true }));
  expect(repeatSearch).toHaveBeenCalledTimes(1);
  expect(abort).not.toHaveBeenCalled();
});

test('whose day of travel is over is told so, and chooses another one in the calendar', async () => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  jest.spyOn(NavigationService, 'dismissAllModals').mockResolvedValue();
  const { repeatSearch } = await open(true, '2027-03-01');
  at(24 * 60);
  screen.getByText(say.NATIVE_BOOKING_MODAL_DAY_OVER_TITLE);
  await act(async () => fireEvent.press(screen.getByText(say.NATIVE_BOOKING_MODAL_DAY_OVER_CTA)));
  expect(repeatSearch).not.toHaveBeenCalled();
  expect(showModal).toHaveBeenCalledWith(
    expect.objectContaining({ screen: 'BOOKING_BOOK_A_FLIGHT_CALENDAR' }),
  );
});

test('nobody who has paid is offered new prices, until the airline has refused it', async () => {
  const { pay } = await open(false);
  pay('START');
  at(12);
  expect(screen.queryByText(WARNING)).toBeNull();
  at(20);
  expect(screen.queryByText(EXPIRED)).toBeNull();
  pay('FAIL', '22111310');
  screen.getByText(EXPIRED);
});

test('a step says nothing while another covers it, and shows new prices to who comes back to old ones', async () => {
  const isVisible = jest.spyOn(Navigation, 'isVisible').mockReturnValue(false);
  let look = () => {};
  jest.spyOn(Navigation, 'subscribe').mockImplementation((listener) => {
    const before = look;
    look = () => (before(), listener());
    return () => undefined;
  });
  const { repeatSearch } = await open(true);
  at(20);
  expect(screen.queryByText(EXPIRED)).toBeNull();
  expect(repeatSearch).not.toHaveBeenCalled();
  isVisible.mockReturnValue(true);
  act(() => look());
  expect(repeatSearch).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});
