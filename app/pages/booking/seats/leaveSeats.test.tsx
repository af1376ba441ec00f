import { act, fireEvent, screen } from '@testing-library/react-native';

import TranslateManager from '#/config/TranslateManager';
import bookingFlow from '#/flows/bookingFlow';
import { createTestApp } from '#/flows/flowTestUtils';
import { toSelectedSeats } from '#/models/booking/selectedSeats';
import { Navigation } from '#/platform/navigation';

const SEATS = 'BOOKING_SEAT_SELECTION';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(SEATS);
  await host.reset();
});
afterAll(() => host.airline.close());

test('a selected seat is in the cart as soon as the user leaves the page, although a browser unmounts it later', async () => {
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  await act(() => host.store.dispatch(prepareBooking()));
  await act(async () => void bookingFlow.next(host.getCallingScreen(), {}));
  await host.waitForScreen('BOOKING_FLIGHT_SEARCH_RESULT');
  await host.pressContinue();
  await host.waitForScreen('BOOKING_PASSENGER_SELECTION');
  await host.pressContinue();
  await host.waitForScreen(SEATS);
  await act(() => host.airline.waitForResponses());
  fireEvent.press(screen.getAllByLabelText(/^\d+A, /).at(-1)!);
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_SELECT_SEAT')));
  await act(() => host.airline.waitForResponses());
  let seats: unknown[] = [];
  await act(async () => {
    Navigation.goBack();
    const { bookingShoppingCart: cart } = host.store.getState().booking;
    seats = toSelectedSeats(cart!.getTravelersCollection()!);
  });
  expect(seats).toHaveLength(1);
});
