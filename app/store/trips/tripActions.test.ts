import AsyncStorage from '@react-native-async-storage/async-storage';

import { showMessage } from '#/config/showMessage';
import { setClock } from '#/platform/clock';
import { storage } from '#/platform/storage';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { Scheduler } from '#/services/Scheduler';
import { CartPNR } from '#/models/cart/CartPNR';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { SessionEndReason } from '#/reducers/sessionEnd';
import { saveNewCart } from '#/reducers/shoppingCart';
import { ActionTypes, type AppStore, isFailure } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';

import { getAllPNRFromTripCollection } from './reservationSelectors';

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

const MEMBER = '100200300';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let start: (options?: { reset: boolean }) => Promise<AppStore>;
let actions: typeof import('./tripActions');
let signIn: typeof import('#/store/api/signInActions').signInUserProfile;
let syncTripList: typeof import('./syncMemberTripList').syncMemberTripList;
let store: AppStore;

const waitUntilStored = async () => {
  await airline.waitForResponses();
  await flushPersistedState();
};
const getCodes = ({ getState }: AppStore = store) =>
  getState().tripsCollection.flatMap((trip) => trip.getAllPNR().map(({ pnrCode }) => pnrCode));
const findTrip = (code: string, lastName = 'Rivera') =>
  store.dispatch(actions.findTrips({ lastName, code }));
const signInMember = async () => {
  await store.dispatch(signIn(createCredentials(MEMBER)));
  await store.dispatch(actions.refreshMemberTrips());
};

beforeAll(async () => {
  airline = await connectToAirline();
  start = (await import('#/store/createAppStore')).createAppStore;
  actions = await import('./tripActions');
  signIn = (await import('#/store/api/signInActions')).signInUserProfile;
  syncTripList = (await import('./syncMemberTripList')).syncMemberTripList;
});
beforeEach(async () => {
  await waitUntilStored();
  await AsyncStorage.clear();
  store = await start({ reset: true });
});
afterEach(() => {
  airline.setFault();
  jest.restoreAllMocks();
});
afterAll(async () => {
  // The scheduled refreshes of stored trips would keep the process running.
  Scheduler.getInstance().removeAll();
  await airline.close();
});

it('finds and stores a trip, and keeps it unchanged when a refresh fails', async () => {
  const [trip] = (await findTrip('ABIERT')) as { pnrCode: string }[];
  expect(trip).toBe(store.getState().tripsCollection[0]!.getPNRByIndex(0));
  expect(isFailure(await findTrip('NADIE1'))).toBe(true);
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect(isFailure(await store.dispatch(actions.refreshTrip({ pnrCode: 'ABIERT' })))).toBe(true);
  expect(store.getState().errorHandling.isErrorBarOpen).toBe(false);
  expect(getCodes()).toEqual(['ABIERT']);
  expect(store.getState().tripsCollection[0]!.getPNRByIndex(0)).toBe(trip);
});

it('refreshes trips that are old or dated in the future, or when the user opens the screen, and those on Home every minute', async () => {
  const { refreshStaleTrips } = await import('./refreshStaleTrips');
  const startTime = Date.now();
  setClock(new Date(startTime));
  await Promise.all(['SEMANA', 'PRONTO', 'CAMBIA'].map((code) => findTrip(code)));
  const countRequestsAfter = async (minutes: number, visibleAfter = -1) => {
    const toTime = (after: number) => startTime + after * 60_000;
    setClock(new Date(toTime(minutes)));
    airline.requests.length = 0;
    await Promise.all([1, 2].map(() => store.dispatch(refreshStaleTrips(toTime(visibleAfter)))));
    return airline.getRequestsTo('/pnr').length;
  };
  const requestCounts = [
    await countRequestsAfter(0.4),
    await countRequestsAfter(1),
    await countRequestsAfter(1.4),
    await countRequestsAfter(61),
  ];
  expect(requestCounts).toEqual([0, 2, 0, 3]);
  expect([await countRequestsAfter(63, 63), await countRequestsAfter(64, 63)]).toEqual([3, 2]);
  // The device's clock was ahead, and is right again.
  expect([await countRequestsAfter(300), await countRequestsAfter(65)]).toEqual([3, 3]);
  Scheduler.getInstance().removeAll();
  setClock();
});

