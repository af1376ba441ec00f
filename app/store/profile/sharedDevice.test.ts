import AsyncStorage from '@react-native-async-storage/async-storage';

import { files } from '#/platform/storage/fileSystemTestUtils';
import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { Order } from '#/models/purchases/order';
import type { AppStore, AppThunk } from '#/store/asyncActions';

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
let mockIsBrowser = true;
/** False if each new store is another tab of an open browser. */
let mockIsFirstTab = false;
jest.mock('#/platform/other-tabs', () => {
  const tabs = { ...jest.requireActual('#/platform/other-tabs') };
  tabs.registerTab = async () => mockIsFirstTab;
  return Object.defineProperty(tabs, 'CAN_HAVE_OTHER_TABS', { get: () => mockIsBrowser });
});
beforeEach(() => {
  mockIsBrowser = true;
  mockIsFirstTab = false;
});

const ANA = '100200302';
const DIEGO = '100200301';
const TRACES = /.{0,80}(Rivera|100200302|N55500011|ABORDA|APARTA|ABIERT)/g;
const SEARCH = {
  origin: { code: 'MEX' },
  destination: { code: 'CUN' },
  passengers: { ADULT: 1, CHILD: 0, INFANT: 0 },
  departing: '2031-05-06',
  flightType: 'ONE_WAY',
};

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

/**
 * Only the latest store can be flushed. The others write their changes a moment later by
 * themselves.
 */
const waitUntilStored = () => new Promise((resolve) => setTimeout(resolve, 200));

const createMemberData = async ({ dispatch, getState }: AppStore) => {
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { subscribeToTrip, refreshMemberTrips, refreshTrip } =
    await import('#/store/trips/tripActions');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { change } = await import('#/reducers/form');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const { saveFlightSearch, updateSelectedPassengers } =
    await import('#/store/booking/bookingFlowActions');
  const { answerAttestation } = await import('#/store/cart/checkInActions');
  const { setResident } = await import('#/store/cart/insuranceActions');
  const { addRecentFFN } = await import('./recentFFNActions');
  await dispatch(refreshMemberTrips());
  const trip = await dispatch(refreshTrip({ pnrCode: 'ABORDA' }));
  if (!trip || !('legs' in trip)) throw new Error('The trip is missing');
  const { legCode } = trip.getAllLegs()[0]!;
  await dispatch(ApiActions.retrieveBoardingPassesSilent('mx', 'ABORDA', legCode, 'es'));
  await dispatch(subscribeToTrip({ pnrCode: 'ABORDA' }));
  const cart = await dispatch(retrieveManageCart({ pnrCode: 'APARTA', lastName: 'Rivera' }));
  dispatch(saveNewCart(cart as CartPNR));
  dispatch(change('passengerInfo/ABIERT/1', 'passportNumber', 'N55500011'));
  const traveler = 'passengerInfo/ABIERT/1';
  dispatch(
    setResident({ passengerIndex: 0, traveler, isLivingInUSA: false, selectedUSAState: '' }),
  );
  dispatch(answerAttestation({ flight: 'ABIERT/1', declared: { 1: 'WITH_NEGATIVE_TEST' } }));
  dispatch(saveFlightSearch(SEARCH));
  dispatch(updateSelectedPassengers(0, { firstName: 'Ana', lastName: 'Rivera' }));
  const expirationDate = new Date(Date.now() + 60 * 60_000).toISOString();
  const paymentSummary = {
    _collection: [{ _meta: { class: 'RemotePaymentSummary' }, expirationDate }],
  };
  dispatch({
    type: OrderActionTypes.RESOLVED,
    order: { cartId: '' } as Order,
    purchase: { pnr: 'APARTA', paymentSummary } as unknown as BookingPurchase,
    verdict: 'paid',
    pnrCode: 'APARTA',
  });
  dispatch({ type: OrderActionTypes.ACKNOWLEDGED, order: { pnrCode: 'APARTA' } as Order });
  dispatch(addRecentFFN({ pnr: 'ABORDA', date: new Date(), ffnAssociation: 'SUCCESS' }));
  expect(getState().boardingPasses).toHaveLength(1);
};

