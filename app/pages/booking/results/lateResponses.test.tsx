import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import { replaceSeats } from '#/models/booking/selectedSeats';
import { Navigation } from '#/platform/navigation';
import { setClock } from '#/platform/clock';
import { respondWith } from '#/services/airlineTestUtils';
import { setBookingCart } from '#/store/api/bookingActions';
import { getBookingDepartingDate, getFlightOptions } from '#/store/bookingResults';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

type LegDetails = PropsOf<'BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA'>;

const RESULTS = 'BOOKING_FLIGHT_SEARCH_RESULT';

let host: Awaited<ReturnType<typeof createTestApp>>;
let booking: typeof import('#/pages/developer/shared/prepareBooking');
beforeAll(async () => {
  host = await createTestApp(RESULTS);
  const { setStorefrontAndLanguage } = await import('#/store/languageActions');
  await host.store.dispatch(setStorefrontAndLanguage('mx', 'es', true));
  booking = await import('#/pages/developer/shared/prepareBooking');
});
beforeEach(async () => {
  const { resetBooking } = await import('#/store/bookingFlowActions');
  host.store.dispatch(resetBooking());
  await host.reset();
});
afterEach(() => {
  host.airline.setFault();
  setClock();
});
afterAll(() => host.airline.close());

const getState = () => host.store.getState();
const getCart = () => getState().booking.bookingShoppingCart!;
const waitForRequests = () => act(() => host.airline.whenQuiet());
const SEARCH = 'detailed-fares';
const isNewCart = ({ path, method }: { path: string; method: string }) =>
  method === 'POST' && path.includes('booking/cart');

const prepare = (wish = {}) =>
  act(() =>
    host.store.dispatch(booking.prepareBooking({ ...booking.defaultBookingOptions, ...wish })),
  );

const getDays = () => screen.getAllByText(/^\d+ [a-z]{3}$/);

const openResults = async (legToSelect = 0) => {
  const { default: flow } = await import('#/flows/bookingFlow');
  const passProps = { travelers: 'A2_C0_I1_PH0_PC0', legToSelect };
  await act(async () => void flow.next(host.caller(), passProps));
  await host.reach(RESULTS);
};

test.each([
  ['the first answer', SEARCH],
  ['the first cart', isNewCart],
])(
  'the day that is pressed last shows its own flights, however late %s comes',
  async (_, isLate) => {
    const { resetBooking } = await import('#/store/bookingFlowActions');
    await prepare();
    act(() => void host.store.dispatch(resetBooking()));
    const letGo = host.airline.holdBack(isLate);
    await openResults();
    await waitForRequests();
    fireEvent.press(getDays().at(-1)!);
    await act(async () => {});
    letGo();
    await waitForRequests();
    const [leg] = getFlightOptions(getState(), 0);
    const { departureDateTime } = leg!.segments!.collection[0]!;
    expect(departureDateTime).toContain(getBookingDepartingDate(getState()));
    expect(getCart()).not.toBeNull();
  },
);

test('what an expired booking held is chosen again, also after a failed search, but never in the next booking', async () => {
  await prepare();
  const expired = getCart();
  setClock(new Date(Date.now() + 21 * 60_000));
  host.airline.setFault(({ path }) =>
    path.includes(SEARCH) ? Promise.reject(new TypeError('lost')) : undefined,
  );
  await openResults();
  await waitForRequests();
  host.airline.setFault();
  const letGo = host.airline.holdBack(SEARCH);
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_SCREEN_FAILURE_RETRY')));
  await waitForRequests();
  letGo();
  await waitForRequests();
  expect(getCart().getCartId()).not.toBe(expired.getCartId());
  expect(getCart().getSegmentCodes()).toEqual(expired.getSegmentCodes());

  setClock(new Date(Date.now() + 42 * 60_000));
  const letGoLater = host.airline.holdBack(SEARCH);
  await act(() => Navigation.dismissAllModals());
  await openResults();
  await waitForRequests();
  await act(() => Navigation.dismissAllModals());
  await prepare({ to: 'GDL' });
  const next = getCart();
  letGoLater();
  await waitForRequests();
  expect(getCart()).toBe(next);
});

const listFaresBack = () =>
  getFlightOptions(getState(), 1)[0]!.fares!.collection.map(({ fareType }) => fareType);