it('does not restore a trip that is removed while it is refreshed', async () => {
  await findTrip('ABIERT');
  const refresh = store.dispatch(actions.refreshTrip({ pnrCode: 'ABIERT' }));
  store.dispatch(actions.removeTripFromDevice({ pnrCode: 'ABIERT' }));
  expect(await refresh).toBeNull();
  expect(getCodes()).toEqual([]);
});

it('a hold counts as expired as soon as the airline no longer has the trip, even before its deadline', async () => {
  const { refreshStoredTrips } = await import('./refreshStoredTrips');
  const { getPurchaseStatus } = await import('#/store/purchases/purchaseStatus');
  const trips = (await findTrip('APARTA')) as PNRUIModel[];
  const isExpired = () => getPurchaseStatus(store.getState(), 'APARTA').kind === 'expired';
  const response = { code: '22111303', actionable: 'FIX' };
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect([await store.dispatch(refreshStoredTrips(trips)), isExpired()]).toEqual([false, false]);
  airline.setFault(({ path }) =>
    path.includes('/pnr') ? respondWith(JSON.stringify(response), 404) : undefined,
  );
  expect([await store.dispatch(refreshStoredTrips(trips)), isExpired()]).toEqual([true, true]);
});

it('asks for the last name of a trip that the airline no longer finds, unless the trip is over', async () => {
  const { refreshStoredTrips } = await import('./refreshStoredTrips');
  await findTrip('ABIERT');
  await findTrip('LLEGAD');
  const refresh = () => {
    const trips = getAllPNRFromTripCollection(store.getState());
    return store.dispatch(refreshStoredTrips(trips));
  };
  const getTripsWithoutName = () =>
    getAllPNRFromTripCollection(store.getState())
      .filter((trip) => trip.needsLastName())
      .map(({ pnrCode }) => pnrCode);
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect([await refresh(), getTripsWithoutName()]).toEqual([false, []]);
  airline.setFault(({ path }) =>
    path.includes('/pnr') ? respondWith('{"code":"22111303"}', 404) : undefined,
  );
  expect([await refresh(), getTripsWithoutName()]).toEqual([true, ['ABIERT']]);
  airline.setFault();
  expect([await refresh(), getTripsWithoutName()]).toEqual([true, []]);
});

it('a trip is over only once the airline has confirmed it after the landing, because its flight may have been moved', async () => {
  const { refreshStaleTrips } = await import('./refreshStaleTrips');
  const { getAllPreviousPNRFromTripCollection } = await import('./tripSelectors');
  const { removeOldTrips } = await import('./updateTripsCollection');
  await findTrip('SEMANA');
  setClock(new Date(Date.now() + 40 * 24 * 60 * 60_000));
  const refresh = async () => {
    await store.dispatch(refreshStaleTrips());
    const previousTrips = getAllPreviousPNRFromTripCollection(store.getState());
    store.dispatch(removeOldTrips());
    return [previousTrips.length, getCodes()];
  };
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect(await refresh()).toEqual([0, ['SEMANA']]);
  setClock(new Date(Date.now() + 41 * 24 * 60 * 60_000));
  airline.setFault(({ path }) =>
    path.includes('/pnr') ? respondWith('{"code":"22111303"}', 404) : undefined,
  );
  expect(await refresh()).toEqual([1, []]);
  Scheduler.getInstance().removeAll();
  setClock();
});

it('says after a check-in that a full device could not store the boarding pass', async () => {
  const { refreshTripAfterPurchase } = await import('./refreshTripAfterPurchase');
  await findTrip('ABORDA');
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(storage, 'setMany').mockRejectedValue(new Error('Full'));
  expect(await store.dispatch(refreshTripAfterPurchase('ABORDA'))).toBe(true);
  expect(showMessage).toHaveBeenCalledTimes(1);
});

const enableLightLookup = () =>
  store.dispatch({
    type: ActionTypes.RETRIEVE_CMS_CONTROL_PANEL_SETTINGS.SUCCESS,
    result: { nodes: [{ node: { isActivePnrLight: 'true' } }] },
  });

it('knows that a trip is unpaid after a light look-up, too', async () => {
  const { getPurchaseStatus } = await import('#/store/purchases/purchaseStatus');
  enableLightLookup();
  await findTrip('APARTA');
  expect(airline.getRequestsTo('getPnrLight')).not.toEqual([]);
  expect(getPurchaseStatus(store.getState(), 'APARTA').kind).toBe('held');
});

