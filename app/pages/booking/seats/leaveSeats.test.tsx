import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import type { TranslationKey } from '#/config/texts/translationKeys';
import bookingFlow from '#/flows/bookingFlow';
import { createTestApp } from '#/flows/flowTestUtils';
import { getAncillaryType, isSelected } from '#/models/booking/ancillarySelection';
import { toSelectedSeats } from '#/models/booking/selectedSeats';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';

const SEATS = 'BOOKING_SEAT_SELECTION';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(SEATS);
});
afterAll(() => host.airline.close());

const openWithSelectedSeat = async (adults = 1) => {
  const { defaultBookingOptions, prepareBooking } =
    await import('#/pages/developer/shared/prepareBooking');
  const passengers = { ADULT: adults, CHILD: 0, INFANT: 0 };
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

test('the seat map is loaded again when the user comes back from the next step: other passengers may have taken seats', async () => {
  await openWithSelectedSeat();
  await host.pressContinue();
  await host.waitForScreen('BOOKING_ANCILLARIES');
  const countLoads = () => host.airline.getRequestsTo('seatmaps').length;
  const before = countLoads();
  await host.goBack();
  await act(() => host.airline.waitForResponses());
  expect(countLoads()).toBe(before + 1);
});

test('users who come back to their seats can load them again after a lost response', async () => {
  await openWithSelectedSeat();
  await host.pressContinue();
  await host.waitForScreen('BOOKING_ANCILLARIES');
  host.airline.loseResponse('seatmaps');
  await host.goBack();
  await act(() => host.airline.waitForResponses());
  fireEvent.press(screen.getByText('Continue without choosing'));
  await host.waitForScreen('BOOKING_ANCILLARIES');
  host.airline.setFault();
  await host.goBack();
  expect(await screen.findByLabelText(/^\d+A, .*, Ana$/)).toBeOnTheScreen();
});

const pressSeat2A = async (button: TranslationKey) => {
  fireEvent.press(screen.getByLabelText(/^2A, /));
  fireEvent.press(await screen.findByText(TranslateManager.get(button)));
  await act(() => host.airline.waitForResponses());
};

test('without the premium seat, the travelers have the fare, seats and extras from before again', async () => {
  const { applySelectedSeats, saveBookingCart } = await import('#/store/booking/bookingCart');
  await openWithSelectedSeat(2);
  const getCart = () => host.store.getState().booking.bookingShoppingCart!;
  const summarize = () => ({
    fareType: getCart().getLegFareType(0),
    seats: toSelectedSeats(getCart().getTravelersCollection()!).map(({ code }) => code),
    extras: getCart()
      .getTravelersCollection()!
      .map((traveler) => traveler.getAncillaries().filter(isSelected).map(getAncillaryType)),
    total: getCart().getTotal(),
  });
  const legCode = getCart().fareChoices!.collection.get(0)!.segments!.legCode;
  const [segmentCode] = getCart().getSegmentCodesForSeatmap()!;
  const createProduct = (type: string) => ({ type, currency: null });
  act(() => void host.store.dispatch(applySelectedSeats()));
  const cartWithExtras = getCart()
    .setTravelerAncillary(0, createProduct('0CD'), 1, legCode)
    .setPriorityBoarding([1], createProduct('PRI'), [{ segmentCode: segmentCode!, isCheck: true }]);
  await act(() => host.store.dispatch(saveBookingCart(cartWithExtras)));
  const before = summarize();
  expect(before).toMatchObject({ fareType: 'COACH_CL', extras: [['0CD'], ['PRI']] });

  await pressSeat2A('NATIVE_APP_BKN_MODAL_UPGRADE_CTA');
  expect(summarize()).toMatchObject({ seats: ['2A'], extras: [[], []] });
  await pressSeat2A('NATIVE_BOOKING_REMOVE_SEAT');
  expect(summarize()).toEqual(before);
});

test('the travelers keep their fare if somebody else has just taken the premium seat', async () => {
  await openWithSelectedSeat();
  const getCart = () => host.store.getState().booking.bookingShoppingCart!;
  const total = getCart().getTotal();
  host.airline.setFault((request) => {
    if (request.method !== 'PUT') return undefined;
    host.airline.setFault();
    return host.airline.saveWithoutItems(request);
  });
  await pressSeat2A('NATIVE_APP_BKN_MODAL_UPGRADE_CTA');
  expect(screen.getByText(/^Someone else just took that seat/)).toBeOnTheScreen();
  expect([getCart().getLegFareType(0), getCart().getTotal()]).toEqual(['COACH_CL', total]);
});

test('if the connection is lost after somebody else has taken the premium seat, the travelers still get their fare back', async () => {
  await openWithSelectedSeat();
  const getFareType = () => host.store.getState().booking.bookingShoppingCart!.getLegFareType(0);
  host.airline.setFault((request) => {
    if (request.method !== 'PUT') return undefined;
    host.airline.setFault(({ method }) => (method === 'PUT' ? respondWith('{}', 500) : undefined));
    return host.airline.saveWithoutItems(request);
  });
  await pressSeat2A('NATIVE_APP_BKN_MODAL_UPGRADE_CTA');
  host.airline.setFault();
  await host.closeErrors();
  expect(getFareType()).toBe('FIRST_FL');
  await pressSeat2A('NATIVE_BOOKING_SELECT_SEAT');
  await pressSeat2A('NATIVE_BOOKING_REMOVE_SEAT');
  expect(getFareType()).toBe('COACH_CL');
});

test('users who open the seats from the extras can load them again if the response after an upgrade is lost', async () => {
  await openWithSelectedSeat();
  await host.goBack();
  const passProps = { flowObject: bookingFlow, openAsModal: true };
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  await screen.findByLabelText(/^2A, /);
  host.airline.loseResponse('seatmaps');
  await pressSeat2A('NATIVE_APP_BKN_MODAL_UPGRADE_CTA');
  host.airline.setFault();
  fireEvent.press(screen.getByText('Try again'));
  expect(await screen.findByLabelText(/^2A, .*, Ana$/)).toBeOnTheScreen();
});

test('users who lose a seat that they select from the extras see the seats again, there and in the step below', async () => {
  await openWithSelectedSeat();
  await host.reset();
  const passProps = { flowObject: bookingFlow };
  const steps = [SEATS, 'BOOKING_ANCILLARIES'] as const;
  await act(() =>
    NavigationService.showModalStack(steps.map((step) => ({ screen: step, passProps }))),
  );
  await act(() => host.airline.waitForResponses());
  const modalProps = { ...passProps, openAsModal: true };
  await act(() => NavigationService.showModal({ screen: SEATS, passProps: modalProps }));
  await act(() => host.airline.waitForResponses());
  fireEvent.press(screen.getAllByLabelText(/^20D, /).at(-1)!);
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_SELECT_SEAT')));
  await host.pressContinue();
  await act(() => host.airline.waitForResponses());
  expect(screen.queryByText('Try again')).toBeNull();
});
