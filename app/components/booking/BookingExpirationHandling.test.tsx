import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';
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

test('warns ten minutes after the last change of the cart, and ends the booking after twenty', () => {
  const initial = { shoppingCartLastUpdate: START, currentBookingFlowIndex: 4, flowController: {} };
  const store = createStore(
    (booking: typeof initial = initial, { type: _type, ...changes }: { type: string }) => ({
      ...booking,
      ...changes,
    }),
  );
  const root = { ...store, getState: () => ({ booking: store.getState() }) };
  const abort = jest.fn();
  setClock(new Date(START));
  render(
    <Provider store={root as never}>
      <BookingExpirationHandling componentId="seats" bookingFlowIndex={4} abort={abort} />
    </Provider>,
  );
  at(9);
  expect(screen.queryByText(WARNING)).toBeNull();
  act(
    () => void store.dispatch({ type: 'CHANGE', shoppingCartLastUpdate: START + 540_000 } as never),
  );
  at(11);
  expect(screen.queryByText(WARNING)).toBeNull();
  at(19);
  screen.getByText(WARNING);
  fireEvent.press(screen.getByText('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA'));
  at(20);
  expect(screen.queryByText(WARNING)).toBeNull();

  act(() => void store.dispatch({ type: 'CHANGE', currentBookingFlowIndex: 5 } as never));
  at(29);
  expect(screen.queryByText(EXPIRED)).toBeNull();
  act(() => void store.dispatch({ type: 'CHANGE', currentBookingFlowIndex: 4 } as never));
  screen.getByText(EXPIRED);
  fireEvent.press(screen.getByText('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT'));
  expect(abort).toHaveBeenCalledTimes(1);
});