it.each([
  ['is cut off', '{"reservationCode":"ABIERT'],
  ["is the sign-in page of a hotel's network", '<html>Welcome</html>'],
  ['contains no reservation', '{}'],
])('a light look-up fails when its response %s', async (_case, text) => {
  jest.spyOn(console, 'warn').mockImplementation();
  enableLightLookup();
  airline.setFault(({ path }) => (path.includes('getPnrLight') ? respondWith(text) : undefined));
  expect(isFailure(await findTrip('ABIERT'))).toBe(true);
  expect(getCodes()).toEqual([]);
});

it.each<[string, () => Promise<unknown>]>([
  [
    'their stored sign-in is too old',
    async () =>
      store.dispatch((await import('#/store/profile/signOut')).signOutLocally('expiredInUse')),
  ],
  [
    'their password has changed',
    async () => store.dispatch((await import('#/store/profile/endSession')).endSession()),
  ],
  [
    'another tab has signed them out',
    async () =>
      store.dispatch(
        (await import('#/store/profile/signOut')).applySignOutFromOtherTab('session-over'),
      ),
  ],
])("keeps a member's trips, but for that member only, when %s", async (_case, end) => {
  const { addTripToProfile, refreshMemberTrips } = actions;
  await findTrip('ABORDA');
  await signInMember();
  // LIGERA is put on the member's list, and APARTA is not, as after a failed request.
  await findTrip('APARTA');
  await findTrip('LIGERA');
  await store.dispatch(addTripToProfile({ pnrCode: 'LIGERA' }));
  await store.dispatch(actions.subscribeToTrip({ pnrCode: 'LIGERA' }));
  await store.dispatch(refreshMemberTrips());
  const allCodes = getCodes();
  expect(allCodes).toEqual(expect.arrayContaining(['ABORDA', 'APARTA', 'LIGERA']));
  await end();
  await waitUntilStored();
  store = await start();
  expect(getCodes()).toEqual(allCodes);
  await signInMember();
  expect(getCodes()).toEqual(allCodes);
  await end();
  const previousRequests = airline.getRequestsTo('notifications/remove').length;
  await store.dispatch(signIn(createCredentials('100200301')));
  expect(getCodes()).toEqual(['ABORDA']);
  await waitUntilStored();
  expect(airline.getRequestsTo('notifications/remove')).toHaveLength(
    previousRequests + allCodes.length - 1,
  );
});

it.each<[string, SessionEndReason, string | undefined, boolean]>([
  ['signs out', 'signedOut', undefined, false],
  ['is signed out because the session expired', 'expiredInUse', undefined, true],
  [
    'is signed out because the session expired, and another member signs in',
    'expiredInUse',
    '100200301',
    false,
  ],
])(
  'a trip that is loading when a member %s is not stored for anyone else',
  async (_case, end, next, isStored) => {
    const { signOutLocally } = await import('#/store/profile/signOut');
    await signInMember();
    const respond = airline.delayResponse('/pnr');
    const search = findTrip('LIGERA');
    await store.dispatch(signOutLocally(end));
    if (next) await store.dispatch(signIn(createCredentials(next)));
    respond();
    expect(isFailure(await search)).toBe(!isStored);
    expect(getCodes().includes('LIGERA')).toBe(isStored);
    expect(store.getState().pnr.pnrCollection.getAllPNR()).toHaveLength(isStored ? 1 : 0);
  },
);

it('trips that arrive during a failed sign-out are kept for their member only', async () => {
  const { signOutLocally, signOut } = await import('#/store/profile/signOut');
  await store.dispatch(signIn(createCredentials(MEMBER)));
  const responders = ['my-trips', 'sign-out'].map((path) => airline.delayResponse(path));
  airline.setFault(({ path }) => (path.includes('sign-out') ? respondWith('{}', 500) : undefined));
  const list = store.dispatch(actions.refreshMemberTrips());
  await airline.waitForResponses();
  const signingOut = store.dispatch(signOut());
  await airline.waitForResponses();
  responders[0]!();
  await list;
  responders[1]!();
  await signingOut;
  expect(getCodes()).not.toEqual([]);
  airline.setFault();
  await store.dispatch(signOutLocally('expiredInUse'));
  await store.dispatch(signIn(createCredentials('100200301')));
  expect(getCodes()).toEqual([]);
});