test('the way back offers what goes with the way out, also when the flights of that come late once more', async () => {
  const { searchFlights } = await import('./searchFlights');
  await prepare({ fareType: 'COACH_EC' });
  const letGo = host.airline.holdBack(SEARCH);
  const asked = { legIndex: 0, travelers: 'A2_C0_I1_PH0_PC0' };
  const again = host.store.dispatch(searchFlights(asked));
  await waitForRequests();
  await openResults(1);
  await waitForRequests();
  letGo();
  await act(() => again);
  expect(listFaresBack()).toEqual(['COACH_EC']);
});

test('the flights of the way out are there for who has left the way back before its own have come', async () => {
  const { searchFlights } = await import('./searchFlights');
  const { cancelUnless } = await import('#/store/cancellation');
  await prepare();
  const letGo = host.airline.holdBack(SEARCH);
  await openResults();
  await waitForRequests();
  let isWanted = true;
  const asked = { legIndex: 1, travelers: 'A2_C0_I1_PH0_PC0' };
  const letGoBack = host.airline.holdBack(SEARCH);
  const back = cancelUnless(host.store.dispatch, () => isWanted)(searchFlights(asked));
  await waitForRequests();
  isWanted = false;
  letGoBack();
  await act(() => back);
  letGo();
  await waitForRequests();
  const failure = TranslateManager.get('NATIVE_SCREEN_FAILURE_RETRY');
  expect(screen.queryByText(failure)).toBeNull();
});

test('what an expired booking held is chosen again for who leaves the way back while that looks for flights', async () => {
  await prepare();
  const chosen = getCart().getSegmentCodes()!;
  // Somebody else gets that seat.
  const seat = { travelerId: '1', segmentCode: chosen[0]!, code: '20D' };
  act(() => void host.store.dispatch(setBookingCart(replaceSeats(getCart(), [seat]))));
  const tell = jest.spyOn(Alert, 'alert').mockReturnValue();
  await openResults();
  await waitForRequests();
  setClock(new Date(Date.now() + 21 * 60_000));
  const letGo = host.airline.holdBack(SEARCH);
  await openResults(1);
  await waitForRequests();
  await host.goBack();
  letGo();
  await waitForRequests();
  expect(getCart().getSegmentCodes()).toEqual(chosen);
  const told = TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE');
  expect(tell.mock.calls.map(([, text]) => text)).toEqual([told]);
  tell.mockRestore();
});

test('whoever is told that the booking has expired finds all that they had chosen with the same search', async () => {
  const { saveBookingCart } = await import('#/store/bookingCart');
  const { saveFlightSearch } = await import('#/store/bookingFlowActions');
  const { startBooking } = await import('#/flows/actions/startBooking');
  const { getSearchForm } = await import('#/store/bookingSearch');
  await prepare();
  const expired = getCart();
  const search = getSearchForm(getState()) as Parameters<typeof startBooking>[0];
  host.store.dispatch(saveFlightSearch(search));
  const refusal = JSON.stringify({ code: '11330204', actionable: 'ABORT' });
  host.airline.setFault(() => respondWith(refusal, 404));
  await act(() => host.store.dispatch(saveBookingCart(expired)));
  host.airline.setFault();
  host.store.dispatch(startBooking(search));
  const countCarts = () => host.airline.requests.filter(isNewCart).length;
  const carts = countCarts();
  await openResults();
  await waitForRequests();
  expect(countCarts()).toBe(carts + 1);
  expect(getCart().getCartId()).not.toBe(expired.getCartId());
  expect(getCart().getSegmentCodes()).toEqual(expired.getSegmentCodes());
});

test('whoever looks at one day after the other, and takes no flight, names nobody again', async () => {
  const { startBooking } = await import('#/flows/actions/startBooking');
  const { getSearchForm } = await import('#/store/bookingSearch');
  await prepare();
  const search = getSearchForm(getState()) as Parameters<typeof startBooking>[0];
  for (const departing of [search.returning!, search.departing]) {
    host.store.dispatch(startBooking({ ...search, departing }));
    await openResults();
    await waitForRequests();
    await act(() => Navigation.dismissAllModals());
  }
  host.store.dispatch(startBooking({ ...search, departing: search.returning! }));
  const names = getState().booking.selectedPassengers?.map((one) => one?.firstName);
  expect(names).toEqual(['Ana', 'Luis', 'Leo']);
});

