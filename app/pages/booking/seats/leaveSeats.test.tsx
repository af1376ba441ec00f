import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import bookingFlow from '#/flows/bookingFlow';
import { createTestApp } from '#/flows/flowTestUtils';
import { toSelectedSeats } from '#/models/booking/selectedSeats';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';

const SEATS = 'BOOKING_SEAT_SELECTION';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(SEATS);
});
afterAll(() => host.airline.close());

const openWithSelectedSeat = async () => {
  const { defaultBookingOptions, prepareBooking } =
    await import('#/pages/developer/shared/prepareBooking');
  const passengers = { ADULT: 1, CHILD: 0, INFANT: 0 };
  const options = { ...defaultBookingOptions, returnsInDays: undefined, passengers };
  await host.reset();
  await act(() => host.store.dispatch(prepareBooking(options)));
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
};

test('a selected seat is in the cart as soon as the user leaves the page, although a browser unmounts it later', async () => {
  await openWithSelectedSeat();
  let seats: unknown[] = [];
  await act(async () => {
    Navigation.goBack();
    const { bookingShoppingCart: cart } = host.store.getState().booking;
    seats = toSelectedSeats(cart!.getTravelersCollection()!);
  });
  expect(seats).toHaveLength(1);
});

test('a selected seat survives a failed save, also when the user then opens and closes another screen', async () => {
  await openWithSelectedSeat();
  host.airline.setFault(({ method }) => (method === 'PUT' ? respondWith('{}', 500) : undefined));
  await host.pressContinue();
  await act(() => host.airline.waitForResponses());
  host.airline.setFault();
  await host.closeErrors();
  await act(() => NavigationService.showModal({ screen: 'FLIGHT_STATUS' }));
  await act(() => Navigation.dismissModal(host.getTopScreenId()));
  await act(() => host.airline.waitForResponses());
  expect(screen.getByLabelText(/^\d+A, .*, Ana$/)).toBeOnTheScreen();
});