it("adds a trip to the member's list, and removes it everywhere", async () => {
  await signInMember();
  await findTrip('ABIERT');
  const isListed = () =>
    store.getState().profile.myTrips.some(({ pnrCode }) => pnrCode === 'ABIERT');
  expect(isListed()).toBe(false);
  await store.dispatch(actions.addTripToProfile({ pnrCode: 'ABIERT' }));
  expect(isListed()).toBe(true);
  expect(await store.dispatch(actions.removeTripEverywhere({ pnrCode: 'ABIERT' }))).toBeUndefined();
  await waitUntilStored();
  expect([isListed(), getCodes().includes('ABIERT')]).toEqual([false, false]);
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).not.toContain('ABIERT');
});

it('deletes all personal data of a removed trip once no other cart is open', async () => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { change } = await import('#/reducers/form');
  const { removeOldTrips } = await import('./updateTripsCollection');
  await findTrip('ABIERT');
  await store.dispatch(retrieveManageCart({ pnrCode: 'ABIERT', lastName: 'Rivera' }));
  store.dispatch(change('passengerInfo/ABIERT/1', 'passportNumber', 'N55500011'));
  const findTraces = async () => {
    const { form, manageCarts, pnr } = store.getState();
    const all = JSON.stringify([await AsyncStorage.getAllKeys(), form, manageCarts, pnr]);
    return ['Rivera', 'ABIERT', 'N55500011'].filter((trace) => all.includes(trace));
  };
  await waitUntilStored();
  expect(await findTraces()).toHaveLength(3);
  store.dispatch(saveNewCart(CartPNR.create({ id: 'open' })));
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: 'ABIERT' }));
  expect(store.getState().shoppingCart.cartModel.id).toBe('open');
  // The app calls this whenever the stored trips have changed.
  store.dispatch(removeOldTrips());
  await waitUntilStored();
  expect(await findTraces()).toEqual([]);
});

it('does not store boarding passes and carts that arrive after their trip was removed', async () => {
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { fetchBoardingPasses } = await import('./fetchBoardingPasses');
  const pnrCode = 'ABORDA';
  await findTrip(pnrCode);
  const { legCode } = store.getState().tripsCollection[0]!.getAllLegs()[0]!;
  const responders = ['boarding', 'manage/pnr'].map((path) => airline.delayResponse(path));
  const requests = [
    store.dispatch(fetchBoardingPasses({ pnrCode, legCode })),
    store.dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' })),
  ];
  await airline.waitForResponses();
  await store.dispatch(actions.removeTripEverywhere({ pnrCode }));
  responders.forEach((respond) => respond());
  await Promise.all(requests);
  const { boardingPasses, manageCarts } = store.getState();
  expect([boardingPasses, manageCarts.pnrs]).toEqual([[], []]);
});

it("fetches a trip once, even if it is added to the member's list meanwhile", async () => {
  await findTrip('SEMANA');
  await signInMember();
  await airline.waitForResponses();
  airline.requests.length = 0;
  const respond = airline.delayResponse('/pnr');
  const refresh = store.dispatch(actions.refreshTrip({ pnrCode: 'SEMANA' }));
  await store.dispatch(actions.addTripToProfile({ pnrCode: 'SEMANA' }));
  respond();
  await refresh;
  expect([
    airline.getRequestsTo('my-trips/add').length,
    airline.getRequestsTo('/pnr').length,
  ]).toEqual([1, 1]);
});

it('does not restore a removed trip from a list that was already loading or is outdated', async () => {
  await store.dispatch(signIn(createCredentials(MEMBER)));
  const fetchList = () => store.dispatch(actions.refreshMemberTrips());
  const responders = [airline.delayResponse('my-trips')];
  const lists = [fetchList()];
  await airline.waitForResponses();
  await fetchList();
  const [first, second] = getCodes() as [string, string];
  responders.push(airline.delayResponse('my-trips'));
  lists.push(fetchList());
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: first }));
  await airline.waitForResponses();
  responders.forEach((respond) => respond());
  await Promise.all(lists);
  expect(getCodes()).not.toContain(first);

  airline.setFault(({ path }) =>
    path.includes('my-trips/delete') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: second }));
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).not.toContain(second);
});

