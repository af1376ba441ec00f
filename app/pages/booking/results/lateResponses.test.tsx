import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import type { PricedLegFare } from '#/models/booking/FareChoiceUIModel';
import { replaceSeats, toSelectedSeats } from '#/models/booking/selectedSeats';
import { Navigation } from '#/platform/navigation';
import { setClock } from '#/platform/clock';
import { respondWith } from '#/services/airlineTestUtils';
import { setBookingCart } from '#/store/api/bookingActions';
import { getBookingDepartingDate, getFlightOptions } from '#/store/booking/bookingResults';

// The test renderer has no layout to measure.
jest.mock('./useScrollToOpened', () => ({
  useScrollToOpened: () => ({ rememberPressed: () => undefined }),
}));

type LegDetails = PropsOf<'BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA'>;

const RESULTS = 'BOOKING_FLIGHT_SEARCH_RESULT';

let host: Awaited<ReturnType<typeof createTestApp>>;
let booking: typeof import('#/pages/developer/shared/prepareBooking');
beforeAll(async () => {
  host = await createTestApp(RESULTS);
  const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
  await host.store.dispatch(
    setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }),
  );
  booking = await import('#/pages/developer/shared/prepareBooking');
});
beforeEach(async () => {
  const { resetBooking } = await import('#/store/booking/bookingFlowActions');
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
const waitForRequests = () => act(() => host.airline.waitForResponses());
const SEARCH = 'detailed-fares';
const isNewCart = ({ path, method }: { path: string; method: string }) =>
  method === 'POST' && path.includes('booking/cart');

const prepare = (options = {}) =>
  act(() =>
    host.store.dispatch(booking.prepareBooking({ ...booking.defaultBookingOptions, ...options })),
  );

const getDays = () => screen.getAllByText(/^\d+ [a-z]{3}$/);

const openResults = async (legToSelect = 0) => {
  const { default: flow } = await import('#/flows/bookingFlow');
  const passProps = { travelers: 'A2_C0_I1_PH0_PC0', legToSelect };
  await act(async () => void flow.next(host.getCallingScreen(), passProps));
  await host.waitForScreen(RESULTS);
};

test.each([
  ['the first response', SEARCH],
  ['the first cart', isNewCart],
])(
  'the date that was pressed last shows its own flights, however late %s arrives',
  async (_, isLate) => {
    const { resetBooking } = await import('#/store/booking/bookingFlowActions');
    await prepare();
    act(() => void host.store.dispatch(resetBooking()));
    const releaseResponse = host.airline.delayResponse(isLate);
    await openResults();
    await waitForRequests();
    fireEvent.press(getDays().at(-1)!);
    await act(async () => {});
    releaseResponse();
    await waitForRequests();
    const [leg] = getFlightOptions(getState(), 0);
    const { departureDateTime } = leg!.segments!.collection[0]!;
    expect(departureDateTime).toContain(getBookingDepartingDate(getState()));
    expect(getCart()).not.toBeNull();
  },
);

test('the selection of an expired booking is restored, also after a failed search, but never in the next booking', async () => {
  await prepare();
  const expired = getCart();
  setClock(new Date(Date.now() + 21 * 60_000));
  host.airline.setFault(({ path }) =>
    path.includes(SEARCH) ? Promise.reject(new TypeError('lost')) : undefined,
  );
  await openResults();
  await waitForRequests();
  host.airline.setFault();
  const releaseResponse = host.airline.delayResponse(SEARCH);
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_SCREEN_FAILURE_RETRY')));
  await waitForRequests();
  releaseResponse();
  await waitForRequests();
  expect(getCart().getCartId()).not.toBe(expired.getCartId());
  expect(getCart().getSegmentCodes()).toEqual(expired.getSegmentCodes());

  setClock(new Date(Date.now() + 42 * 60_000));
  const releaseLaterResponse = host.airline.delayResponse(SEARCH);
  await act(() => Navigation.dismissAllModals());
  await openResults();
  await waitForRequests();
  await act(() => Navigation.dismissAllModals());
  await prepare({ to: 'GDL' });
  const next = getCart();
  releaseLaterResponse();
  await waitForRequests();
  expect(getCart()).toBe(next);
});

const listReturnFares = () =>
  getFlightOptions(getState(), 1)[0]!.fares!.collection.map(({ fareType }) => fareType);

test('the return fares match the outbound fare, even if a repeated outbound search responds later', async () => {
  const { searchFlights } = await import('./searchFlights');
  await prepare({ fareType: 'COACH_EC' });
  const releaseResponse = host.airline.delayResponse(SEARCH);
  const legSearch = { legIndex: 0, travelers: 'A2_C0_I1_PH0_PC0' };
  const repeatedSearch = host.store.dispatch(searchFlights(legSearch));
  await waitForRequests();
  await openResults(1);
  await waitForRequests();
  releaseResponse();
  await act(() => repeatedSearch);
  expect(listReturnFares()).toEqual(['COACH_EC']);
});

test('the outbound flights are shown if the user leaves the return flights before these have loaded', async () => {
  const { searchFlights } = await import('./searchFlights');
  const { restrictDispatch } = await import('#/store/restrictDispatch');
  await prepare();
  const releaseResponse = host.airline.delayResponse(SEARCH);
  await openResults();
  await waitForRequests();
  let isCurrent = true;
  const legSearch = { legIndex: 1, travelers: 'A2_C0_I1_PH0_PC0' };
  const releaseReturnResponse = host.airline.delayResponse(SEARCH);
  const returnSearch = restrictDispatch(host.store.dispatch, { isCurrent: () => isCurrent })(
    searchFlights(legSearch),
  );
  await waitForRequests();
  isCurrent = false;
  releaseReturnResponse();
  await act(() => returnSearch);
  releaseResponse();
  await waitForRequests();
  const failure = TranslateManager.get('NATIVE_SCREEN_FAILURE_RETRY');
  expect(screen.queryByText(failure)).toBeNull();
});

test('the selection of an expired booking is restored if the user leaves the return flights while they load', async () => {
  await prepare();
  const selectedFlights = getCart().getSegmentCodes()!;
  const seat = { travelerId: '1', segmentCode: selectedFlights[0]!, code: '20D' };
  act(() => void host.store.dispatch(setBookingCart(replaceSeats(getCart(), [seat]))));
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  await openResults();
  await waitForRequests();
  setClock(new Date(Date.now() + 21 * 60_000));
  const releaseResponse = host.airline.delayResponse(SEARCH);
  await openResults(1);
  await waitForRequests();
  await host.goBack();
  releaseResponse();
  await waitForRequests();
  expect(getCart().getSegmentCodes()).toEqual(selectedFlights);
  const message = TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE');
  expect(alert.mock.calls.map(([title]) => title)).toEqual([message]);
  alert.mockRestore();
});

test('after the server has reported an expired booking, the same search restores all that the user had selected', async () => {
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const { saveFlightSearch } = await import('#/store/booking/bookingFlowActions');
  const { startBooking } = await import('#/flows/actions/startBooking');
  const { getSearchForm } = await import('#/store/booking/bookingSearch');
  await prepare();
  const expired = getCart();
  const search = getSearchForm(getState()) as Parameters<typeof startBooking>[0];
  host.store.dispatch(saveFlightSearch(search));
  const errorBody = JSON.stringify({ code: '11330204', actionable: 'ABORT' });
  host.airline.setFault(() => respondWith(errorBody, 404));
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

test('a user who only looks at the flights of several dates does not have to enter the travelers again', async () => {
  const { startBooking } = await import('#/flows/actions/startBooking');
  const { getSearchForm } = await import('#/store/booking/bookingSearch');
  await prepare();
  const search = getSearchForm(getState()) as Parameters<typeof startBooking>[0];
  for (const departing of [search.returning!, search.departing]) {
    host.store.dispatch(startBooking({ ...search, departing }));
    await openResults();
    await waitForRequests();
    await act(() => Navigation.dismissAllModals());
  }
  host.store.dispatch(startBooking({ ...search, departing: search.returning! }));
  const names = getState().booking.selectedPassengers?.map((passenger) => passenger?.firstName);
  expect(names).toEqual(['Ana', 'Luis', 'Leo']);
});

const openUntilExpired = async (open: () => Promise<void>) => {
  const timers = jest.spyOn(globalThis, 'setInterval');
  await open();
  await waitForRequests();
  setClock(new Date(Date.now() + 21 * 60_000));
  act(() => timers.mock.calls.forEach(([runTimer]) => runTimer()));
  timers.mockRestore();
};
const pressUpdatePrices = () =>
  fireEvent.press(
    screen.getByText(TranslateManager.get('NATIVE_BOOKING_MODAL_EXPIRED_SESSION_CTA')),
  );
const findContinueButton = () => screen.queryByText(TranslateManager.get('NATIVE_BUTTON_CONTINUE'));

test('a user who continues after the booking has expired stays on the page and sees current prices first', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const results = host.getTopScreenId();
  setClock(new Date(Date.now() + 21 * 60_000));
  fireEvent.press(findContinueButton()!);
  await waitForRequests();
  expect(host.getTopScreenId()).toBe(results);
});

test('selecting a fare in the details of an expired flight does not lose the rest of the trip', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const selectedFlights = getCart().getSegmentCodes();
  const open = jest.spyOn(NavigationService, 'showModal');
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_FLIGHT_DETAILS_TITLE')));
  await waitForRequests();
  const { leg, offer } = open.mock.lastCall![0].passProps as never as LegDetails;
  setClock(new Date(Date.now() + 21 * 60_000));
  const releaseResponse = host.airline.delayResponse(SEARCH);
  await act(() => Navigation.dismissModal(host.getTopScreenId()));
  await waitForRequests();
  await act(async () => offer!.continueWithSelectedFare(leg, leg.fares!.collection.at(-1)!));
  releaseResponse();
  await waitForRequests();
  expect(getCart().getSegmentCodes()).toEqual(selectedFlights);
});

test('a user who updates expired prices cannot continue with the old ones, however late the new cart arrives', async () => {
  await prepare();
  await openUntilExpired(openResults);
  expect(findContinueButton()).toBeOnTheScreen();
  const releaseResponse = host.airline.delayResponse(isNewCart);
  pressUpdatePrices();
  await waitForRequests();
  expect(findContinueButton()).toBeNull();
  releaseResponse();
  await waitForRequests();
  expect(findContinueButton()).toBeOnTheScreen();
});

test('a user who updates expired prices at the return flights also sees the new price of the outbound flight', async () => {
  await prepare();
  const selectedFlights = getCart().getSegmentCodes();
  await openResults();
  await waitForRequests();
  const outboundResults = host.getTopScreenId();
  await openUntilExpired(async () => {
    fireEvent.press(findContinueButton()!);
  });
  expect(host.getTopScreenId()).not.toBe(outboundResults);
  pressUpdatePrices();
  await waitFor(() => expect(host.getTopScreenId()).toBe(outboundResults));
  await waitForRequests();
  expect(getCart().getSegmentCodes()).toEqual(selectedFlights);
});

test.each([
  ['an outbound flight', 1],
  ['a whole trip', 2],
])('after an update of the prices, %s has its new fares', async (_name, legCount) => {
  await prepare();
  const { fareChoices } = getCart();
  const firstLegs = fareChoices!.set('collection', fareChoices!.collection.take(legCount));
  const cart = Array.from({ length: legCount }).reduce<ReturnType<typeof getCart>>(
    (changed, _, legIndex) => {
      const fare = changed.getLegFareByIndex(legIndex) as PricedLegFare;
      return changed.changeLegFare({ ...fare, fareId: 'expired' }, legIndex);
    },
    getCart().set('fareChoices', firstLegs),
  );
  act(() => void host.store.dispatch(setBookingCart(cart)));
  setClock(new Date(Date.now() + 21 * 60_000));
  await openResults();
  await waitForRequests();
  expect(getCart().getAllSegments()).toHaveLength(legCount);
  expect(JSON.stringify([getCart(), host.airline.requests])).not.toContain('expired');
});

test('if the outbound flight has sold out when the return prices are updated, the user is told and selects another one', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const outboundResults = host.getTopScreenId();
  await openUntilExpired(async () => {
    fireEvent.press(findContinueButton()!);
  });
  expect(host.getTopScreenId()).not.toBe(outboundResults);
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  host.airline.setFault(({ path, method }) =>
    method === 'PUT' && path.includes('booking/cart')
      ? respondWith(JSON.stringify({ code: '11330206', actionable: 'FIX' }), 409)
      : undefined,
  );
  pressUpdatePrices();
  await waitForRequests();
  await waitFor(() => expect(host.getTopScreenId()).toBe(outboundResults));
  const message = TranslateManager.get('NATIVE_BOOKING_RESULT_SOLD_MEANWHILE');
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([message]);
  alert.mockRestore();
  expect(getCart().hasFlights()).toBe(false);
});

test('a user who comes back to the return flights finds the fare that a seat in the premium cabin has selected', async () => {
  const { saveFareBeforeSeat } = await import('#/store/booking/bookingFlowActions');
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  await prepare({ fareType: 'COACH_EC' });
  await openResults(1);
  await waitForRequests();
  expect(listReturnFares()).toEqual(['COACH_EC']);

  const upgradedTo = 'FIRST_FL';
  const { segments } = getCart().fareChoices!.collection.get(1)!;
  const premiumFare = getFlightOptions(getState(), 0)[0]!.getLegFareByFareType(upgradedTo)!;
  const fare = getCart().getLegFareByIndex(1)!;
  await act(() => host.store.dispatch(saveBookingCart(getCart().changeLegFare(premiumFare, 1))));
  const previousFare = { legCode: segments!.legCode!, fare, upgradedTo };
  act(() => void host.store.dispatch(saveFareBeforeSeat(previousFare)));
  await waitForRequests();
  expect(listReturnFares()).toEqual(['COACH_EC', upgradedTo]);
});

test('a user whose fare has just sold out is told, and sees the flights that are left', async () => {
  await prepare();
  const flights = getCart().getSegmentCodes();
  await openResults(1);
  await waitForRequests();
  const results = host.getTopScreenId();
  fireEvent.press(screen.getByRole('button', { name: /^QV Plus/ }));
  await waitForRequests();
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  host.airline.setFault(({ path, method }) =>
    method === 'PUT' && path.includes('booking/cart')
      ? respondWith(JSON.stringify({ code: '11330206', actionable: 'FIX' }), 409)
      : undefined,
  );
  const countSearches = () =>
    host.airline.requests.filter(({ path }) => path.includes(SEARCH)).length;
  const searches = countSearches();
  fireEvent.press(findContinueButton()!);
  await waitForRequests();
  const message = TranslateManager.get('NATIVE_BOOKING_RESULT_SOLD_MEANWHILE');
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([message]);
  alert.mockRestore();
  expect(countSearches()).toBe(searches + 1);
  expect(host.getTopScreenId()).toBe(results);
  expect(getCart().getSegmentCodes()).toEqual(flights);
});

test('a user who only looks at another fare keeps the selected seat and fare at the airline', async () => {
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const { ApiService } = await import('#/services/ApiService');
  await prepare();
  const [segmentCode] = getCart().getSegmentCodesForSeatmap()!;
  const cabins = await ApiService.getSeatmap('mx', getCart().getCartId()!, 'BOOK');
  const code = cabins.getAvailableSeats([segmentCode!], 0).at(-1)!.code!;
  const cartWithSeat = replaceSeats(getCart(), [
    { travelerId: '1', segmentCode: segmentCode!, code },
  ]);
  await act(() => host.store.dispatch(saveBookingCart(cartWithSeat)));
  await openResults();
  await waitForRequests();
  fireEvent.press(screen.getByRole('button', { name: /^QV Plus/ }));
  await waitForRequests();
  expect(
    screen.getByText(TranslateManager.get('NATIVE_BOOKING_RESULT_CHOOSE_ANEW_TRIP')),
  ).toBeOnTheScreen();
  const serverCart = await ApiService.retrieveBookingShoppingCart('mx', 'es', getCart());
  expect(toSelectedSeats(serverCart.getTravelersCollection()!)).toHaveLength(1);
  expect(serverCart.getLegFareType(0)).toBe('COACH_CL');
});

test('a user who selects another date while a fare is being saved stays on the page', async () => {
  await prepare();
  await openResults(1);
  await waitForRequests();
  const releaseResponse = host.airline.delayResponse('/booking/cart');
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BUTTON_CONTINUE')));
  await waitForRequests();
  fireEvent.press(getDays().at(-1)!);
  const screensBefore = host.getScreenNames();
  releaseResponse();
  await waitForRequests();
  expect(host.getScreenNames()).toEqual(screensBefore);
});

const isSave = ({ path, method }: { path: string; method: string }) =>
  method === 'PUT' && path.includes('booking/cart');

/** Presses the last match, because the results of the outbound flight stay below. */
const pressLast = async (name: RegExp | string, index = -1) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(index)!);
  await waitForRequests();
};

