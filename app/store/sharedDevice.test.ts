import AsyncStorage from '@react-native-async-storage/async-storage';

import { files } from '#/platform/storage/fileSystemTestUtils';
import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { Order } from '#/reducers/orders';
import type { AppStore, AppThunk } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
let mockIsBrowser = true;
/** Unless it is the first one, each further store is another tab. */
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
/** Ana's name, number, passport and trips. */
const TRACES = /.{0,80}(Rivera|100200302|N55500011|ABORDA|APARTA|ABIERT)/g;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

/** Another store than the last one writes by itself, a moment after a change. */
const waitUntilKept = () => new Promise((resolve) => setTimeout(resolve, 200));

/** What a member leaves all over the app: a check-in, passes, a cart, a booking, and forms that are half filled in. */
const useEverything = async ({ dispatch, getState }: AppStore) => {
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { subscribeToTrip, refreshMemberTrips, refreshTrip } =
    await import('#/store/trips/tripActions');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { change } = await import('#/reducers/form');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const { updateSelectedPassengers } = await import('#/store/bookingFlowActions');
  const { answerAttestation } = await import('#/store/checkInActions');
  const { setResident } = await import('#/store/insuranceActions');
  const { addRecentFFN } = await import('#/store/api/recentFFNActions');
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
  dispatch(updateSelectedPassengers(0, { firstName: 'Ana', lastName: 'Rivera' }));
  const expirationDate = new Date(Date.now() + 60 * 60_000).toISOString();
  const paymentSummary = {
    _collection: [{ _meta: { class: 'RemotePaymentSummary' }, expirationDate }],
  };
  dispatch({
    type: OrderActionTypes.ANSWERED,
    order: { cartId: '' } as Order,
    purchase: { pnr: 'APARTA', paymentSummary } as unknown as BookingPurchase,
    state: 'paid',
    pnrCode: 'APARTA',
  });
  dispatch({ type: OrderActionTypes.TOLD, order: { pnrCode: 'APARTA' } as Order });
  dispatch(addRecentFFN({ pnr: 'ABORDA', date: new Date(), ffnAssociation: 'SUCCESS' }));
  expect(getState().boardingPasses).toHaveLength(1);
};

test.each<[string, () => Promise<AppThunk<unknown>>, string | undefined]>([
  ['signs out', async () => (await import('./signOut')).signOut(), undefined],
  [
    'is signed out unasked, and another one signs in',
    async () => (await import('./signOut')).signOutLocally('inUse'),
    DIEGO,
  ],
  [
    'has another password by now, and another one signs in',
    async () => (await import('./api/endSession')).endSession(),
    DIEGO,
  ],
])('nothing of a member is left in the app and on the device who %s', async (_way, end, next) => {
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  const { flushPersistedState } = await import('./persistence/storeWriter');
  const { sendQueuedUnsubscriptions } = await import('./trips/sendQueuedUnsubscriptions');
  const { removeOldTrips } = await import('./updateTripsCollection');
  const store = await createAppStore(true);
  const findTraces = async () => {
    await airline.whenQuiet();
    await flushPersistedState();
    const entries = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
    return JSON.stringify([store.getState(), entries, [...files]]).match(TRACES) ?? [];
  };
  await store.dispatch(signInUserProfile(createCredentials(ANA, true)));
  await useEverything(store);
  expect((await findTraces()).length).toBeGreaterThan(10);

  await store.dispatch(await end());
  if (next) await store.dispatch(signInUserProfile(createCredentials(next, true)));
  // The upkeep does it whenever trips have changed, or left.
  store.dispatch(removeOldTrips());
  await store.dispatch(sendQueuedUnsubscriptions());
  expect(await findTraces()).toEqual([]);
});

// The profile has the number of the member for whom the trips wait.
const OPENS_GATES = 'boardingPasses cashPayments profile tripCentral tripsCollection'.split(' ');
test.each([
  ['a phone keeps only the trips and what opens a gate', false, OPENS_GATES],
  ['a browser keeps nothing', true, []],
] as const)(
  'at the next start %s of who is not to be remembered',
  async (_what, isBrowser, stays) => {
    mockIsBrowser = isBrowser;
    const { createAppStore } = await import('./createAppStore');
    const { signInUserProfile } = await import('./api/signInActions');
    const { flushPersistedState } = await import('./persistence/storeWriter');
    const { sendQueuedUnsubscriptions } = await import('./trips/sendQueuedUnsubscriptions');
    const { resumeSession } = await import('#/start/resumeSession');
    const former = await createAppStore(true);
    await former.dispatch(signInUserProfile(createCredentials(ANA)));
    await useEverything(former);
    await flushPersistedState();
    await waitUntilKept();

    mockIsFirstTab = true;
    const next = await createAppStore();
    expect(next.getState().booking.selectedPassengers?.length).toBe(isBrowser ? undefined : 1);
    await next.dispatch(resumeSession(false));
    await next.dispatch(sendQueuedUnsubscriptions());
    await flushPersistedState();
    for (const state of [next.getState(), (await createAppStore()).getState()]) {
      const withTraces = Object.entries(state).filter(([, slice]) =>
        JSON.stringify(slice).match(TRACES),
      );
      expect(withTraces.map(([name]) => name).sort()).toEqual(stays);
    }
  },
);

