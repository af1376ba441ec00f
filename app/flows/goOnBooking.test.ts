import { NavigationService } from '#/config/NavigationService';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { connectToAirline, credentialsOf } from '#/services/connectForTest';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());
afterEach(() => jest.restoreAllMocks());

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

test('a booking goes on for those for whom it was begun, whoever was to fly with that of another tab', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { saveFlightSearch, updateCurrentBookingIndex, updateSelectedPassengers } =
    await import('#/store/bookingFlowActions');
  const { getSearchForm } = await import('#/store/bookingSearch');
  const { goOnBooking } = await import('./goOnBooking');
  const waitUntilKept = () => new Promise((resolve) => setTimeout(resolve, 200));
  const tab = await createAppStore(true);
  await tab.dispatch(signInUserProfile(credentialsOf('100200302', true)));
  await waitUntilKept();
  const otherTab = await createAppStore();
  const book = async ({ dispatch, getState }: AppStore, passenger: object) => {
    await dispatch(prepareBooking({ ...usualWish, passengers: { ADULT: 1, CHILD: 0, INFANT: 0 } }));
    dispatch(saveFlightSearch(getSearchForm(getState()) as never));
    dispatch(updateSelectedPassengers(0, passenger));
    dispatch(updateCurrentBookingIndex(4));
    await waitUntilKept();
  };
  await book(tab, { firstName: 'Luz', lastName: 'Solís' });
  const member = { frequentFlyerProgram: 'QV', frequentFlyerNumber: '100200302' };
  await book(otherTab, { firstName: 'Ana', lastName: 'Rivera', ...member });
  tab.dispatch(updateCurrentBookingIndex(5));
  await waitUntilKept();

  const { dispatch, getState } = await createAppStore();
  jest.spyOn(NavigationService, 'showModalStack').mockResolvedValue('');
  jest.spyOn(Navigation, 'isSeen').mockReturnValue(true);
  await dispatch(goOnBooking('search'));
  const { bookingShoppingCart: cart, selectedPassengers } = getState().booking;
  expect(cart?.getCartId()).toBe(tab.getState().booking.bookingShoppingCart?.getCartId());
  expect(selectedPassengers).toMatchObject([{ firstName: 'Luz' }]);
  expect(cart?.getTravelerInfoByIndex(0)?.frequentFlyerNumber).toBeFalsy();
});