test.each<[string, () => Promise<AppThunk<unknown>>, string | undefined]>([
  ['signs out', async () => (await import('./signOut')).signOut(), undefined],
  [
    'is signed out by an expired session, and another one signs in',
    async () => (await import('./signOut')).signOutLocally('expiredInUse'),
    DIEGO,
  ],
  [
    'has changed the password elsewhere, and another one signs in',
    async () => (await import('./endSession')).endSession(),
    DIEGO,
  ],
])('no data is left in the app and on the device after a member %s', async (_way, end, next) => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { removeOldTrips } = await import('#/store/trips/updateTripsCollection');
  const store = await createAppStore({ reset: true });
  const findTraces = async () => {
    await airline.waitForResponses();
    await flushPersistedState();
    const entries = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
    return JSON.stringify([store.getState(), entries, [...files]]).match(TRACES) ?? [];
  };
  await store.dispatch(signInUserProfile(createCredentials(ANA, true)));
  await createMemberData(store);
  expect((await findTraces()).length).toBeGreaterThan(10);

  await store.dispatch(await end());
  if (next) await store.dispatch(signInUserProfile(createCredentials(next, true)));
  // The app calls this whenever the stored trips have changed.
  store.dispatch(removeOldTrips());
  await airline.waitForResponses();
  expect(await findTraces()).toEqual([]);
});

// The profile contains the number of the member whose trips stay.
const SLICES_FOR_THE_GATE = 'boardingPasses cashPayments profile tripCentral tripsCollection'.split(
  ' ',
);
test.each([
  ['a phone keeps only the trips and what the gate needs', false, SLICES_FOR_THE_GATE],
  ['a browser keeps nothing', true, []],
] as const)(
  'after a restart, %s of a member who is not to be remembered',
  async (_what, isBrowser, expectedSlices) => {
    mockIsBrowser = isBrowser;
    const { createAppStore } = await import('#/store/createAppStore');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { flushPersistedState } = await import('#/store/persistence/storeWriter');
    const { resumeSession } = await import('#/start/resumeSession');
    const previousRun = await createAppStore({ reset: true });
    await previousRun.dispatch(signInUserProfile(createCredentials(ANA)));
    await createMemberData(previousRun);
    await flushPersistedState();
    await waitUntilStored();

    mockIsFirstTab = true;
    const nextRun = await createAppStore();
    expect(nextRun.getState().booking.selectedPassengers?.length).toBe(isBrowser ? undefined : 1);
    await nextRun.dispatch(resumeSession(false));
    await airline.waitForResponses();
    await flushPersistedState();
    for (const state of [nextRun.getState(), (await createAppStore()).getState()]) {
      const withTraces = Object.entries(state).filter(([, slice]) =>
        JSON.stringify(slice).match(TRACES),
      );
      expect(withTraces.map(([name]) => name).sort()).toEqual(expectedSlices);
    }
  },
);