test.each<[string, () => Promise<AppThunk<unknown>>]>([
  ['is signed out unasked', async () => (await import('./signOut')).signOutLocally('inUse')],
  ['has another password by now', async () => (await import('./api/endSession')).endSession()],
])(
  'who %s goes on with what they follow and have typed, and the next member finds none of it',
  async (_way, end) => {
    const { createAppStore } = await import('./createAppStore');
    const { addTripCentralFlight } = await import('./api/flightActions');
    const { signInUserProfile } = await import('./api/signInActions');
    const { getDeviceDataForNotification } = await import('#/services/pushRegistration');
    const { addBagNotify, getHasSmartNotifySuscription } =
      await import('#/services/api/bagNotifications');
    const { getPNRUIModelByPNRCode } = await import('./api/reservationSelectors');
    const { findTrips, subscribeToTrip, refreshMemberTrips } = await import('./trips/tripActions');
    const { change } = await import('#/reducers/form');
    const { sendQueuedUnsubscriptions } = await import('./trips/sendQueuedUnsubscriptions');
    const { removeOldTrips } = await import('./updateTripsCollection');
    const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
    const { updateTripCentralAndFlightStatus } =
      await import('./trips/updateTripCentralAndFlightStatus');
    const { dispatch, getState } = await createAppStore(true);
    const device = await getDeviceDataForNotification('mx', 'es');
    const follow = (number: string) =>
      dispatch(addTripCentralFlight('mx', { number, departureDate: '2031-05-06' }, device));
    const readFollowed = async () => {
      await airline.whenQuiet();
      await dispatch(updateTripCentralAndFlightStatus());
      return getState().tripCentral.map(({ flightData: { pnr, number } }) => pnr ?? number);
    };
    await dispatch(signInUserProfile(createCredentials(ANA)));
    await dispatch(refreshMemberTrips());
    await dispatch(subscribeToTrip({ pnrCode: 'ABORDA' }));
    await follow('404');
    // Of this trip they only want to know where the bags are.
    const flight = getPNRUIModelByPNRCode(getState(), 'ABIERT')!.getAllLegs()[0]!.segments[0]!;
    await addBagNotify(flight, 'mx', 'es', 'ABIERT', true);
    const hasNewsOfBags = () => getHasSmartNotifySuscription('ABIERT', 'mx', 'es', flight);
    await airline.whenQuiet();
    dispatch(change('passengerInfo/ABORDA/1', 'passportNumber', 'N55500011'));
    await dispatch(retrieveManageCart({ pnrCode: 'APARTA', lastName: 'Rivera' }));
    await dispatch(await end());
    expect(await readFollowed()).toEqual(['ABORDA', '404']);
    expect(await hasNewsOfBags()).toBe(true);
    expect(getState().manageCarts.pnrs.map(({ pnrCode }) => pnrCode)).toEqual(['APARTA']);
    expect(Object.keys(getState().form)).toEqual(['passengerInfo/ABORDA/1']);

    await follow('405');
    await dispatch(signInUserProfile(createCredentials(DIEGO)));
    await dispatch(sendQueuedUnsubscriptions());
    expect(await readFollowed()).toEqual(['405']);
    expect(await hasNewsOfBags()).toBe(false);
    dispatch(removeOldTrips());
    expect(getState().form).toEqual({});

    // Of a trip that is not on their list they only want to know where the bags are, too.
    await dispatch(findTrips({ lastName: 'Rivera', code: 'ABIERT' }));
    await addBagNotify(flight, 'mx', 'es', 'ABIERT', true);
    await dispatch((await import('./signOut')).signOut());
    await dispatch(sendQueuedUnsubscriptions());
    expect(await hasNewsOfBags()).toBe(false);
  },
);