it('keeps a trip that was added again on another device, though its removal here never reached the server', async () => {
  await signInMember();
  const [pnrCode] = getCodes() as [string];
  airline.setFault(({ path }) =>
    path.includes('my-trips/delete') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(actions.removeTripEverywhere({ pnrCode }));
  await waitUntilStored();
  airline.setFault();
  const otherDevice = store;
  store = await start({ reset: true });
  await signInMember();
  const { lastName } = store.getState().tripsCollection[0]!.getPNRByIndex(0)!;
  await store.dispatch(actions.removeTripEverywhere({ pnrCode }));
  await waitUntilStored();
  await otherDevice.dispatch(actions.refreshMemberTrips());
  await findTrip(pnrCode, lastName!);
  await store.dispatch(actions.addTripToProfile({ pnrCode }));
  for (const device of [otherDevice, store]) {
    await device.dispatch(actions.refreshMemberTrips());
    await waitUntilStored();
    expect(getCodes(device)).toContain(pnrCode);
  }
});

it.each([
  ["while it is being added to the member's list", false],
  ["after it was added to the member's list during a restart", true],
])('does not restore a trip that is removed %s', async (_moment, hasEnded) => {
  await signInMember();
  await findTrip('ABIERT');
  const respond = airline.delayResponse('my-trips/add');
  const adding = store.dispatch(actions.addTripToProfile({ pnrCode: 'ABIERT' }));
  await airline.waitForResponses();
  if (hasEnded) {
    await flushPersistedState();
    store = await start();
    respond();
    await adding;
  }
  await store.dispatch(actions.removeTripEverywhere({ pnrCode: 'ABIERT' }));
  respond();
  await adding;
  await waitUntilStored();
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).not.toContain('ABIERT');
});

it('ends the notifications about a trip that the member has removed on another device, and tells marketing', async () => {
  const { getSubscribedTripCodes } = await import('#/reducers/tripCentral');
  const { TrackingActions } = await import('#/store/tracking/TrackingActions');
  await signInMember();
  const [pnrCode] = getCodes() as [string];
  await store.dispatch(actions.subscribeToTrip({ pnrCode }));
  const otherDevice = store;
  store = await start({ reset: true });
  await signInMember();
  await store.dispatch(actions.removeTripFromProfile({ pnrCode }));
  const updateMarketing = jest.spyOn(TrackingActions, 'trackEventUpdateEngagementSegments');
  await otherDevice.dispatch(actions.refreshMemberTrips());
  await waitUntilStored();
  expect(getCodes(otherDevice)).not.toContain(pnrCode);
  expect(getSubscribedTripCodes(otherDevice.getState().tripCentral)).toEqual([]);
  expect(updateMarketing).toHaveBeenCalledTimes(1);
});