test.each<[string, () => Promise<AppThunk<unknown>>]>([
  [
    'is signed out by an expired session',
    async () => (await import('./signOut')).signOutLocally('expiredInUse'),
  ],
  ['has changed the password elsewhere', async () => (await import('./endSession')).endSession()],
])(
  'a member who %s keeps subscriptions and entered data, and the next member sees none of it',
  async (_way, end) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { addTripCentralFlight } = await import('#/store/api/flightActions');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { getDeviceDataForNotification } = await import('#/services/pushRegistration');
    const { addBagNotify, getHasSmartNotifySuscription } =
      await import('#/services/api/bagNotifications');
    const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
    const { findTrips, subscribeToTrip, refreshMemberTrips } =
      await import('#/store/trips/tripActions');
    const { change } = await import('#/reducers/form');
    const { removeOldTrips } = await import('#/store/trips/updateTripsCollection');
    const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
    const { updateTripCentralAndFlightStatus } =
      await import('#/store/trips/updateTripCentralAndFlightStatus');
    const { dispatch, getState } = await createAppStore({ reset: true });
    const device = await getDeviceDataForNotification('mx', 'es');
    const subscribe = (number: string) =>
      dispatch(addTripCentralFlight('mx', { number, departureDate: '2031-05-06' }, device));
    const fetchSubscriptions = async () => {
      await airline.waitForResponses();
      await dispatch(updateTripCentralAndFlightStatus());
      return getState().tripCentral.map(({ flightData: { pnr, number } }) => pnr ?? number);
    };
    await dispatch(signInUserProfile(createCredentials(ANA)));
    await dispatch(refreshMemberTrips());
    await dispatch(subscribeToTrip({ pnrCode: 'ABORDA' }));
    await subscribe('404');
    // For this trip, the member only gets baggage notifications.
    const flight = getPNRUIModelByPNRCode(getState(), 'ABIERT')!.getAllLegs()[0]!.segments[0]!;
    const subscription = { flight, pnrCode: 'ABIERT', storefront: 'mx', language: 'es' };
    await addBagNotify({ ...subscription, isEnabled: true });
    const hasBagNotifications = () => getHasSmartNotifySuscription(subscription);
    await airline.waitForResponses();
    dispatch(change('passengerInfo/ABORDA/1', 'passportNumber', 'N55500011'));
    await dispatch(retrieveManageCart({ pnrCode: 'APARTA', lastName: 'Rivera' }));
    await dispatch(await end());
    expect(await fetchSubscriptions()).toEqual(['ABORDA', '404']);
    expect(await hasBagNotifications()).toBe(true);
    expect(getState().manageCarts.pnrs.map(({ pnrCode }) => pnrCode)).toEqual(['APARTA']);
    expect(Object.keys(getState().form)).toEqual(['passengerInfo/ABORDA/1']);

    await subscribe('405');
    await dispatch(signInUserProfile(createCredentials(DIEGO)));
    await airline.waitForResponses();
    expect(await fetchSubscriptions()).toEqual(['405']);
    expect(await hasBagNotifications()).toBe(false);
    dispatch(removeOldTrips());
    expect(getState().form).toEqual({});

    // The same for a trip that is not on the member's list.
    await dispatch(findTrips({ lastName: 'Rivera', code: 'ABIERT' }));
    await addBagNotify({ ...subscription, isEnabled: true });
    await dispatch((await import('./signOut')).signOut());
    await airline.waitForResponses();
    expect(await hasBagNotifications()).toBe(false);
  },
);

test('after a sign-in beside another member in a second tab, a restart shows no data of the other member', async () => {
  const { submitSignIn, signInSources } = await import('#/components/account/sign-in/submitSignIn');
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const otherTab = await createAppStore({ reset: true });
  const { dispatch } = await createAppStore();
  await otherTab.dispatch(signInUserProfile(createCredentials(ANA)));
  await createMemberData(otherTab);
  await waitUntilStored();
  const { riviDidazoNumber, ...diego } = createCredentials(DIEGO);
  await dispatch(
    submitSignIn({ accountNumber: riviDidazoNumber, ...diego }, signInSources.purchase),
  );
  await airline.waitForResponses();
  await flushPersistedState();
  const next = (await createAppStore()).getState();
  expect(next.profile.profileData.userProfile?.ffNumber?.toString()).toBe(DIEGO);
  expect(JSON.stringify(next).match(TRACES) ?? []).toEqual([]);
});

test('if two members sign in in two tabs, the device stores the complete data of one of them', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { updateLQPoints } = await import('./profileActions');
  const [firstTab, secondTab] = [await createAppStore({ reset: true }), await createAppStore()];
  await firstTab.dispatch(signInUserProfile(createCredentials(ANA)));
  await waitUntilStored();
  await secondTab.dispatch(signInUserProfile(createCredentials(DIEGO)));
  await waitUntilStored();
  firstTab.dispatch(updateLQPoints(7));
  await waitUntilStored();
  const [storedProfile, tabProfile] = [await createAppStore(), firstTab].map(
    (tab) => tab.getState().profile.profileData,
  );
  expect(storedProfile!.userProfile?.ffNumber).toBe(tabProfile!.userProfile?.ffNumber);
  expect(storedProfile!.userToken).toBe(tabProfile!.userToken);
});

