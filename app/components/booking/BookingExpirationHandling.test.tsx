import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { createFormRecord } from '#/models/forms/formRecord';
import { setClock } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';
import { setBookingCart } from '#/store/api/bookingActions';
import { ActionTypes } from '#/store/asyncActions';

import { BookingExpirationHandling } from './BookingExpirationHandling';

const START = new Date(2027, 2, 1, 12).getTime();
const WARNING = texts.NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_TITLE;
const EXPIRED = texts.NATIVE_BOOKING_MODAL_EXPIRED_SESSION_TITLE;

jest.useFakeTimers();
afterEach(() => act(() => setClock()));

const advanceToMinute = (minute: number) => {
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
    changeCart: () => act(() => void store.dispatch(setBookingCart(result))),
    pay: (step: 'START' | 'FAIL') => {
      const { [step]: type } = ActionTypes.SUBMIT_BOOKING_PAYMENT;
      const order = { cartId: 'C1', isPayment: true };
      act(() => void store.dispatch({ type, order, incident: { verdict: 'refused' } }));
    },
  };
};

test('warns ten minutes after the last response for the cart, and ends the booking after twenty', async () => {
  const { saveCart, changeCart, repeatSearch, abort } = await open(false);
  advanceToMinute(9);
  expect(screen.queryByText(WARNING)).toBeNull();
  saveCart();
  advanceToMinute(11);
  expect(screen.queryByText(WARNING)).toBeNull();
  changeCart();
  advanceToMinute(19);
  screen.getByText(WARNING);
  // The cart was last saved after nine minutes. The text shows the time at which it expires.
  screen.getByText(/:29\b/);
  fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA));
  advanceToMinute(20);
  expect(screen.queryByText(WARNING)).toBeNull();

  advanceToMinute(29);
  fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT));
  expect(abort).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_MODAL_EXPIRED_SESSION_CTA));
  expect(repeatSearch).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});

test('a press beside the expiry notice searches for new prices and does not leave the booking', async () => {
  const { repeatSearch, abort } = await open(false);
  advanceToMinute(20);
  fireEvent.press(screen.getByTestId('overlay-ground', { includeHiddenElements: true }));
  expect(repeatSearch).toHaveBeenCalledTimes(1);
  expect(abort).not.toHaveBeenCalled();
});

test('a user whose travel date has passed is asked to choose another one in the calendar', async () => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  jest.spyOn(NavigationService, 'dismissAllModals').mockResolvedValue();
  const { repeatSearch } = await open(true, '2027-03-01');
  advanceToMinute(24 * 60);
  screen.getByText(texts.NATIVE_BOOKING_MODAL_DAY_OVER_TITLE);
  await act(async () => fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_MODAL_DAY_OVER_CTA)));
  expect(repeatSearch).not.toHaveBeenCalled();
  expect(showModal).toHaveBeenCalledWith(
    expect.objectContaining({ screen: 'BOOKING_BOOK_A_FLIGHT_CALENDAR' }),
  );
});

test('a user who has paid is not offered new prices unless the payment is rejected', async () => {
  const { pay } = await open(false);
  pay('START');
  advanceToMinute(12);
  expect(screen.queryByText(WARNING)).toBeNull();
  advanceToMinute(20);
  expect(screen.queryByText(EXPIRED)).toBeNull();
  pay('FAIL');
  screen.getByText(EXPIRED);
});

test('a covered step shows no notice, and a results step searches again when the user returns to expired prices', async () => {
  const isVisible = jest.spyOn(Navigation, 'isVisible').mockReturnValue(false);
  let notifyNavigation = () => {};
  jest.spyOn(Navigation, 'subscribe').mockImplementation((listener) => {
    const notifyEarlierListeners = notifyNavigation;
    notifyNavigation = () => (notifyEarlierListeners(), listener());
    return () => undefined;
  });
  const { repeatSearch } = await open(true);
  advanceToMinute(20);
  expect(screen.queryByText(EXPIRED)).toBeNull();
  expect(repeatSearch).not.toHaveBeenCalled();
  isVisible.mockReturnValue(true);
  act(() => notifyNavigation());
  expect(repeatSearch).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});