/** Opens a page, and lets the booking expire before the eyes of who reads it. */
const openUntilExpired = async (open: () => Promise<void>) => {
  const timers = jest.spyOn(globalThis, 'setInterval');
  await open();
  await waitForRequests();
  setClock(new Date(Date.now() + 21 * 60_000));
  act(() => timers.mock.calls.forEach(([look]) => look()));
  timers.mockRestore();
};
const pressUpdatePrices = () =>
  fireEvent.press(
    screen.getByText(TranslateManager.get('NATIVE_BOOKING_MODAL_EXPIRED_SESSION_CTA')),
  );
const findContinueButton = () => screen.queryByText(TranslateManager.get('NATIVE_BUTTON_CONTINUE'));

test('whoever goes on once the booking has expired stays, and sees the prices of today first', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const results = host.topId();
  setClock(new Date(Date.now() + 21 * 60_000));
  fireEvent.press(findContinueButton()!);
  await waitForRequests();
  expect(host.topId()).toBe(results);
});

test('a fare that is taken in the details of an expired flight costs nobody the rest of the trip', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const chosen = getCart().getSegmentCodes();
  const open = jest.spyOn(NavigationService, 'showModal');
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_FLIGHT_DETAILS_TITLE')));
  await waitForRequests();
  const { leg, offer } = open.mock.lastCall![0].passProps as never as LegDetails;
  setClock(new Date(Date.now() + 21 * 60_000));
  const letGo = host.airline.holdBack(SEARCH);
  await act(() => Navigation.dismissModal(host.topId()));
  await waitForRequests();
  await act(async () => offer!.continueWithSelectedFare(leg, leg.fares!.collection.at(-1)!));
  letGo();
  await waitForRequests();
  expect(getCart().getSegmentCodes()).toEqual(chosen);
});

test('who asks for the prices of today among the flights cannot go on with the former ones, however late a new cart comes', async () => {
  await prepare();
  await openUntilExpired(openResults);
  expect(findContinueButton()).toBeOnTheScreen();
  const letGo = host.airline.holdBack(isNewCart);
  pressUpdatePrices();
  await waitForRequests();
  expect(findContinueButton()).toBeNull();
  letGo();
  await waitForRequests();
  expect(findContinueButton()).toBeOnTheScreen();
});

test('who looks for the way back of today is told that the way out is sold out, and chooses another one', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const wayOut = host.topId();
  await openUntilExpired(async () => {
    fireEvent.press(findContinueButton()!);
  });
  expect(host.topId()).not.toBe(wayOut);
  const tell = jest.spyOn(Alert, 'alert').mockReturnValue();
  host.airline.setFault(({ path, method }) =>
    method === 'PUT' && path.includes('booking/cart')
      ? respondWith(JSON.stringify({ code: '11330206', actionable: 'FIX' }), 409)
      : undefined,
  );
  pressUpdatePrices();
  await waitForRequests();
  await waitFor(() => expect(host.topId()).toBe(wayOut));
  const told = TranslateManager.get('NATIVE_BOOKING_RESULT_SOLD_MEANWHILE');
  expect(tell.mock.calls.map(([, text]) => text)).toEqual([told]);
  tell.mockRestore();
  expect(getCart().hasFlights()).toBe(false);
});

test('who comes back to the way back finds the fare that a seat in front has brought', async () => {
  const { saveFareBeforeSeat } = await import('#/store/bookingFlowActions');
  const { saveBookingCart } = await import('#/store/bookingCart');
  await prepare({ fareType: 'COACH_EC' });
  await openResults(1);
  await waitForRequests();
  expect(listFaresBack()).toEqual(['COACH_EC']);

  const upgradedTo = 'FIRST_FL';
  const { segments } = getCart().fareChoices!.collection.get(1)!;
  const better = getFlightOptions(getState(), 0)[0]!.getLegFareByFareType(upgradedTo)!;
  const fare = getCart().getLegFareByIndex(1)!;
  await act(() => host.store.dispatch(saveBookingCart(getCart().changeLegFare(better, 1))));
  const before = { legCode: segments!.legCode!, fare, upgradedTo };
  act(() => void host.store.dispatch(saveFareBeforeSeat(before)));
  await waitForRequests();
  expect(listFaresBack()).toEqual(['COACH_EC', upgradedTo]);
});

test('who looks at another day while a fare is being taken stays there', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const letGo = host.airline.holdBack('/booking/cart');
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BUTTON_CONTINUE')));
  await waitForRequests();
  fireEvent.press(getDays().at(-1)!);
  const before = host.names();
  letGo();
  await waitForRequests();
  expect(host.names()).toEqual(before);
});