test('who signs in beside a member of another tab finds nothing of them at the next start', async () => {
  const { submitSignIn, signInSources } = await import('#/components/account/sign-in/submitSignIn');
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  const { flushPersistedState } = await import('./persistence/storeWriter');
  const otherTab = await createAppStore(true);
  const { dispatch } = await createAppStore();
  await otherTab.dispatch(signInUserProfile(createCredentials(ANA)));
  await useEverything(otherTab);
  await waitUntilKept();
  const { riviDidazoNumber, ...diego } = createCredentials(DIEGO);
  await dispatch(
    submitSignIn({ accountNumber: riviDidazoNumber, ...diego }, signInSources.purchase),
  );
  await airline.whenQuiet();
  await flushPersistedState();
  const next = (await createAppStore()).getState();
  expect(next.profile.profileData.userProfile?.ffNumber?.toString()).toBe(DIEGO);
  expect(JSON.stringify(next).match(TRACES) ?? []).toEqual([]);
});

test('the device keeps one member as a whole where two have signed in in two tabs', async () => {
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  const { updateLQPoints } = await import('./api/profileActions');
  const [one, other] = [await createAppStore(true), await createAppStore()];
  await one.dispatch(signInUserProfile(createCredentials(ANA)));
  await waitUntilKept();
  await other.dispatch(signInUserProfile(createCredentials(DIEGO)));
  await waitUntilKept();
  one.dispatch(updateLQPoints(7));
  await waitUntilKept();
  const [kept, held] = [await createAppStore(), one].map(
    (tab) => tab.getState().profile.profileData,
  );
  expect(kept!.userProfile?.ffNumber).toBe(held!.userProfile?.ffNumber);
  expect(kept!.userToken).toBe(held!.userToken);
});

test('a tab that hears late of a sign-out leaves the next member signed in', async () => {
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  const { flushPersistedState } = await import('./persistence/storeWriter');
  const { handleSignOutInOtherTab } = await import('#/start/watchOtherTabs');
  const { signOut } = await import('./signOut');
  const sleepingTab = await createAppStore(true);
  await sleepingTab.dispatch(signInUserProfile(createCredentials(ANA, true)));
  await waitUntilKept();
  const { dispatch } = await createAppStore();
  await dispatch(signOut());
  await dispatch(signInUserProfile(createCredentials(DIEGO, true)));
  await flushPersistedState();
  await sleepingTab.dispatch(handleSignOutInOtherTab('signed-out'));
  await waitUntilKept();
  const { profile } = (await createAppStore()).getState();
  expect(profile.profileData.userProfile?.ffNumber?.toString()).toBe(DIEGO);
  expect(profile.profileData.userToken).toBeTruthy();
  expect(profile.savedLogInData.remember).toBe(true);
});

test('a closed browser keeps the trips of a guest, and neither what they were at nor anything of the member before them', async () => {
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  const { endSession } = await import('./api/endSession');
  const { setStoredFormPayment } = await import('./appActions');
  const { updateSelectedPassengers } = await import('./bookingFlowActions');
  const { flushPersistedState } = await import('./persistence/storeWriter');
  const { fetchBookedTrip } = await import('./trips/fetchBookedTrip');
  const { sendQueuedUnsubscriptions } = await import('./trips/sendQueuedUnsubscriptions');
  const { change } = await import('#/reducers/form');
  const member = await createAppStore(true);
  await member.dispatch(signInUserProfile(createCredentials(ANA)));
  await useEverything(member);
  member.dispatch(endSession());
  await member.dispatch(fetchBookedTrip({ code: 'PRONTO', lastName: 'Rivera' }));
  const typed = {
    firstName: 'Luzmila',
    cardHolderName: 'Luzmila Gil',
    ccNumber: '4111111111111111',
  };
  member.dispatch(updateSelectedPassengers(0, typed));
  member.dispatch(change('payment', 'cardHolderName', typed.cardHolderName));
  member.dispatch(setStoredFormPayment(typed));
  await flushPersistedState();

  const reloaded = (await createAppStore()).getState();
  expect(reloaded.booking.selectedPassengers).toMatchObject([{ firstName: 'Luzmila' }]);
  expect(reloaded.form.payment?.values).toEqual({ cardHolderName: typed.cardHolderName });
  await waitUntilKept();

  mockIsFirstTab = true;
  await (await createAppStore()).dispatch(sendQueuedUnsubscriptions());
  await flushPersistedState();
  mockIsFirstTab = false;
  const { tripsCollection, ...left } = (await createAppStore()).getState();
  expect(tripsCollection.map((trip) => trip.getPNRByIndex(0)?.pnrCode)).toEqual(['PRONTO']);
  const text = JSON.stringify(left);
  expect([text.match(TRACES), text.match(/Luzmila|1111/)]).toEqual([null, null]);
});