it("adds trips to the member's list later if the request had failed or the member was a guest", async () => {
  const { signOut } = await import('#/store/profile/signOut');
  await findTrip('LIGERA');
  await store.dispatch(signIn(createCredentials('100200302')));
  await findTrip('SEMANA');
  airline.setFault(({ path }) =>
    path.includes('my-trips/add') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(actions.addTripToProfile({ pnrCode: 'SEMANA' }));
  airline.setFault();
  airline.requests.length = 0;
  await store.dispatch(actions.refreshMemberTrips());
  await waitUntilStored();
  expect(airline.getRequestsTo('my-trips/add')).toEqual([]);
  await store.dispatch(syncTripList());
  await store.dispatch(signOut());
  await store.dispatch(signIn(createCredentials('100200302')));
  await store.dispatch(actions.refreshMemberTrips());
  expect(getCodes()).toEqual(expect.arrayContaining(['SEMANA', 'LIGERA']));
});

it("refreshes the member's trips after a payment until that succeeds", async () => {
  const { refreshStaleMemberTrips } = await import('./refreshStaleMemberTrips');
  const { setIsPaidSomeFlightOnHold } = await import('#/store/profile/profileActions');
  const isDue = () => store.getState().profile.isPaidSomeFlightOnHold;
  await signInMember();
  store.dispatch(setIsPaidSomeFlightOnHold(true));
  airline.setFault(() => Promise.reject(new TypeError('offline')));
  await store.dispatch(refreshStaleMemberTrips());
  expect(isDue()).toBe(true);
  airline.setFault();
  await store.dispatch(refreshStaleMemberTrips());
  expect(isDue()).toBe(false);
});

it('subscribes to a trip, and unsubscribes from it', async () => {
  const { getPNRHasNotification } = await import('./tripStatus');
  await findTrip('ABIERT');
  const isSubscribed = () => getPNRHasNotification(store.getState(), 'ABIERT');
  await store.dispatch(actions.subscribeToTrip({ pnrCode: 'ABIERT' }));
  await waitUntilStored();
  expect(isSubscribed()).toBe(true);
  await store.dispatch(actions.subscribeToTrip({ pnrCode: 'ABIERT', isCanceled: true }));
  await waitUntilStored();
  expect(isSubscribed()).toBe(false);
});

it('knows its subscriptions even if the responses arrive late', async () => {
  const getSubscribedCodes = () =>
    store.getState().tripCentral.map(({ flightData: { pnr } }) => pnr);
  const codes = ['APARTA', 'ABORDA'];
  for (const code of codes) await findTrip(code);
  const responders = ['notifications?', 'flight-status'].map((path) => airline.delayResponse(path));
  for (const pnrCode of codes) {
    void store.dispatch(actions.subscribeToTrip({ pnrCode }));
    await airline.waitForResponses();
  }
  responders[0]!();
  await airline.waitForResponses();
  expect(getSubscribedCodes()).toEqual(codes);
  await store.dispatch(actions.unsubscribeFromTrip({ pnrCode: 'ABORDA' }));
  await airline.waitForResponses();
  responders[1]!();
  await waitUntilStored();
  expect(getSubscribedCodes()).toEqual(['APARTA']);
  expect(store.getState().flightStatus.savedFlightStatusCollection).toEqual([]);
});

it('stores the live status of a flight, and keeps the previous one when there is none', async () => {
  const { refreshLiveStatus } = await import('./refreshLiveStatus');
  await findTrip('TARDEE');
  const getTrip = () => store.getState().tripsCollection[0]!.getPNRByIndex(0)!;
  const { legCode } = getTrip().getAllLegs()[0]!;
  const refresh = () =>
    store.dispatch(refreshLiveStatus({ pnrCode: 'TARDEE', legCode, isForced: true }));
  await refresh();
  const previousTrip = getTrip();
  const { segments } = previousTrip.getAllLegs()[0]!;
  await refresh();
  expect(getTrip()).toBe(previousTrip);

  const createResponse = (changes: object) => ({
    _collection: [
      {
        _collection: [{ segment: segments[0], ...changes }],
      },
    ],
  });
  const delayedResponse = createResponse({ status: 'DELAYED', boardingGate: '99' });
  airline.setFault(({ path }) =>
    path.includes('flight') ? respondWith(JSON.stringify(delayedResponse)) : undefined,
  );
  await refresh();
  const leg = getTrip().getAllLegs()[0]!;
  expect(leg).toMatchObject({ boardingGate: '99', flightStatus: 'DELAYED' });
  expect(leg.segments[0]!.estimatedArrivalTime).toBe(segments[0]!.estimatedArrivalTime);

  // The clock was two days ahead and is right again: a status that was fetched half a minute ago
  // still counts as old.
  const { syncClock } = await import('#/platform/clock');
  const time = Date.now();
  syncClock(new Date(time - 2 * 86_400_000).toUTCString(), time);
  const dateNow = jest.spyOn(Date, 'now').mockReturnValue(time + 31_000);
  airline.requests.length = 0;
  await store.dispatch(refreshLiveStatus({ pnrCode: 'TARDEE', legCode }));
  expect(airline.getRequestsTo('flight')).toHaveLength(1);
  dateNow.mockRestore();
  syncClock(new Date().toUTCString(), Date.now());

  airline.setFault(() => Promise.reject(new TypeError('offline')));
  await refresh();
  expect(getTrip().getAllLegs()[0]).toBe(leg);
});

it('restores trips of earlier versions, with several reservations in a trip or one in several trips', async () => {
  await findTrip('ABORDA');
  await findTrip('ABIERT');
  await waitUntilStored();
  const readStoredTrip = async (code: string) =>
    JSON.parse((await storage.getItem(`qv-v1tripsCollection/${code}`))!);
  const [boarding, openTrip] = [await readStoredTrip('ABORDA'), await readStoredTrip('ABIERT')];
  const summary = { ...boarding.items[0], carts: undefined, lastName: 'RIVERA' };
  await storage.setItem(
    'qv-v1tripsCollection/ABORDA',
    JSON.stringify({ items: [...boarding.items, ...openTrip.items] }),
  );
  await storage.setItem('qv-v1tripsCollection/ABIERT', JSON.stringify({ items: [summary] }));
  const next = await start();
  expect(getCodes(next)).toEqual(['ABORDA', 'ABIERT']);
  const trip = next.getState().tripsCollection[0]!;
  const { legCode } = trip.getAllLegs()[0]!;
  expect(trip.getPNRByIndex(0)?.getCartForLeg(legCode)?.getAllTravelers().size).toBe(1);
});
