import { NavigationService } from '#/config/NavigationService';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { answerWith, connectToAirline, credentialsOf } from '#/services/connectForTest';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));
jest.mock('#/platform/other-tabs', () => ({
  ...jest.requireActual('#/platform/other-tabs'),
  CAN_HAVE_OTHER_TABS: true,
  // Each start is a reload.
  joinOpenTabs: async () => false,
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

test('a booking that is read slowly opens only where it was asked for, and is offered there again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { writeStore } = await import('#/store/persistence/writeStore');
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  const { saveFlightSearch, updateCurrentBookingIndex } =
    await import('#/store/bookingFlowActions');
  const { getSearchForm } = await import('#/store/bookingSearch');
  const { canGoOnBooking, goOnBooking } = await import('./goOnBooking');
  const former = await createAppStore(true);
  await former.dispatch(prepareBooking());
  former.dispatch(saveFlightSearch(getSearchForm(former.getState()) as never));
  former.dispatch(updateCurrentBookingIndex(4));
  await writeStore();

  const { dispatch, getState } = await createAppStore();
  const open = jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  const isSeen = jest.spyOn(Navigation, 'isSeen').mockReturnValue(true);
  const answer = airline.holdBack('/booking/cart');
  const goingOn = dispatch(goOnBooking('search'));
  await airline.whenQuiet();
  isSeen.mockReturnValue(false);
  answer();
  await goingOn;
  expect(open).not.toHaveBeenCalled();
  expect(canGoOnBooking(getState())).toBe(true);

  // They have looked for something else meanwhile: the steps tell of the trip in the cart.
  const { origin, departing } = getSearchForm(getState());
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'origin', { code: 'GDL' }));
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'departing', '2099-01-01'));
  isSeen.mockReturnValue(true);
  await dispatch(goOnBooking('search'));
  expect(open.mock.calls[0]![0]).toHaveLength(3);
  expect(getSearchForm(getState())).toMatchObject({ origin, departing });
});

test('a booking goes on with its own people and seats, whatever another tab has booked', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { ApiService } = await import('#/services/ApiService');
  const { listSeats, takeSeats } = await import('#/models/booking/takenSeats');
  const { saveFlightSearch, updateCurrentBookingIndex, updateSelectedPassengers } =
    await import('#/store/bookingFlowActions');
  const { saveBookingCart } = await import('#/store/bookingCart');
  const { getSearchForm } = await import('#/store/bookingSearch');
  const { initSeatModel } = await import('#/store/seatmapActions');
  const { goOnBooking } = await import('./goOnBooking');
  const waitUntilKept = () => new Promise((resolve) => setTimeout(resolve, 200));
  const getCart = ({ getState }: AppStore) => getState().booking.bookingShoppingCart!;
  const tab = await createAppStore(true);
  await tab.dispatch(signInUserProfile(credentialsOf('100200302', true)));
  await waitUntilKept();
  const otherTab = await createAppStore();
  const book = async (store: AppStore, to: string, passenger: object) => {
    const { dispatch, getState } = store;
    const passengers = { ADULT: 1, CHILD: 0, INFANT: 0 };
    await dispatch(prepareBooking({ ...usualWish, to, passengers }));
    dispatch(saveFlightSearch(getSearchForm(getState()) as never));
    dispatch(updateSelectedPassengers(0, passenger));
    const cart = getCart(store);
    const segmentCode = cart.getSegmentCodesForSeatmap()![0]!;
    const cabins = await ApiService.getSeatmap('mx', cart.getCartId()!, 'BOOK');
    const code = cabins.getAvailableSeats([segmentCode], 0).at(-1)!.code!;
    const seated = takeSeats(cart, [{ travelerId: '1', segmentCode, code }]);
    dispatch(initSeatModel(seated.getTravelersCollection()!));
    await dispatch(saveBookingCart(seated));
    await waitUntilKept();
  };
  await book(tab, 'CUN', { firstName: 'Luz', lastName: 'Solís' });
  const member = { frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };
  await book(otherTab, 'MTY', { firstName: 'Ana', lastName: 'Rivera', ...member });
  tab.dispatch(updateCurrentBookingIndex(6));
  await waitUntilKept();

  const next = await createAppStore();
  jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  jest.spyOn(Navigation, 'isSeen').mockReturnValue(true);
  await next.dispatch(goOnBooking('search'));
  const [traveler] = getCart(next).getTravelersCollection()!;
  expect(next.getState().booking.selectedPassengers).toMatchObject([{ firstName: 'Luz' }]);
  expect(traveler!.frequentFlyerNumber).toBeFalsy();
  expect(listSeats([traveler!])).toHaveLength(1);
  expect(listSeats([traveler!])).toEqual(listSeats(getCart(tab).getTravelersCollection()!));
});

test('whoever is corrected in the profile after a restart flies so, or is asked for again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { writeStore } = await import('#/store/persistence/writeStore');
  const { saveFlightSearch, updateCurrentBookingIndex } =
    await import('#/store/bookingFlowActions');
  const { saveBookingCart } = await import('#/store/bookingCart');
  const { getSearchForm } = await import('#/store/bookingSearch');
  const { readMember } = await import('#/store/api/renewSession');
  const { savePerson } = await import('#/store/savePerson');
  const { takePlace } = await import('#/store/bookingTravelers');
  const { goOnBooking } = await import('./goOnBooking');
  const former = await createAppStore(true);
  await former.dispatch(signInUserProfile(credentialsOf('100200300', true)));
  const passengers = { ADULT: 1, CHILD: 0, INFANT: 0 };
  await former.dispatch(prepareBooking({ ...usualWish, passengers }));
  former.dispatch(saveFlightSearch(getSearchForm(former.getState()) as never));
  // Typed before they signed in.
  const traveler = { firstName: 'Sofía', lastName: 'Luna', dateOfBirth: '1986-04-12', gender: 'F' };
  await former.dispatch(takePlace({ slot: 0, traveler }));
  const { bookingShoppingCart: begun } = former.getState().booking;
  await former.dispatch(saveBookingCart(begun!.setTravelers([traveler])));
  former.dispatch(updateCurrentBookingIndex(5));
  await writeStore();

  const open = jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  jest.spyOn(Navigation, 'isSeen').mockReturnValue(true);
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const goOnAs = async (values: PersonValues) => {
    const { dispatch, getState } = await createAppStore();
    const shown = Object.keys(values) as ProfileField[];
    // The airline's site changes the member's own data.
    await former.dispatch(savePerson({ owner: 'member', values, shown }));
    await dispatch(readMember());
    await dispatch(goOnBooking('search'));
    return getState().booking.bookingShoppingCart!.getTravelerInfoByIndex(0);
  };
  const corrected = { lastName: 'Luna Gil', dateOfBirth: '1986-12-04' };
  const frequentFlyerNumber = '100200300';
  expect(await goOnAs(corrected)).toMatchObject({ ...corrected, frequentFlyerNumber });
  airline.setFault(({ path, method }) =>
    method !== 'GET' && path.includes('/booking/cart') ? answerWith('500') : undefined,
  );
  await goOnAs({ gender: 'M' });
  expect(open.mock.calls.map(([steps]) => steps.length)).toEqual([4, 2]);
});