test('the airline gets the outbound flight only together with the return flight, and if it has sold out by then, the user selects another one', async () => {
  await prepare();
  await openResults();
  await waitForRequests();
  const outboundResults = host.getTopScreenId();
  const open = jest.spyOn(NavigationService, 'showModal');
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_FLIGHT_DETAILS_TITLE')));
  await waitForRequests();
  const { leg, offer } = open.mock.lastCall![0].passProps as never as LegDetails;
  await act(() => Navigation.dismissModal(host.getTopScreenId()));
  host.airline.requests.length = 0;
  const betterFare = leg.getLegFareByFareType('COACH_QV')!;
  await act(async () => offer!.continueWithSelectedFare(leg, betterFare));
  await waitForRequests();
  await pressLast(/^\d+:\d\d/, -2);
  await pressLast(/^QV Plus/);

  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  host.airline.setFault((request) => {
    if (isSave(request)) return respondWith(JSON.stringify({ code: '11330206' }), 409);
    if (!request.path.includes(SEARCH)) return undefined;
    return host.airline.forwardRequest(request).then(async (response) => {
      const results = JSON.parse(await response.text());
      for (const flight of results._collection[0]._collection) flight.fares._collection = [];
      return respondWith(JSON.stringify(results));
    });
  });
  await pressLast(TranslateManager.get('NATIVE_BUTTON_CONTINUE'));
  const saves = host.airline.requests.filter(isSave);
  expect(saves).toMatchObject([{ body: { fareChoices: { _collection: [{}, {}] } } }]);
  expect(alert).toHaveBeenCalledTimes(1);
  alert.mockRestore();
  await waitFor(() => expect(host.getTopScreenId()).toBe(outboundResults));
});

