import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';
import { BookingExpirationHandling } from './BookingExpirationHandling';

const START = Date.parse('2027-03-01T12:00:00Z');
const WARNING = 'NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_TITLE';
const EXPIRED = 'NATIVE_BOOKING_MODAL_EXPIRED_SESSION_TITLE';

jest.useFakeTimers();
TranslateManager.getInstance().setStore({
  getState: () => ({ language: { language: 'es', bundles: {} } }),
});
afterEach(() => setClock());

const at = (minute: number) => {
  setClock(new Date(START + minute * 60_000));
  act(() => void jest.advanceTimersByTime(10_000));
};

const open = (showsPrices: boolean) => {
  const store = createStore(
    (
      booking: { shoppingCartLastUpdate: number } = { shoppingCartLastUpdate: START },
      { type: _type, ...changes }: { type: string },
    ) => ({ ...booking, ...changes }),
  );
  const root = { ...store, getState: () => ({ booking: store.getState() }) };
  const actions = { searchAnew: jest.fn(), abort: jest.fn() };
  setClock(new Date(START));
  render(
    <Provider store={root as never}>
      <BookingExpirationHandling showsPrices={showsPrices} {...actions} />
    </Provider>,
  );
  const changeCart = (shoppingCartLastUpdate: number) =>
    act(() => void store.dispatch({ type: 'CHANGE', shoppingCartLastUpdate } as never));
  return { ...actions, changeCart };
};

test('warns ten minutes after the last change of the cart, and ends the booking after twenty', () => {
  const { changeCart, searchAnew, abort } = open(false);
  at(9);
  expect(screen.queryByText(WARNING)).toBeNull();
  changeCart(START + 540_000);
  at(11);
  expect(screen.queryByText(WARNING)).toBeNull();
  at(19);
  screen.getByText(WARNING);
  fireEvent.press(screen.getByText('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA'));
  at(20);
  expect(screen.queryByText(WARNING)).toBeNull();

  at(29);
  fireEvent.press(screen.getByText('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT'));
  expect(abort).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('NATIVE_BOOKING_MODAL_EXPIRED_SESSION_CTA'));
  expect(searchAnew).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});

test('a step says nothing while another covers it, and shows new prices to who comes back to old ones', () => {
  const isSeen = jest.spyOn(Navigation, 'isSeen').mockReturnValue(false);
  let look = () => {};
  jest.spyOn(Navigation, 'subscribe').mockImplementation((listener) => {
    const before = look;
    look = () => (before(), listener());
    return () => undefined;
  });
  const { searchAnew } = open(true);
  at(20);
  expect(screen.queryByText(EXPIRED)).toBeNull();
  expect(searchAnew).not.toHaveBeenCalled();
  isSeen.mockReturnValue(true);
  act(() => look());
  expect(searchAnew).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});
