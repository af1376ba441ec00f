import { NavigationService } from '#/config/NavigationService';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/other-tabs', () => ({
  ...jest.requireActual('#/platform/other-tabs'),
  CAN_HAVE_OTHER_TABS: true,
  // Each start counts as a reload of the page.
  registerTab: async () => false,
}));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());
afterEach(() => {
  jest.restoreAllMocks();
  airline.setFault();
});

test('a booking that loads slowly does not open if the user has left the screen, and can be resumed later', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  const { saveFlightSearch, updateCurrentBookingIndex } =
    await import('#/store/booking/bookingFlowActions');
  const { getSearchForm } = await import('#/store/booking/bookingSearch');
  const { canResumeBooking, resumeBooking } = await import('./resumeBooking');
  const previousStore = await createAppStore({ reset: true });
  await previousStore.dispatch(prepareBooking());
  previousStore.dispatch(saveFlightSearch(getSearchForm(previousStore.getState()) as never));
  previousStore.dispatch(updateCurrentBookingIndex(4));
  await flushPersistedState();

  const { dispatch, getState } = await createAppStore();
  const open = jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  const isVisible = jest.spyOn(Navigation, 'isVisible').mockReturnValue(true);
  const respond = airline.delayResponse('/booking/cart');
  const resuming = dispatch(resumeBooking('search'));
  await airline.waitForResponses();
  isVisible.mockReturnValue(false);
  respond();
  await resuming;
  expect(open).not.toHaveBeenCalled();
  expect(canResumeBooking(getState())).toBe(true);

  // The user has entered another search meanwhile, but the steps need that of the cart.
  const { origin, departing } = getSearchForm(getState());
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'origin', { code: 'GDL' }));
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'departing', '2099-01-01'));
  isVisible.mockReturnValue(true);
  await dispatch(resumeBooking('search'));
  expect(open.mock.calls[0]![0]).toHaveLength(3);
  expect(getSearchForm(getState())).toMatchObject({ origin, departing });
});

test.each([
  ['another tab has booked something else', true],
  ['another tab is selecting seats for something else', false],
])('a resumed booking keeps its own travelers and seats, even if %s', async (_what, hasSeat) => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { ApiService } = await import('#/services/ApiService');
  const { toSelectedSeats, replaceSeats } = await import('#/models/booking/selectedSeats');
  const { saveFlightSearch, updateCurrentBookingIndex, updateSelectedPassengers } =
    await import('#/store/booking/bookingFlowActions');
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const { getSearchForm } = await import('#/store/booking/bookingSearch');
  const { initSeatmap } = await import('#/store/cart/seatmapActions');
  const { resumeBooking } = await import('./resumeBooking');
  const waitUntilPersisted = () => new Promise((resolve) => setTimeout(resolve, 200));
  const getCart = ({ getState }: AppStore) => getState().booking.bookingShoppingCart!;
  const tab = await createAppStore({ reset: true });
  await tab.dispatch(signInUserProfile(createCredentials('100200302', true)));
  await waitUntilPersisted();
  const otherTab = await createAppStore();
  const book = async (store: AppStore, to: string, passenger: object, selectsSeat = true) => {
    const { dispatch, getState } = store;
    const passengers = { ADULT: 1, CHILD: 0, INFANT: 0 };
    await dispatch(prepareBooking({ ...defaultBookingOptions, to, passengers }));
    dispatch(saveFlightSearch(getSearchForm(getState()) as never));
    dispatch(updateSelectedPassengers(0, passenger));
    const cart = getCart(store);
    const segmentCode = cart.getSegmentCodesForSeatmap()![0]!;
    const cabins = await ApiService.getSeatmap('mx', cart.getCartId()!, 'BOOK');
    const code = cabins.getAvailableSeats([segmentCode], 0).at(-1)!.code!;
    const seats = selectsSeat ? [{ travelerId: '1', segmentCode, code }] : [];
    const cartWithSeat = replaceSeats(cart, seats);
    const travelerInfo = cartWithSeat.getTravelersCollection()!;
    const flights = { segmentsToDisplay: [segmentCode], totalSegments: 1 };
    dispatch(initSeatmap({ isMobileSeatmap: true, ...flights, totalTravelers: 1, travelerInfo }));
    await dispatch(saveBookingCart(cartWithSeat));
    await waitUntilPersisted();
  };
  await book(tab, 'CUN', { firstName: 'Luz', lastName: 'Solís' });
  const member = { frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };
  await book(otherTab, 'MTY', { firstName: 'Ana', lastName: 'Rivera', ...member }, hasSeat);
  tab.dispatch(updateCurrentBookingIndex(6));
  await waitUntilPersisted();

  const next = await createAppStore();
  jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  jest.spyOn(Navigation, 'isVisible').mockReturnValue(true);
  await next.dispatch(resumeBooking('search'));
  const [traveler] = getCart(next).getTravelersCollection()!;
  expect(next.getState().booking.selectedPassengers).toMatchObject([{ firstName: 'Luz' }]);
  expect(traveler!.frequentFlyerNumber).toBeFalsy();
  expect(toSelectedSeats([traveler!])).toHaveLength(1);
  expect(toSelectedSeats([traveler!])).toEqual(
    toSelectedSeats(getCart(tab).getTravelersCollection()!),
  );
});