test('a seat that a new fare has removed does not return after a restart', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { initSeatmap } = await import('#/store/cart/seatmapActions');
  const { getOrCreateBookingCart, saveBookingCart } = await import('#/store/booking/bookingCart');
  const { createAppStore } = await import('#/store/createAppStore');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  await prepare();
  const segmentCode = getCart().getSegmentCodesForSeatmap()!.at(-1)!;
  const cabins = await ApiService.getSeatmap('mx', getCart().getCartId()!, 'BOOK');
  const code = cabins.getAvailableSeats([segmentCode], 0).at(-1)!.code!;
  const cartWithSeat = replaceSeats(getCart(), [{ travelerId: '1', segmentCode, code }]);
  await act(() => host.store.dispatch(saveBookingCart(cartWithSeat)));
  const travelerInfo = getCart().getTravelersCollection()!;
  const seatmapStart = {
    isMobileSeatmap: true,
    segmentsToDisplay: [segmentCode],
    totalSegments: 1,
    totalTravelers: travelerInfo.length,
    travelerInfo,
  };
  act(() => void host.store.dispatch(initSeatmap(seatmapStart)));
  await openResults(1);
  await waitForRequests();
  await pressLast(/^QV Plus/);
  await pressLast(TranslateManager.get('NATIVE_BUTTON_CONTINUE'));

  await flushPersistedState();
  const restartedStore = await createAppStore();
  await restartedStore.dispatch(getOrCreateBookingCart());
  const cart = restartedStore.getState().booking.bookingShoppingCart!;
  expect(cart.getLegFareType(1)).toBe('COACH_QV');
  expect(toSelectedSeats(cart.getTravelersCollection()!)).toEqual([]);
});