test('a tab that learns late of a sign-out does not sign the next member out', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { handleSignOutInOtherTab } = await import('#/start/watchOtherTabs');
  const { signOut } = await import('./signOut');
  const sleepingTab = await createAppStore({ reset: true });
  await sleepingTab.dispatch(signInUserProfile(createCredentials(ANA, true)));
  await waitUntilStored();
  const { dispatch } = await createAppStore();
  await dispatch(signOut());
  await dispatch(signInUserProfile(createCredentials(DIEGO, true)));
  await flushPersistedState();
  await sleepingTab.dispatch(handleSignOutInOtherTab('signed-out'));
  await waitUntilStored();
  const { profile } = (await createAppStore()).getState();
  expect(profile.profileData.userProfile?.ffNumber?.toString()).toBe(DIEGO);
  expect(profile.profileData.userToken).toBeTruthy();
  expect(profile.savedLogInData.remember).toBe(true);
});

test("after the browser was closed, only the guest's trips are left, and no data of the previous member", async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { endSession } = await import('./endSession');
  const { setStoredFormPayment } = await import('#/store/appActions');
  const { updateSelectedPassengers } = await import('#/store/booking/bookingFlowActions');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { fetchBookedTrip } = await import('#/store/trips/fetchBookedTrip');
  const { change } = await import('#/reducers/form');
  const member = await createAppStore({ reset: true });
  await member.dispatch(signInUserProfile(createCredentials(ANA)));
  await createMemberData(member);
  member.dispatch(endSession());
  await member.dispatch(fetchBookedTrip({ code: 'PRONTO', lastName: 'Rivera' }));
  const enteredValues = {
    firstName: 'Luzmila',
    cardHolderName: 'Luzmila Gil',
    ccNumber: '4111111111111111',
  };
  member.dispatch(updateSelectedPassengers(0, enteredValues));
  member.dispatch(change('payment', 'cardHolderName', enteredValues.cardHolderName));
  member.dispatch(setStoredFormPayment(enteredValues));
  await flushPersistedState();

  const reloaded = (await createAppStore()).getState();
  expect(reloaded.booking.selectedPassengers).toMatchObject([{ firstName: 'Luzmila' }]);
  expect(reloaded.form.payment?.values).toEqual({ cardHolderName: enteredValues.cardHolderName });
  await waitUntilStored();

  mockIsFirstTab = true;
  await createAppStore();
  await flushPersistedState();
  mockIsFirstTab = false;
  const { tripsCollection, ...otherSlices } = (await createAppStore()).getState();
  expect(tripsCollection.map((trip) => trip.getPNRByIndex(0)?.pnrCode)).toEqual(['PRONTO']);
  expect(otherSlices.booking.recentSearches).toEqual([]);
  const text = JSON.stringify(otherSlices);
  // A timestamp can contain 1111, too.
  const entered = /Luzmila|1{8}|(?<!\d)1111(?!\d)/;
  expect([text.match(TRACES), text.match(entered)]).toEqual([null, null]);
});

test.each([
  ['a guest', false],
  ['a remembered member whose session has expired', true],
])(
  'after the browser was closed, %s finds the recent searches, but no travelers',
  async (...user) => {
    const [, isMember] = user;
    const { createAppStore } = await import('#/store/createAppStore');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { endSession } = await import('./endSession');
    const { saveFlightSearch, updateSelectedPassengers } =
      await import('#/store/booking/bookingFlowActions');
    const { flushPersistedState } = await import('#/store/persistence/storeWriter');
    const { dispatch } = await createAppStore({ reset: true });
    if (isMember) await dispatch(signInUserProfile(createCredentials(ANA, true)));
    dispatch(saveFlightSearch(SEARCH));
    dispatch(updateSelectedPassengers(0, { firstName: 'Luzmila' }));
    if (isMember) dispatch(endSession());
    await flushPersistedState();

    mockIsFirstTab = true;
    await createAppStore();
    await flushPersistedState();
    const { booking } = (await createAppStore()).getState();
    expect(booking).toMatchObject({ recentSearches: [SEARCH] });
    expect(booking.selectedPassengers).toBeUndefined();
  },
);