test('changes of the profile after a restart apply to the booking, or its travelers have to be confirmed again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { saveFlightSearch, updateCurrentBookingIndex } =
    await import('#/store/booking/bookingFlowActions');
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const { getSearchForm } = await import('#/store/booking/bookingSearch');
  const { refreshProfile } = await import('#/store/profile/renewSession');
  const { savePerson } = await import('#/store/profile/savePerson');
  const { assignTravelerToSlot } = await import('#/store/booking/bookingTravelers');
  const { resumeBooking } = await import('./resumeBooking');
  const previousStore = await createAppStore({ reset: true });
  await previousStore.dispatch(signInUserProfile(createCredentials('100200300', true)));
  const passengers = { ADULT: 1, CHILD: 0, INFANT: 0 };
  await previousStore.dispatch(prepareBooking({ ...defaultBookingOptions, passengers }));
  previousStore.dispatch(saveFlightSearch(getSearchForm(previousStore.getState()) as never));
  const traveler = { firstName: 'Sofía', lastName: 'Luna', dateOfBirth: '1986-04-12', gender: 'F' };
  await previousStore.dispatch(assignTravelerToSlot({ slot: 0, traveler }));
  const { bookingShoppingCart: cart } = previousStore.getState().booking;
  await previousStore.dispatch(saveBookingCart(cart!.setTravelers([traveler])));
  previousStore.dispatch(updateCurrentBookingIndex(5));
  await flushPersistedState();

  const open = jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  jest.spyOn(Navigation, 'isVisible').mockReturnValue(true);
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const resumeWithChanges = async (values: PersonValues) => {
    const { dispatch, getState } = await createAppStore();
    const fields = Object.keys(values) as ProfileField[];
    await previousStore.dispatch(savePerson({ owner: 'member', values, fields }));
    await dispatch(refreshProfile());
    await dispatch(resumeBooking('search'));
    return getState().booking.bookingShoppingCart!.getTravelerInfoByIndex(0);
  };
  const corrected = { lastName: 'Luna Gil', dateOfBirth: '1986-12-04' };
  const frequentFlyerNumber = '100200300';
  expect(await resumeWithChanges(corrected)).toMatchObject({ ...corrected, frequentFlyerNumber });
  airline.setFault(({ path, method }) =>
    method !== 'GET' && path.includes('/booking/cart') ? respondWith('500') : undefined,
  );
  await resumeWithChanges({ gender: 'M' });
  expect(open.mock.calls.map(([steps]) => steps.length)).toEqual([4, 2]);
});
